import { mergeExports } from '#app/controller/found-files';
import type { AnswerOf, Body, Messages, RequestName } from '#framework/proto/messages';
import type { Player } from './player';
import type { Services } from './service';

/** Handlers may omit an answer that has no fields. */
type Answer<Message> = keyof Message extends never ? undefined : Body<Message>;

export type Handlers = {
  [Name in RequestName]?: (player: Player, request: Messages[Name]) => Answer<AnswerOf<Name>>;
};

/**
 * Defines how the server answers the requests of a feature. Default export of every `handlers….ts`:
 *
 * ```ts
 * export default handlers({
 *   CmdMonsterLockReqMsg(player, { monsterUniqueId }) {
 *     const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
 *     hero.isLock = !hero.isLock;
 *   },
 * });
 * ```
 *
 * If a handler refuses the request or throws, all its changes are undone.
 */
export function handlers(requests: Handlers): Handlers {
  return requests;
}

/** Exports of a `handlers….ts`. Shared folders add their own to this type, such as `offers` in `economy/offers.ts`. */
export interface RuleFile {
  default?: Handlers;
  /**
   * Called when a player enters the game, before the records are sent. Adds what the feature needs, also for players
   * that existed before the feature.
   */
  enter?(player: Player): void;
  /**
   * Called after each successful request of a player in the game, before the changes are sent. Updates what depends on
   * other data, such as the numbers of badges. Also runs after `enter`, so `enter` needn't do the same.
   */
  afterRequest?(player: Player, request: RequestName): void;
  /**
   * Called once a second for every player in the game. Only for changes that the player must see at once: everything
   * else belongs into `afterRequest`.
   */
  everySecond?(player: Player): void;
  services?: Services;
}

type Part = Exclude<keyof RuleFile, 'default'>;

/** Functions of all files are collected in a list, tables are merged. */
type Joined<Exported> = Exported extends (...args: never) => unknown ? readonly Exported[] : Exported;

type Parts = { readonly [Name in Part]: Joined<NonNullable<RuleFile[Name]>> };

/** The combined rules of all features. */
export type Rules = { readonly requests: Handlers } & Parts;

/** Initial values, for exports that no file has. */
const emptyRules: Parts = {
  enter: [],
  afterRequest: [],
  everySecond: [],
  unequip: [],
  privileges: [],
  hidesButton: [],
  activities: {},
  displays: {},
  goods: {},
  itemUses: {},
  offers: {},
  battles: {},
  contests: {},
  crossRankings: {},
  duels: {},
  pools: {},
  rankings: {},
  minScores: {},
  shopLevels: {},
  shopTimes: {},
  taskProgress: {},
  taskLists: {},
  claimables: {},
  trials: {},
  services: {},
};

type Files = Readonly<Record<string, RuleFile>>;

/**
 * Merges the exports of all files. Throws if two files answer the same request.
 *
 * @param files the files' exports by path
 */
export function joinRules(files: Files): Rules {
  const parts = Object.entries(emptyRules).map(([name, empty]) => [
    name,
    (Array.isArray(empty) ? list : join)(files, name as Part),
  ]);
  return { requests: join(files, 'default'), ...Object.fromEntries(parts) };
}

const list = (files: Files, name: Part): unknown[] =>
  Object.values(files).flatMap((file): unknown => file[name] ?? []);

function join(files: Files, name: keyof RuleFile): object {
  const tables = Object.entries(files).map(([path, file]) => [path, file[name] ?? {}]);
  return mergeExports(Object.fromEntries(tables));
}
