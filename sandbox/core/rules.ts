import { joinFound } from '#app/controller/found-files';
import type { FunctionName } from '#app/enum/function-id';
import type { ITEM_EFFECT_TYPE } from '#app/enum/goods';
import type { CmdGoodsList, CmdItemUseReqMsg, CmdMonsterVO } from '#app/generated/messages';
import type { Goods, SystemEffect } from '#app/ref/row-shapes';
import type { ItemRow } from '#app/ref/rows/bag';
import type { AnswerOf, Body, Messages, RequestName } from '#framework/proto/messages';
import type { BattleKinds } from '#sandbox/battle/battle-kinds';
import type { Duels } from '#sandbox/battle/duels';
import type { Contests } from '#sandbox/contests/contest';
import type { GoodsKinds } from '#sandbox/economy/goods';
import type { Activities, Displays } from '#sandbox/events/activities';
import type { CrossRankings, LeastScores, Rankings } from '#sandbox/rank/rankings';
import type { OfferKinds } from '#sandbox/recharge/offers';
import type { ShopLevels } from '#sandbox/shop/levels';
import type { ShopTimes } from '#sandbox/shop/shops';
import type { Trials } from '#sandbox/stage/trials';
import type { Pools } from '#sandbox/summon/pools';
import type { TaskLists, TaskProgress } from '#sandbox/task/progress';
import type { Player } from './player';
import type { Services } from './service';

/** An answer without fields need not be returned. */
type Answer<Message> = keyof Message extends never ? undefined : Body<Message>;

/** What using items gives, by their `effectType`, where the player has chosen more than one thing out of many. */
export type ItemUses = {
  readonly [Effect in ITEM_EFFECT_TYPE]?: (
    player: Player,
    item: ItemRow,
    request: CmdItemUseReqMsg,
  ) => Body<CmdGoodsList>;
};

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

/** What a file named `handlers….ts` can export. */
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
  /**
   * Called before a hero is used up or begins anew. Leaves him nothing of the feature's gear: puts it back into the bag,
   * and gives what else comes back, such as what refining it had cost: see `useUpHeroes`.
   */
  undress?(player: Player, hero: CmdMonsterVO): readonly Goods[] | undefined;
  /** What the feature gives a player of privileges, such as more quick fights. */
  privileges?(player: Player): readonly SystemEffect[];
  /** Whether a player is to find the button of an offer or an event later than it says itself. */
  holdsBack?(player: Player, button: FunctionName): boolean;
  activities?: Activities;
  displays?: Displays;
  goods?: GoodsKinds;
  itemUses?: ItemUses;
  offers?: OfferKinds;
  battles?: BattleKinds;
  contests?: Contests;
  crossRankings?: CrossRankings;
  duels?: Duels;
  pools?: Pools;
  rankings?: Rankings;
  leastScores?: LeastScores;
  shopLevels?: ShopLevels;
  shopTimes?: ShopTimes;
  taskProgress?: TaskProgress;
  taskLists?: TaskLists;
  trials?: Trials;
  services?: Services;
}

/** What all files together are asked in turn. */
const inTurn = ['enter', 'afterRequest', 'everySecond', 'undress', 'privileges', 'holdsBack'] as const;
/** What each file adds to a table of all. */
const tables = [
  'activities',
  'displays',
  'goods',
  'itemUses',
  'offers',
  'battles',
  'contests',
  'crossRankings',
  'duels',
  'pools',
  'rankings',
  'leastScores',
  'shopLevels',
  'shopTimes',
  'taskProgress',
  'taskLists',
  'trials',
  'services',
] as const;

/** Everything that the server can do. */
export type Rules = { readonly requests: Handlers } & {
  readonly [Part in (typeof inTurn)[number]]: readonly NonNullable<RuleFile[Part]>[];
} & { readonly [Part in (typeof tables)[number]]: NonNullable<RuleFile[Part]> };

/** Puts the files together, which are given by their names. Two that answer the same request are a mistake. */
export function joinRules(files: Readonly<Record<string, RuleFile>>): Rules {
  const all = Object.values(files);
  return {
    requests: join(files, file => file.default),
    ...Object.fromEntries(inTurn.map(part => [part, all.flatMap(file => file[part] ?? [])])),
    ...Object.fromEntries(tables.map(part => [part, join<object>(files, file => file[part])])),
  } as Rules;
}

function join<Part extends object>(
  files: Readonly<Record<string, RuleFile>>,
  partOf: (file: RuleFile) => Part | undefined,
): Part {
  const parts = Object.entries(files).map(([name, file]) => [name, partOf(file) ?? {}]);
  return joinFound<unknown>(Object.fromEntries(parts)) as Part;
}
