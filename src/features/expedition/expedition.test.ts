/*
 * Plays the expedition against a local game, mostly by tapping the real screens, and checks both
 * the server's journey and what is displayed. `setOut` starts a journey and leaves its opening
 * talk on screen, so tests that use it call `listen` next. `nextEvent`, `walkTo`, `tapCell` and
 * `dealWith` then form the loop that plays a land. The tests share one game and player: the
 * journey is reset after each of them, but other progress can carry over, so their order matters.
 */
import { afterEach, beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { ExpeditionGridEvent } from '#app/enum/expedition';
import { FormationType } from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { HeroId } from '#app/enum/hero-id';
import { LineUp } from '#app/game/hero/formation/line-up';
import { ownerOfGuests } from '#app/game/hero/hero-order';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { expeditionOf, goHome } from '#sandbox/expedition/journey';
import { landOf } from '#sandbox/expedition/land';
import { addGuest } from '#sandbox/hero/guests';
import { botsOf } from '#sandbox/people/bots';
import { befriend } from '#sandbox/people/friends';
import { clock } from '#test/headless/clock';
import { tapAt } from '#test/headless/display';
import { agree, fightWithTeam, openScreen, uiOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { trainHeroes } from '#test/net/strengthen';
import EpicMode from './formation-epic';
import type { CtrlExpedition } from './index';
import { type Cell, keyOf, neighbours } from './land/neighbours';
import { playerPlace } from './map/places';

const land = 1;
const badge = 1_700_001;

let game: LocalGame;
let expedition: CtrlExpedition;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['expedition', 'hero-badge', 'battle', 'friend', 'people'] });
  void FW.UIPackageMgr.addUIPackageProxyAsync('提示');
  await clock.until(() => FW.UIPackageMgr.getUIPackage('提示'));
  // The import at the top is of a type only and vanishes at runtime. This one runs the module,
  // which registers the controller that the next line asks for.
  await import('./index');
  expedition = (await DI.CtrlMgr.getCtrlExpedition())!;
  // The player needs a strong team, because the first test expects each enemy to be beaten at the
  // first attempt.
  game.change(player => {
    player.role.level = 60;
    trainHeroes(player, { level: 240, star: 12 });
  });
});

/** Each test starts a new journey. */
afterEach(() => game.change(goHome));

async function setOut(): Promise<void> {
  await DI.ModelMgr.ModelTask.openFuncById(eCARD_FUNCTION_TYPE.Expidtion_Epic);
  await screensSettled();
  const lands = uiOf(expedition.expeditionEnter).tm('list', List);
  // Lands count from 1 and list children from 0, so land 1 is child 0.
  await tap((lands.getChildAt(land - 1) as Component).tm('btn_enter'));
  await tap(uiOf(expedition.expeditionInfo).tm('btn_go'));
  // Returns only when the opening talk has entered, so that `listen` finds it loaded.
  await clock.until(() => expedition.expeditionEvenTALK.ui?.isEnter);
}

// ---- Taps on the map

const mapView = () => expedition.expeditionMain.ui!.map!;
const stage = () => uiOf(expedition.expeditionMain).tm('listScene.map.pos');
const journey = () => expeditionOf(game.player).journey;
const isDone = (id: number) => journey().done.includes(id);
/**
 * The journey has no position until one is set, and the player then counts as standing on the
 * land's start.
 */
const here = (): Cell => journey().position ?? landOf(land).start;

const onDisplay = ({ x, y }: Cell) => {
  const middle = playerPlace(x, y);
  return stage().localToGlobal(middle.x, middle.y);
};
/** Whether a cell lies where it can be tapped, clear of the buttons and the top bar. */
function isInSight(place: Cell): boolean {
  const { x, y } = onDisplay(place);
  // The limits themselves are out of sight: x = 20 fails and x = 21 passes.
  return x > 20 && x < 700 && y > 200 && y < 1140;
}

async function tapCell(place: Cell): Promise<void> {
  const { x, y } = onDisplay(place);
  tapAt(x, y);
  await screensSettled();
}

/** Returns a path to a cell that avoids all other events. */
function wayTo(goal: Cell): Cell[] {
  // Maps each cell found to the cell before it, and serves as the queue of a breadth-first search
  // too. A `Map` also iterates over keys added during the loop, in order of insertion, so nearer
  // cells come first and the path found is a shortest one.
  const from = new Map<string, Cell | undefined>([[keyOf(here()), undefined]]);
  for (const key of from.keys()) {
    const [x, y] = key.split(',').map(Number);
    if (key === keyOf(goal)) {
      const way = [goal];
      // Follows the predecessors back to the start, whose entry is `undefined` and ends the loop.
      // The path therefore holds both the start and the goal.
      for (let at = from.get(key); at; at = from.get(keyOf(at))) way.unshift(at);
      return way;
    }
    for (const next of neighbours({ x, y })) {
      // Cells with an open event are closed to the search, since stepping there would trigger it.
      // The goal is exempt because it usually holds the wanted event itself, but it must still be
      // free ground.
      const isFree =
        landOf(land).isFree(next) && (!landOf(land).eventAt(next, isDone) || keyOf(next) === keyOf(goal));
      if (isFree && !from.has(keyOf(next))) from.set(keyOf(next), { x, y });
    }
  }
  // An empty path means that the goal can't be reached, which `nextEvent` uses to discard events.
  return [];
}

/** Walks next to a cell, in stretches: each tap goes to the farthest cell of the path in view. */
async function walkTo(goal: Cell): Promise<void> {
  // A path of two cells is the player's own and the goal, so the player is already next to it. The
  // path is searched again after each stretch, from where the player really stopped.
  for (let way = wayTo(goal); way.length > 2; way = wayTo(goal)) {
    // Leaves out the player's cell and the goal. A path of five cells offers three to tap, and the
    // last one in sight wins.
    const next = way.slice(1, -1).findLast(isInSight)!;
    const before = here();
    await tapCell(next);
    await clock.until(() => !mapView().moveLock);
    // A tap that moves nobody fails here instead of repeating forever.
    expect(here()).not.toEqual(before);
  }
}

/** Completes an event by tapping through its dialog. */
async function dealWith(model: number): Promise<void> {
  // Models without a branch, such as chests, need no more than the tap made before this call. The
  // caller checks afterwards that the event is done.
  const { monster, buff, npc, hospital, worship, wuguan } = ExpeditionGridEvent;
  const { expeditionEvenDJ, expeditionEvenZLP, expeditionEvenST, expeditionEvenBY } = expedition;
  if (model === monster) {
    const enemies = uiOf(expeditionEvenDJ);
    // Tapped only while `isJumpBattle` is off, so a choice made at an earlier enemy is left alone.
    if (!DI.ModelMgr.ModelExpediton.isJumpBattle) await tap(enemies.tm('tg'));
    await tap(enemies.tm('btn_fight'));
    const { heroFormation } = DI.CtrlMgr.CtrlHero;
    // The formation doesn't have to open after the button, so the team is confirmed only if it
    // did.
    if (heroFormation.isLoad) await fightWithTeam();
  } else if (model === npc) {
    await listen();
  } else if (model === buff) {
    await tap((uiOf(expeditionEvenZLP).tm('list_buff', List).getChildAt(0) as Component).tm('btn_choose'));
  } else if (model === hospital || model === worship) {
    await tap(uiOf(expeditionEvenST).tm('btn_use'));
  } else if (model === wuguan) {
    await tap(uiOf(expeditionEvenBY).tm('list', List).getChildAt(1));
    await tap(uiOf(expeditionEvenBY).tm('btn_use'));
  }
}

async function listen(): Promise<void> {
  const { expeditionEvenTALK } = expedition;
  // Talks differ in length, so the text is tapped until the layer is gone.
  while (expeditionEvenTALK.isLoad) await tap(uiOf(expeditionEvenTALK).tm('text_desc'));
}

const { roadBlock, transmit } = ExpeditionGridEvent;

/** Returns the nearest event that can be reached. */
function nextEvent(isWanted = (model: number) => ![roadBlock, transmit].includes(model)) {
  // An event counts while `eventAt` still finds it at its place, given what is done. `steps` is
  // the length of the path with both ends, so 2 means adjacent and 0 means unreachable. With no
  // candidate left the result is `undefined`, which ends the loop of the first test.
  return landOf(land)
    .events.filter(({ place, event }) => landOf(land).eventAt(place, isDone) === event)
    .filter(({ event }) => isWanted(event.model))
    .map(({ place, event }) => ({ place, event, steps: wayTo(place).length }))
    .filter(({ steps }) => steps)
    .sort((one, other) => one.steps - other.steps)[0];
}

it('a whole land can be completed with taps', async () => {
  await setOut();
  await listen();
  await clock.pass(1000);
  expect(isInSight(here())).toBe(true);
  // The next event is chosen anew each time, because a completed event can free cells that were
  // closed before.
  for (let next = nextEvent(); next; next = nextEvent()) {
    await walkTo(next.place);
    expect(isInSight(here())).toBe(true);
    await tapCell(next.place);
    await dealWith(next.event.model);
    expect(isDone(next.event.refId)).toBe(true);
  }
  // Tips repeat, so they are compared as sets. Any other tip, such as one about a blocked cell,
  // fails the test.
  expect(new Set(game.tips)).toEqual(new Set(['保存成功', '挑战成功']));
  expect(uiOf(expedition.expeditionMain).tm('lb_percen').text).toBe('100%');
  expect(DI.ModelMgr.ModelHeroBadge.isHaveThisBadge(badge)).toBe(1);
  expect(game.rewards.flat()).toContainEqual(expect.objectContaining({ refId: badge, number: 1 }));

  await tap(uiOf(expedition.expeditionMain).tm('btn_back'));
  expect(await agree()).toBe('进度已完成100%,是否直接退出当前关卡？');
  // Stage 0 means that no journey is under way.
  expect([expedition.expeditionMain.isLoad, journey().stage]).toEqual([false, 0]);
});

it('says why a tap leads nowhere, and stops in front of enemies', async () => {
  // The journey before has opened all chests, so none is in the way.
  await setOut();
  await listen();
  await clock.pass(1000);
  const player = mapView().player!;
  const positionOf = () => [player.gx, player.gy];
  const start = positionOf();

  const [pond] = mapView()
    .tlPos2.flat()
    .filter(({ type }) => type === -1);
  // A tap on the player's own cell must stay silent: the tips expected below hold just the one for
  // the pond.
  await tapCell(here());
  mapView().onClick(pond.x, pond.y);
  expect([game.tips, positionOf(), mapView().moveLock]).toEqual([['此处无法通行'], start, false]);

  const bridge = mapView().allGrid.find(({ gx, gy }) => gx === 2 && gy === 29)!;
  mapView().onClick(bridge.gx, bridge.gy);
  expect(mapView().moveLock).toBe(true);
  // Two rows up keeps the parity of the row, so this is the cell straight above the start. It is
  // clicked while the walk to the bridge still holds the lock.
  mapView().onClick(start[0], start[1] - 2);
  expect(game.tips.at(-1)).toBe('角色移动中');
  await clock.until(() => !mapView().moveLock);
  await screensSettled();
  expect(expedition.expeditionEvenDJ.isLoad).toBe(true);
  // The enemy's dialog is open, yet the player's own cell has no open event, so the walk ended
  // before the enemy.
  expect(landOf(land).eventAt(here(), isDone)).toBeUndefined();
});

it('a journey is given up or replaced only after the player has agreed', async () => {
  const { expeditionMain, expeditionInfo, expeditionEnter } = expedition;
  await setOut();
  await listen();
  await tap(uiOf(expeditionMain).tm('btn_menu'));
  await tap(uiOf(expeditionInfo).tm('btn_close'));
  expect([expeditionMain.isLoad, expeditionEnter.isLoad], 'still on the way').toEqual([true, false]);
  expedition.openEnterList();
  await screensSettled();
  await tap((uiOf(expeditionEnter).tm('list', List).getChildAt(1) as Component).tm('btn_enter'));
  await tap(uiOf(expeditionInfo).tm('btn_go'));
  // The button alone must change nothing: the old land stays until the question is answered.
  expect([journey().stage, expeditionMain.isLoad]).toEqual([land, true]);
  expect(await agree()).toBe('不能同时挑战2个关卡，是否确认更换为挑战泸水南征');
  await clock.until(() => expedition.expeditionEvenTALK.ui?.isEnter);
  await listen();
  expect([journey().stage, uiOf(expeditionMain).tm('lb_title').text]).toEqual([land + 1, '泸水南征']);

  await tap(uiOf(expeditionMain).tm('btn_menu'));
  await tap(uiOf(expeditionInfo).tm('btn_out'));
  expect(journey().stage).toBe(land + 1);
  await agree();
  expect([journey().stage, expeditionMain.isLoad, expeditionEnter.isLoad]).toEqual([0, false, true]);
});

it('the map comes back after a battle that was shown, won or lost', async () => {
  const { CtrlBattle } = DI.CtrlMgr;
  await setOut();
  await listen();
  const { place, event } = nextEvent(model => model === ExpeditionGridEvent.monster);
  await DI.ModelMgr.ModelExpediton.CmdEpicChallengeReqMsg(event.refId, place, 0, false);
  const battle = game.battles[0];
  expect([battle.fightType, expedition.expeditionMain.isVisible]).toEqual([enumBattleType.Epic, false]);
  for (const result of [CtrlBattle.battleEpicWin, CtrlBattle.battleEpicFail]) {
    // Hidden again for each result, so that the button has to bring the map back both times.
    expedition.expeditionMain.setVisible(false, 'battle');
    await openScreen(result, battle);
    await tap(uiOf(result).tm('btn_backEpic'));
    expect([result.isLoad, expedition.expeditionMain.isVisible]).toEqual([false, true]);
  }

  // Reopening the map keeps the player's position.
  const [, next] = wayTo(place);
  // Moves one step along the path, away from the start, so a kept position differs from the
  // default one.
  await DI.ModelMgr.ModelExpediton.CmdEpicMoveReqMsg(next.x, next.y);
  const { battleEpicWin } = CtrlBattle;
  // The order matters: the first button leaves the map closed, so the second has to open it again.
  for (const [key, isOnMap] of [
    ['btn_confirm', false],
    ['btn_backEpic', true],
  ] as const) {
    await openScreen(battleEpicWin, battle);
    await tap(uiOf(battleEpicWin).tm(key));
    expect(expedition.expeditionMain.isLoad, key).toBe(isOnMap);
  }
  expect(DI.ModelMgr.ModelExpediton.playInfo!.position).toMatchObject(next);
});

it('heroes of friends and heroes who join on the way can fight in the team', async () => {
  game.change(player => {
    const [friend] = botsOf(player.world, player.serverId);
    for (const hero of friend.records.CmdMonsterVO.all()) hero.configInfo!.monsterPower = 1;
    befriend(player, friend);
    addGuest(player, { refId: HeroId.liaoHua, star: 8, level: 90 });
  });
  const { ModelExpediton, ModelHero } = DI.ModelMgr;
  await ModelExpediton.CmdEpicSupportListReqMsg(true, 1);
  const [offered] = ModelExpediton.mutualAidVO.getFriendSupport();
  await ModelExpediton.CmdEpicSupportSelectReqMsg(offered.playerId, offered.monsterUniqueId);

  const mode = new EpicMode();
  await mode.load();
  // The friend's hero comes first. The guest is recognised by the owner `ownerOfGuests`, which
  // `JourneyAid` sets in place of the player's own id.
  expect(mode.lentHeroes.map(({ playerId }) => playerId)).toEqual([offered.playerId, ownerOfGuests]);
  const team = () => ModelHero.getBattleInfo(FormationType.Epic)!;
  const lineUp = new LineUp(team(), [], () => undefined);
  for (const [place, hero] of mode.lentHeroes.entries()) lineUp.put(hero, place);
  await ModelHero.saveTeam(lineUp.toRecord(), lineUp.power);
  // Rebuilt from the saved team alone, so `findHero` has to find both lent heroes again by their
  // saved keys.
  const again = new LineUp(team(), team().monsters, place => mode.findHero(place));
  expect(again.fighters).toEqual(mode.lentHeroes);
});

it('fallen heroes are back once the server reports no wounds', async () => {
  const [hero] = DI.CacheMgr.getTlCmdHero();
  const lifeAfter = async (lives: Record<number, number>) => {
    game.change(() => void Object.assign(journey(), { lives }));
    const mode = new EpicMode();
    await mode.load();
    // Same hero id but another owner: the wounds of the player's hero must not show on the
    // friend's.
    const friendsHeroOfThatId = { ...hero, playerId: 77 };
    return [hero, friendsHeroOfThatId].map(fighter => mode.getHpRatio(fighter));
  };
  expect(await lifeAfter({ [hero.monsterUniqueId]: 0 })).toEqual([0, 1]);
  expect(await lifeAfter({})).toEqual([1, 1]);
});
