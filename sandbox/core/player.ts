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

/** A player as the state file has him. */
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

/** An account on one of the servers, with everything that its role owns there. */
export class Player {
  readonly accountId: number;
  readonly serverId: number;
  readonly id: Int64;
  /** In seconds. */
  lastLogin: number;
  /** When he last left, in seconds. */
  lastSeen: number;
  readonly records: Records;
  /** What features keep beside the records, see `playerState`. */
  readonly featureData: FeatureData;
  readonly answers: AnswerCache;
  /** Nothing while the player is away. */
  connection: Connection | undefined;
  /** When his account had logged in, and which request of his client this was. */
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

  /** What the host of a group of servers has answered him: on that connection his client counts its requests anew. */
  guestAnswersFor(group: number): AnswerCache {
    const known = this.guestAnswers.get(group) ?? new AnswerCache();
    this.guestAnswers.set(group, known);
    return known;
  }

  /** How much of some goods the player owns. */
  count(refId: number): number {
    return countGoods(this, refId);
  }

  /** Takes goods away, so many times. The request is refused when the player owns too few. */
  pay(goods: GoodsList, times = 1): void {
    payGoods(this, goods, times);
  }

  /** Gives goods, so many times, and returns them as answers list them. */
  gain(goods: GoodsList, times = 1): Body<CmdGoodsList> {
    return gainGoods(this, goods, times);
  }

  /** Sends a broadcast, together with all changes. A player who is away never gets it. */
  push<Name extends BroadcastName>(name: Name, message?: Body<Messages[Name]>): void {
    this.outbox.push(encodeMessage(name, message));
    this.world.markDirty(this);
  }

  /** Sends every record, changed or not, to a client that knows none yet. */
  pushAllRecords(): void {
    this.needsAllRecords = true;
    this.world.markDirty(this);
  }

  /** What the client is to be told of since it was last settled. */
  pendingMessages(): EncodedMessage[] {
    const records = Object.values(this.records);
    const pushes = records.map(set => (this.needsAllRecords ? set.pushAll() : set.pushChanges()));
    return [...pushes.filter(push => push !== undefined), ...this.outbox];
  }

  /** Makes all changes final. Gives whether there are any of which his client isn't told. */
  commit(): boolean {
    for (const set of Object.values(this.records)) set.commit();
    this.clearMessages();
    return this.featureData.commit();
  }

  /** Takes back everything since it was last settled. */
  rollBack(): void {
    for (const set of Object.values(this.records)) set.rollBack();
    this.featureData.rollBack();
    this.clearMessages();
  }

  /** What something would give the player. It is done, and taken back: nobody has to reckon it a second time. */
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
