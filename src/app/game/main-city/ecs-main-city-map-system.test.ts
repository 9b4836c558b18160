/*
 * Plays the city headlessly in a local game: the tests drag and tap at screen coordinates, then
 * check positions, opened features, badges and tips. The game is entered once and its feature
 * controllers are replaced by recorders, while each test gets a new world and city. Frames and
 * systems advance through `pass`, so a test must pass enough time for layers, delays and loads to
 * finish. The game's models outlive a test, which is why several tests restore what they changed.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { featureGetters } from '#app/controller/feature-getters';
import { MainCityUiType } from '#app/enum/main-city-ui-type';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { ECSSystemStateEnum } from '#framework/ecs/ecs-system';
import { ECSWorld } from '#framework/ecs/ecs-world';
import { UIMgr, UIMgrEventType } from '#framework/ui/ui-mgr';
import { finishDrawings } from '#platform/look/drawings/draw-queue';
import type { Point } from '#platform/point';
import { frames } from '#platform/time/time';
import { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';
import { root } from '#platform/ui/ui-root';
import { middleOf, tapAt } from '#test/headless/display';
import { countLeftovers } from '#test/headless/leftovers';
import { LocalGame } from '#test/net/local-game';
import { cityBuildings } from './buildings';
import { ECSMainCityMapSystem } from './ecs-main-city-map-system';

let game: LocalGame;
let world: ECSWorld;
let map: ECSMainCityMapSystem;
let city: Component;
/** Methods of features that buildings have called. */
let opened: string[];

/** Mock controller that records calls. */
const feature = (path: string): object =>
  new Proxy(() => {}, {
    // Each property read returns another proxy with a longer path, so calling `summon.load()` on
    // `CtrlSummon` records 'CtrlSummon.summon.load'. The target must be a function, as otherwise
    // the proxy couldn't be called.
    get: (_target, key) => feature(`${path}.${String(key)}`),
    apply: () => void opened.push(path),
  });

async function pass(milliseconds: number): Promise<void> {
  for (let time = 0; time < milliseconds; time += 20) {
    frames.turn(20);
    world.update(20);
    // Lets pending promise callbacks run between two steps, so that work started in one step can
    // continue in the next.
    await new Promise(setImmediate);
  }
}

async function showCity(): Promise<void> {
  world = new ECSWorld();
  map = new ECSMainCityMapSystem();
  world.systemMgr.add(map);
  world.start();
  while (map.state < ECSSystemStateEnum.running) await pass(20);
  const shown = map.loadMap(root);
  await finishDrawings();
  // `loadMap` resolves only when the drawings are done, which may need more frames. `pass`
  // resolves to `undefined`, so the loop goes on until `shown` wins the race.
  while (!(await Promise.race([shown.then(() => true), pass(20)])));
  city = root.children.find(({ name }) => name !== 'UIMgr') as Component;
}

const building = (key: string) => map.getGuideBtn(`按钮_${key}`)!;

/** Returns the horizontal position of an object after all layers have stopped. */
async function restingPlace(object: UIObject): Promise<number> {
  // 600 ms are 30 steps. In each, `follow` covers a share of the remaining distance, and it snaps
  // to the target below 0.1 pixels.
  await pass(600);
  return middleOf(object).x;
}

/** Drags a finger to the left. */
async function drag({ x, y }: Point, distance: number): Promise<void> {
  root.pointerDown(0, x, y);
  // Four equal moves, so that the view has to add up several events. A negative distance drags to
  // the right. The finger is lifted where the last move ended, which adds nothing more.
  for (let step = 1; step <= 4; step++) root.pointerMove(0, x - (distance * step) / 4, y);
  root.pointerUp(0, x - distance, y);
  await pass(600);
}

function tap(object: UIObject): void {
  const { x, y } = middleOf(object);
  tapAt(x, y);
}

beforeAll(async () => {
  game = await LocalGame.enter();
  vi.spyOn(DI.SDKMgr.getSDK(), 'isCanPay').mockReturnValue(true);
  for (const getter of Object.keys(featureGetters) as (keyof typeof featureGetters)[]) {
    const controller = feature(featureGetters[getter].controller);
    // One getter stands for all, as their combined types are too complex for the compiler.
    vi.spyOn(DI.CtrlMgr, getter as 'getCtrlSage').mockImplementation((async (
      callback: (found: object) => void,
    ) => callback(controller)) as never);
  }
  // These two are replaced as properties of `CtrlMgr` instead of through a getter, but record the
  // same kind of path.
  for (const name of ['CtrltreasurePavilion', 'CtrlThreeWar']) {
    Object.defineProperty(DI.CtrlMgr, name, { value: feature(name) });
  }
});

beforeEach(async () => {
  opened = [];
  await showCity();
});
afterEach(() => world.destroy());

describe('the view', () => {
  const positionOf = () => Math.round(city.tm('city', Component).scrollPane!.posX);

  it('shows every layer in full from one end to the other', async () => {
    const edges = () =>
      ['超远景3', '远景', '前景'].map(name => {
        const layer = city.tm2(`overLayer.${name}`);
        return [layer.x, layer.x + layer.width];
      });
    // 2000 pixels to the right ask for 3 * 2000 = 6000 pixels towards the left end, where the view
    // stops at 0. There the layers' share is 0, which puts their left edges at 0.
    await drag({ x: 360, y: 60 }, -2000);
    expect(edges().map(([left]) => left)).toEqual([0, 0, 0]);
    await drag({ x: 360, y: 60 }, 2000);
    // At the right end the position is twice `middle` and the share 2, so a layer's x is 720 minus
    // its width.
    expect(edges().map(([, right]) => right)).toEqual([720, 720, 720]);
  });

  it("moves three times as far as a finger, half of that from a building, which doesn't open", async () => {
    const before = positionOf();
    await drag({ x: 360, y: 60 }, 50);
    expect(positionOf() - before).toBe(150);
    // Adds 50 * 1.5 = 75 to the 150 from the ground. 50 pixels exceed the tap range of 12, so the
    // city captures the touch and the building gets no click, which would have left a tip or an
    // opened feature.
    await drag(middleOf(building('商店')), 50);
    expect([positionOf() - before, opened, game.tips]).toEqual([225, [], []]);
  });

  it.each(['武将招募', '工坊', '凝香阁'])('brings %s into the middle for the guide', async key => {
    map.cameraAtMapCom(building(key));
    // `centre` ignores the offsets of the sign layers, which reach 8 pixels, so the sign may rest
    // slightly beside the middle at 360.
    expect(Math.abs((await restingPlace(building(key))) - 360)).toBeLessThan(10);
  });

  it.each([0, 500, 1480])('leaves every sign free that it shows from %i', async position => {
    city.tm('city', Component).scrollPane!.posX = position;
    // Setting `posX` directly bypasses the drag, and `update` computes new targets only while the
    // view is moving.
    map.updateAllLayerPosition();
    await pass(600);
    const signs = cityBuildings.map(({ key }) => building(key));
    const shown = signs.filter(sign => middleOf(sign).x > 0 && middleOf(sign).x < 720);
    // Without this, the check below would also pass if no sign were on screen.
    expect(shown.length).toBeGreaterThan(4);
    const covered = shown.filter(sign => {
      const { x, y } = middleOf(sign);
      // A sign is free if the object hit at its middle is the sign itself or lies inside it.
      return ![...root.hitTest(x, y)!.selfAndParents()].includes(sign);
    });
    expect(covered.map(({ name }) => name)).toEqual([]);
  });

  it('is hidden during the march, and returns once the land has changed', () => {
    const { CtrlMainCity } = DI.CtrlMgr;
    CtrlMainCity.mianCityUiType = MainCityUiType.Stage;
    CtrlMainCity.isLandChanging = true;
    // `true` marks a return by the player's tap, which is refused while the land is changing.
    DI.DIEvent.dispatchEvent(DIEventType.GOTO_CITY, true);
    expect([city.visible, CtrlMainCity.mianCityUiType]).toEqual([false, MainCityUiType.Stage]);
    CtrlMainCity.isLandChanging = false;
    DI.DIEvent.dispatchEvent(DIEventType.GOTO_CITY, true);
    expect([city.visible, CtrlMainCity.mianCityUiType]).toEqual([true, MainCityUiType.City]);
  });
});

describe('a building', () => {
  it.each([
    ['竞技场', 'CtrlArena.openArena'],
    ['武将招募', 'CtrlSummon.summon.load'],
    ['转生神坛', 'CtrlTransHero.transHeroMain.load'],
    ['聚义厅', 'CtrlSage.SageMain.load'],
    ['通天塔', 'CtrlTower.towerSelect.load'],
    ['工坊', 'CtrlCompose.ComposeMain.load'],
    ['武将回收', 'CtrlHeroRecycle.HeroRecycleMain.load'],
    ['神秘商店', 'CtrlMysticalShop.MysticalShop.load'],
    ['商店', 'CtrlShop.showLayerShopMain'],
    ['升星大厅', 'CtrlUpStar.UpStarMain.load'],
    ['珍宝阁', 'CtrltreasurePavilion.openMain'],
    ['诸侯争霸', 'CtrlWar.warMain.load'],
    ['凝香阁', 'CtrlWife.openMainPanel'],
    ['三国战场', 'CtrlThreeWar.ThreeWarMain.load'],
    ['天命魂殿', 'CtrlTianminghundian.Tianminghundian.load'],
    ['城主府', 'CtrlLord.openLordMain'],
  ])('%s opens its feature once that is unlocked', async (key, target) => {
    // Taps go to screen coordinates, so the building must first have come to rest inside the view.
    map.cameraAtMapCom(building(key));
    await pass(600);
    const check = vi.spyOn(DI.ModelMgr.ModelTask, 'checkOpenByKey').mockReturnValue(false as never);
    tap(building(key));
    expect(opened).toEqual([]);

    check.mockReturnValue(true as never);
    // The house must open the same feature as the sign tapped above.
    tap(map.getGuideBtn(`区域_${key}`)!);
    await pass(20);
    check.mockRestore();
    expect(opened).toEqual([target]);
  });

  it('shows scaffolding until it is open, except for the shop', () => {
    const page = (key: string) => building(key).tmc('状态').selectedPage;
    expect([page('工坊'), page('商店')]).toEqual(['未开启', '开启']);
    const check = vi.spyOn(DI.ModelMgr.ModelTask, 'checkOpenByKey').mockReturnValue(true as never);
    // Changes the sign's page at once, whereas the house would keep its scaffolding until a delay
    // of 500 ms has passed.
    map.checkOpen();
    check.mockRestore();
    expect(page('工坊')).toBe('开启');
  });

  it('is announced and loses its scaffolding when the player returns to the city', async () => {
    const { CtrlMainCity } = DI.CtrlMgr;
    CtrlMainCity.isEnterMainCity = true;
    const pages = () =>
      ['按钮', '区域'].map(part => map.getGuideBtn(`${part}_竞技场`)!.tmc('状态').selectedPage);
    // Hides the city. The delayed removal of scaffolding then returns early and keeps the building
    // in `finished` for later.
    CtrlMainCity.mianCityUiType = MainCityUiType.Stage;
    const reach = (level: number) => game.change(({ role }) => void Object.assign(role, { level }));
    reach(10);
    await pass(1000);
    // The sign already shows the new state, but the house waits for the player to see it.
    expect([pages(), game.tips]).toEqual([['开启', '未开启'], []]);
    DI.DIEvent.dispatchEvent(DIEventType.GOTO_CITY);
    await pass(1000);
    expect([pages(), game.tips]).toEqual([['开启', '开启'], ['新开启：竞技场、神秘商店、升星大厅']]);
    // The role belongs to the game that all tests share, so its level has to go back down.
    reach(1);
    CtrlMainCity.isEnterMainCity = false;
  });

  it("keeps the war between lords closed for players who can't pay", () => {
    vi.mocked(DI.SDKMgr.getSDK().isCanPay).mockReturnValueOnce(false);
    // Calls `open` directly, because a tap would first ask whether the building is unlocked.
    cityBuildings.find(({ key }) => key === '诸侯争霸')!.open();
    expect([game.tips, opened]).toEqual([['功能研发中,敬请期待'], []]);
  });

  it('lights up when one of its badges changes', () => {
    const lit = new Set<RedDotType>();
    const { RDPeakDuel, RDWife, RDArena, RDLordAll } = RedDotType;
    const { ModelRedDot } = DI.ModelMgr;
    vi.spyOn(ModelRedDot, 'getIsActive').mockImplementation(badges => badges.some(badge => lit.has(badge)));
    const change = (badge: RedDotType) => {
      lit.add(badge);
      // Notifies the listeners as a real change would. `getIsActive` is mocked to read `lit`, so
      // the badge must be added before this.
      DI.CtrlMgr.CtrlRedDot.eventProxy.execute(badge, badge);
    };
    const badges = () =>
      ['诸侯争霸', '凝香阁', '城主府', '竞技场'].map(key => building(key).tmc('红点').selectedPage);
    for (const badge of [RDPeakDuel, RDWife, RDArena, RDLordAll]) change(badge);
    expect(badges(), 'nothing can be done in a building that is closed').toEqual(['无', '无', '无', '无']);
    const check = vi.spyOn(DI.ModelMgr.ModelTask, 'checkOpenByKey');
    // Unlocks all but the arena. `checkOpen` refreshes the badge of a building whose state
    // changes, so badges lit earlier appear now.
    check.mockImplementation(((key: string) => key !== '竞技场') as never);
    map.checkOpen();
    expect(badges()).toEqual(['有', '有', '有', '无']);
    lit.delete(RDPeakDuel);
    // Removing the badge from `lit` notifies nobody. Unloading a window makes the city look again
    // at buildings that have unwatched badges.
    UIMgr.instance.eventProxy.execute(UIMgrEventType.onUnload, DI.CtrlMgr.CtrlMail.mail);
    expect(badges()[0], 'who has fought all his duels is not called any more').toBe('无');
    check.mockRestore();
    map.checkOpen();
    vi.mocked(ModelRedDot.getIsActive).mockRestore();
  });
});

it('shows news of an event only once the player is in the city', async () => {
  const { CtrlNeiZhiDialog, CtrlMainCity } = DI.CtrlMgr;
  const show = vi.spyOn(CtrlNeiZhiDialog.LayerNeiZhiDialog, 'load').mockReturnValue(undefined as never);
  const { ModelNeiZhiTips, ModelPublicData } = DI.ModelMgr;
  Object.assign(ModelPublicData.serverBackstageData.serverGameConfig, { openNeiZhiTips: true });
  ModelNeiZhiTips.isNeedShow = true;
  CtrlMainCity.mianCityUiType = MainCityUiType.Stage;
  // Two requests wait at the same time, yet the news may open only once: `show` clears
  // `isNeedShow`, which the condition of the other request reads.
  for (let times = 0; times < 2; times++) DI.DIEvent.dispatchEvent(DIEventType.TRY_OPEN_NEIZHI_TIPS_DIALOG);
  await pass(2500);
  expect(show).not.toHaveBeenCalled();
  CtrlMainCity.mianCityUiType = MainCityUiType.City;
  await pass(2500);
  expect(show).toHaveBeenCalledOnce();
});

it('leaves no objects or listeners behind', async () => {
  const round = async () => {
    world.destroy();
    await finishDrawings();
    // Counts what remains of the city just destroyed, before the next one is built.
    const left = { ...countLeftovers(), events: DI.DIEvent.eventProxy.size };
    await showCity();
    await pass(3000);
    return left;
  };
  // The first count is dropped: it belongs to the city from `beforeEach`, which hasn't run for
  // 3000 ms like the later ones, and may miss objects that are created once and kept.
  await round();
  const before = await round();
  expect(await round()).toEqual(before);
});
