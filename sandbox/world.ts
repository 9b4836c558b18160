import type { Int64 } from '#framework/proto/int64';
import { Accounts, type SavedAccounts } from './accounts';
import { Connection, type Link } from './connection';
import { OwnState } from './own-state';
import { Player, type SavedPlayer } from './player';
import { Random } from './random';
import type { Rules } from './rules';

/** What `JSON.stringify` makes of a world. */
export interface SavedWorld {
  lastId: number;
  random: number;
  accounts: SavedAccounts;
  players: SavedPlayer[];
  own: Record<string, unknown>;
}

export interface WorldOptions {
  rules: Rules;
  /** The world as it was saved. Without it everybody begins anew. */
  saved?: Partial<SavedWorld>;
  /** Told when there is something to save. */
  onChange?: () => void;
  /** The time in milliseconds. Tests turn it by hand. */
  now?: () => number;
  log?: (...values: unknown[]) => void;
}

/**
 * All accounts and players, and what they can do. It serves a client in the same process just as one over the
 * network, see `attach`, `listen` and `localSocket`.
 */
export class World {
  /** Can be exchanged while clients are connected. */
  rules: Rules;
  readonly log: (...values: unknown[]) => void;
  readonly accounts: Accounts;
  readonly random: Random;
  /** What features keep for all players together, see `sharedState`. */
  readonly own: OwnState;

  private readonly onChange: () => void;
  private readonly clock: () => number;
  private readonly players: Player[];
  private lastId: number;
  /** Whose data was handed out since all changes were last settled, and may have changed. */
  private readonly watched = new Set<Player | OwnState>();

  constructor({ rules, saved = {}, onChange = () => {}, now = Date.now, log = console.warn }: WorldOptions) {
    this.rules = rules;
    this.onChange = onChange;
    this.clock = now;
    this.log = log;
    this.lastId = saved.lastId ?? 10_000_000;
    this.random = new Random(saved.random ?? 1);
    this.accounts = new Accounts(onChange, saved.accounts);
    this.own = new OwnState(saved.own ?? {}, () => this.watch(this.own));
    this.players = (saved.players ?? []).map(player => new Player(this, player));
  }

  /** In milliseconds. */
  get now(): number {
    return this.clock();
  }

  /** In whole seconds, as most messages have it. */
  get seconds(): number {
    return Math.floor(this.now / 1000);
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
    return this.allPlayers().find(player => player.id === id);
  }

  /** The player that an account has on a server, with a role or without. */
  playerOf(accountId: number, serverId: number): Player {
    const known = this.players.find(player => player.accountId === accountId && player.serverId === serverId);
    if (known) return known;
    const player = new Player(this, { accountId, serverId, id: this.newId() });
    this.players.push(player);
    return player;
  }

  /** Runs an action that counts as a whole: when it throws, everything it changed is as before. */
  attempt<Result>(action: () => Result): Result {
    this.settle();
    try {
      return action();
    } catch (error) {
      for (const part of this.watched) part.undo();
      this.watched.clear();
      throw error;
    }
  }

  /**
   * Makes all changes final and tells the clients concerned. This happens after every request; call it after
   * changes that no request made.
   */
  settle(): void {
    const changed = [...this.watched];
    this.watched.clear();
    for (const part of changed) {
      const parcels = part.settle();
      if (parcels?.length && part instanceof Player) part.connection?.push(parcels);
    }
    if (changed.length) this.onChange();
  }

  /** To be told of whoever's data may change from now on. */
  watch(part: Player | OwnState): void {
    this.watched.add(part);
  }

  toJSON(): SavedWorld {
    const { lastId, random, accounts, players, own } = this;
    return { lastId, random, accounts, players, own } as unknown as SavedWorld;
  }
}
