/*
 * Shows one soul at a time with its hero picture, and sends draws and the choice of a wished soul.
 * Entering fills the tab from the model at once. `refresh` then asks for the wish and the count of
 * draws left, and moves to the wished soul. A successful draw or choice goes through `refresh`
 * again, so `wish` changes only with an answer. The ticket amount follows the item cache instead.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import type { SoulPrize } from './model-soul-recruit';
import { SoulRecruitRefName } from './table-names';

/** Soul draws. The wished soul is guaranteed after a number of draws. */
export class SoulRecruitLottery extends GameTabProxy {
  override getUIClass = () => TabSoulRecruitLottery;
  override getUrl = () => 'ui://魂将招募/组件_魂将招募';
}

/**
 * Value of `type` that lets a prize into `souls`. Prizes of other types are not listed.
 */
const wishable = 2;
const many = 10;

class TabSoulRecruitLottery extends GameTab<SoulRecruitLottery> {
  override readonly tables = ['monsterRef'] as const;

  private souls: readonly SoulPrize[] = [];
  /** Index of the shown soul, which can differ from the wished one. */
  private shown = 0;
  /**
   * `refId` of the wished soul as last answered, 0 until the first answer.
   */
  private wish = 0;

  override init(): void {
    this.com.tm('btn_one').setClick(() => this.draw(1));
    this.com.tm('btn_ten').setClick(() => this.draw(many));
    this.com.tm('btn_left').setClick(() => this.show(this.shown - 1));
    this.com.tm('btn_right').setClick(() => this.show(this.shown + 1));
    this.com.tm('btn_add').setClick(() => DI.DIEvent.dispatchEvent(DIEventType.SOUL_RECRUIT_CHANGE_PAGE));
    this.com
      .tm('btn_help')
      .setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.hunjiangzhaomu));
    this.com.tm('btn_show').setClick(() => DI.CtrlMgr.CtrlSoulRecruit!.showLotteryReward());
    this.com.tm('list_item', List).init(this, this.showSoul, index => this.show(index));
  }

  override enter(): void {
    const { ModelBag, ModelSoulRecruit } = DI.ModelMgr;
    const prizes = ModelSoulRecruit.getRefByName(SoulRecruitRefName.SoulRecruitLotteryRef);
    this.souls = prizes.filter(({ type }) => type === wishable);
    for (const name of ['btn_one.icon', 'btn_ten.icon', 'icon']) {
      ModelBag.setResIcon(this.com.tm(name), this.price, false);
    }
    showTimeLeft(this, this.com.tm('lb_time'), ModelSoulRecruit.endTime);
    // A draw changes the bag, so the amount and the red dots follow the cache and `draw` need not
    // update them.
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showAmount);
    this.showAmount();
    // Shows a soul right away, while `refresh` still waits for the answer.
    this.show(this.shown);
    void this.refresh();
  }

  /**
   * Item id of the draw cost. It serves for the icons as well as for counting the bag.
   */
  private get price(): number {
    return DI.ModelMgr.ModelSoulRecruit.priceOf('drawCost')?.refId ?? 0;
  }

  private async refresh(): Promise<void> {
    const { ModelSoulRecruit } = DI.ModelMgr;
    const answer = await ModelSoulRecruit.reqSummonInfo(ModelSoulRecruit.actId);
    if (!answer || !this.isEnter) return;
    this.wish = answer.likeRewardRefId;
    this.com.tm('lb_times', Label).setVar('val', answer.leftBind).flushVars();
    // A wish that is not among the souls gives -1 and keeps the shown soul. Otherwise the tab
    // jumps back to the wish: browsing at index 5 with the wish at 3 ends at 3.
    const wished = this.souls.findIndex(({ refId }) => refId === this.wish);
    this.show(wished < 0 ? this.shown : wished, false);
  }

  private showAmount(): void {
    const amount = DI.ModelMgr.ModelBag.getBagItemNum(this.price);
    this.com.tm('lb_count').text = BigNum.shortNum(amount);
    // With 7 tickets only the button for one draw gets its dot. With 10 both do.
    this.com.tm('btn_one').setSelectedPage('红点', amount >= 1);
    this.com.tm('btn_ten').setSelectedPage('红点', amount >= many);
  }

  // ---- Shown soul

  private show(index: number, isSmooth = true): void {
    // An index of -1 or one past the end finds no soul, so the arrow buttons stop at both ends
    // without checks of their own.
    const soul = this.souls[index];
    if (!soul) return;
    // Must be set before the list is updated, because `showSoul` compares each row with it.
    this.shown = index;
    const list = this.com.tm('list_item', List);
    list.update(this.souls);
    list.scrollToView(index, isSmooth);
    const hero = DI.Ref.RefMgrmonsterRef.getRef('refId', soul.reward[0].refId);
    this.com.tm('img_hero').icon = ResourceMgr.handlePath(hero?.bustUrl ?? '');
    this.com.tm('lb_hero').text = FW.G_W(hero?.name ?? '');
  }

  private showSoul(index: number, key: Component, { refId, reward }: SoulPrize): void {
    key.tm('com_icon', ViewHeroItem).updateByRefId(reward[0].refId);
    key.setSelectedPage('选中', index === this.shown);
    // On only for the shown soul, and only while it is not the wish already.
    key.setSelectedPage('心仪', index === this.shown && refId !== this.wish);
    key.tm('btn_sure').setClick(() => this.chooseSoul(refId));
  }

  // ---- Requests

  private async chooseSoul(refId: number): Promise<void> {
    const { ModelSoulRecruit } = DI.ModelMgr;
    if (await ModelSoulRecruit.reqSummonLikeSelect(ModelSoulRecruit.actId, refId)) await this.refresh();
  }

  private async draw(times: number): Promise<void> {
    const { ModelSoulRecruit } = DI.ModelMgr;
    if (await ModelSoulRecruit.reqSummonDraw(ModelSoulRecruit.actId, times)) await this.refresh();
  }
}
