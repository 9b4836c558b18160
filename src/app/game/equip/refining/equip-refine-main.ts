/*
 * Hosts the smelting and refining tabs for one hero. Both tabs are registered with the hero's id
 * first, and after that each switch made here goes through `openPage`, which keeps the two buttons
 * in step with the visible tab. The background depends on the hero's camp and is set once, on
 * opening.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { ResourceMgr } from '#engine/resource-mgr';
import type { Int64 } from '#framework/proto/int64';
import { LayerOrder } from '#framework/ui/layer-order';
import { HeroSmelt } from '../smelting/hero-smelt';
import { EquipRefine } from './equip-refine';

const { zhuangbeijinglian: refining } = eCARD_FUNCTION_TYPE;

interface SmithyParams {
  heroId: Int64;
  /** Whether to open the refining tab instead of the smelting tab. */
  refines?: boolean;
}

/** Smithy screen, where a hero's equipment slots are smelted and refined. */
export class EquipRefineMain extends GameLayerProxy<SmithyParams> {
  override getUIClass = () => LayerEquipRefineMain;
  override getUrl = () => 'ui://装备精炼/组件_装备精炼_主界面';
  override getSortOrder = () => LayerOrder.OneLevel;
}

class LayerEquipRefineMain extends GameLayer<EquipRefineMain> {
  override readonly closesForOthers = true;
  /**
   * `showGround` reads this table during `init`.
   */
  override readonly tables = ['campBgRef'] as const;

  override init({ heroId, refines }: SmithyParams): void {
    const { com, proxy } = this;
    proxy.addTab(HeroSmelt, heroId);
    proxy.addTab(EquipRefine, heroId);
    com.tm('按钮_熔炼').setClick(() => this.openPage(HeroSmelt));
    // Checks at each tap whether refining is open, since the grey state below is set only once.
    com.tm('按钮_精炼').setClick(() => {
      if (DI.ModelMgr.ModelTask.checkOpen(refining)) this.openPage(EquipRefine);
    });
    com.tm('按钮_精炼').grayed = !DI.ModelMgr.ModelTask.checkOpen(refining, false);
    this.showGround(heroId);
    // Smelting is the default if `refines` is left out.
    this.openPage(refines ? EquipRefine : HeroSmelt);
  }

  private showGround(heroId: Int64): void {
    const { com } = this;
    // A hero missing from the cache leads to a camp lookup with id 0, and a camp without a row to
    // an empty background path.
    const hero = DI.CacheMgr.getCmdMonsterVO(heroId);
    const camp = DI.ModelMgr.ModelHero.getCampById(hero?.monsterRefId ?? 0);
    const ground = DI.Ref.RefMgrcampBgRef.getRef('camp', camp)?.campHeroBg ?? '';
    com.tm('loader_bg').icon = ResourceMgr.handlePath(ground);
    com.tm('effCom').setSelectedIndex('阵容', camp);
  }

  private openPage(craft: typeof HeroSmelt | typeof EquipRefine): void {
    // The comparisons yield true for one button and false for the other, so exactly one is marked
    // as selected.
    this.com.tm('按钮_熔炼').setSelectedPage('选中', craft === HeroSmelt);
    this.com.tm('按钮_精炼').setSelectedPage('选中', craft === EquipRefine);
    this.proxy.switchTab(craft);
  }
}
