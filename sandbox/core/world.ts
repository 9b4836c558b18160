import { TimeUtil } from '#app/utils/time-util';
import type { Int64 } from '#framework/proto/int64';
import { Accounts, type SavedAccounts } from './accounts';
import { Connection, type Link } from './connection';
import { FeatureData } from './feature-data';
import { Player, type SavedPlayer } from './player';
import { Random } from './random';
import { refuse } from './refusal';
import type { Rules } from './rules';
import type { EncodedMessage } from './wire';

/** What `JSON.stringify` makes of a world. */
export interface SavedWorld {
  lastId: number;
  random: number;
  accounts: SavedAccounts;
  players: SavedPlayer[];
  featureData: Record<string, unknown>;
}

export interface WorldOptions {
  rules: Rules;
  /** The world as it was saved. Without it everybody begins anew. */
  saved?: Partial<SavedWorld>;
  /** Told when there is something to save: of a player, or of what all share. */
  onChange?: (player?: Player) => void;
  /** The time in milliseconds. Tests turn it by hand. */
  now?: () => number;
  log?: (...values: unknown[]) => void;
}

/** What each player is to be told of. */
type PendingMessages = Map<Player, EncodedMessage[]>;

/**
 * All accounts and players, and what they can do. It serves a client in the same process just as one over the
 * network: see the folder `transport`.
 */
export class World {
  /** Can be exchanged while clients are connected. */
  rules: Rules;
  readonly log: (...values: unknown[]) => void;
  readonly accounts: Accounts;
  readonly random: Random;
  /** What features keep for all players together, see `sharedState`. */
  readonly featureData: FeatureData;
  readonly onChange: (player?: Player) => void;

  /** With a role or without. */
  readonly players: Player[];

  private readonly clock: () => number;
  private readonly playersById: Map<Int64, Player>;
  private lastId: number;
  /** Whose data was handed out since all changes were last settled, and may have changed. */
  private readonly dirty = new Set<Player | FeatureData>();

  constructor({ rules, saved = {}, onChange = () => {}, now = Date.now, log = console.warn }: WorldOptions) {
    this.rules = rules;
    this.onChange = onChange;
    this.clock = now;
    this.log = log;
    this.lastId = saved.lastId ?? 10_000_000;
    this.random = new Random(saved.random ?? 1);
    this.accounts = new Accounts(onChange, saved.accounts);
    this.featureData = new FeatureData(saved.featureData ?? {}, () => this.markDirty(this.featureData));
    this.players = (saved.players ?? []).map(player => new Player(this, player));
    this.playersById = new Map(this.players.map(player => [player.id, player]));
  }

  /** In milliseconds. */
  get now(): number {
    return this.clock();
  }

  /** In whole seconds, as most messages have it. */
  get seconds(): number {
    return Math.floor(this.now / 1000);
  }

  /** When the day has begun, in milliseconds. */
  get today(): number {
    return TimeUtil.getNowDayZero(this.now);
  }

  connect(link: Link): Connection {
    return new Connection(this, link);
  }

  /** An id that nothing else has. */
  newId(): Int64 {
    this.lastId++;
    return this.lastId;
  }

  /** Everyone who has a role. */
  allPlayers(): Player[] {
    return this.players.filter(player => player.hasRole);
  }

  findPlayer(id: Int64): Player | undefined {
    const player = this.playersById.get(id);
    return player?.hasRole ? player : undefined;
  }

  /** The same, for a request that is refused when there is no such player: clients may send any id. */
  getPlayer(id: Int64): Player {
    return this.findPlayer(id) ?? refuse('玩家不存在');
  }

  /** The player that an account has on a server, with a role or without. */
  playerOf(accountId: number, serverId: number): Player {
    const known = this.players.find(player => player.accountId === accountId && player.serverId === serverId);
    if (known) return known;
    const player = new Player(this, { accountId, serverId, id: this.newId() });
    this.players.push(player);
    this.playersById.set(player.id, player);
    return player;
  }

  /** Runs an action that counts as a whole: when it throws, everything it changed is as before. */
  change<Result>(action: () => Result): Result {
    const { result, messages: pending } = this.runAtomically(action);
    this.notify(pending);
    return result;
  }

  /** The same for whoever tells the players by himself. */
  runAtomically<Result>(action: () => Result): { result: Result; messages: PendingMessages } {
    this.flush();
    try {
      const result = action();
      return { result, messages: this.commit() };
    } catch (error) {
      this.rollBack();
      throw error;
    }
  }

  /** Sends everybody the news that concern him. */
  notify(pending: PendingMessages): void {
    for (const [player, messages] of pending) if (messages.length) player.connection?.push(messages);
  }

  /**
   * Tells the players of changes that were made outside of requests. It happens by itself a moment after them, and
   * before the next request.
   */
  flush(): void {
    try {
      this.notify(this.commit());
    } catch (error) {
      this.rollBack();
      this.log('Changes outside of a request failed:', error);
    }
  }

  /** To be told of whoever's data may change from now on. */
  markDirty(part: Player | FeatureData): void {
    if (!this.dirty.size) queueMicrotask(() => this.flush());
    this.dirty.add(part);
  }

  toJSON(): SavedWorld {
    const { lastId, random, accounts, players, featureData } = this;
    return { lastId, random, accounts, players, featureData } as unknown as SavedWorld;
  }

  /** Makes all changes final. Throws, and leaves them open, when they are such that no client can be told of them. */
  private commit(): PendingMessages {
    const parts = [...this.dirty];
    const players = parts.filter(part => part instanceof Player);
    const pending: PendingMessages = new Map(players.map(player => [player, player.pendingMessages()]));
    const isChanged = (part: Player | FeatureData) =>
      part.commit() || (part instanceof Player && pending.get(part)!.length > 0);
    const changed = parts.filter(isChanged);
    this.dirty.clear();
    for (const part of changed) this.onChange(part instanceof Player ? part : undefined);
    return pending;
  }

  private rollBack(): void {
    for (const part of this.dirty) part.rollBack();
    this.dirty.clear();
  }
}
