import { DI } from '#app/controller/di';
import { RequestPlatformTakeReward } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { RefRow } from '#app/ref/ref-rows';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';
import type { PlatformInfo } from './model-pvp';

type Box = RefRow<'pLBoxRewardRef'>;

enum State {
  closed,
  waiting,
  taken,
}

/** Value of the bar by number of reached boxes. The bar ends just before the last reached one. */
const valuesAtBoxes = [0, 9, 21, 37, 54, 74, 94, 119];

/** Boxes for the number of battles in a season, and the progress bar along them. */
export class ProgressBoxes {
  private readonly boxes = DI.Ref.RefMgrpLBoxRewardRef.getRefAll();
  private readonly bar: ProgressBar;
  private info: PlatformInfo = {};
  private isShown = false;

  constructor(private readonly com: Component) {
    this.bar = com.tm('pro', ProgressBar);
    this.bar.max = this.boxes.at(-1)!.challengeNum;
    this.bar.value = 0;
    for (const at of valuesAtBoxes.slice(1).keys()) this.fill(this.itemAt(at), this.boxes[at]);
    // The next touch anywhere hides the contents of a box.
    com.setOn('touchBegin', () => {
      for (const at of this.boxes.keys()) this.itemAt(at).setSelectedIndex('展示', 0);
    });
  }

  show(info: PlatformInfo): void {
    this.info = info;
    const value = barValue(this.boxes, info.challengeCount ?? 0);
    if (this.isShown) this.bar.value = value;
    else this.bar.tweenValue(value, 1);
    this.isShown = true;
    for (const [at, box] of this.boxes.entries()) this.itemAt(at).setSelectedIndex('状态', this.stateOf(box));
  }

  private itemAt(place: number): Component {
    return this.com.tm(`com_pos.box_${place}`, Component);
  }

  private fill(item: Component, box: Box | undefined): void {
    item.visible = !!box;
    if (!box) return;
    const [{ refId, number }] = box.reward;
    item.tm('lb_pro').text = String(box.challengeNum);
    item.tm('lb_num').text = String(number);
    item.tm('com_icon', ViewGoods).updateByRefId(refId);
    DI.ModelMgr.ModelBag.setResIcon(item.tm('icon'), refId, false);
    item.setClick(() => this.open(item, box));
  }

  private stateOf({ refId, challengeNum }: Box): State {
    const { box = [], challengeCount = 0 } = this.info;
    if (box.some(({ boxId, state }) => boxId === refId && state)) return State.taken;
    return challengeCount >= challengeNum ? State.waiting : State.closed;
  }

  /** Claims a box, or shows its contents if it can't be claimed. */
  private async open(item: Component, box: Box): Promise<void> {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    if (this.stateOf(box) !== State.waiting) {
      item.setSelectedIndex('展示', 1);
      return;
    }
    const answer = await sendOnce(new RequestPlatformTakeReward({ boxId: box.refId }));
    if (!answer) return;
    this.info.box = [...(this.info.box ?? []), { boxId: box.refId, state: true }];
    if (!item.destroyed) item.setSelectedIndex('状态', State.taken);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
  }
}

/** Returns the value of the bar after a number of battles. */
export function barValue(boxes: readonly Pick<Box, 'challengeNum'>[], fights: number): number {
  const reached = boxes.filter(({ challengeNum }) => fights >= challengeNum);
  const since = fights - (reached.at(-1)?.challengeNum ?? 0);
  return valuesAtBoxes[reached.length] + since;
}
