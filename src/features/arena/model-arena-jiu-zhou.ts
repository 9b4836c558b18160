import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { CmdCrossServerBattleType } from '#app/generated/enums';
import type {
  CmdActivityEndBC,
  CmdGetJiuZhouChipBC,
  CmdGuessGroupBattleIdBC,
  CmdJiuZhouGambling,
  CmdJiuZhouGuessInfoRspMsg,
  CmdJiuZhouMonster,
  CmdOddsChangeBC,
  CmdStageChangeBC,
} from '#app/generated/messages';
import {
  RequestGetBattleReport,
  RequestJiuZhouGuessInfo,
  RequestJiuZhouGuessInfoCS,
  RequestJiuZhouStageInfo,
  RequestJiuZhouStageInfoCS,
} from '#app/generated/requests';
import type { RefRow } from '#app/ref/ref-rows';
import { TimeUtil } from '#app/utils/time-util';
import type { ViewCampItem } from '#app/widgets/view-camp-item';
import type { ViewHeroItem } from '#app/widgets/view-hero-item';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { Timer } from '#framework/timer';
import { TournamentRequests } from './tournament-requests';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.JIUZHOU_STAGE_INFO]: [stage: CmdStageChangeBC];
    [DIEventType.JIUZHOU_STAGE_CHANGE_BC]: [stage: CmdStageChangeBC];
    /** The match on which all could bet has been fought. */
    [DIEventType.JIUZHOU_GUESS_REPORT]: [message: CmdGuessGroupBattleIdBC];
    [DIEventType.JIUZHOU_GUESS_INFO]: [answer: CmdJiuZhouGuessInfoRspMsg, sign: boolean];
    [DIEventType.JIUZHOU_ODDS_CHANGE_BC]: [odds: CmdJiuZhouGambling | null];
    [DIEventType.JIUZHOU_END_CB]: [end: CmdActivityEndBC];
  }
}

const chipKey = 'jiuzhouPoints';
/** From so many stars on a hero who comes to help counts for the camps of a team. */
const starsForCamps = 10;

/** The tournament: what it is doing, what the player can bet on, and its battles. */
export class ModelArenaJiuZhou extends TournamentRequests {
  static override __cname = 'ModelArenaJiuZhou';
  declare static readonly instance: ModelArenaJiuZhou;

  override readonly tables = ['sundriesRef'] as const;

  stageRoundNames: readonly string[] = [];
  stageRoundNames2: readonly string[] = [];

  /** The round with its name, and what is done in it for how long. All pages show both. */
  timeText1 = '';
  timeText2 = '';

  /** What was last heard of the match that is open for bets. */
  guessGroupInfo: CmdJiuZhouGuessInfoRspMsg | null = null;
  /** The chips that players bet. */
  jiuZhouBiRef: RefRow<'sundriesRef'> | undefined;

  /** Whether the player has seen how he did in the last season, of either tournament. It lasts as long as the client. */
  hadOpenLastComplete = false;
  hadOpenLastCSComplete = false;

  private stage: CmdStageChangeBC | null = null;
  /** Runs until the phase ends, or else until the next season begins. */
  private stageTimer: Timer | undefined;

  override async enter(): Promise<void> {
    await super.enter();
    this.stageRoundNames = roundNames;
    this.stageRoundNames2 = phaseNames;
    this.toolSet.addTimer(500, this.refreshTexts, this);
    const { Net } = DI;
    this.listen(Net, 'CmdStageChangeBC', this.changeStage);
    this.listen(Net, 'CmdOddsChangeBC', this.changeOdds);
    this.listen(Net, 'CmdGuessGroupBattleIdBC', message => {
      if (message) DI.DIEvent.dispatchEvent(DIEventType.JIUZHOU_GUESS_REPORT, message);
    });
    this.listen(Net, 'CmdActivityEndBC', this.showWinners);
    this.listen(Net, 'CmdGetJiuZhouChipBC', this.showChips);
  }

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.jiuZhouBiRef = DI.Ref.RefMgrsundriesRef.getRef('key', chipKey);
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.stageTimer?.destroy();
    this.stageTimer = undefined;
    this.stage = null;
    this.stageRoundNames = [];
    this.stageRoundNames2 = [];
    this.timeText1 = '';
    this.timeText2 = '';
    this.isCrossServer = false;
    this.guessGroupInfo = null;
    this.jiuZhouBiRef = undefined;
  }

  /** Looks at the other tournament. */
  swichServerType(): void {
    this.isCrossServer = !this.isCrossServer;
  }

  // ---- What it is doing

  get stageInfo(): CmdStageChangeBC | null {
    return this.stage;
  }

  set stageInfo(stage: CmdStageChangeBC | null) {
    this.stage = stage;
    this.stageTimer?.destroy();
    this.stageTimer = undefined;
    if (!stage) return;
    const now = DI.ModelMgr.ModelTime.millisecondServerTime;
    if (stage.endTime < now) this.error('九州阶段结束时间比现在的时间小！', stage.endTime, now);
    const end = [stage.endTime, stage.activityBeginTime].find(time => time > now);
    if (!end) return;
    this.stageTimer = Timer.getTimer(undefined, this, end - now);
    this.stageTimer.start();
  }

  /** Whether a season is running. */
  getHadOpen(): boolean {
    return !!this.stage?.round;
  }

  async CmdJiuZhouStageInfoReqMsg(
    onAnswer?: (stage: CmdStageChangeBC) => void,
  ): Promise<CmdStageChangeBC | undefined> {
    const answer: CmdStageChangeBC | undefined = await DI.Net.send(
      this.isCrossServer ? new RequestJiuZhouStageInfoCS() : new RequestJiuZhouStageInfo(),
    );
    if (!answer) return undefined;
    this.stageInfo = answer;
    this.refreshTexts();
    DI.DIEvent.dispatchEvent(DIEventType.JIUZHOU_STAGE_INFO, answer);
    onAnswer?.(answer);
    return answer;
  }

  getTimeText1(): string {
    if (!this.stage) return '';
    const { round, activityBeginTime } = this.stage;
    if (round) return FW.G_W(this.stageRoundNames[round - 1] ?? '');
    return StringUtil.format(FW.G_W('下次九州逐鹿 {0}'), TimeUtil.time2String5(activityBeginTime));
  }

  getTimeText2(): string {
    if (!this.stage) return '';
    const { round, reward } = this.stage;
    const left = this.stageTimer?.getTime() ?? '00:00:00';
    return round
      ? `${FW.G_W(this.stageRoundNames2[reward] ?? '')} ${left}`
      : StringUtil.format(FW.G_W('赛季开始 {0}'), left);
  }

  private refreshTexts(): void {
    this.timeText1 = this.getTimeText1();
    this.timeText2 = this.getTimeText2();
  }

  private changeStage(stage?: CmdStageChangeBC): void {
    if (!stage) return;
    this.stageInfo = stage;
    this.refreshTexts();
    DI.DIEvent.dispatchEvent(DIEventType.JIUZHOU_STAGE_CHANGE_BC, stage);
  }

  private showWinners(end?: CmdActivityEndBC): void {
    if (!end) return;
    void DI.CtrlMgr.getCCtrlArena(arena => arena.openArenaJiuZhouTheThree(end));
    DI.DIEvent.dispatchEvent(DIEventType.JIUZHOU_END_CB, end);
  }

  // ---- Bets

  /** @param sign - true for the page of bets, which only redraws for its own requests */
  async CmdJiuZhouGuessInfoReqMsg(sign = true): Promise<CmdJiuZhouGuessInfoRspMsg | undefined> {
    const answer = await DI.Net.send(
      this.isCrossServer ? new RequestJiuZhouGuessInfoCS({ sign }) : new RequestJiuZhouGuessInfo({ sign }),
    );
    if (!answer) return undefined;
    this.guessGroupInfo = answer;
    DI.DIEvent.dispatchEvent(DIEventType.JIUZHOU_GUESS_INFO, answer, sign);
    return answer;
  }

  private changeOdds({ cmdJiuZhouGambling = null }: Partial<CmdOddsChangeBC> = {}): void {
    const match = this.guessGroupInfo?.cmdJiuZhouGroupGuess;
    if (match) match.cmdGamblingInfo = cmdJiuZhouGambling;
    DI.DIEvent.dispatchEvent(DIEventType.JIUZHOU_ODDS_CHANGE_BC, cmdJiuZhouGambling);
  }

  private showChips(message?: CmdGetJiuZhouChipBC): void {
    const goods = message?.reward?.tlCmdGoods;
    if (goods?.length) DI.CtrlMgr.CtrlTip.showRewardGet(goods);
  }

  // ---- Its battles

  async cmdGetBattleReport(battleId: string): Promise<void> {
    if (this.isCrossServer) await this.cmdGetCSBattleReportReqMsg(battleId);
    else await DI.ModelMgr.Modelbattle.cmdGetBattleReportReqMsg(battleId, enumBattleType.jiuzhou);
  }

  async cmdGetCSBattleReportReqMsg(battleId: string): Promise<void> {
    const { jiuZhou } = CmdCrossServerBattleType;
    const answer = await DI.Net.send(new RequestGetBattleReport({ battleId, type: jiuZhou }));
    if (!answer) return this.error('战报错误', battleId);
    const fightType = enumBattleType.jiuzhoucs;
    DI.CtrlMgr.CtrlBattle.enterBattle({ report: answer.report, fightType, justWatch: true });
  }

  /** Shows what the heroes of a line-up gain from each other. */
  refreshLeftCamp(
    widget: ViewCampItem,
    slots: readonly ViewHeroItem[],
    relief: CmdJiuZhouMonster | undefined,
  ): void {
    widget.updateByFormationInfos(heroesIn(slots), campOf(relief));
  }

  /** The same at length. */
  showCampRestraint(slots: readonly ViewHeroItem[], relief: CmdJiuZhouMonster | undefined): void {
    DI.CtrlMgr.CtrlHero.campRestraint.load([{ vo: heroesIn(slots) }, campOf(relief)]);
  }
}

function heroesIn(slots: readonly ViewHeroItem[]) {
  return slots.flatMap(({ visible, vo }) => (visible && vo ? vo : []));
}

/** The camp for which the hero counts who comes to help; −1 for none. */
function campOf(relief: CmdJiuZhouMonster | undefined): number {
  if (!relief || relief.star < starsForCamps) return -1;
  return DI.Ref.RefMgrmonsterRef.getRef('refId', relief.monsterRefId)?.camp ?? -1;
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

const phaseNames = ['未开启', '准备阶段', '竞猜阶段', '战斗阶段'];

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelArenaJiuZhou: ModelArenaJiuZhou;
  }
}
