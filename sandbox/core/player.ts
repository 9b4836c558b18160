import type { CmdGoodsList, CmdPlayerVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import type { Body, Messages } from '#framework/proto/messages';
import { countGoods, type GoodsList, gainGoods, payGoods } from '#sandbox/economy/goods';
import { AnswerCache, type SavedAnswers } from './answer-cache';
import type { Connection } from './connection';
import { FeatureData } from './feature-data';
import { RecordSet } from './record-set';
import { type BroadcastName, type EncodedMessage, encodeMessage, type RecordName, recordNames } from './wire';
import type { World } from './world';

type Records = { readonly [Name in RecordName]: RecordSet<Name> };

export interface SavedPlayer {
  accountId: number;
  serverId: number;
  id: Int64;
  lastLogin?: number;
  lastSeen?: number;
  records?: { [Name in RecordName]?: Body<Messages[Name]>[] };
  featureData?: Record<string, unknown>;
  answersByLogin?: SavedAnswers;
  answersByGroup?: [group: number, answers: SavedAnswers][];
}

/** The player of an account on one server, with all records. */
export class Player {
  readonly accountId: number;
  readonly serverId: number;
  readonly id: Int64;
  /** In seconds. */
  lastLogin: number;
  /** Time of the last disconnect, in seconds. */
  lastSeen: number;
  readonly records: Records;
  /** See `playerState`. */
  readonly featureData: FeatureData;
  readonly answers: AnswerCache;
  /** `undefined` while the player is offline. */
  connection: Connection | undefined;
  /** Time at which the account logged in, and the number of the login request. */
  latestLogin = { time: 0, clientIndex: 0 };

  private readonly guestAnswers: Map<number, AnswerCache>;
  private outbox: EncodedMessage[] = [];
  private needsAllRecords = false;

  constructor(
    readonly world: World,
    {
      accountId,
      serverId,
      id,
      lastLogin = 0,
      lastSeen = lastLogin,
      records = {},
      featureData = {},
      answersByLogin,
      answersByGroup = [],
    }: SavedPlayer,
  ) {
    this.accountId = accountId;
    this.serverId = serverId;
    this.id = id;
    this.lastLogin = lastLogin;
    this.lastSeen = lastSeen;
    this.answers = new AnswerCache(answersByLogin);
    this.guestAnswers = new Map(answersByGroup.map(([group, saved]) => [group, new AnswerCache(saved)]));
    const onLook = () => world.markDirty(this);
    this.featureData = new FeatureData(featureData, onLook);
    const sets = recordNames.map(name => [name, new RecordSet(name, records[name] ?? [], onLook)]);
    this.records = Object.fromEntries(sets);
  }

  /** False until the account has created a role on this server. */
  get hasRole(): boolean {
    return this.records.CmdPlayerVO.size > 0;
  }

  /** The player's own record: name, level, gold. */
  get role(): CmdPlayerVO {
    return this.records.CmdPlayerVO.get(this.id);
  }

  /**
   * Returns the cached answers of a server group's host. Clients count their requests separately on that connection.
   */
  guestAnswersFor(group: number): AnswerCache {
    const known = this.guestAnswers.get(group) ?? new AnswerCache();
    this.guestAnswers.set(group, known);
    return known;
  }

  /** Returns how many of these goods the player owns. */
  count(refId: number): number {
    return countGoods(this, refId);
  }

  /** Takes goods away. Refuses the request if the player owns too few. */
  pay(goods: GoodsList, times = 1): void {
    payGoods(this, goods, times);
  }

  /** Gives goods and returns them in the form that answers use. */
  gain(goods: GoodsList, times = 1): Body<CmdGoodsList> {
    return gainGoods(this, goods, times);
  }

  /** Queues a broadcast, which is sent together with all changed records. Offline players never get it. */
  push<Name extends BroadcastName>(name: Name, message?: Body<Messages[Name]>): void {
    this.outbox.push(encodeMessage(name, message));
    this.world.markDirty(this);
  }

  /** Queues all records, changed or not, for a client that has none yet. */
  pushAllRecords(): void {
    this.needsAllRecords = true;
    this.world.markDirty(this);
  }

  /** Returns the messages and changed records since the last commit. */
  pendingMessages(): EncodedMessage[] {
    const records = Object.values(this.records);
    const pushes = records.map(set => (this.needsAllRecords ? set.pushAll() : set.pushChanges()));
    return [...pushes.filter(push => push !== undefined), ...this.outbox];
  }

  /** Accepts all changes. Returns whether data has changed that clients don't see. */
  commit(): boolean {
    for (const set of Object.values(this.records)) set.commit();
    this.clearMessages();
    return this.featureData.commit();
  }

  /** Undoes all changes since the last commit. */
  rollBack(): void {
    for (const set of Object.values(this.records)) set.rollBack();
    this.featureData.rollBack();
    this.clearMessages();
  }

  /**
   * Runs an action, undoes it and returns its result. Useful to preview rewards without calculating them separately.
   */
  dryRun<Result>(action: () => Result): Result {
    const result = action();
    this.rollBack();
    return result;
  }

  toJSON(): unknown {
    const { accountId, serverId, id, lastLogin, lastSeen, records, featureData } = this;
    const own = { accountId, serverId, id, lastLogin, lastSeen, records, featureData };
    return { ...own, answersByLogin: this.answers, answersByGroup: [...this.guestAnswers] };
  }

  private clearMessages(): void {
    this.outbox = [];
    this.needsAllRecords = false;
  }
}
