/*
 * Plays the voyage features against a local game: first the choice of heroes with mocked records,
 * then the screen through taps, last the switch that comes with a VIP level. Tests change the
 * player's data with game.change, let the client fetch it and compare titles, tips and balances.
 * They share one game, so openHarbour sets up the voyages anew, and a test that gains a token uses
 * it up or pays it back.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { TaskState } from '#app/enum/task';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { VoyageQualityType } from '#app/generated/enums';
import type { CmdMonsterVO, CmdVoyageVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { EngineMain } from '#engine/engine-main';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { clock } from '#test/headless/clock';
import { isOpen, screen } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

const { ORANGE, PURPLE } = VoyageQualityType;
const { diamonds, intelligence } = Currency;
/**
 * Item that pays for a refresh. Once it has run out, diamonds are used.
 */
const token = 201200;
let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['stage/voyage'] });
  // The tests for chosen heroes open no screen, so the tables must be loaded here.
  await DI.Ref.preload('voyageTaskRef', 'monsterRef');
});

describe('automatically chosen heroes', () => {
  type Hero = [id: number, camp: number, star: number, power?: number];
  const crewFor = (voyage: Partial<RefRow<'voyageTaskRef'>>, heroes: Hero[], away: number[] = []) => {
    const { ModelHero, ModelStage } = DI.ModelMgr;
    // The records carry no camp. It follows from the hero's row, so one hero stands for each camp.
    const records = heroes.map(([monsterUniqueId, camp, star, monsterPower = 1]) => ({
      monsterUniqueId,
      monsterRefId: { 1: HeroId.zhangLiao, 2: HeroId.zhaoYun, 3: HeroId.ganNing }[camp],
      star,
      configInfo: { monsterPower },
    }));
    // The mocked values serve a single call, so later tests see the real heroes again.
    vi.spyOn(ModelHero, 'getAllCmdHero').mockReturnValueOnce(records as unknown as CmdMonsterVO[]);
    vi.spyOn(ModelStage, 'getTlVoyageMonsters').mockReturnValueOnce(away);
    // Unless a case says otherwise, a voyage needs a hero with 5 stars and has 3 places.
    const row = { monsterStar: 5, monsterGrid: 3, ...voyage } as RefRow<'voyageTaskRef'>;
    const crew = ModelStage.crews.getVoyageTaskQuickTlMonsterData(row);
    return crew?.map(({ cmdMonsterVO }) => cmdMonsterVO.monsterUniqueId);
  };

  // Each case lists camps, heroes as id, camp, stars and power, and the expected ids. In the
  // first, heroes 2 and 3 suffice with 5 stars, so hero 1 with 6 is spared, and power 9 beats 7.
  // In the second, nobody of camps 1 and 2 has 5 stars: hero 4 brings them and takes the third
  // place. With only 2 places, as in the fourth case, that fails. A camp named twice needs one
  // hero: '2,1,2' fits into 2 places.
  it.each<[string, Partial<RefRow<'voyageTaskRef'>>, Hero[], number[] | undefined]>([
    [
      'spends few stars, the strongest first',
      { monsterCamp: '1' },
      [
        [1, 1, 6],
        [2, 1, 5, 7],
        [3, 1, 5, 9],
      ],
      [3],
    ],
    [
      'takes the star from elsewhere if it must',
      { monsterCamp: '1,2' },
      [
        [1, 1, 4],
        [2, 2, 3],
        [3, 2, 4],
        [4, 3, 5],
      ],
      [4, 1, 2],
    ],
    [
      'saves a place if it can',
      { monsterCamp: '2,1,2', monsterGrid: 2 },
      [
        [1, 1, 4],
        [2, 2, 6],
        [3, 1, 3],
      ],
      [2, 3],
    ],
    [
      'needs enough places',
      { monsterCamp: '1,2', monsterGrid: 2 },
      [
        [1, 1, 4],
        [2, 2, 4],
        [3, 3, 5],
      ],
      undefined,
    ],
    [
      'needs every camp',
      { monsterCamp: '1,3' },
      [
        [1, 1, 9],
        [2, 2, 9],
      ],
      undefined,
    ],
    [
      'needs the star',
      { monsterCamp: '1' },
      [
        [1, 1, 4],
        [2, 2, 4],
      ],
      undefined,
    ],
    ['is not there for what nobody can meet', { monsterCamp: '0,1' }, [[1, 1, 9]], undefined],
  ])('%s', (_what, voyage, heroes, crew) => {
    // The order counts too: the hero who brings the required stars comes first.
    expect(crewFor(voyage, heroes)).toEqual(crew);
  });

  it('exclude heroes on voyages', () => {
    const heroes: Hero[] = [
      [1, 1, 5, 9],
      [2, 1, 5, 7],
    ];
    // Hero 1 would win with power 9, but is away.
    expect(crewFor({ monsterCamp: '1' }, heroes, [1])).toEqual([2]);
  });
});

describe('the voyages', () => {
  let com: Component;
  let list: List;

  /** Replaces the player's voyages by these, which all require only a hero of 蜀, and opens the screen. */
  async function openHarbour(...refIds: number[]): Promise<void> {
    game.change(player => {
      player.role.level = 30;
      player.role.informationPoints = 100;
    });
    await DI.ModelMgr.ModelStage.requestCmdVoyageInfo();
    // The array is changed in place, because it belongs to the stored player data; a new array in
    // the local variable wouldn't get there.
    game.change(player => {
      const { voyages } = player.featureData.get('voyages', () => ({ voyages: [] as CmdVoyageVO[] }));
      const ships = refIds.map(refId => ({
        id: player.world.newId(),
        refId,
        state: TaskState.UnAccepted,
        startTime: 0,
        monsterIds: [],
      }));
      voyages.splice(0, voyages.length, ...ships);
    });
    await DI.CtrlMgr.CtrlStage.showStageMeeting();
    await screensSettled();
    // Looked up after each opening, so that the helpers below don't work on a screen from an
    // earlier test.
    com = screen('StageMeeting');
    list = com.tm('list_task', List);
  }

  // A function, since rows change places when voyages start or complete.
  const rows = () => list.children as Component[];
  const titles = () => rows().map(row => row.tm('text_title').text);
  const keyOf = (row: Component) => row.tm('btn_get');
  const dialog = () => UIMgr.instance.getProxyByName('ProxyTip')?.ui?.com;

  // The quick switch is kept in local storage and would otherwise carry over from one test to the
  // next.
  beforeEach(() => {
    EngineMain.saveLocalStorage('stageMeetingSelectQuick', 'false');
  });

  it('sends the chosen heroes, and asks before paying to complete the voyage', async () => {
    await openHarbour(102, 204);
    const money = game.player.count(diamonds);
    // 204 comes first although it was added last: the list sorts by descending quality, then by
    // descending id.
    expect(titles()).toEqual(['会稽采铜', '江口采菱']);
    await tap(keyOf(rows()[1]));
    const panel = screen('StageMeetingInfo');
    // The first attempt has no heroes yet and yields the tip about stars. After the quick choice,
    // the second one succeeds.
    await tap(panel.tm('btn_send'));
    await tap(panel.tm('btn_quickSend'));
    await tap(panel.tm('btn_send'));
    expect(game.tips).toEqual(['未满足星级条件，无法接取', '接取成功']);
    // The voyage costs 2 of the 100 points set by openHarbour.
    expect(game.player.count(intelligence)).toBe(98);

    expect(titles()).toEqual(['会稽采铜', '江口采菱']);
    const sailing = keyOf(rows()[1]);
    expect(sailing.tm('title').text).toBe('10加速');
    await tap(sailing);
    expect(dialog()!.tm('文本_内容').text).toBe('是否花费10元宝，让武将立即归来？');
    // Cancelling must leave the diamonds untouched; only the confirmation below takes 10.
    await tap(dialog()!.tm('按钮_取消'));
    expect(game.player.count(diamonds)).toBe(money);
    await tap(sailing);
    await tap(dialog()!.tm('按钮_确定'));
    expect(game.player.count(diamonds)).toBe(money - 10);
    // A claimed voyage disappears from the list.
    expect(titles()).toEqual(['会稽采铜']);
  });

  it('moves complete voyages to the top, and claims all rewards at once', async () => {
    await openHarbour(601, 102);
    await tap(com.tm('btn_select'));
    await tap(keyOf(rows()[1]));
    // Nothing is complete yet, so this tap must not claim or pay for the running voyage.
    await tap(com.tm('btn_quickGet'));
    expect(titles()).toEqual(['蓬莱求药', '江口采菱']);
    // A voyage is complete once more seconds than its duration have passed; 1801 are enough for
    // this one.
    await clock.pass(1_801_000, 1000);
    expect([titles(), com.tmc('领奖励').selectedPage]).toEqual([['江口采菱', '蓬莱求药'], '是']);
    // Forces a critical claim, which doubles the reward.
    vi.spyOn(game.player.world.random, 'below').mockReturnValueOnce(0);
    await tap(com.tm('btn_quickGet'));
    expect([titles(), com.tmc('领奖励').selectedPage]).toEqual([['蓬莱求药'], '否']);
    const [[won, promised]] = vi.mocked(DI.CtrlMgr.CtrlTip.showRewardGetMayCrit).mock.calls.slice(-1);
    expect(won[0].number).toBe(2 * promised[0].number);
  });

  it('lights the badge shortly before intelligence reaches its maximum, if a voyage can start', async () => {
    const isCalling = () => DI.ModelMgr.ModelRedDot.getIsActive([RedDotType.RDVoyage]);
    const waiting = async (refId: number, informationPoints: number) => {
      await openHarbour(refId);
      // openHarbour has set 100 points, so the tested number must be set after it and the info
      // requested again.
      game.change(({ role }) => Object.assign(role, { informationPoints }));
      await DI.ModelMgr.ModelStage.requestCmdVoyageInfo();
      await screensSettled();
      return isCalling();
    };
    const [simple, forTheBest] = [102, 601];
    // 90 points light the badge and 20 don't. The last case has 90 as well, so only the voyage can
    // make the difference.
    expect([await waiting(simple, 90), await waiting(simple, 20), await waiting(forTheBest, 90)]).toEqual([
      true,
      false,
      false,
    ]);
  });

  it('asks before valuable voyages are replaced, and costs diamonds if there is no token', async () => {
    game.gain({ refId: token, number: 1 });
    await openHarbour(402);
    const refresh = com.tm('btn_refresh');
    const used: string[] = [];
    for (let turn = 0; turn < 3; turn++) {
      // The page is read first, since the title keeps its former price while a refresh is free.
      used.push(refresh.tmc('免费').selectedPage === '是' ? 'free' : refresh.tm('title').text);
      await tap(refresh);
      // The question is certain only for the first turn; later it depends on which voyages the
      // refresh brought.
      if (dialog()) await tap(dialog()!.tm('按钮_确定'));
      // Separates the turns. Two taps without a pause count as one, as the next test shows.
      await clock.pass(500);
    }
    expect(used).toEqual(['free', '1刷新', '20刷新']);
    expect([game.player.count(token), rows().length > 1]).toEqual([0, true]);
  });

  it('a double tap refreshes once, and sends heroes on one voyage', async () => {
    game.gain({ refId: token, number: 1 });
    game.change(player => {
      for (const hero of player.records.CmdMonsterVO.all()) hero.star = 6;
    });
    await openHarbour(101, 102);
    await tap(com.tm('btn_select'));
    const atSea = () => DI.ModelMgr.ModelStage.getTlVoyageMonsters().length;
    // After the first tap the started voyage moves down and the other one takes row 0, so a second
    // tap could send that one too.
    for (let times = 0; times < 2; times++) await tap(keyOf(rows()[0]));
    expect(atSea()).toBe(1);

    // Without valuable voyages, no question comes before a refresh.
    const pick = vi.spyOn(game.player.world.random, 'pick').mockImplementation(list => list[0]);
    await game.nextDay();
    for (let times = 0; times < 2; times++) await tap(com.tm('btn_refresh'));
    pick.mockRestore();
    // The first refresh of the day is free. Had the second tap counted, it would have cost the
    // token.
    expect(game.player.count(token)).toBe(1);
    game.change(player => player.pay({ refId: token, number: 1 }));
  });

  it('a new day closes the choice of heroes, and the question whether to replace voyages', async () => {
    await openHarbour(402);
    await tap(keyOf(rows()[0]));
    await game.nextDay();
    expect(isOpen('StageMeetingInfo')).toBe(false);

    // Puts the valuable voyage back, as without one the refresh wouldn't ask.
    await openHarbour(402);
    await tap(com.tm('btn_refresh'));
    await game.nextDay();
    const before = titles();
    await tap(dialog()!.tm('按钮_确定'));
    // The late confirmation yields only the tip, and the new day's voyages stay.
    expect([game.tips, titles()]).toEqual([['任务已刷新'], before]);
  });

  it('refreshing costs nothing if all voyages are running', async () => {
    game.gain({ refId: token, number: 1 });
    await openHarbour(...Array(8).fill(101));
    game.change(player => {
      const { voyages } = player.featureData.get('voyages', () => ({ voyages: [] as CmdVoyageVO[] }));
      // Starting at the current second makes the voyages run without being complete.
      const { seconds: startTime } = player.world;
      for (const ship of voyages) Object.assign(ship, { state: TaskState.Accepted, startTime });
    });
    await DI.ModelMgr.ModelStage.requestCmdVoyageInfo();
    await tap(com.tm('btn_refresh'));
    expect([game.tips, game.player.count(token)]).toEqual([['暂无停泊的船只，无需刷新'], 1]);
    game.change(player => player.pay({ refId: token, number: 1 }));
  });

  it('starts voyages of the selected qualities automatically, without using a hero twice', async () => {
    await openHarbour(402, 403, 301);
    game.change(({ records }) => {
      for (const hero of records.CmdMonsterVO.all()) hero.star = 6;
    });
    const { ModelStage } = DI.ModelMgr;
    await ModelStage.sendCmdVoyageAutoAcceptReqMsg([PURPLE, ORANGE]);
    await tap(com.tm('btn_select'));
    // The answer arrives as an event without a state, which starts the automatic run.
    await ModelStage.requestCmdVoyageInfo();
    // Tapped while that run is still going on, so the refresh must be refused.
    await tap(com.tm('btn_refresh'));
    expect(game.tips).toEqual(['正在处理自动接取的任务，请勿重复刷新！']);
    await clock.pass(3000);
    const states = ModelStage.getTlCmdVoyageVO().map(({ state }) => state);
    // Index 2 is voyage 301: the model keeps the order of openHarbour, unlike the list.
    expect(states[2], 'blue ones stay').toBe(TaskState.UnAccepted);
    const away = ModelStage.getTlVoyageMonsters();
    // The set drops duplicates, so equal sizes mean that no hero is on two voyages.
    expect([away.length > 0, new Set(away).size]).toEqual([true, away.length]);
  });

  it('shows once what the other voyages lack', async () => {
    await openHarbour(402, 403, 404);
    game.change(({ role, records }) => {
      // Enough points for one of the voyages, but not for all three.
      role.informationPoints = 12;
      for (const hero of records.CmdMonsterVO.all()) hero.star = 6;
    });
    await DI.ModelMgr.ModelStage.sendCmdVoyageAutoAcceptReqMsg([]);
    await tap(com.tm('btn_select'));
    const { _stageMeetAuto: settings } = DI.CtrlMgr.CtrlStage;
    settings.load();
    await screensSettled();
    await tap((settings.ui!.com.tm('list', List).children[0] as Component).tm('btn_tg'));
    await tap(settings.ui!.com.tm('btn_sure'));
    await clock.pass(3000);
    // Triggers another run that lacks points as well. The exact list of tips below proves that it
    // doesn't repeat the message.
    await DI.ModelMgr.ModelStage.requestCmdVoyageInfo();
    await clock.pass(3000);
    expect(game.tips).toEqual(['接取成功! 已自动接取选中的对应任务', '情报不足，无法接取']);
  });
});

describe('VIP level 4', () => {
  const rise = (vipLevel: number) => {
    game.change(({ role }) => {
      role.vipLevel = vipLevel;
    });
    return screensSettled();
  };

  it('turns on automatic voyages once, as soon as the server confirms', async () => {
    const { ModelStage } = DI.ModelMgr;
    EngineMain.saveLocalStorage('lastVIP', '');
    const ask = vi.spyOn(ModelStage.voyages, 'sendCmdVoyageAutoAcceptReqMsg');
    await rise(3);
    expect(ask).not.toHaveBeenCalled();
    // The first request fails, so nothing is stored as switched on and the next level must try
    // again.
    ask.mockResolvedValueOnce(false);
    await rise(4);
    await rise(5);
    await rise(6);
    // Level 4 fails, level 5 succeeds and stores a value above any level, so level 6 asks no more:
    // 2 calls. The numbers 4, 5 and 6 here are qualities, not levels.
    expect([ask.mock.calls.length, ModelStage.tlAutoTaskType]).toEqual([2, [4, 5, 6]]);
  });
});
