/*
 * Lets the player look through the skins of a hero, wear one and raise its star. `init` selects
 * the worn skin and wires the buttons; `enter` then listens to the hero and to three kinds of
 * records. Changes lead to `updateView`, which redraws the list, the figure, the attributes and
 * the cost from the cache. Tapping a skin only changes `selectedId`, while wearing and raising
 * send requests and leave the redraw to the listeners. Id 0 stands for the default skin
 * throughout.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { textColor } from '#app/enum/colours';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { CmdMonsterVO } from '#app/generated/messages';
import { RequestSkinLevelUp, RequestSkinUpOrDown } from '#app/generated/requests';
import type { RefRow } from '#app/ref/ref-rows';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { followHero } from '../gear/follow-hero';
import { showNeed } from '../gear/gear-cost';
import { RDHeroSkin } from './rd-hero-skin';
import { showSkinAttributes } from './show-skin-attributes';
import { SkinFigure } from './skin-figure';
import { SkinOperation } from './skin-operations';

type SkinRow = RefRow<'skinRef'>;

/** Id of the default skin, which has no row in the tables. */
const defaultSkin = 0;
/**
 * Index of the frame for the default skin, which has no row and so no `precious` value.
 */
const defaultFrame = 2;

/** Skins of a hero: previews, selection and upgrades. */
export class HeroSkin extends GameLayerProxy<CmdMonsterVO> {
  override getUIClass = () => LayerHeroSkin;
  override getUrl = () => 'ui://武将皮肤/组件_武将_皮肤';
  override getSortOrder = () => LayerOrder.TowLevel;
}

class LayerHeroSkin extends GameLayer<HeroSkin> {
  override readonly closesForOthers = true;

  /**
   * Id of the hero in `monsterRef`. Skins are looked up and worn by this id, not by the unique id
   * of one hero.
   */
  private kind = 0;
  /**
   * The skin in the preview, which may be neither worn nor owned. The buttons act on this one.
   */
  private selectedId = defaultSkin;
  private figure!: SkinFigure;

  override init({ monsterRefId }: CmdMonsterVO): void {
    const { com } = this;
    this.kind = monsterRefId;
    // Must follow the assignment of `kind`, which `wornId` reads; earlier, it would look up the
    // skin of hero 0.
    this.selectedId = this.wornId;
    this.figure = new SkinFigure(com, monsterRefId);
    com.tm('list', List).init(this, this.showSkin, this.select);
    com.tm('按钮_预览').setClick(this.openAttributes, this);
    com.tm('按钮_切换展示').setClick(() => this.figure.turn());
    com.tm('按钮_升星').setClick(this.raise, this);
    com.tm('按钮_穿戴').setClick(this.wear, this);
    com.tm('按钮_获取').setClick(() => DI.CtrlMgr.CtrlBag.showItemFrom(this.selectedId));
  }

  override enter({ monsterUniqueId }: CmdMonsterVO): void {
    followHero(this, monsterUniqueId, () => this.updateView());
    // Raising a star changes the skin and uses up copies or goods, and wearing changes the
    // selection. Gains made elsewhere matter too, since they can make a star affordable while the
    // screen is open.
    for (const record of ['CmdSkinVO', 'CmdMonsterSkinVO', 'CmdItemVO'] as const) {
      this.listen(DI.CacheMgr.changed, record, this.updateView);
    }
  }

  /**
   * `SkinFigure` keeps the animations it creates to itself, so they have to be destroyed through
   * it when the layer goes.
   */
  override release(): void {
    this.figure.destroy();
  }

  private get wornId(): number {
    return DI.ModelMgr.ModelHero.getCurSkinRefId(this.kind);
  }

  private updateView(): void {
    const { com, selectedId } = this;
    const row = DI.Ref.RefMgrskinRef.getRef('refId', selectedId);
    // The leading `undefined` is the default skin, which has no row. `showSkin` and `select` turn
    // it back into id 0.
    com.tm('list', List).update([undefined, ...DI.ModelMgr.ModelHero.getTlRefSkin(this.kind)]);
    this.figure.show(row);
    this.showAttributes();
    this.showCost();
    com.setSelectedPage('已穿戴', selectedId === this.wornId);
    com.tm('按钮_升星').setSelectedPage('红点', canRaise(selectedId));
  }

  private showSkin(_index: number, cell: Component, row: SkinRow | undefined): void {
    const { ModelHero } = DI.ModelMgr;
    const id = row?.refId ?? defaultSkin;
    // The default skin borrows its name and picture from the hero's own row.
    const { name, icon } = row ?? DI.Ref.RefMgrmonsterRef.getRef('refId', this.kind)!;
    cell.setSelectedIndex('品质', row?.precious ?? defaultFrame);
    cell.setSelectedPage('选中', id === this.selectedId);
    // The default skin has no level, so it is shown with one star.
    cell.setSelectedPage('星星', String(row ? ModelHero.getSkinLevel(id) : 1));
    cell.setSelectedPage('当前', id === this.wornId);
    cell.setSelectedPage('红点', canRaise(id));
    cell.tm('icon').icon = ResourceMgr.handlePath(icon);
    // Greyed skins can still be tapped, which is how the player previews them.
    cell.tm('icon').grayed = !ModelHero.getHasSkin(id);
    cell.tm('文本_名字').text = FW.G_W(name);
  }

  private select(_index: number, _cell: Component, row: SkinRow | undefined): void {
    const id = row?.refId ?? defaultSkin;
    // A second tap on the same skin changes nothing, so the full redraw is skipped.
    if (id === this.selectedId) return;
    this.selectedId = id;
    this.updateView();
  }

  // ---- Attributes

  private showAttributes(): void {
    const { com, selectedId } = this;
    const star = DI.ModelMgr.ModelHero.getSkinLevel(selectedId);
    // For a skin that the player doesn't own, shows the attributes of the first star.
    const now = rowOf(selectedId, star || 1);
    // At star 2 this is row 3, and the lists show the gains from 2 to 3. A skin that isn't owned,
    // or is at its highest star, has no next row here, and so no gains.
    const next = star ? rowOf(selectedId, star + 1) : undefined;
    com.setSelectedPage('加成', !!now && now.effect.length + now.onEffect.length > 0);
    showSkinAttributes(com.tm('list_attr1', List), now?.effect, next?.effect);
    showSkinAttributes(com.tm('list_attr2', List), now?.onEffect, next?.onEffect);
  }

  private openAttributes(): void {
    // Id 0 has no rows of attributes to list, so it gets a tip and no popup.
    if (this.selectedId) DI.CtrlMgr.CtrlHero.openLayerHeroSkinAttr(this.selectedId);
    else DI.showTipFW('当前皮肤无属性加成');
  }

  // ---- Next star

  private showCost(): void {
    const { com, selectedId } = this;
    const { ModelHero } = DI.ModelMgr;
    const next = selectedId ? rowOf(selectedId, ModelHero.getSkinLevel(selectedId) + 1) : undefined;
    // Ownership is tested first, because a skin that isn't owned has a next row too. An owned skin
    // without a next row has reached its highest star; the default skin ends up there as well.
    const page = !ModelHero.getHasSkin(selectedId) ? '获取' : next ? '升星' : '满星';
    com.setSelectedPage('状态', page);
    const [copies] = next?.levelUpConsume ?? [];
    const [other] = next?.levelUpOtherConsume ?? [];
    if (copies) {
      // With 1 copy owned and 2 needed, the text is `1/2` in red.
      const owned = ModelHero.getSkinNum(selectedId);
      const colour = owned < copies.number ? textColor.Red : textColor.white;
      com.tm('icon_cost1').icon = ResourceMgr.handlePath(
        DI.Ref.RefMgrskinRef.getRef('refId', copies.refId)?.icon ?? '',
      );
      UIExtendUtil.setText(com.tm('文本_消耗1'), `${owned}/${copies.number}`, colour);
    }
    if (other) showNeed(com.tm('icon_cost2'), com.tm('文本_消耗2'), other);
  }

  /** Adds a star. Copies of the skin are used first, other goods only if there are too few. */
  private async raise(): Promise<void> {
    const refId = this.selectedId;
    const { ModelHero, ModelBag } = DI.ModelMgr;
    const next = rowOf(refId, ModelHero.getSkinLevel(refId) + 1);
    const [copies] = next?.levelUpConsume ?? [];
    // Tells the server which cost to charge. If 1 copy is needed, owning 1 gives false and owning
    // 0 gives true. A row that asks for no copies also gives true.
    const useOther = !copies || ModelHero.getSkinNum(refId) < copies.number;
    // Enough copies settle the matter. Otherwise the other cost must be listed as well as
    // affordable: at the highest star there is no next row, so the attempt ends with the tip and
    // sends nothing.
    const isEnough =
      !useOther ||
      (!!next?.levelUpOtherConsume.length && ModelBag.checkGoodsEnough(next.levelUpOtherConsume));
    if (!isEnough) {
      DI.showTipFW('材料不足');
    } else if (await this.askOnce(() => DI.Net.send(new RequestSkinLevelUp({ refId, useOther })))) {
      // Reached only if `askOnce` gives a truthy result. The new star is drawn by the listeners
      // set in `enter`.
      DI.showTipFW('升星成功');
    }
  }

  private wear(): void {
    const { selectedId, wornId, kind } = this;
    // Choosing the default skin means taking off the worn one. That request names the worn skin
    // and no hero, since `selectedId` is 0 and names no skin to remove.
    const request = selectedId
      ? { operatorType: SkinOperation.wear, skinRefId: selectedId, monsterRefId: kind }
      : { operatorType: SkinOperation.takeOff, skinRefId: wornId, monsterRefId: 0 };
    // The server is asked only for skins that the player has; the default skin passes this test
    // too.
    if (DI.ModelMgr.ModelHero.getHasSkin(selectedId)) {
      void this.askOnce(() => DI.Net.send(new RequestSkinUpOrDown(request)));
    } else {
      DI.showTipFW('未获得该皮肤');
    }
  }
}

/**
 * A level past the highest star has no row, and callers read the `undefined` as having no further
 * star.
 */
function rowOf(refId: number, level: number): RefRow<'skinLevelRef'> | undefined {
  return DI.Ref.RefMgrskinLevelRef.getRef(['refId', 'level'], refId, level);
}

/**
 * Asks the badge's rule, so that the red dots on this screen and the number on the badge follow
 * the same test. Without a rule there is no dot.
 */
function canRaise(skinId: number): boolean {
  const rule = DI.ModelMgr.ModelRedDot.getRD(RedDotType.RDHeroSkin, RDHeroSkin);
  return !!rule?.getSkinRedByRefId(skinId);
}
