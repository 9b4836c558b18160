/*
 * Shows a stratagem before and after its next star, with the effect and the price, and asks the
 * server to raise it. `refresh` finds the stratagem by its unique id and leaves the price in
 * `costs`, which `raise` checks before it sends anything. Changes to the stratagems, items or
 * player record redraw the screen, and it closes once the stratagem is gone. For a stratagem in a
 * slot, `change` leads to the picker for that same slot.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { canPay } from '#app/game/hero/gear/gear-cost';
import { playGlow } from '#app/game/hero/gear/gear-slot';
import { showNeedCell } from '#app/game/hero/gear/need-cell';
import type { Goods } from '#app/ref/row-shapes';
import { Utils } from '#app/utils/utils';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { magicText, skillText } from './ploy-texts';
import type { SkyBookPloy } from './sky-book-ploy';

interface StarUpParams {
  uid: Int64;
  /** Position of its slot. `undefined` in the bag. */
  position?: number;
  /** Whether the slot is in the constellation. */
  isFuMo?: boolean;
}

/** Raises a stratagem's stars, which strengthen its skill. */
export class SkyBookStarUp extends GameLayerProxy<StarUpParams> {
  override getUIClass = () => LayerSkyBookStarUp;
  override getUrl = () => 'ui://天书/组件_天书_奇策升星';
}

class LayerSkyBookStarUp extends GameLayer<SkyBookStarUp> {
  override readonly closesForOthers = true;
  override readonly tables = ['skillRef', 'skyBookPloyStarRef'] as const;

  /**
   * Price of the next star as last shown. It is empty if the table has no row for that star.
   */
  private costs: readonly Goods[] = [];

  override init(): void {
    const { com } = this;
    com.tm('list_cost', List).init(
      undefined,
      (_index, cell: Component, cost: Goods) => showNeedCell(cell, cost),
      (_index, _cell, { refId: resId }: Goods) => DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId }, '简略'),
    );
    com.tm('btn_change').setClick(this.change, this);
    com.tm('btn_starUp').setClick(this.raise, this);
    this.refresh();
  }

  override onReload(): void {
    this.refresh();
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.SKYBOOKPLOY_LIST, this.refresh);
    for (const record of ['CmdItemVO', 'CmdPlayerVO'] as const) {
      this.listen(DI.CacheMgr.changed, record, this.refresh);
    }
  }

  private get ploy(): SkyBookPloy | null {
    // Looked up anew each time, since the model replaces its objects when the list changes and a
    // kept one would show old stars.
    return DI.ModelMgr.ModelSkyBook.getSkyBookPloy(this.proxy.initParams.uid);
  }

  private refresh(): void {
    const { com, ploy } = this;
    if (!ploy) {
      this.unload();
      return;
    }
    const { refId, star, skyBookPloyRef } = ploy;
    const { position, isFuMo } = this.proxy.initParams;
    const { name, quality = 1, skill } = skyBookPloyRef;
    // `skill` has one entry for each number of stars, starting with 0, so 6 entries make 5 the
    // highest.
    const isHighest = star >= skill.length - 1;
    // At the highest star both sides show the same number, and the text describes the present
    // effect.
    const next = isHighest ? star : star + 1;
    UIExtendUtil.setText(com.tm('lb_name'), FW.G_W(name), Utils.getItemColor(quality));
    // The first pass fills `com_icon1` and `com_star1` with the present stars, the second fills
    // the pair ending in 2. With 3 stars they show 3 and 4.
    for (const [at, count] of [star, next].entries()) {
      com.tm(`com_icon${at + 1}`, ViewGoods).updateByRefId(refId);
      com.tm(`com_star${at + 1}`).setSelectedPage('星星', String(count));
    }
    com.tm('lb_desc').text = isFuMo ? magicText(refId, next) : skillText(refId, next);
    com.setSelectedPage('状态', isHighest ? '已满星' : '可升星');
    // Rows are keyed by the star to be reached, not the present one: going from 2 to 3 reads the
    // row for 3.
    const row = DI.Ref.RefMgrskyBookPloyStarRef.getRef(['quality', 'star'], quality, star + 1);
    this.costs = row?.cost ?? [];
    com.tm('list_cost', List).update(this.costs);
    // A stratagem opened from the bag has no slot whose content could be changed.
    com.tm('btn_change').visible = !!position;
  }

  private async raise(): Promise<void> {
    const { uid } = this.proxy.initParams;
    if (!canPay(this.costs)) return;
    // A refused request ends here, so the message and the glow follow only a successful raise.
    if (!(await this.askOnce(() => DI.ModelMgr.ModelSkyBook.cmdSkyBookPloyLevelUpReqMsg(uid)))) return;
    DI.showTipFW('升星成功');
    this.refresh();
    void playGlow(this.com.tm('com_icon1', ViewGoods));
  }

  private change(): void {
    // Read before the screen unloads, so the picker gets its position from local values.
    const { position, isFuMo } = this.proxy.initParams;
    if (!position) return;
    this.unload();
    const { skyBookPloySelect, skyBookPloySelectFuMo } = DI.CtrlMgr.CtrlSkyBook!;
    (isFuMo ? skyBookPloySelectFuMo : skyBookPloySelect).load(position);
  }
}
