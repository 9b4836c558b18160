/*
 * Holds what the server has told about the camp arena and sends the arena's requests. A request
 * method waits for the answer, copies the parts it needs into `state` and returns a boolean for
 * most requests; the getters then read `state` without sending anything. Screens must therefore
 * await the request before they read. Registration, teams and the champions' hall use the ordinary
 * connection, while matches, groups, support and ranking go through `askGroup` or `askGroupOnce`.
 * The contest's id and times live in fields of the base class, and `updteInfo` fills them together
 * with `state`.
 */
import { DI } from '#app/controller/di';
import { CmdRankType } from '#app/generated/enums';
import type {
  CmdMonsterVO,
  CmdRankInfoCSRspMsg,
  CmdSportsBattle,
  CmdSportsBattlePlayer,
  CmdSportsFormation,
  CmdSportsHistory,
  CmdSportsHistoryInfo,
  CmdSportsInfo,
  CmdSportsPlayer,
  CmdSportsWorShip,
} from '#app/generated/messages';
import {
  RequestRankInfoCS,
  RequestSportsBattleReportCS,
  RequestSportsFormation,
  RequestSportsGuessCS,
  RequestSportsGuessInfoCS,
  RequestSportsHistoryInfo,
  RequestSportsHistoryList,
  RequestSportsInfo,
  RequestSportsInfoCS,
  RequestSportsSign,
  RequestSportsWorship,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Goods } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import { ArenaCalendar } from './arena-calendar';

/** One team for each of the three battles. */
const teams = 3;
/**
 * Sent as `topRank`, so the ranking is requested down to this place.
 */
const placesRanked = 128;

/**
 * A function rather than a constant, so that each call yields a new object. `keep` changes the
 * state in place, and a shared constant would carry one session's values into the next.
 */
const newState = () => ({
  champion: undefined as CmdSportsPlayer | undefined,
  signState: 0,
  formations: [] as readonly CmdSportsFormation[],
  heroes: [] as readonly CmdMonsterVO[],
  candidates: [] as readonly CmdSportsPlayer[],
  backed: 0 as Int64,
  rank: 0,
  score: 0,
  duels: [] as readonly CmdSportsBattlePlayer[],
  groups: [] as readonly CmdSportsBattle[],
  champions: [] as readonly CmdSportsHistory[],
  bows: [] as readonly CmdSportsWorShip[],
  seasons: [] as readonly CmdSportsHistoryInfo[],
});

/**
 * The camp arena: twelve contests a month, in which players of all servers compete with heroes of one camp. Requests
 * return whether the server has accepted.
 */
export class ModelCampArena extends ArenaCalendar {
  declare static readonly instance: ModelCampArena;

  private state = newState();

  /**
   * `sportId` and `times` belong to the base class and aren't part of `newState`, so they are
   * reset separately. Without this, the next session would start with the old contest's id and
   * schedule.
   */
  override async exit(): Promise<void> {
    await super.exit();
    this.sportId = 0;
    this.times = [];
    this.state = newState();
  }

  // ---- The player's registration and teams

  /** 0 until the player has signed up, or has qualified for a supreme contest. */
  getSignState(): number {
    return this.state.signState;
  }

  /** Champion of the previous contest. */
  getLastPlayerInfo(): CmdSportsPlayer | undefined {
    return this.state.champion;
  }

  /**
   * Exactly one stored team for each battle counts as finished: two of three teams give false.
   */
  getIsFinishFormation(): boolean {
    return this.state.formations.length === teams;
  }

  getTlCmdSportsFormation(): readonly CmdSportsFormation[] {
    return this.state.formations;
  }

  getCmdMonsterVOById(heroId: Int64): CmdMonsterVO | undefined {
    return this.state.heroes.find(({ monsterUniqueId }) => monsterUniqueId === heroId);
  }

  /**
   * Replaces the contest's id, times, champion, registration and teams as one set, because they
   * describe the same contest. Matches, groups, candidates and ranks aren't touched and stay until
   * their own requests or `exit`.
   */
  updteInfo(info: CmdSportsInfo): void {
    this.sportId = info.sportId;
    this.times = info.tlCmdSportsTime;
    this.keep({
      champion: info.cmdSportsPlayer ?? undefined,
      signState: info.state,
      formations: info.tlCmdSportsFormation,
      heroes: info.tlMonster,
    });
  }

  /**
   * Returns true for an answer without `info` as well. The stored values then stay as they were.
   */
  async requestInfo(): Promise<boolean> {
    const answer = await DI.Net.send(new RequestSportsInfo());
    if (answer?.info) this.updteInfo(answer.info);
    return !!answer;
  }

  async requestSelectHero(tlCmdSportsFormation: readonly CmdSportsFormation[]): Promise<boolean> {
    // The id is read before the request is sent, so the teams are saved for the contest that was
    // current at the call.
    const { sportId } = this;
    // The request gets its own array, since the parameter is read-only. The teams inside are still
    // the caller's objects.
    const formations = [...tlCmdSportsFormation];
    const answer = await DI.Net.send(
      new RequestSportsFormation({ sportId, tlCmdSportsFormation: formations }),
    );
    if (!answer) return false;
    DI.showTipFW('保存成功');
    if (answer.info) this.updteInfo(answer.info);
    return true;
  }

  /** Signs the player up. Opens the team editor if he has no teams. */
  async requestSign(): Promise<boolean | undefined> {
    // Three results are possible: undefined if no request was sent because teams are missing,
    // false if the server gave no answer, true after signing up.
    if (!this.getIsFinishFormation()) {
      DI.showTipFW('请先完成布阵');
      void DI.CtrlMgr.getCtrlCampArena(arena => arena.openSelectHero());
      return undefined;
    }
    const answer = await sendOnce(new RequestSportsSign({ sportId: this.sportId }));
    if (!answer) return false;
    if (answer.info) this.updteInfo(answer.info);
    DI.showTipFW('报名成功');
    return true;
  }

  // ---- Preliminaries and final

  /** -1 without a rank. */
  getMyRank(): number {
    // The server's 0 becomes -1, while a rank such as 5 is returned unchanged.
    return this.state.rank || -1;
  }

  getMyScore(): number {
    return this.state.score;
  }

  /** The player's matches in the preliminaries, the earliest first. */
  getTlCmdSportsBattlePlayer(): readonly CmdSportsBattlePlayer[] {
    return this.state.duels;
  }

  getTlCmdSportsBattle(): readonly CmdSportsBattle[] {
    return this.state.groups;
  }

  /**
   * Fills the list of matches, the score and the rank from one answer. `openRaceInfo` depends on
   * this having finished before it checks the matches.
   */
  async requestRaceInfo(): Promise<boolean> {
    const answer = await this.askGroup(new RequestSportsBattleReportCS());
    if (!answer) return false;
    const { tlCmdSportsBattlePlayer: duels, score, rank } = answer;
    this.keep({ duels, score, rank });
    return true;
  }

  async requestBattleInfo(): Promise<boolean> {
    const answer = await this.askGroup(new RequestSportsInfoCS());
    if (!answer) return false;
    // The supported player comes with the groups, so `getGuessPlayerId` is current after this
    // request even if the player hasn't opened the support screen.
    this.keep({ groups: answer.cmdSportsBattle, backed: answer.guessPlayerId });
    return true;
  }

  // ---- Support for a finalist

  /** Id of the player who is supported as champion. 0 for none. */
  getGuessPlayerId(): Int64 {
    return this.state.backed;
  }

  /** Players who can be supported. */
  getTlCmdSportsPlayer(): readonly CmdSportsPlayer[] {
    return this.state.candidates;
  }

  getGuessReward(): readonly Goods[] {
    return this.getRefType().guessReward;
  }

  async requestGuessList(): Promise<boolean> {
    const answer = await this.askGroup(new RequestSportsGuessInfoCS({ sportId: this.sportId }));
    if (!answer) return false;
    // Writes the same `rank` field as `requestRaceInfo`, so `getMyRank` returns the value of
    // whichever answer came last.
    this.keep({ candidates: answer.tlCmdSportsPlayer, rank: answer.myRank });
    return true;
  }

  async requestGuess(playerId: Int64): Promise<boolean> {
    const answer = await this.askGroupOnce(new RequestSportsGuessCS({ sportId: this.sportId, playerId }));
    // Stores the id from the answer rather than the one asked for, so the state follows what the
    // server has recorded. Without an answer the former choice stays.
    if (answer) this.state.backed = answer.guessPlayerId;
    return !!answer;
  }

  // ---- Champions

  /** Requests the ranking of the previous contest. */
  requestRank(): Promise<CmdRankInfoCSRspMsg | undefined> {
    // The answer goes straight to the caller and isn't kept in `state`, unlike those of the other
    // requests.
    return this.askGroup(new RequestRankInfoCS({ type: CmdRankType.SportsCS, topRank: placesRanked }));
  }

  /** Current champion of each camp. */
  getTlCmdSportsHistory(): readonly CmdSportsHistory[] {
    return this.state.champions;
  }

  /** Players who have honoured a champion, the latest first. */
  getTlCmdSportsWorShip(): readonly CmdSportsWorShip[] {
    return this.state.bows;
  }

  /** Champions of each season. */
  getTlCmdSportsHistoryInfo(): readonly CmdSportsHistoryInfo[] {
    return this.state.seasons;
  }

  async requestLastInfo(): Promise<boolean> {
    const answer = await DI.Net.send(new RequestSportsHistoryInfo());
    if (answer) this.keepHall(answer);
    return !!answer;
  }

  async requestWorship(sportId: number): Promise<boolean> {
    const answer = await sendOnce(new RequestSportsWorship({ sportId }));
    if (!answer) return false;
    // The rewards are shown from the answer, and an answer without a reward gives an empty list.
    // The same answer carries the updated hall, so no second request is needed.
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods ?? []);
    this.keepHall(answer);
    return true;
  }

  async requestHistoryInfo(): Promise<boolean> {
    const answer = await DI.Net.send(new RequestSportsHistoryList());
    if (answer) this.state.seasons = answer.tlCmdSportsHistoryInfo;
    return !!answer;
  }

  /**
   * Merges the given keys and leaves the others alone. A key that is present with the value
   * undefined still overwrites, which is how `updteInfo` clears a former champion.
   */
  private keep(news: Partial<typeof this.state>): void {
    Object.assign(this.state, news);
  }

  /**
   * `requestLastInfo` and `requestWorship` both answer with these two lists, so they are stored in
   * one place.
   */
  private keepHall(hall: { tlCmdSportsHistory: CmdSportsHistory[]; tlCmdSportsWorShip: CmdSportsWorShip[] }) {
    this.keep({ champions: hall.tlCmdSportsHistory, bows: hall.tlCmdSportsWorShip });
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelCampArena: ModelCampArena;
  }
}
