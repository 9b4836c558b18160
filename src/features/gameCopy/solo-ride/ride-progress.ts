/*
 * Holds the player's progress on the ride and sends its requests. Answers that carry a new state
 * go through `#renew`, which replaces the progress and passes on the heroes of friends; only then
 * is an event dispatched, so listeners read the new state. Opening chests instead changes the
 * stored progress in place. The feature's controller is loaded before the events that open its
 * screens. A request without an answer ends quietly and changes nothing.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { ExpeditionDifficultyEnum } from '#app/enum/copies';
import type {
  CmdCommonTrialReliveRspMsg,
  CmdExpeditionInstanceInfo,
  CmdExpeditionPlayerMonsterRspMsg,
  CmdMonsterVO,
  CmdPlayerBasicInfoVO,
} from '#app/generated/messages';
import {
  RequestCommonTrialRelive,
  RequestExpeditionChallenge,
  RequestExpeditionDifficulty,
  RequestExpeditionEnter,
  RequestExpeditionPlayerMonster,
  RequestExpeditionTakeRewardNew,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Int64 } from '#framework/proto/int64';
import { ExpeditionInstanceInfoVO, taken } from './expedition-instance-info-vo';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player has entered the ride, or has chosen its difficulty. */
    [DIEventType.EXPEDITION_ENTER]: [];
    /** The enemies of a stage were loaded. */
    [DIEventType.EXPEDITION_CHALLENGE_INFO]: [
      index: number,
      player: CmdPlayerBasicInfoVO,
      monsters: CmdMonsterVO[],
      difficulty: ExpeditionDifficultyEnum,
    ];
    /** The states of the player's heroes were loaded. */
    [DIEventType.EXPEDITION_PLAYER_MONSTER_INFO]: [state: CmdExpeditionPlayerMonsterRspMsg];
    [DIEventType.EXPEDITION_OPEN_REBORN]: [state: CmdExpeditionPlayerMonsterRspMsg];
    [DIEventType.EXPEDITION_REBORN_HERO]: [answer: CmdCommonTrialReliveRspMsg];
    /** A stage was completed, or a chest opened. */
    [DIEventType.EXPEDITION_BOX_REWARD]: [];
  }
}

/** Progress and requests of the solo ride. */
export class RideProgress extends ModelBehavior {
  #info: ExpeditionInstanceInfoVO | undefined;

  override async enter(): Promise<void> {
    await super.enter();
    // New states also arrive without a request from here, and the map redraws on the event.
    this.listen(DI.Net, 'CmdExpeditionInstanceBC', news => {
      if (!news) return;
      this.#renew(news.info);
      DI.DIEvent.dispatchEvent(DIEventType.EXPEDITION_BOX_REWARD);
    });
  }

  /**
   * Drops the progress, so that `getInfo` doesn't return the state of an earlier session.
   */
  override async exit(): Promise<void> {
    await super.exit();
    this.#info = undefined;
  }

  /** `undefined` until the player has entered the ride. */
  getInfo(): ExpeditionInstanceInfoVO | undefined {
    return this.#info;
  }

  /**
   * Both steps belong together: without the second, mutual aid would keep the friends' heroes of
   * the former state.
   */
  #renew(info: CmdExpeditionInstanceInfo): void {
    this.#info = new ExpeditionInstanceInfoVO(info);
    DI.ModelMgr.ModelGameCopyExpedition.renewMutualAid(info.friendSupport);
  }

  /**
   * Resolves to false if no answer came, and to true once the enter event was dispatched.
   */
  async cmdExpeditionEnterReqMsg(): Promise<boolean> {
    const answer = await DI.Net.send(new RequestExpeditionEnter());
    if (!answer) return false;
    await this.#open(answer.info);
    return true;
  }

  async cmdExpeditionDifficultyReqMsg(value: ExpeditionDifficultyEnum): Promise<void> {
    const answer = await sendOnce(new RequestExpeditionDifficulty({ value }));
    if (answer) await this.#open(answer.info);
  }

  /** Loads the bundle first, so that its controller receives the event. */
  async #open(info: CmdExpeditionInstanceInfo): Promise<void> {
    this.#renew(info);
    await DI.CtrlMgr.getCtrlGameCopy();
    DI.DIEvent.dispatchEvent(DIEventType.EXPEDITION_ENTER);
  }

  /** @param index - number of the stage, starting at 1 */
  async cmdExpeditionChallengeReqMsg(difficulty: ExpeditionDifficultyEnum, index: number): Promise<void> {
    // The request carries only the stage; `difficulty` is merely passed on to the listeners of the
    // event.
    const answer = await DI.Net.send(new RequestExpeditionChallenge({ index }));
    if (!answer) return;
    // Loaded before dispatching for the same reason as in `#open`.
    await DI.CtrlMgr.getCtrlGameCopy();
    const { player, monsters } = answer;
    DI.DIEvent.dispatchEvent(
      DIEventType.EXPEDITION_CHALLENGE_INFO,
      answer.index,
      player,
      monsters,
      difficulty,
    );
  }

  /**
   * Returns the hero states and also announces them. With `opensRevival` a second event carries
   * the same answer for the revival screen, after the controller was loaded.
   */
  async cmdExpeditionPlayerMonsterReqMsg(
    opensRevival = false,
  ): Promise<CmdExpeditionPlayerMonsterRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestExpeditionPlayerMonster());
    if (!answer) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.EXPEDITION_PLAYER_MONSTER_INFO, answer);
    if (opensRevival) {
      await DI.CtrlMgr.getCtrlGameCopy();
      DI.DIEvent.dispatchEvent(DIEventType.EXPEDITION_OPEN_REBORN, answer);
    }
    return answer;
  }

  async cmdExpeditionTakeRewardNewReqMsg(boxId: number[]): Promise<void> {
    const answer = await sendOnce(new RequestExpeditionTakeRewardNew({ boxId }));
    if (!answer) return;
    // Marks the chests named in the answer, not those requested, and does so before the event,
    // since the map reads their states when it refreshes. The progress may be gone if `exit` ran
    // during the wait.
    for (const id of answer.boxId) this.#info?.changeBoxstate(id, taken);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
    DI.DIEvent.dispatchEvent(DIEventType.EXPEDITION_BOX_REWARD);
  }

  async cmdCommonTrialReliveReqMsg(type: ExpeditionDifficultyEnum, monsterId: Int64[]): Promise<void> {
    const answer = await sendOnce(new RequestCommonTrialRelive({ type, monsterId }));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.EXPEDITION_REBORN_HERO, answer);
  }
}
