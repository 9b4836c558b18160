import { ExpeditionGridEvent } from '#app/enum/expedition';
import { FriendSupportType, teamOfSupport } from '#app/enum/friend-support';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdEpicEventStatus } from '#app/generated/enums';
import type { CmdEpicEvent, CmdEpicPlayer, CmdEpicSite, CmdEpicStage } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { type Cell, keyOf, neighbours } from '#features/expedition/land/neighbours';
import type { Body } from '#framework/proto/messages';
import { extension } from '#sandbox/battle/challenge';
import type { HpRatios } from '#sandbox/battle/hp-ratios';
import { playerState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { getRow, rows } from '#sandbox/core/tables';
import { removeGuests } from '#sandbox/hero/guests';
import { type EventRow, type Land, landOf, openedGates } from './land';
import { meetsAll } from './requirements';

export const expeditionTeam = teamOfSupport[FriendSupportType.EPIC];
const giftsOffered = 3;

interface Gifts {
  ids: number[];
  /** 0 if none is selected. */
  selectId: number;
}

/** Returns the data of a new journey. */
function beginJourney(stage = 0) {
  return {
    /** Id of the land; 0 without a journey. */
    stage,
    /** `undefined` before the first step. */
    position: undefined as Cell | undefined,
    /** Uncovered cells, as "column,row". */
    seen: [] as string[],
    done: [] as number[],
    /** HP ratios of the player's heroes, and of enemies by event. */
    lives: {} as HpRatios,
    keepers: {} as Record<number, HpRatios | undefined>,
    /** Options of each statue. */
    gifts: {} as Record<number, Gifts | undefined>,
  };
}

interface LandProgress {
  /** Events of the chests and shrines that are empty. */
  found: number[];
  /** Whether the player has ever opened all chests. */
  isPassed: boolean;
  /** Start of the first journey since the last refill, in milliseconds. */
  began?: number;
  /** Time at which all chests were opened, in milliseconds. Reset by the refill. */
  emptied?: number;
}

const state = playerState('expedition', () => ({
  journey: beginJourney(),
  lands: {} as Record<number, LandProgress | undefined>,
}));

export function expeditionOf(player: Player) {
  if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.Expidtion_Epic)) refuse('功能未开启');
  return state(player);
}

/** Returns the player's journey and its land. Refuses the request without a journey. */
export function currentJourney(player: Player) {
  const { journey } = expeditionOf(player);
  if (!journey.stage) refuse('请先选择远征关卡');
  return { journey, land: landOf(journey.stage) };
}

/** Refills each land on the Monday after all its chests were opened. Ends the player's journey there. */
export function refillLands(player: Player): void {
  const { journey, lands } = expeditionOf(player);
  for (const [id, land] of Object.entries(lands)) {
    if (!land?.emptied || TimeUtil.getNextWeekDay(land.emptied, 1) > player.world.now) continue;
    Object.assign(land, { found: [], began: undefined, emptied: undefined });
    if (journey.stage === Number(id)) goHome(player);
  }
}

export function startJourney(player: Player, stageRefId: number): void {
  refillLands(player);
  const expedition = expeditionOf(player);
  if (expedition.journey.stage) refuse('请先退出当前关卡');
  if (!meetsAll(player, getRow('epicStageRef', stageRefId).openNeed)) refuse('未达到开启条件');
  const journey = beginJourney(stageRefId);
  expedition.lands[stageRefId] ??= { found: [], isPassed: false };
  const land = expedition.lands[stageRefId]!;
  land.began ??= player.world.now;
  journey.done = [...land.found];
  const all = rows('epicBuffRef').rows.map(({ refId }) => refId);
  for (const { event } of landOf(stageRefId).events) {
    if (event.model !== ExpeditionGridEvent.buff) continue;
    journey.gifts[event.refId] = { ids: player.world.random.pickSome(all, giftsOffered), selectId: 0 };
  }
  expedition.journey = journey;
  removeGuests(player);
}

export function goHome(player: Player): void {
  expeditionOf(player).journey = beginJourney();
  removeGuests(player);
}

// ---- Events

/** Returns the event that the player wants to use. Refuses events that are out of reach or completed. */
export function eventInReach(player: Player, place: Cell, eventRefId: number): EventRow {
  const { journey, land } = currentJourney(player);
  const isDone = (id: number) => journey.done.includes(id);
  const event = land.eventAt(place, isDone);
  if (event?.refId !== eventRefId) refuse('事件已结束');
  const { cells } = land.reach(journey.position ?? land.start, isDone);
  if (!neighbours(place).some(near => cells.has(keyOf(near)))) refuse('距离太远');
  return event;
}

/** Completes an event and returns the cells that have changed. */
export function finishEvent(player: Player, { refId }: EventRow): CmdEpicSite[] {
  const { journey, land } = currentJourney(player);
  journey.done.push(refId);
  const gates = openedGates(land, id => journey.done.includes(id)).map(({ event }) => event.refId);
  journey.done.push(...gates);
  const over = [refId, ...gates];
  const waiting = rows('epicGridRef').where('stageRefId', journey.stage)!.rows;
  const freed = waiting.filter(row => over.includes(row.preEventRefId)).map(row => row.eventRefId);
  return sitesOf(journey, land).filter(({ event }) =>
    event.some(({ eventRefId }) => over.includes(eventRefId) || freed.includes(eventRefId)),
  );
}

type Journey = ReturnType<typeof beginJourney>;

function sitesOf(journey: Journey, land: Land): CmdEpicSite[] {
  const sites = new Map<string, CmdEpicSite>();
  for (const { place, event } of land.events) {
    const site: CmdEpicSite = sites.get(keyOf(place)) ?? { position: place, event: [] };
    site.event.push(eventInfo(journey, event));
    sites.set(keyOf(place), site);
  }
  return [...sites.values()];
}

function eventInfo({ done, gifts }: Journey, { refId }: EventRow): CmdEpicEvent {
  const status = done.includes(refId) ? CmdEpicEventStatus.complete : CmdEpicEventStatus.normal;
  const offered = gifts[refId];
  const extend = offered ? extension('CmdEpicEventItemExtendBuff', offered) : null;
  return { eventRefId: refId, status, items: [{ eventRefId: refId, status, index: 0, extend }] };
}

// ---- Messages

export function infoOf(player: Player): Body<CmdEpicPlayer> {
  const { journey } = expeditionOf(player);
  const { stage, position, seen } = journey;
  return {
    curStageRefId: stage,
    siteInfo: stage ? sitesOf(journey, landOf(stage)) : [],
    position,
    stages: stagesOf(player),
    savePosition: seen.map(placeOf),
  };
}

/** Returns the player's progress in all lands. */
export function stagesOf(player: Player): CmdEpicStage[] {
  return Object.entries(expeditionOf(player).lands).map(([id, land]) => {
    const { found, isPassed } = land!;
    const chests = chestsOf(landOf(Number(id))).filter(({ event }) => found.includes(event.refId));
    return { refId: Number(id), complete: isPassed, itemBox: chests.map(({ place }) => ({ ...place })) };
  });
}

export function chestsOf(land: Land) {
  return land.events.filter(({ event }) => event.model === ExpeditionGridEvent.itemBox);
}

function placeOf(key: string): Cell {
  const [x, y] = key.split(',').map(Number);
  return { x, y };
}
