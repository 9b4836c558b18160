/*
 * Lets the player pick heroes for one of the altar's pages and hands them to the callback of that
 * page. The parameter cmdHero decides the mode: with it, the list holds targets for a swap and
 * several heroes of one type can be picked; without it, a single hero is picked. The candidates
 * are kept in a field that the picker reads through a function, so a refresh must renew the field
 * before it refreshes the picker.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { freeHero } from '#app/game/hero/materials/free-hero';
import { heroMaterials, showMaterial } from '#app/game/hero/materials/hero-materials';
import type { CmdMonsterVO } from '#app/generated/messages';
import { MaterialPicker } from '#app/widgets/choices/material-picker';
import { DelayUtil } from '#framework/delay-util';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { swapRow, swapTargets } from './swap-targets';

/** What each page of the altar does. */
const purposes = { LayerTransHeroSwap: '置换', LayerTransHeroStar: '降星', LayerTransHeroReborn: '重生' };

export interface TransHeroSelectParams {
  /** Page that opened the selection. */
  readonly clsName: keyof typeof purposes;
  /** Hero to be swapped, only for swaps. */
  readonly cmdHero?: CmdMonsterVO;
  readonly tips: string;
  /** Heroes who are selected already. */
  readonly chosen: readonly Int64[];
  /**
   * Runs after the selection has been unloaded. The list can be empty.
   */
  readonly callBack: (heroes: readonly CmdMonsterVO[]) => void;
}

/** Selects heroes for the altar. Heroes in use can be freed here. */
export class TransHeroSelect extends GameLayerProxy<TransHeroSelectParams> {
  override getUIClass = () => LayerTransHeroSelect;
  override getUrl = () => 'ui://转生神坛/组件_转生神坛_选择武将';
}

class LayerTransHeroSelect extends GameLayer<TransHeroSelect> {
  /**
   * Whether this is the first selection for a swap. It fills up the needed number, to show the player how many it
   * takes.
   */
  private static isFirst = true;

  override readonly closesForOthers = true;
  override readonly tables = [
    'monsterDisplaceFallRef',
    'monsterFallStarRef',
    'monsterConfigRef',
    'monsterStarRef',
  ] as const;

  private heroes: readonly CmdMonsterVO[] = [];
  private picker!: MaterialPicker<CmdMonsterVO>;

  override init({ clsName, cmdHero, tips, chosen, callBack }: TransHeroSelectParams): void {
    const { com } = this;
    this.heroes = this.candidates;
    this.picker = new MaterialPicker(
      heroMaterials,
      {
        candidates: () => this.heroes,
        max: cmdHero ? undefined : 1,
        conflict: (hero, picked) => (cmdHero ? this.clash(hero, picked) : undefined),
        onObstacle: hero => freeHero(hero, purposes[clsName]),
      },
      chosen,
    );
    this.picker.showIn(com.tm('list', List), showMaterial, () => this.changed());
    com.tm('text_tips').text = FW.G_W(tips);
    com.tm('btn_select').setClick(() => {
      const { picked } = this.picker;
      // The picked heroes are read before the layer goes, and the page is told afterwards.
      this.unload();
      callBack(picked);
    });
    this.showCount();
  }

  /**
   * Formations matter as well as heroes, because a hero in a team counts as in use.
   */
  override enter(): void {
    const refresh = () => DelayUtil.addDelayCallFunc(this.refresh, 'refresh', this);
    this.listen(DI.CacheMgr.changed, 'CmdMonsterVO', refresh);
    this.listen(DI.CacheMgr.changed, 'CmdFormationVO', refresh);
  }

  private refresh(): void {
    this.heroes = this.candidates;
    this.picker.refresh();
    this.showCount();
  }

  /** Available heroes, sorted by whether they are free, then by camp. */
  private get candidates(): readonly CmdMonsterVO[] {
    const { clsName, cmdHero } = this.proxy.initParams;
    const { ModelHero } = DI.ModelMgr;
    const campOf = ({ monsterRefId }: CmdMonsterVO) => ModelHero.getCampById(monsterRefId);
    // The obstacles are worked out once per hero before the sort, which would otherwise ask for
    // them in each comparison. Free heroes get 0 and come first, the others get 1.
    const isNeeded = new Map<CmdMonsterVO, number>();
    // For the star page, a hero qualifies if monsterFallStarRef has a row for his stars and camp.
    const heroes = (cmdHero ? swapTargets(cmdHero) : ModelHero.getAllCmdHero(true)).filter(
      hero =>
        clsName !== 'LayerTransHeroStar' ||
        DI.Ref.RefMgrmonsterFallStarRef.getRef(['star', 'camp'], hero.star, campOf(hero)),
    );
    for (const hero of heroes) isNeeded.set(hero, Number(!!heroMaterials.obstacle?.(hero)));
    return heroes.sort(
      (left, right) =>
        isNeeded.get(left)! - isNeeded.get(right)! ||
        campOf(left) - campOf(right) ||
        left.monsterRefId - right.monsterRefId,
    );
  }

  // ---- Selection

  /** Number of heroes that the swap consumes. */
  private get needed(): number | undefined {
    const { cmdHero } = this.proxy.initParams;
    return cmdHero && swapRow(cmdHero)?.displaceMainNum;
  }

  /**
   * Returns why a hero can't be added, or undefined if he can. The type is compared first, so a
   * different hero gets that message even when the number is reached. If two are needed, the third
   * of the same type is refused; without a row for the swap the number is 0 and nobody can be
   * added.
   */
  private clash({ monsterRefId }: CmdMonsterVO, picked: readonly CmdMonsterVO[]): string | undefined {
    if (picked.some(other => other.monsterRefId !== monsterRefId)) return '只能选择同一武将!';
    return picked.length >= (this.needed ?? 0) ? '已达最大数量!' : undefined;
  }

  private changed(): void {
    const { picker } = this;
    const [first] = picker.picked;
    if (this.needed && first && LayerTransHeroSelect.isFirst) {
      // Cleared before the filling, so that a change reported by the picker meanwhile can't start
      // another one.
      LayerTransHeroSelect.isFirst = false;
      // The filter keeps the filling to the type of the first pick. It is removed right
      // afterwards, and the second refresh shows the whole list again.
      picker.filter = ({ monsterRefId }) => monsterRefId === first.monsterRefId;
      picker.fill();
      picker.filter = undefined;
      picker.refresh();
    }
    this.showCount();
  }

  private showCount(): void {
    this.com.setSelectedPage('空', !this.heroes.length);
    // Gives for example 1/2 for a swap that takes two heroes, and 0/1 on the other pages before a
    // pick.
    const most = this.proxy.initParams.cmdHero ? (this.needed ?? '') : 1;
    this.com.tm('text_select', Label).setVar('count', `${this.picker.picked.length}/${most}`).flushVars();
  }
}
