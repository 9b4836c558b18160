/*
 * Builds a player in the middle of a run on an in-process server and exports what the screens of
 * 徐州之战 need to show him. The setup runs once, when the module is loaded, and mixes requests
 * through the client with direct changes to the player's records. All importers share this state.
 * Call prepareRun before a screen opens, since it activates the server and requests the run's info
 * for the model.
 */
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { HeroId } from '#app/enum/hero-id';
import type { CmdEventInfo } from '#app/generated/messages';
import { XZ_enent } from '#features/xuZhouBattle/event-kinds';
import type { MapEvent } from '#features/xuZhouBattle/model-xu-zhoubattle';
import {
  drugRefId,
  encounterShop,
  firstStageId,
  keyRefId,
  poisonRefId,
  shopRefId,
} from '#features/xuZhouBattle/run-rules';
import { rulesOf } from '#sandbox/core/rules-of';
import { withDefaults } from '#sandbox/core/wire';
import { offerShopItems } from '#sandbox/economy/shop-stocks';
import { refreshHeroes } from '#sandbox/hero/handlers-growth';
import { createHero } from '#sandbox/hero/heroes';
import { xuZhouOf } from '#sandbox/xu-zhou-battle/run';
import { InProcessServer } from '#test/net/in-process-server';

const { zhaoYun, guanYu, diaoChan, zhugeLiang, zhangFei } = HeroId;

const server = await InProcessServer.open({
  rules: await rulesOf('xu-zhou-battle', 'shop', 'rank', 'people'),
  // A fixed clock, so that times don't depend on when the example runs.
  now: () => 1_800_000_000_000,
});
const { client } = server;
const { player, world } = client;

player.role.level = 60;
/**
 * The order matters: places in the formation and the remaining lives below go by index.
 */
const heroes = [zhaoYun, guanYu, diaoChan, zhugeLiang, zhangFei].map(refId => createHero(player, refId));
// Applies to all of the player's heroes, not just the five created above. The values are written
// straight into the records, so refreshHeroes has to follow.
for (const hero of player.records.CmdMonsterVO.all()) Object.assign(hero, { level: 110, star: 7, caste: 4 });
refreshHeroes(player);
/**
 * Locations count from 1, so the hero at index 0 stands at location 1.
 */
const monsters = heroes.map(({ monsterUniqueId }, place) => ({
  monsterUniqueId,
  location: place + 1,
  playerId: player.id,
  self: true,
}));
client.ask('CmdMonsterFormationReqMsg', {
  info: {
    teamRefId: FormationType.xuZhou,
    monsters,
    param: [{ key: 'XUZHOU_CHOOSE_HERO', value: monsters[0].monsterUniqueId }],
  },
});

/** On the third floor, after one of its enemies has been defeated. */
const { run } = xuZhouOf(player);
/**
 * The loop below includes this stage, so 11 stages count as passed and floor + 1 is the next one.
 */
const floor = firstStageId + 10;
run.floor = floor;
for (let stage = firstStageId; stage <= floor; stage++) run.passed[stage] = world.seconds;
// Lives are fractions of 1: guanYu keeps 0.62, diaoChan 0.28, and zhangFei has none left.
heroes.forEach(({ monsterUniqueId }, place) => {
  run.lives[monsterUniqueId] = [1, 0.62, 0.28, 1, 0][place];
});
run.holders[floor + 1] = { 1: 0.4 };

const find = (event: XZ_enent, coordinate: string, refId: number[] = [1]): CmdEventInfo =>
  withDefaults('CmdEventInfo', { event, coordinate, show: true, refId });
// Events by stage, from the current one to four stages ahead. findOfKind searches this record, so
// a kind must occur here before a window can ask for it.
run.finds = {
  [floor]: [find(XZ_enent.baoxiang, '1_3'), find(XZ_enent.xueshitiaozhan2, '3_6', [1, 21, 41])],
  [floor + 1]: [find(XZ_enent.changlefang, '5_3'), find(XZ_enent.xueshitiaozhan1, '8_1', [3])],
  [floor + 2]: [find(XZ_enent.qiyushangdian, '5_7', [23_001, 23_002, 23_005])],
  [floor + 3]: [find(XZ_enent.yaoshi, '9_4')],
  [floor + 4]: [find(XZ_enent.junzi, '1_5')],
};
offerShopItems(player, encounterShop, [23_001, 23_002, 23_005]);
player.gain([
  { refId: drugRefId, number: 3 },
  { refId: poisonRefId, number: 2 },
  { refId: shopRefId, number: 30 },
  { refId: keyRefId, number: 2 },
]);
world.flush();

/** Logs the client in as this player. */
export function prepareRun(): void {
  server.activate();
  void DI.ModelMgr.ModelXuZhoubattle.CmdXuzhouBattleInfoReqMsg();
}

/**
 * The stage after the last passed one, for which run.holders has an entry.
 */
export const guardStage = floor + 1;

/** Returns the parameters for the window of an event. */
export function findOfKind(kind: XZ_enent): MapEvent {
  // Takes the first stage with such an event and throws if there is none. For XZ_enent.yaoshi it
  // finds the entry of floor + 3. Object keys are strings, hence the conversion to a number below.
  const [stage, finds] = Object.entries(run.finds).find(([, finds]) =>
    finds?.some(({ event }) => event === kind),
  )!;
  return { stageRefId: Number(stage), eventInfo: finds!.find(({ event }) => event === kind) };
}
