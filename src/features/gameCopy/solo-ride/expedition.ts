/*
 * Draws the ride as a map of stages and chests and turns taps into requests. `refresh` derives the
 * places from the current progress, redraws their nodes and sums up the rewards found so far; it
 * runs once on building and again on each EXPEDITION_BOX_REWARD event. Taps change nothing here
 * themselves: the model sends the request, and changed progress comes back through that event. The
 * screen needs loaded progress, because `info` is read without a check.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { type ExpeditionDifficultyEnum, ExpeditionLevelNameType } from '#app/enum/copies';
import { FriendSupportType } from '#app/enum/friend-support';
import { NormalInfoType } from '#app/enum/help-text';
import type { Goods } from '#app/ref/row-shapes';
import { countTo } from '#app/widgets/count-to';
import { FW } from '#framework/fw';
import { FWEventType } from '#framework/fw-event-type';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showLendingBadge } from '../friend-support/aid-of-mode';
import type { ExpeditionInstanceInfoVO } from './expedition-instance-info-vo';
import { type Box, type Place, ridePlaces, type Stage, totalReward } from './road';

/** Map of the solo ride, at today's difficulty. */
export class GameCopyExpedition extends GameLayerProxy<{ refId: ExpeditionDifficultyEnum }> {
  override getUIClass = () => LayerGameCopyExpedition;
  override getUrl = () => 'ui://战役/组件_战役_千里单骑';
}

/** Seconds in which the amounts count up. */
const runTime = 0.3;

class LayerGameCopyExpedition extends GameLayer<GameCopyExpedition> {
  override readonly closesForOthers = true;
  override readonly tables = [
    'expeditionRewardRef',
    'expeditionRef',
    'shopLabelRef',
    'playerResRef',
  ] as const;

  private places: readonly Place[] = [];

  override init({ refId }: { refId: ExpeditionDifficultyEnum }): void {
    const { com } = this;
    const { ModelGameCopyExpedition } = DI.ModelMgr;
    com.tm('lb_difficulty').text = FW.G_W(
      `千里单骑(${ExpeditionLevelNameType[`index${refId as 1 | 2 | 3}`]})`,
    );
    com.tm('list_day_reward', List).initVirtualList(undefined, showFound);
    const copies = DI.CtrlMgr.CtrlGameCopy!;
    com.tm('btn_one_key_rewards').setClick(() => this.openBoxes(this.readyBoxes));
    com.tm('btn_reborn').setClick(() => ModelGameCopyExpedition.cmdExpeditionPlayerMonsterReqMsg(true));
    com.tm('btn_friend_help').setClick(() => copies.gameCopyFriendMain.load(FriendSupportType.EXPEDITION));
    com.tm('btn_shop').setClick(() => copies.gameCopyExpeditionShop.load('expedition'));
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.Expedition));
    this.refresh();
    // Needs the `refresh` above, which fills `places`. The handlers look the place up on each tap,
    // because `refresh` replaces the array and a captured place would keep its old state.
    for (const at of this.places.keys()) {
      this.nodeAt(at)
        .tm('btn_click')
        .setClick(() => this.tapPlace(this.places[at]));
    }
    // Scrolls only on opening, so that later refreshes leave the player's scroll position alone.
    this.showNext();
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.EXPEDITION_BOX_REWARD, this.refresh);
    this.listen(FW.FWEvent, FWEventType.theNextDay, () => DI.CtrlMgr.CtrlGameCopy!.unloadExpeditionAll());
    showLendingBadge(this, this.com.tm('btn_friend_help'), FriendSupportType.EXPEDITION);
  }

  private get info(): ExpeditionInstanceInfoVO {
    return DI.ModelMgr.ModelGameCopyExpedition.getInfo()!;
  }

  private get readyBoxes(): number[] {
    // Only chests have a `box` key; stages and chests in other states give an empty array, which
    // `flatMap` drops.
    return this.places.flatMap(place => ('box' in place && place.state === '可领取' ? place.box : []));
  }

  private nodeAt(index: number): Component {
    // Node names count from 1, while `places` counts from 0.
    return this.com.tm2(`com_move.group_middle.item_${index + 1}`, Component);
  }

  // ---- Map

  private refresh(): void {
    this.places = ridePlaces(this.info);
    for (const [at, place] of this.places.entries()) showPlace(this.nodeAt(at), place);
    this.com.tm('btn_one_key_rewards').visible = this.readyBoxes.length > 0;
    this.com.tm('list_day_reward', List).update(totalReward(this.info));
  }

  /** Scrolls to the next stage. */
  private showNext(): void {
    // With all stages completed nothing is found, and the index -1 is replaced by that of the last
    // place.
    const next = this.places.findIndex(({ state }) => state === '可挑战');
    const { y, height } = this.nodeAt(next < 0 ? this.places.length - 1 : next);
    const view = this.com.tm('com_move', Component);
    // Puts the middle of the node in the middle of the view: a node at y 1000 with height 100 in a
    // view of 600 gives 1000 + 50 - 300 = 750.
    view.scrollPane!.posY = y + height / 2 - view.height / 2;
  }

  private tapPlace(place: Place): void {
    if ('stage' in place) this.tapStage(place);
    else this.tapBox(place);
  }

  private tapStage({ stage, state }: Stage): void {
    if (state === '不可挑战') {
      DI.showTipFW('请先通过前置关卡');
      return;
    }
    const difficulty = this.info.getRefId();
    void DI.ModelMgr.ModelGameCopyExpedition.cmdExpeditionChallengeReqMsg(difficulty, stage);
  }

  /**
   * Opens a chest that is ready, shows the contents of one out of reach, and does nothing for one
   * already opened.
   */
  private tapBox({ box, state, reward }: Box): void {
    if (state === '可领取') this.openBoxes([box]);
    if (state !== '不可领取') return;
    const rewards = { tlCmdGoods: reward };
    DI.CtrlMgr.CtrlGameCopy!.gameCopyExpeditionReward.load({ desc: FW.G_W('宝箱奖励'), rewards });
  }

  private openBoxes(boxes: number[]): void {
    void DI.ModelMgr.ModelGameCopyExpedition.cmdExpeditionTakeRewardNewReqMsg(boxes);
  }
}

function showPlace(node: Component, place: Place): void {
  const isBox = 'box' in place;
  node.setSelectedPage('宝箱', isBox);
  node.setSelectedPage('红点', place.state === '可领取');
  // Stages and chests keep their state in separate controllers, whose page names equal the `state`
  // values of `Place`.
  node.setSelectedPage(isBox ? '宝箱状态' : '挑战状态', place.state);
  if (isBox) node.setSelectedIndex('宝箱index', place.box - 1);
}

function showFound(_index: number, cell: Component, { refId, number }: Goods): void {
  DI.ModelMgr.ModelBag.setResIcon(cell.tm('loader_icon'), refId, false);
  countTo(cell.tm('lb_num'), number, runTime, BigNum.shortNum);
}
