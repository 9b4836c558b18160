/*
 * Lets the player choose what an ornament is raised with, previews the level this pays for, and
 * sends the upgrade. `begin` must come first, since it sets the piece that the picker's callbacks
 * and the buttons read. A change of the selection leads to `show`, which gets the amount of
 * whetstones, partly from the server, turns it into a level and passes on to `showReach`. `show`
 * and `autoPick` share `requestId`, so the later call wins over answers still on their way.
 */
import { DI } from '#app/controller/di';
import type { Decoration } from '#app/game/hero/ornaments/decoration';
import { ornamentMaterials } from '#app/game/hero/ornaments/ornament-materials';
import { askBeforeLoss } from '#app/widgets/choices/ask-before-loss';
import { MaterialPicker } from '#app/widgets/choices/material-picker';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { growthOf, showGrowth, showOrnament } from './show-ornament';
import { getCanIntensifyLevelByCount, lastLevelOf, whetstoneId, whetstonesIn } from './steps';

const enoughAlready = '可强化到最大等级,请不要再消耗多余材料';

/** Raises the level of an ornament, which uses up other ornaments and whetstones. */
export class IntensifyPage {
  /** Level that the ornament reaches with the selected materials. */
  _newIntensify = 0;

  private piece!: Decoration;
  /**
   * Whether the bag's whetstones are used, the whole stock and not a part. `begin` leaves it as it
   * is.
   */
  private _isSelectCost = false;
  private readonly picker: MaterialPicker<Decoration>;
  /** Id of the latest request. Answers to earlier ones are ignored. */
  private requestId = 0;

  /** @param onDone - called when the level was raised */
  constructor(
    private readonly com: Component,
    private readonly onDone: () => void,
  ) {
    this.picker = new MaterialPicker(ornamentMaterials, {
      candidates: () =>
        DI.ModelMgr.ModelDecoration.Decorations.filter(
          ({ hadPutOn, uniqueId }) => !hadPutOn && uniqueId !== this.piece.uniqueId,
        ).sort(plainFirst),
      conflict: () => (this.isFull ? enoughAlready : undefined),
      // One higher value is enough: quality 3 with star 1 is too good for a piece of quality 2
      // with star 3.
      isTooGood: ({ decorationRef: { quality, star } }) =>
        quality > this.piece.decorationRef.quality || star > this.piece.decorationRef.star,
    });
    com.tm('list_up_prop', List).init(undefined, showGrowth);
    com.tm('com_item_cost').setClick(this.toggleGoods, this);
    com.tm('btn_up').setClick(this.intensify, this);
  }

  begin(piece: Decoration): void {
    this.piece = piece;
    // Drops the reach of the former piece at once, since `isFull` may be read before the answer in
    // `show` arrives.
    this._newIntensify = piece.data.intensify;
    this.picker.clear();
    this.picker.showIn(this.com.tm('list_up_cost', List), showOrnament, () => this.show());
    void this.show();
  }

  // ---- Materials

  private get isFull(): boolean {
    return this._newIntensify >= lastLevelOf(this.piece);
  }

  private toggleGoods(): void {
    // Blocks only the switching on. At the last level the whetstones can still be taken back.
    if (!this._isSelectCost && this.isFull) {
      DI.showTipFW(enoughAlready);
      return;
    }
    this._isSelectCost = !this._isSelectCost;
    void this.show();
  }

  /**
   * Returns the number of whetstones from the bag and from the selected ornaments. `undefined` when the server refuses.
   */
  private async getAllSelectMaterial(): Promise<number | undefined> {
    const { ids } = this.picker;
    const { ModelBag, ModelDecoration } = DI.ModelMgr;
    const ofBag = this._isSelectCost ? ModelBag.getBagItemNum(whetstoneId()) : 0;
    if (!ids.length) return ofBag;
    const answer = await ModelDecoration.CmdDecorationSpiltViewReqMsg(ids);
    // With 30 from the bag and 12 in the answer this gives 42. A missing reward counts as 0.
    return answer && ofBag + whetstonesIn(answer.reward?.tlCmdGoods);
  }

  /** Selects ornaments of these stars and qualities, the plainest first, until they are enough for the last level. */
  async autoPick(stars: readonly number[], qualities: readonly number[]): Promise<void> {
    const { picker, piece } = this;
    const spare = picker.spare.filter(
      ({ decorationRef: { star, quality } }) => stars.includes(star) && qualities.includes(quality),
    );
    if (!spare.length) {
      DI.showTipFW('没有符合条件的灵饰，胜过自身的须手动选择');
      return;
    }
    const requestId = ++this.requestId;
    const ids = spare.map(({ uniqueId }) => uniqueId);
    const answer = await DI.ModelMgr.ModelDecoration.CmdDecorationSpiltOneViewReqMsg(ids);
    if (!answer || requestId !== this.requestId || this.com.destroyed) return;
    // Rewards belong to the ids by position, so `ids` must keep the order in which it was sent.
    const worth = new Map(ids.map((id, at) => [id, whetstonesIn(answer.rewards[at]?.tlCmdGoods)]));
    const last = lastLevelOf(piece);
    this._newIntensify = piece.data.intensify;
    // Returns true once the picked ornaments alone reach the last level; whetstones of the bag
    // aren't counted. If 30 are needed and each ornament gives 12, two make 24 and don't suffice,
    // three make 36 and do.
    picker.fill(picked => {
      const amount = picked.reduce((sum, { uniqueId }) => sum + (worth.get(uniqueId) ?? 0), 0);
      return getCanIntensifyLevelByCount(piece, amount) >= last;
    }, spare);
    picker.refresh();
    await this.show();
  }

  // ---- Result

  private async show(): Promise<void> {
    const { com, piece } = this;
    const whetstone = whetstoneId();
    com.tm('com_item_cost').setSelectedPage('cSelect', this._isSelectCost);
    const owned = DI.ModelMgr.ModelBag.getBagItemNum(whetstone);
    com.tm2('com_item_cost.com_icon', ViewGoods).updateByRefId(whetstone, owned);
    com.tm('lb_name').text = FW.G_W(piece.getName);
    com.tm('lb_level').text = `Lv.${piece.data.intensify}`;

    const requestId = ++this.requestId;
    const amount = await this.getAllSelectMaterial();
    if (requestId !== this.requestId || amount === undefined || com.destroyed) return;
    this._newIntensify = getCanIntensifyLevelByCount(piece, amount);
    this.showReach();
  }

  private showReach(): void {
    const { com, piece, _newIntensify: reach } = this;
    const { ModelDecoration } = DI.ModelMgr;
    const last = lastLevelOf(piece);
    com.tm('lb_progress').text = `${reach}/${last}`;
    // Below 0.5 the share is shifted and scaled: 0 of 10 gives about 0.083, 3 of 10 about 0.333.
    // At 0.5 both formulas give 0.5, so the bar doesn't jump.
    const share = reach / last;
    const bar = com.tm('pro', ProgressBar);
    // Enlarges small shares, so that the beginning of the bar is visible.
    bar.value = bar.max * (share < 0.5 ? ((share + 0.1) * 5) / 6 : share);
    const { uniqueId, refId } = piece;
    const base = growthOf(
      ModelDecoration.getBaseProps(uniqueId),
      ModelDecoration.getBaseProps(uniqueId, refId, reach),
    );
    const refined = Object.values(ModelDecoration.getRandomProps(uniqueId) ?? {});
    // Refined values get no `next`, so their second text stays empty. Copying just three fields
    // leaves out the maxima, which `textOf` would otherwise add.
    const values = refined.map(({ type, incValue, addValue }) => ({ now: { type, incValue, addValue } }));
    com.tm('list_up_prop', List).update([...base, ...values]);
  }

  private async intensify(): Promise<void> {
    const { piece, _isSelectCost } = this;
    // News about the ornaments clears the selection, even while the question is open.
    const { picked, ids } = this.picker;
    const owned = DI.ModelMgr.ModelBag.getBagItemNum(whetstoneId());
    if (!ids.length && !(_isSelectCost && owned)) {
      DI.showTipFW('请选择升级材料!');
      return;
    }
    const amount = await this.getAllSelectMaterial();
    // `requestId` isn't raised here, so the piece itself is compared to notice that `begin` has
    // switched to another.
    if (amount === undefined || piece !== this.piece || this.com.destroyed) return;
    const { ModelDecoration } = DI.ModelMgr;
    const send = async () => {
      const isDone = await ModelDecoration.CmdDecorationIntensifyReqMsg(piece.uniqueId, ids, _isSelectCost);
      if (isDone && !this.com.destroyed) this.onDone();
    };
    // Calculates from the fresh amount instead of `_newIntensify`, which may still wait for its
    // answer. Whetstones alone are sent without a question, as no ornament is lost.
    if (getCanIntensifyLevelByCount(piece, amount) <= piece.data.intensify) DI.showTipFW('强化材料不足');
    else if (ids.length) askBeforeLoss(ornamentMaterials, picked, send);
    else await send();
  }
}

/**
 * A negative result puts `left` first. Quality decides before star; between equals the higher
 * level comes first, so level 5 precedes level 2, and `refId` settles the rest.
 */
function plainFirst(left: Decoration, right: Decoration): number {
  const [a, b] = [left.decorationRef, right.decorationRef];
  return (
    a.quality - b.quality ||
    a.star - b.star ||
    right.data.intensify - left.data.intensify ||
    a.refId - b.refId
  );
}
