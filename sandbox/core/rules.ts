import { joinFound } from '#app/controller/found-files';
import type { AnswerOf, Body, Messages, RequestName } from '#framework/proto/messages';
import type { Player } from './player';
import type { Services } from './service';

/** An answer without fields need not be returned. */
type Answer<Message> = keyof Message extends never ? undefined : Body<Message>;

export type Handlers = {
  [Name in RequestName]?: (player: Player, request: Messages[Name]) => Answer<AnswerOf<Name>>;
};

/**
 * What the server does with the requests of a feature. Each file named `handlers….ts` exports some:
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
 * A handler either carries out the whole request or, when it refuses or throws, nothing of it.
 */
export function handlers(requests: Handlers): Handlers {
  return requests;
}

/**
 * What a file named `handlers….ts` can export. Each part beyond these stands where it is asked for, such as `offers` in
 * `economy/offers.ts`.
 */
export interface RuleFile {
  default?: Handlers;
  /**
   * Called whenever a player enters the game, before he is sent his records. Gives him what the feature expects him
   * to have: older roles get it, too.
   */
  enter?(player: Player): void;
  /**
   * Called when a request of a player in the game has been carried out, before he is told of the changes. Sets what
   * follows from them, such as the numbers of badges. It follows his entrance, too: there is no need to set the same in
   * `enter`, where what other features give him may still be missing.
   */
  afterRequest?(player: Player, request: RequestName): void;
  /**
   * Called once a second for everybody in the game, for what happens by itself and is to be seen at once. Whatever can wait
   * for his next request belongs into `afterRequest`.
   */
  everySecond?(player: Player): void;
  services?: Services;
}

type Part = Exclude<keyof RuleFile, 'default'>;

/** Functions are asked in turn, tables joined. */
type Joined<Exported> = Exported extends (...args: never) => unknown ? readonly Exported[] : Exported;

type Parts = { readonly [Name in Part]: Joined<NonNullable<RuleFile[Name]>> };

/** Everything that the server can do. */
export type Rules = { readonly requests: Handlers } & Parts;

/** What there is of each part when no file exports it. */
const nothing: Parts = {
  enter: [],
  afterRequest: [],
  everySecond: [],
  unequip: [],
  privileges: [],
  holdsBack: [],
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

/** Puts the files together, which are given by their names. Two that answer the same request are a mistake. */
export function joinRules(files: Files): Rules {
  const parts = Object.entries(nothing).map(([name, empty]) => [
    name,
    (Array.isArray(empty) ? list : join)(files, name as Part),
  ]);
  return { requests: join(files, 'default'), ...Object.fromEntries(parts) };
}

const list = (files: Files, name: Part): unknown[] =>
  Object.values(files).flatMap((file): unknown => file[name] ?? []);

function join(files: Files, name: keyof RuleFile): object {
  const tables = Object.entries(files).map(([path, file]) => [path, file[name] ?? {}]);
  return joinFound(Object.fromEntries(tables));
}
