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

/** The saved form of a world. */
export interface SavedWorld {
  lastId: number;
  random: number;
  accounts: SavedAccounts;
  players: SavedPlayer[];
  featureData: Record<string, unknown>;
}

export interface WorldOptions {
  rules: Rules;
  /** The saved world. Default: an empty one. */
  saved?: Partial<SavedWorld>;
  /** Called when data must be saved: that of a player or, without one, shared data. */
  onChange?: (player?: Player) => void;
  /** Returns the time in milliseconds. Default: `Date.now`. */
  now?: () => number;
  log?: (...values: unknown[]) => void;
}

type PendingMessages = Map<Player, EncodedMessage[]>;

/**
 * All accounts and players, and the rules of the game. Clients connect over the network or from the same process, see
 * the folder `transport`.
 */
export class World {
  /** Can be replaced while clients are connected. */
  rules: Rules;
  readonly log: (...values: unknown[]) => void;
  readonly accounts: Accounts;
  readonly random: Random;
  /** See `sharedState`. */
  readonly featureData: FeatureData;
  readonly onChange: (player?: Player) => void;

  /** All players, including those without a role. */
  readonly players: Player[];

  private readonly clock: () => number;
  private readonly playersById: Map<Int64, Player>;
  private lastId: number;
  /** Players and shared data that were read since the last commit, and may have changed. */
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

  /** The time in whole seconds, as most messages use it. */
  get seconds(): number {
    return Math.floor(this.now / 1000);
  }

  /** Start of the current day, in milliseconds. */
  get today(): number {
    return TimeUtil.getNowDayZero(this.now);
  }

  connect(link: Link): Connection {
    return new Connection(this, link);
  }

  /** Returns a new unique id. */
  newId(): Int64 {
    this.lastId++;
    return this.lastId;
  }

  /** Returns all players with a role. */
  allPlayers(): Player[] {
    return this.players.filter(player => player.hasRole);
  }

  findPlayer(id: Int64): Player | undefined {
    const player = this.playersById.get(id);
    return player?.hasRole ? player : undefined;
  }

  /** Returns the player with this id. Refuses the request if there is none, since clients may send any id. */
  getPlayer(id: Int64): Player {
    return this.findPlayer(id) ?? refuse('玩家不存在');
  }

  /** Returns the account's player on a server. Creates it if there is none yet. */
  playerOf(accountId: number, serverId: number): Player {
    const known = this.players.find(player => player.accountId === accountId && player.serverId === serverId);
    if (known) return known;
    const player = new Player(this, { accountId, serverId, id: this.newId() });
    this.players.push(player);
    this.playersById.set(player.id, player);
    return player;
  }

  /** Runs an action and sends the changes to the players. If it throws, all its changes are undone. */
  change<Result>(action: () => Result): Result {
    const { result, messages: pending } = this.runAtomically(action);
    this.notify(pending);
    return result;
  }

  /** Runs an action and returns the messages that the caller has to send. If it throws, all its changes are undone. */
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

  /** Sends the messages to all players that are online. */
  notify(pending: PendingMessages): void {
    for (const [player, messages] of pending) if (messages.length) player.connection?.push(messages);
  }

  /** Sends changes that were made outside of requests. Runs by itself right after them and before the next request. */
  flush(): void {
    try {
      this.notify(this.commit());
    } catch (error) {
      this.rollBack();
      this.log('Changes outside of a request failed:', error);
    }
  }

  /** Called when data is read, since the caller may change it. */
  markDirty(part: Player | FeatureData): void {
    if (!this.dirty.size) queueMicrotask(() => this.flush());
    this.dirty.add(part);
  }

  toJSON(): SavedWorld {
    const { lastId, random, accounts, players, featureData } = this;
    return { lastId, random, accounts, players, featureData } as unknown as SavedWorld;
  }

  /** Accepts all changes. Throws before that if a changed record can't be encoded. */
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
