/*
 * Connects the guild war with the rest of the game: badges, the button among the activities, shop
 * levels and tasks. `afterRequest` brings the war up to date first, and then derives the phase and
 * badges from the new state. The exported tables hold functions that work out their values from
 * the calendar, the player's counted actions or the guild's totals when asked, so they store
 * nothing themselves.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { ServerGroupType } from '#app/enum/server-group';
import { TaskShowType } from '#app/enum/task';
import { CmdRedPointType } from '#app/generated/enums';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { findRow, getRow } from '#sandbox/core/tables';
import { encode } from '#sandbox/core/wire';
import { type ShopLevels, shopLevelOf } from '#sandbox/economy/shop-levels';
import { priceOf, shopItemsOf } from '#sandbox/economy/shops';
import type { Displays } from '#sandbox/events/activities';
import { setBadge } from '#sandbox/red-dot/badges';
import { actionsSince } from '#sandbox/task/actions';
import type { TaskLists, TaskProgress } from '#sandbox/task/progress';
import { findGuildOf } from '../guild';
import { guildActions } from './attacks';
import { recordVisit, wasOnlineBeforeWar } from './attendance';
import { stageAt } from './calendar';
import { simulateWars } from './course';
import { findFighter, shopLevel, warSetting } from './war';

const { Guildwar } = eCARD_FUNCTION_TYPE;

/** Returns whether the player can use the war's shop and tasks. Players without a guild can't. */
const canUseWarScreens = (player: Player): boolean =>
  isFunctionOpen(player, Guildwar) && !!findGuildOf(player);

export const taskLists: TaskLists = {
  [TaskShowType.Guildwar]: { isOpen: canUseWarScreens },
  [TaskShowType.GuildwarGuild]: { isOpen: canUseWarScreens },
};

/** Simulates the war as long as a player who could take part is online. */
export function afterRequest(player: Player): void {
  // Comes before the check, so that days online count for `wasOnlineBeforeWar` even if the war
  // isn't open to the player yet.
  recordVisit(player);
  if (!isFunctionOpen(player, Guildwar)) return;
  // Has to run before the badges: it fills the chests at the end of the war and updates the
  // fighters they are read from.
  simulateWars(player.world);
  updatePhase(player);
  setBadge(player, CmdRedPointType.guildwar_challenge, attacksLeft(player));
  setBadge(player, CmdRedPointType.guildwar_pool, Number(hasChestToOpen(player)));
  setBadge(player, CmdRedPointType.guildwar_shop, Number(canUseWarScreens(player) && canBuy(player)));
}

/**
 * The button is hidden in the phase `normal`. In the others it counts down to the next phase, with
 * the end turned from milliseconds into seconds.
 */
export const displays: Displays = {
  Guildwar(player) {
    const { phase, status, ends } = stageAt(player.world.now);
    if (!isFunctionOpen(player, Guildwar) || phase === 'normal') return undefined;
    const message = encode('CmdDisplayExtendGuildwar', { status });
    return { endTime: ends / 1000, extend: { clazzName: 'CmdDisplayExtendGuildwar', message } };
  },
};

/**
 * Both shops share one level, which comes from the player's war points and not from the guild's.
 */
const levelInShop = (player: Player) => shopLevel(actionsSince(player, 'war points', 0));

export const shopLevels: ShopLevels = { Guildwar_1: levelInShop, Guildwar_2: levelInShop };

/**
 * Reads the totals of the guild the player is in now, so the progress changes when they move to
 * another guild and is 0 without one.
 */
const ofGuild = (action: keyof ReturnType<typeof guildActions>) => (player: Player) => {
  const guild = findGuildOf(player);
  return guild ? guildActions(player.world, guild)[action] : 0;
};

/**
 * The first four follow the player's own actions and stay the same in another guild; the last
 * three belong to the guild.
 */
export const taskProgress: TaskProgress = {
  warsFought: player => actionsSince(player, 'wars fought', 0),
  warStars: player => actionsSince(player, 'war stars', 0),
  warVictories: player => actionsSince(player, 'war victories', 0),
  warDefences: player => actionsSince(player, 'war defences', 0),
  guildWarsFought: ofGuild('wars'),
  guildWarsWon: ofGuild('victories'),
  guildWarStars: ofGuild('stars'),
};

/**
 * Updates the phase in the server group's record, which the war's screens read, and the button on the bar of
 * activities.
 */
function updatePhase(player: Player): void {
  // Does nothing if the record is missing or already has this status, so the activities are
  // checked again only when the phase changes. That request handler is optional, as a world may
  // run without its rules.
  const { world, records } = player;
  const group = records.CmdServerGroupVO.find(
    getRow('serverGroupFunctionRef', ServerGroupType.Guildwar, 'key').refId,
  );
  const { status } = stageAt(world.now);
  if (!group || group.status === status) return;
  group.status = status;
  world.rules.requests.CmdDisplayCheckReqMsg?.(player, { actFunctionOpenRefId: Guildwar });
}

/**
 * Gives 0 outside the phase `start`, to players who weren't drawn as fighters, and to those who
 * weren't online the day before the war.
 */
function attacksLeft(player: Player): number {
  const fighter = findFighter(player)?.fighter;
  const isWar = stageAt(player.world.now).phase === 'start';
  return fighter && isWar && wasOnlineBeforeWar(player) ? warSetting('challengeTimes') - fighter.used : 0;
}

/**
 * Only the phase `end` counts, because `simulateWars` opens the remaining chests for their owners
 * once `reward` begins.
 */
function hasChestToOpen(player: Player): boolean {
  const { own, fighter } = findFighter(player) ?? {};
  if (!own || !fighter || stageAt(player.world.now).phase !== 'end') return false;
  return own.chests.every(({ by }) => by !== player.id);
}

/** Returns whether the player can pay for any item of the weekly shop. */
function canBuy(player: Player): boolean {
  const label = getRow('shopLabelRef', 'Guildwar_1', 'key');
  const { level = 1 } = shopLevelOf(player, label) ?? {};
  return shopItemsOf(player, label).some(({ shopRefId, sellOut }) => {
    // An item without a parameter needs level 0 and is open to everyone. Otherwise the shop level,
    // 1 if none is known, must reach it.
    const needed = Number(findRow('shopRef', shopRefId, 'shopRefId')?.parameter ?? 0);
    const { refId, number } = priceOf(player, label, shopRefId);
    return !sellOut && needed <= level && player.count(refId) >= number;
  });
}
