import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { CmdAppreciateType } from '#app/generated/enums';
import type { CmdAppreciateMessage, CmdPloyAppreciateSettleRspMsg } from '#app/generated/messages';
import { RequestPloyAppreciateSettle } from '#app/generated/requests';
import type { Timer } from '#framework/timer';
import { progressOf } from './reading';

/** State of a slot for lost chapters. */
export enum SlotState {
  locked = 0,
  free = 1,
  reading = 2,
  done = 3,
}

/** Studies lost chapters in the background. Claims a finished one at once and shows its stratagem. */
export class Appreciation extends ModelBehavior {
  #timers: Timer[] = [];
  /** Number of the latest check. An older one that is still waiting for an answer stops. */
  #check = 0;
  /** Unanswered claims, by slot position. */
  readonly #settling = new Map<number, Promise<CmdPloyAppreciateSettleRspMsg | undefined>>();

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.listen(DI.CacheMgr.changed, 'CmdSkyBookVO', () => void this.checkNeedTimerToGetRewards());
    void this.checkNeedTimerToGetRewards();
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.#check++;
    this.removeAllTimer();
  }

  // ---- Slots

  getCmdAppreciateMessageState(slot: CmdAppreciateMessage): SlotState {
    if (slot.use) return this.progressIn(slot) < slot.totalAppreciateNum ? SlotState.reading : SlotState.done;
    const isOpen = slot.type === CmdAppreciateType.normal || this.hasPrivilege();
    return isOpen ? SlotState.free : SlotState.locked;
  }

  hasPrivilege(): boolean {
    return (DI.CacheMgr.getCmdSkyBook()?.vipEndTime ?? 0) >= DI.ModelMgr.ModelTime.serverTime;
  }

  /** Returns the points collected in a slot. */
  progressIn(slot: CmdAppreciateMessage): number {
    return progressOf(slot, this.getSpeed(), DI.ModelMgr.ModelTime.serverTime);
  }

  /** Returns the points per second. */
  getSpeed(): number {
    const level = DI.CacheMgr.getCmdSkyBook()?.appreciateLevel;
    return DI.Ref.RefMgrskyBookPloyAppreciateSpeedRef.getRef('level', level)?.speed || 1;
  }

  /** Returns the seconds since the server's last update. */
  getCurAppreciateTime({ lastUpdateAppreciateTime }: CmdAppreciateMessage): number {
    return DI.ModelMgr.ModelTime.serverTime - lastUpdateAppreciateTime;
  }

  // ---- Claiming

  async checkNeedTimerToGetRewards(): Promise<void> {
    this.log('检查天书奖励');
    this.removeAllTimer();
    const check = ++this.#check;
    for (const slot of DI.CacheMgr.getCmdSkyBook()?.appreciateMessage ?? []) {
      const state = this.getCmdAppreciateMessageState(slot);
      if (state === SlotState.done) await this.cmdPloyAppreciateSettleReqMsg(slot);
      // A claim changes the book's record, which has started a new check.
      if (check !== this.#check) return;
      if (state === SlotState.reading) this.settleLater(slot);
    }
  }

  private settleLater(slot: CmdAppreciateMessage): void {
    // Round up: the server counts whole seconds and refuses claims that are too early.
    const seconds = Math.ceil((slot.totalAppreciateNum - this.progressIn(slot)) / this.getSpeed());
    const onTime = () => void this.cmdPloyAppreciateSettleReqMsg(slot);
    this.#timers.push(this.toolSet.addDelay(seconds * 1000, onTime, this));
  }

  removeAllTimer(): void {
    for (const timer of this.#timers) this.toolSet.removeTimer(timer);
    this.#timers = [];
  }

  /** Claims a slot. Repeated calls before the answer share one request. */
  cmdPloyAppreciateSettleReqMsg({
    position,
  }: CmdAppreciateMessage): Promise<CmdPloyAppreciateSettleRspMsg | undefined> {
    const answer =
      this.#settling.get(position) ?? settle(position).finally(() => this.#settling.delete(position));
    this.#settling.set(position, answer);
    return answer;
  }
}

async function settle(position: number): Promise<CmdPloyAppreciateSettleRspMsg | undefined> {
  const answer = await DI.Net.send(new RequestPloyAppreciateSettle({ position }));
  const [ploy] = answer?.appreciateResult?.tlCmdGoods ?? [];
  if (ploy) void DI.CtrlMgr.getCtrlSkyBook(book => book.skyBookPloyIdentify.load(ploy.refId));
  return answer;
}
