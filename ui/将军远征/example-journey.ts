/*
 * Puts a player in the middle of an expedition while the module loads, and exports what the
 * expedition examples need. The journey is started by the sandbox first and its state then
 * overwritten, since position, events, seen cells and lives all hang on the started journey.
 * Afterwards prepareJourney logs in and eventOf finds dialog parameters in the same land.
 */
import { DI } from '#app/controller/di';
import { ExpeditionGridEvent } from '#app/enum/expedition';
import { FormationType } from '#app/enum/formation';
import { rulesOf } from '#sandbox/core/rules-of';
import { getRow } from '#sandbox/core/tables';
import { expeditionOf, startJourney } from '#sandbox/expedition/journey';
import { landOf } from '#sandbox/expedition/land';
import { recordVictory } from '#sandbox/expedition/victories';
import { refreshHeroes } from '#sandbox/hero/handlers-growth';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({ rules: await rulesOf('expedition', 'hero-badge', 'people') });
const { player, world } = server.client;

/** A player in the first land, some of whose heroes are injured. */
Object.assign(player.role, { level: 60, avatarId: '310001', avatarFrameId: 320001 });
const heroes = player.records.CmdMonsterVO.all();
for (const hero of heroes) Object.assign(hero, { level: 120, star: 9 });
refreshHeroes(player);

export const stage = getRow('epicStageRef', 1);
const here = { x: 2, y: 26 };
const land = landOf(stage.refId);
startJourney(player, stage.refId);
const { journey, lands } = expeditionOf(player);
journey.position = here;
const { itemBox, buff } = ExpeditionGridEvent;
/**
 * The player stands at y = 26, so boxes beyond y = 29 lie behind him and count as done.
 */
const behind = land.events.filter(({ place, event }) => place.y > 29 && event.model === itemBox);
/**
 * The land must have a buff event; without one this line throws and no importing example loads.
 */
const gift = land.events.find(({ event }) => event.model === buff)!.event.refId;
journey.done = [...behind.map(({ event }) => event.refId), gift];
journey.gifts[gift] = { ids: [1, 2, 3], selectId: 1 };
// The land's record gets the same list of events that the journey counts as done, so the two
// agree.
lands[stage.refId] = { found: journey.done, isPassed: false };
const [columns, row] = [[0, 1, 2, 3, 4, 5, 6], 21];
// Seven columns by 19 rows, from "0,21" to "6,39", make 133 seen cells, with the player's own cell
// among them.
journey.seen = Array.from({ length: 19 }, (_, at) => columns.map(x => `${x},${row + at}`)).flat();
// Heroes 0 and 3 get 0 lives, hero 1 gets 1 - 1/8 = 0.875 and hero 2 gets 0.75, which shows
// several states of injury side by side.
journey.lives = Object.fromEntries(heroes.map((hero, at) => [hero.monsterUniqueId, at % 3 ? 1 - at / 8 : 0]));
world.flush();

await DI.Ref.preload(
  'epicStageRef',
  'epicGridRef',
  'epicEventRef',
  'epicNpcRef',
  'epicBuffRef',
  'expeditionConfigRef',
);

/** Logs the client in as this player. */
export function prepareJourney(): void {
  // Activation comes first so that both requests leave as this player. Their answers are not
  // awaited.
  server.activate();
  void DI.ModelMgr.ModelExpediton.CmdEpicInfoReqMsg();
  void DI.ModelMgr.ModelExpediton.CmdEpicPlayerMonsterReqMsg(false);
}

/** Returns the parameters for the dialog of an event. */
export function eventOf(model: number) {
  // Takes the first event of the model; a model that the land lacks makes the destructuring throw.
  const { place, event } = land.events.find(({ event }) => event.model === model)!;
  return [place.x, place.y, event] as const;
}

// Recorded and flushed before the request below, so that its answer can include this victory.
recordVictory(player, stage.refId, 3_720_000, FormationType.main);
world.flush();
/** Records of players who have finished the land. */
export const passes = server.client.ask('CmdEpicStageInfoReqMsg', { stageRefId: stage.refId });
