import { ExpeditionGridEvent } from '#app/enum/expedition';
import { FriendSupportType, teamOfSupport } from '#app/enum/friend-support';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdEpicEventStatus } from '#app/generated/enums';
import type { CmdEpicEvent, CmdEpicPlayer, CmdEpicSite, CmdEpicStage } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { keyOf, neighbours, type Place } from '#features/expedition/land/neighbours';
import type { Body } from '#framework/proto/messages';
import { extension } from '#sandbox/battle/challenge';
import type { HpRatios } from '#sandbox/battle/hp-ratios';
import { playerState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { getRow, rows } from '#sandbox/core/tables';
import { sendGuestsHome } from '#sandbox/hero/guests';
import { type EventRow, type Land, landOf, openedGates } from './land';
import { meetsAll } from './requirements';

export const expeditionTeam = teamOfSupport[FriendSupportType.EPIC];
const giftsOffered = 3;

interface Gifts {
  ids: number[];
  /** 0 as long as none is chosen. */
  selectId: number;
}

/** What is forgotten when a journey ends. */
function beginJourney(stage = 0) {
  return {
    /** 0 while the player is on none. */
    stage,
    /** Nothing before the first step. */
    position: undefined as Place | undefined,
    /** The cells whose clouds are gone, by column and row. */
    seen: [] as string[],
    done: [] as number[],
    /** What battles have left of the player's heroes, and of those who bar the way, by the event. */
    lives: {} as HpRatios,
    keepers: {} as Record<number, HpRatios | undefined>,
    /** What each statue offers. */
    gifts: {} as Record<number, Gifts | undefined>,
  };
}

interface LandProgress {
  /** The chests and shrines that are empty now. */
  found: number[];
  /** He has emptied all of them once. */
  isPassed: boolean;
  /** When he has first set out for what lies there now. */
  began?: number;
  /** When he has last done so, if nothing has come back since. */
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

/** The journey that a player is on, with its land. */
export function currentJourney(player: Player) {
  const { journey } = expeditionOf(player);
  if (!journey.stage) refuse('请先选择远征关卡');
  return { journey, land: landOf(journey.stage) };
}

/** What lay in a land comes back on the Monday after somebody has emptied it. His journey there is over then. */
export function refillLands(player: Player): void {
  const { journey, lands } = expeditionOf(player);
  for (const [id, land] of Object.entries(lands)) {
    if (!land?.emptied || TimeUtil.getNextWeekDay(land.emptied, 1) > player.world.now) continue;
    Object.assign(land, { found: [], began: undefined, emptied: undefined });
    if (journey.stage === Number(id)) goHome(player);
  }
}

export function setOut(player: Player, stageRefId: number): void {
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
  sendGuestsHome(player);
}

export function goHome(player: Player): void {
  expeditionOf(player).journey = beginJourney();
  sendGuestsHome(player);
}

// ---- Events

/** The event that the player wants to deal with. Refuses when he can't get there, or something else is there now. */
export function eventInReach(player: Player, place: Place, eventRefId: number): EventRow {
  const { journey, land } = currentJourney(player);
  const isDone = (id: number) => journey.done.includes(id);
  const event = land.eventAt(place, isDone);
  if (event?.refId !== eventRefId) refuse('事件已结束');
  const { cells } = land.reach(journey.position ?? land.start, isDone);
  if (!neighbours(place).some(near => cells.has(keyOf(near)))) refuse('距离太远');
  return event;
}

/** An event is over. Gives the cells where something is different now. */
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

// ---- What clients are told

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

/** How far he has come in each land. */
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

function placeOf(key: string): Place {
  const [x, y] = key.split(',').map(Number);
  return { x, y };
}
