import { beforeEach, expect, test, vi } from 'vitest';
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import { UIProxyMgr } from '#framework/ui/ui-proxy-mgr';
import { clock } from '#test/headless/clock';
import { rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { followHero } from './follow-hero';
import { TeamAvatars } from './team-avatars';

let game: LocalGame;

beforeEach(async () => {
  game = await LocalGame.enter();
});

/** A gear screen with the avatars of the team. */
class Fitting extends GameLayerProxy<Int64> {
  override getUIClass = () => LayerFitting;
  override getUrl = () => 'ui://武将/组件_武将_灵饰';
}

class LayerFitting extends GameLayer<Fitting> {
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
  await clock.pass(60);
  expect(shown).toEqual([hero.monsterUniqueId, hero.monsterUniqueId]);
  expect(told).toHaveBeenCalled();
});

test("the avatars of the team select another hero, without those who can't have this gear yet", async () => {
  const [first, second, , , , atHome] = DI.CacheMgr.getTlCmdHero();
  game.change(({ records }) => {
    for (const hero of records.CmdMonsterVO.all()) {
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
