/*
 * Answers the client's expedition requests. Clicks and battles first pass `eventInReach`, which
 * refuses events that are completed or too far away, and then change the journey. A click goes
 * through `useEvent` and a battle through `challenge`; both end in `finishEvent`, though a battle
 * gets there only if it is won. Injuries of both sides are kept in the journey, so one battle
 * affects the next.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { ExpeditionGridEvent } from '#app/enum/expedition';
import { AttributeType } from '#app/enum/fight';
import { FriendSupportType } from '#app/enum/friend-support';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { keyOf } from '#features/expedition/land/neighbours';
import type { Army } from '#sandbox/battle/army';
import { challenge, damageOf, extension, isWon } from '#sandbox/battle/challenge';
import { type HpRatios, recordHpRatios, withHpRatios } from '#sandbox/battle/hp-ratios';
import { persistentArmy } from '#sandbox/battle/stage-battles';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow } from '#sandbox/core/tables';
import type { GoodsList } from '#sandbox/economy/goods';
import { friendSupport, hiredHeroes } from '#sandbox/hero/friend-support';
import { addGuest, guestsOf } from '#sandbox/hero/guests';
import {
  chestsOf,
  currentJourney,
  eventInReach,
  expeditionOf,
  expeditionTeam,
  finishEvent,
  goHome,
  infoOf,
  refillLands,
  stagesOf,
  startJourney,
} from './journey';
import type { EventRow } from './land';
import { countVictors, recordsOf, recordVictory } from './victories';

const { EPIC } = FriendSupportType;
const support = friendSupport(EPIC);
const { monster, buff, itemBox, hospital, wuguan, worship, npc } = ExpeditionGridEvent;

/** Attributes that players gain for each player who has completed the land before them, in ten-thousandths. */
const gainPerPass = 1000;
/**
 * Further completions add nothing: 3 victors give 3000, or 30 %, while 20 and 25 both give 20000,
 * or 200 %.
 */
const countingPasses = 20;

export default handlers({
  CmdEpicInfoReqMsg(player) {
    // No timer refills the lands. It happens here and when a journey starts, so it must precede
    // `infoOf`.
    refillLands(player);
    return { info: infoOf(player) };
  },

  CmdEpicSelectReqMsg(player, { refId }) {
    startJourney(player, refId);
    return { info: infoOf(player) };
  },

  CmdEpicExitReqMsg(player) {
    goHome(player);
    return { info: infoOf(player) };
  },

  CmdEpicStageInfoReqMsg: (player, { stageRefId }) => recordsOf(player, stageRefId),

  // ---- Movement

  CmdEpicGridSaveReqMsg(player, { position }) {
    const { journey } = currentJourney(player);
    // Cells are stored as keys, because a `Set` would not recognise equal cell objects. Cells sent
    // twice are kept once.
    journey.seen = [...new Set([...journey.seen, ...position.map(keyOf)])];
    return { position };
  },

  CmdEpicMoveReqMsg(player, { position }) {
    const { journey, land } = currentJourney(player);
    // The search covers the whole connected area, so one request may cross many cells. Cells with
    // an open event are not among them and can't be entered. Before the first move, the search
    // begins at the land's start.
    const { cells } = land.reach(journey.position ?? land.start, id => journey.done.includes(id));
    if (!cells.has(keyOf(position))) refuse('此处无法通行');
    journey.position = { x: position.x, y: position.y };
    return { position };
  },

  CmdEpicEventClickReqMsg(player, { position, item, id }) {
    const event = eventInReach(player, position, item.eventRefId);
    // Must run before `finishEvent`: if the choice is refused, the event stays open and can be
    // clicked again.
    const goods = useEvent(player, event, id ?? 0);
    const site = finishEvent(player, event);
    return { site, reward: goods.length ? player.gain(goods) : undefined, stages: stagesOf(player) };
  },

  // ---- Battles

  CmdEpicChallengeInfoReqMsg(player, { eventRefId, position }) {
    const event = eventInReach(player, position, eventRefId);
    const { army, hpRatios } = defendersOf(player, event);
    const monsters = army.heroes.map(({ hero }) => {
      // A hero without an entry is unhurt. `??` keeps a stored 0, which means dead; `||` would
      // turn it into full health.
      const nowHpRatio = hpRatios[hero.monsterUniqueId] ?? 1;
      return { ...hero, nowHpRatio, dead: !nowHpRatio };
    });
    return { stageRefId: battleOf(event), position, monsters };
  },

  CmdEpicChallengeReqMsg(player, { eventRefId, position }) {
    const event = eventInReach(player, position, eventRefId);
    const { journey } = currentJourney(player);
    const { army, hpRatios } = defendersOf(player, event);
    const stageRefId = battleOf(event);
    const report = challenge(player, {
      team: expeditionTeam,
      enemies: withHpRatios(army, hpRatios),
      gains: gainsOf(player),
      hpRatios: journey.lives,
      fightType: enumBattleType.Epic,
      stageRefId,
      extend: report => extension('CmdBattleExtendGuildBoss', { totalDamage: damageOf(report) }),
    });
    // Recorded after victory and defeat alike, so the player's losses carry over to the next
    // battle.
    recordHpRatios(report, journey.lives);
    const hasWon = isWon(player, report);
    // The enemies' side is passed in as the left one, to record their ratios in the same way.
    // `hpRatios` is the object stored in `keepers`, so the next attempt meets the weakened army.
    // After a victory the event is over and needs no ratios.
    if (!hasWon) recordHpRatios({ ...report, leftBattleInfo: report.rightBattleInfo }, hpRatios);
    return { stageRefId, position, report, site: hasWon ? finishEvent(player, event) : [] };
  },

  // ---- Heroes

  /** Includes healthy heroes, because clients ignore an empty list. */
  CmdEpicPlayerMonsterReqMsg(player) {
    const { lives } = expeditionOf(player).journey;
    const own = player.records.CmdMonsterVO.all();
    const friends = hiredHeroes(player, EPIC);
    const guests = guestsOf(player);
    const info = [...own, ...guests, ...friends].map(({ playerId, monsterUniqueId }) => {
      const nowHpRatio = lives[monsterUniqueId] ?? 1;
      // Heroes without an owner id count as the player's own, so `assist` is true only for those
      // of other players.
      const owner = playerId || player.id;
      return { playerId: owner, monsterUniqueId, nowHpRatio, dead: !nowHpRatio, assist: owner !== player.id };
    });
    return { info, friendSupport: [...friends, ...guests] };
  },

  CmdEpicSupportListReqMsg: support.list,
  CmdEpicSupportSelectReqMsg: support.hire,
  CmdEpicSupportDispatchReqMsg: support.lend,
});

/** Applies an event without a battle and returns its reward. */
function useEvent(player: Player, event: EventRow, choice: number): GoodsList & readonly unknown[] {
  const { journey } = currentJourney(player);
  // The defaults let events without an effect, reward or guests pass through the same code.
  const { reward = [], randomMonster = [] } = event.clickEffect[0] ?? {};
  switch (event.model) {
    case npc:
      return [];
    case itemBox:
    case worship:
      return [...reward, ...recordFind(player, event)];
    case buff: {
      // `startJourney` has drawn the options of each statue, so the entry exists.
      const gifts = journey.gifts[event.refId]!;
      if (!gifts.ids.includes(choice)) refuse('请先选择一项赐福');
      // Takes effect in later battles, through `gainsOf`.
      gifts.selectId = choice;
      return [];
    }
    case hospital:
      // A missing ratio counts as full health, so this heals all heroes and revives the dead.
      // Enemies keep their injuries, which are stored in `keepers`.
      journey.lives = {};
      return [];
    case wuguan:
      // A wrong choice is refused before `addGuest` is called, so nobody joins.
      addGuest(player, randomMonster.find(({ refId }) => refId === choice) ?? refuse('请先选择1名武将'));
      return [];
    default:
      // Enemies, gates and teleporters end up here. Enemies are completed by a won battle and
      // gates by `finishEvent`, not by a click.
      refuse('无法进行该操作');
  }
}

/** Marks a chest or shrine as found. Opening the last chest completes the land and returns its reward. */
function recordFind(player: Player, { refId }: EventRow) {
  const { lands } = expeditionOf(player);
  const { journey, land } = currentJourney(player);
  const progress = lands[journey.stage]!;
  // Added before the check below, so that the last chest counts itself.
  progress.found.push(refId);
  const hasAll = chestsOf(land).every(({ event }) => progress.found.includes(event.refId));
  // `emptied` prevents a second payment: a shrine used after the last chest would still find all
  // chests opened.
  if (!hasAll || progress.emptied) return [];
  Object.assign(progress, { isPassed: true, emptied: player.world.now });
  // `began` survives leaving and re-entering, so the time runs from the first journey since the
  // refill. Entering at 16:00 and opening the last chest at 17:00 gives one hour, even with a
  // break between.
  recordVictory(player, journey.stage, player.world.now - progress.began!, expeditionTeam);
  return getRow('epicStageRef', journey.stage).reward;
}

// ---- Battles

const battleOf = ({ clickEffect, model }: EventRow): number =>
  model === monster ? getRow('epicNpcRef', clickEffect[0].npcRefId!).stageRefId : refuse('此处没有敌军');

/** Returns the enemies of an event and the HP ratios that they have left. */
function defendersOf(player: Player, event: EventRow): { army: Army; hpRatios: HpRatios } {
  const { keepers } = currentJourney(player).journey;
  // The stored object itself is returned, so ratios recorded by the caller stay in the journey.
  keepers[event.refId] ??= {};
  return { army: persistentArmy(battleOf(event)), hpRatios: keepers[event.refId]! };
}

/** Returns the bonuses from statues, and those for players who come later than others. */
function gainsOf(player: Player): AttributeEffect[] {
  const { journey } = currentJourney(player);
  // Statues without a selection have 0 here and are dropped.
  const chosen = Object.values(journey.gifts).flatMap(gifts => gifts?.selectId || []);
  // Bots count as victors, and so does the player after completing the land in an earlier week.
  const addValue = gainPerPass * Math.min(countVictors(player, journey.stage), countingPasses);
  const ofPasses = addValue ? [AttributeType.atk, AttributeType.maxHp].map(type => ({ type, addValue })) : [];
  return [...chosen.flatMap(refId => getRow('epicBuffRef', refId).effect), ...ofPasses];
}
