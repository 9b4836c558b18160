/*
 * Tracks the stage of the tournament and keeps two ready-made texts for pages to display. A stage
 * comes from a request, a server message or the check after a reconnect, and in each case passes
 * through the `stageInfo` setter, which restarts the countdown. The texts are then rebuilt at
 * once, before the event goes out, and again every half second while the model is running. `round`
 * decides their form: nonzero means a running season, otherwise they announce the next one.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdStageChangeBC } from '#app/generated/messages';
import { RequestJiuZhouStageInfo, RequestJiuZhouStageInfoCS } from '#app/generated/requests';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { Timer } from '#framework/timer';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.JIUZHOU_STAGE_INFO]: [stage: CmdStageChangeBC];
    [DIEventType.JIUZHOU_STAGE_CHANGE_BC]: [stage: CmdStageChangeBC];
  }
}

/** Milliseconds between two updates of the texts. */
const updateInterval = 500;

/** Current stage of the tournament, and the time until its end. */
export class TournamentStages extends ModelBehavior {
  /**
   * Looked up by `round - 1`, as rounds count from 1.
   */
  stageRoundNames: readonly string[] = [];
  /**
   * Looked up by `reward` directly, which counts from 0.
   */
  stageRoundNames2: readonly string[] = [];

  /** Texts for all pages: the name of the round, and its phase with the remaining time. */
  timeText1 = '';
  timeText2 = '';

  #stage: CmdStageChangeBC | null = null;
  /** Runs until the end of the phase, or else until the start of the next season. */
  #timer: Timer | undefined;

  override async enter(): Promise<void> {
    await super.enter();
    this.stageRoundNames = roundNames;
    this.stageRoundNames2 = phaseNames;
    this.toolSet.addTimer(updateInterval, this.#refreshTexts, this);
    this.listen(DI.Net, 'CmdStageChangeBC', this.#change);
    this.listen(DI.Net, 'reconnectOK', this.#catchUp);
  }

  override async exit(): Promise<void> {
    await super.exit();
    // Goes through the setter, which also destroys the countdown.
    this.stageInfo = null;
    this.stageRoundNames = [];
    this.stageRoundNames2 = [];
    // Has to follow the reset of the stage: with no stage both texts become empty, so none of the
    // old ones remain.
    this.#refreshTexts();
  }

  get stageInfo(): CmdStageChangeBC | null {
    return this.#stage;
  }

  /**
   * Replaces the countdown along with the stage, so the two can't drift apart. Assign here rather
   * than to `#stage`, or the old timer would go on counting.
   */
  set stageInfo(stage: CmdStageChangeBC | null) {
    this.#stage = stage;
    this.#timer?.destroy();
    this.#timer = undefined;
    if (!stage) return;
    const now = DI.ModelMgr.ModelTime.millisecondServerTime;
    if (stage.endTime < now) this.error('九州阶段结束时间比现在的时间小！', stage.endTime, now);
    // Takes the first of the two times that is still ahead. With now = 1000, an end at 900 and a
    // season start at 5000, the end is skipped and the timer runs for 4000 ms.
    const end = [stage.endTime, stage.activityBeginTime].find(time => time > now);
    // With both times past there is no timer, and `getTimeText2` falls back to "00:00:00".
    if (!end) return;
    this.#timer = Timer.getTimer(undefined, this, end - now);
    this.#timer.start();
  }

  /** Whether a season is running. */
  getHadOpen(): boolean {
    // Round 0 means that the tournament is between seasons.
    return !!this.#stage?.round;
  }

  async CmdJiuZhouStageInfoReqMsg(
    onAnswer?: (stage: CmdStageChangeBC) => void,
  ): Promise<CmdStageChangeBC | undefined> {
    const { isCrossServer } = DI.ModelMgr.ModelArenaJiuZhou;
    const answer: CmdStageChangeBC | undefined = await DI.Net.send(
      isCrossServer ? new RequestJiuZhouStageInfoCS() : new RequestJiuZhouStageInfo(),
    );
    if (!answer) return undefined;
    // The order matters: the stage first, then the texts built from it, then the event and the
    // callback, whose receivers may read either.
    this.stageInfo = answer;
    this.#refreshTexts();
    DI.DIEvent.dispatchEvent(DIEventType.JIUZHOU_STAGE_INFO, answer);
    onAnswer?.(answer);
    return answer;
  }

  getTimeText1(): string {
    if (!this.#stage) return '';
    const { round, activityBeginTime } = this.#stage;
    // Round 1 gives index 0 and round 11 the final at index 10; a round beyond the list gives an
    // empty name instead of "undefined".
    if (round) return FW.G_W(this.stageRoundNames[round - 1] ?? '');
    return StringUtil.format(FW.G_W('下次九州逐鹿 {0}'), TimeUtil.time2String5(activityBeginTime));
  }

  getTimeText2(): string {
    if (!this.#stage) return '';
    const { round, reward } = this.#stage;
    const left = this.#timer?.getTime() ?? '00:00:00';
    // While a season runs the time counts down to the end of the phase, so `reward` 2 gives the
    // betting phase followed by the time left.
    if (round) return `${FW.G_W(this.stageRoundNames2[reward] ?? '')} ${left}`;
    return StringUtil.format(FW.G_W('赛季开始 {0}'), left);
  }

  #refreshTexts(): void {
    this.timeText1 = this.getTimeText1();
    this.timeText2 = this.getTimeText2();
  }

  #change(stage?: CmdStageChangeBC): void {
    if (!stage) return;
    this.stageInfo = stage;
    this.#refreshTexts();
    DI.DIEvent.dispatchEvent(DIEventType.JIUZHOU_STAGE_CHANGE_BC, stage);
  }

  /** After a lost connection the stage may have changed without a message, so this requests it again. */
  async #catchUp(): Promise<void> {
    // The request has already stored the stage and raised its own event; `#change` adds the change
    // event, so that pages react as if the server had announced it. A failed request yields
    // undefined, which `#change` ignores. Without an earlier stage there is nothing to catch up
    // on.
    if (this.#stage) this.#change(await this.CmdJiuZhouStageInfoReqMsg());
  }
}

const roundNames = [
  '选拔赛第一轮',
  '选拔赛第二轮',
  '选拔赛第三轮',
  '选拔赛第四轮',
  '选拔赛第五轮',
  '选拔赛第六轮',
  '32强赛',
  '16强赛',
  '8强赛',
  '4强赛',
  '决赛',
];

/**
 * The order is fixed by the values of `reward`; the bet window relies on 2 being the betting
 * phase.
 */
const phaseNames = ['未开启', '准备阶段', '竞猜阶段', '战斗阶段'];
