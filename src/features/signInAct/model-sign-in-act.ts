/*
 * Keeps the server's sign-in list and derives from it the state of each day. Both requests change
 * SignInInfo before they dispatch their event, so listeners can read the new state at once through
 * stateOf.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdSignInListRspMsg } from '#app/generated/messages';
import { RequestSignIn, RequestSignInList } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.SIGNIN_ACT_INFO]: [];
    [DIEventType.SIGNIN_ACT_SIGN_IN]: [];
  }
}

/** A gift is locked until its day. */
export type SignInState = 'locked' | 'open' | 'taken';

const states: Partial<Record<number, SignInState>> = { 1: 'open', 2: 'taken' };

/** Login gifts of the first seven days. */
export class ModelSignInAct extends ModelBehavior {
  declare static readonly instance: ModelSignInAct;

  /** Latest data from the server, updated after each claim. */
  SignInInfo: CmdSignInListRspMsg | undefined;

  override async exit(): Promise<void> {
    await super.exit();
    this.SignInInfo = undefined;
  }

  /**
   * A recorded status of 1 or 2 decides; otherwise the day is compared with currentRefId. With
   * currentRefId 3 and a record of status 2 for day 1, day 1 is taken, day 2 is open and day 5 is
   * locked. Before the list has loaded, currentRefId counts as 0, so days from 1 on are locked.
   */
  stateOf(day: number): SignInState {
    const { record = [], currentRefId = 0 } = this.SignInInfo ?? {};
    const status = record.find(({ signInRefId }) => signInRefId === day)?.cmdSignInTimes[0]?.status ?? 0;
    return states[status] ?? (day <= currentRefId ? 'open' : 'locked');
  }

  async CmdSignInListReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestSignInList());
    if (!answer) return;
    this.SignInInfo = answer;
    DI.DIEvent.dispatchEvent(DIEventType.SIGNIN_ACT_INFO);
  }

  /** Claims the gift of a day. Returns whether it succeeded. */
  async CmdSignInReqMsg(signInRefId: number, type: number): Promise<boolean> {
    const taken = (await sendOnce(new RequestSignIn({ signInRefId, type })))?.record;
    if (!taken) return false;
    const info = this.SignInInfo;
    // Drops the day's earlier record first, because stateOf uses the first match and would
    // otherwise still see the old status.
    if (info) info.record = [...info.record.filter(day => day.signInRefId !== taken.signInRefId), taken];
    DI.DIEvent.dispatchEvent(DIEventType.SIGNIN_ACT_SIGN_IN);
    return true;
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelSignInAct: ModelSignInAct;
  }
}
