import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { CmdAppreciateType } from '#app/generated/enums';
import type { CmdAppreciateMessage, CmdPloyAppreciateSettleRspMsg } from '#app/generated/messages';
import { RequestPloyAppreciateSettle } from '#app/generated/requests';
import type { Timer } from '#framework/timer';
import { progressOf } from './reading';

/** What a slot for reading does. */
export enum SlotState {
  locked = 0,
  free = 1,
  reading = 2,
  done = 3,
}

/** Reads lost chapters as time goes by. What has been read is settled at once, and the player sees what it was. */
export class Appreciation extends ModelBehavior {
  #timers: Timer[] = [];
  /** Goes up with every look at the slots: an earlier one that still waits for an answer ends then. */
  #check = 0;
  /** What is on its way, by the positions of the slots. */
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

  // ---- A slot

  getCmdAppreciateMessageState(slot: CmdAppreciateMessage): SlotState {
    if (slot.use) return this.progressIn(slot) < slot.totalAppreciateNum ? SlotState.reading : SlotState.done;
    const isOpen = slot.type === CmdAppreciateType.normal || this.hasPrivilege();
    return isOpen ? SlotState.free : SlotState.locked;
  }

  hasPrivilege(): boolean {
    return (DI.CacheMgr.getCmdSkyBook()?.vipEndTime ?? 0) >= DI.ModelMgr.ModelTime.serverTime;
  }

  /** The points that have been gathered in it. */
  progressIn(slot: CmdAppreciateMessage): number {
    return progressOf(slot, this.getSpeed(), DI.ModelMgr.ModelTime.serverTime);
  }

  /** Points a second. */
  getSpeed(): number {
    const level = DI.CacheMgr.getCmdSkyBook()?.appreciateLevel;
    return DI.Ref.RefMgrskyBookPloyAppreciateSpeedRef.getRef('level', level)?.speed || 1;
  }

  /** Seconds since the server last counted. */
  getCurAppreciateTime({ lastUpdateAppreciateTime }: CmdAppreciateMessage): number {
    return DI.ModelMgr.ModelTime.serverTime - lastUpdateAppreciateTime;
  }

  // ---- Settling

  async checkNeedTimerToGetRewards(): Promise<void> {
    this.log('检查天书奖励');
    this.removeAllTimer();
    const check = ++this.#check;
    for (const slot of DI.CacheMgr.getCmdSkyBook()?.appreciateMessage ?? []) {
      const state = this.getCmdAppreciateMessageState(slot);
      if (state === SlotState.done) await this.cmdPloyAppreciateSettleReqMsg(slot);
      // What was settled has changed the book: that has led to a look of its own.
      if (check !== this.#check) return;
      if (state === SlotState.reading) this.settleLater(slot);
    }
  }

  private settleLater(slot: CmdAppreciateMessage): void {
    // The server counts whole seconds: it would refuse a moment earlier.
    const seconds = Math.ceil((slot.totalAppreciateNum - this.progressIn(slot)) / this.getSpeed());
    const onTime = () => void this.cmdPloyAppreciateSettleReqMsg(slot);
    this.#timers.push(this.toolSet.addDelay(seconds * 1000, onTime, this));
  }

  removeAllTimer(): void {
    for (const timer of this.#timers) this.toolSet.removeTimer(timer);
    this.#timers = [];
  }

  /** Whoever asks again before the answer has come waits for the same one. */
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
