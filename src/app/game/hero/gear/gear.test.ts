/*
 * Runs screens in a local game, which `beforeEach` enters anew for each test. Two tests open a
 * small screen in which `followHero` passes the hero to `TeamAvatars`, and a tap on an avatar goes
 * back through `turnTo`; its log of ids tells how often it refreshed. The last test is run from a
 * table: the step of that name in `lastSteps` prepares a hero and returns a button, which is
 * tapped twice before the tips are compared.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { EquipPutOnOrTakeOffType } from '#app/enum/equip';
import { Currency } from '#app/enum/goods';
import type { CmdMonsterVO } from '#app/generated/messages';
import { RequestMonsterAwakeAttrReforge } from '#app/generated/requests';
import type { Int64 } from '#framework/proto/int64';
import { UIProxyMgr } from '#framework/ui/ui-proxy-mgr';
import type { UIObject } from '#platform/ui/ui-object';
import { root } from '#platform/ui/ui-root';
import { smithyGoods } from '#ref/shared/equip-goods';
import { gemGoods } from '#ref/shared/hero-gem-goods';
import { clock } from '#test/headless/clock';
import { middleOf, tapAt } from '#test/headless/display';
import { rowsOf } from '#test/headless/open';
import { openScreen, screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { trainHeroes } from '#test/net/strengthen';
import { CtrlHero } from '../ctrl-hero';
import { followHero } from './follow-hero';
import { TeamAvatars } from './team-avatars';

let game: LocalGame;

beforeEach(async () => {
  game = await LocalGame.enter({ features: ['equip'] });
});

/** A gear screen with the avatars of the team. */
class Fitting extends GameLayerProxy<Int64> {
  override getUIClass = () => LayerFitting;
  /**
   * Borrows a design with the parts that the tests read: `list_hero`, `btn_back` and the pages of
   * `不在阵中`.
   */
  override getUrl = () => 'ui://武将/组件_武将_灵饰';
}

class LayerFitting extends GameLayer<Fitting> {
  /**
   * Gets one id per refresh, repeated for the same hero, so its length counts the refreshes.
   */
  readonly shown: Int64[] = [];
  private heads!: TeamAvatars;
  private hero!: ReturnType<typeof followHero>;

  override init(): void {
    this.heads = new TeamAvatars(this.com, {
      fromStar: 4,
      choose: ({ monsterUniqueId }) => this.hero.turnTo(monsterUniqueId),
    });
  }

  override enter(heroId: Int64): void {
    // `followHero` calls back once before it returns. So `heads` must exist by now, and the
    // callback can't use `this.hero`, which isn't assigned until afterwards.
    this.hero = followHero(this, heroId, hero => {
      this.shown.push(hero.monsterUniqueId);
      this.heads.show(hero);
    });
  }
}

async function open(hero: CmdMonsterVO): Promise<LayerFitting> {
  const proxy = UIProxyMgr.instance.proxyOf(Fitting);
  proxy.load(hero.monsterUniqueId);
  await screensSettled();
  return proxy.ui as LayerFitting;
}

test('a screen refreshes once for many changes, and shows the gains', async () => {
  const [hero] = DI.CacheMgr.getTlCmdHero();
  const { shown } = await open(hero);
  const told = vi.spyOn(DI.CtrlMgr.CtrlTip, 'showHeroPanelAddTip').mockReturnValue();
  game.change(player =>
    player.gain([Currency.gold, Currency.heroExperience].map(refId => ({ refId, number: 1e6 }))),
  );
  for (let level = 0; level < 3; level++) {
    await DI.ModelMgr.ModelHero.cmdMonsterLevelUpReqMsg(hero.monsterUniqueId, 1);
  }
  // Longer than the 20 ms for which `followHero` groups changes, so the pending refresh runs. The
  // ids expected below are one from opening and one for the goods and three levels together.
  await clock.pass(60);
  expect(shown).toEqual([hero.monsterUniqueId, hero.monsterUniqueId]);
  // These calls come from the second refresh: at the first, there is no earlier record to compare
  // with.
  expect(told).toHaveBeenCalled();
});

test("the avatars of the team select another hero, without those who can't have this gear yet", async () => {
  // Skips to the sixth hero, who is expected to be outside the team.
  const [first, second, , , , atHome] = DI.CacheMgr.getTlCmdHero();
  game.change(({ records }) => {
    for (const hero of records.CmdMonsterVO.all()) {
      // With `fromStar: 4`, the two heroes with 5 stars get an avatar and those with 3 don't.
      // Hence two heads below.
      hero.star = [first, second].some(each => each.monsterUniqueId === hero.monsterUniqueId) ? 5 : 3;
    }
  });
  const { com, shown } = await open(first);
  const heads = () => rowsOf(com, 'list_hero');
  expect(heads().map(head => head.tmc('选中').selectedPage)).toEqual(['是', '否']);
  await tap(heads()[1]);
  expect(shown.at(-1)).toBe(second.monsterUniqueId);
  expect(heads().map(head => head.tmc('选中').selectedPage)).toEqual(['否', '是']);
  com.tm('btn_back').emit('click');
  await screensSettled();
  expect((await open(atHome)).com.tmc('不在阵中').selectedPage).toBe('是');
});

const sword = 600_101;
const fruit = 200_468;

/** Each opens a screen and returns the button for its last possible step. */
const lastSteps: Record<string, (hero: CmdMonsterVO) => Promise<UIObject>> = {
  async 'taking off equipment'(hero) {
    const { monsterUniqueId } = hero;
    game.gain({ refId: sword, number: 1 });
    await DI.ModelMgr.ModelEquip.CmdEquipmentOncePutOnOrTakeOffReqMsg(
      EquipPutOnOrTakeOffType.PutOn,
      monsterUniqueId,
    );
    const com = await openScreen(DI.CtrlMgr.CtrlEquip.EquipPutOnDown, { monsterUniqueId, equipType: 1 });
    // Takes the button of the first row, so the piece just put on has to lead the list.
    return rowsOf(com, 'list_mid')[0].tm('btn_put_down');
  },

  async 'the last level of a gem mount'({ monsterUniqueId, monsterRefId }) {
    const { type } = DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId)!;
    const levels = DI.Ref.RefMgrgemstoneSystemRef.getTlRef('type', type).length;
    // Sends one upgrade fewer than the table has rows for this type, such as 4 for 5 rows. The
    // last one is left for the button.
    for (let level = 1; level < levels; level++) {
      await DI.ModelMgr.ModelGem.CmdGemstoneSystemUpgradeReqMsg(monsterUniqueId);
    }
    return (await openScreen(screens().HeroGemMain, monsterUniqueId)).tm('btn_unlock_up');
  },

  async 'accepting rerolled bonuses of gems'({ monsterUniqueId }) {
    await DI.ModelMgr.ModelGem.CmdGemstoneSystemUpgradeReqMsg(monsterUniqueId);
    await DI.ModelMgr.ModelGem.CmdGemstoneRecastingReqMsg(monsterUniqueId, 0);
    return (await openScreen(screens().HeroGemSlotRecast, monsterUniqueId)).tm('btn_sure');
  },

  async 'accepting rerolled attributes of a star'({ monsterUniqueId }) {
    // The temporary lists start empty, so that the result to accept comes from the request below
    // and not from this record.
    const lists = { extraEffect: [1], starType: [1], tempExtraEffect: [], tempStarType: [] };
    game.change(({ records }) => {
      records.CmdMonsterVO.get(monsterUniqueId).monsterAwake = [{ type: 1, level: 3, ...lists }];
    });
    await DI.Net.send(new RequestMonsterAwakeAttrReforge({ monsterUniqueId, type: 1, lock: [] }));
    const com = await openScreen(screens()._LayerHeroAwakeRefine, { mId: monsterUniqueId, type: 1 });
    return com.tm('btn_take');
  },

  async 'the last level of a talent'({ monsterUniqueId, monsterRefId }) {
    // The tables are read synchronously right after this, so they have to be loaded first.
    await DI.Ref.preload('monsterTalentSiteRef', 'monsterTalentLevelRef');
    const [{ site, talent }] = DI.Ref.RefMgrmonsterTalentSiteRef.getTlRef('monsterRefId', monsterRefId);
    // One less than the number of rows: 10 rows give level 9, with one step left. The same number
    // picks the entry of `talent`, so the two stay in line.
    const level = DI.Ref.RefMgrmonsterTalentLevelRef.getTlRef('site', site).length - 1;
    game.change(({ records }) => {
      const own = { site, level, talentRefId: talent[level][0] };
      records.CmdMonsterVO.get(monsterUniqueId).talent = [own];
    });
    return (await openScreen(screens().heroTalentLvUp, [monsterUniqueId, site])).tm('btn_up');
  },
};

/**
 * A function, so that the instance is looked up when a step runs, not while the module loads and
 * no game has been entered.
 */
const screens = () => CtrlHero.instance as typeof DI.CtrlMgr.CtrlHero;

// Each row has a key of `lastSteps` and the complete list of expected tips. One tip more, such as
// for a refused second request, fails the test.
test.each([
  ['taking off equipment', []],
  ['the last level of a gem mount', []],
  ['accepting rerolled bonuses of gems', []],
  ['accepting rerolled attributes of a star', ['替换成功']],
  ['the last level of a talent', ['操作成功']],
])("after %s, a second tap before the screen has changed isn't refused", async (name, tips) => {
  const goods = [Currency.gold, Currency.diamonds, gemGoods.essence, smithyGoods.washing, fruit];
  // Has to come before the step, which already spends goods and needs the level and stars. The
  // large amounts keep costs from being what stops a tap.
  game.change(player => {
    player.role.level = 80;
    trainHeroes(player, { star: 13 });
    player.gain(goods.map(refId => ({ refId, number: 1e9 })));
  });
  const button = await lastSteps[name](DI.CacheMgr.getTlCmdHero()[0]);
  // The position is taken once, so that the second tap lands on the same spot even if the button
  // has moved or gone.
  const { x, y } = middleOf(button);
  // Waits until the root accepts a tap here; otherwise the first tap might be ignored and only one
  // would count.
  while (root.isTooSoon(x, y)) await clock.pass(100);
  // Forgets the requests sent by the step. `calls` is read after clearing, so it is the list that
  // the taps add to.
  const { calls } = vi.mocked(DI.Net.send).mockClear().mock;
  tapAt(x, y);
  // Lets promise callbacks that are ready run, so the second tap comes after the first has been
  // handled but before `clock` moves on.
  await new Promise(setImmediate);
  tapAt(x, y);
  await clock.pass(100);
  // Without the check for a request, rows that expect no tips would also pass if the taps hit
  // nothing.
  expect([calls.length > 0, game.tips]).toEqual([true, tips]);
});
