import { beforeEach, expect, it, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { HeroId } from '#app/enum/hero-id';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { openActivity } from '#sandbox/events/running-activities';
import { clock } from '#test/headless/clock';
import { isOpen, screen } from '#test/headless/open';
import { screensSettled, tapAndWait as tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

const { heroShow, heroSkin } = eCARD_FUNCTION_TYPE;
const { diaoChan } = HeroId;

let game: LocalGame;

beforeEach(async () => {
  game = await LocalGame.enter({ features: ['activity', 'hero-show'] });
  game.change(({ world }) => {
    for (const type of ['monsterShow', 'skinShow'] as const) openActivity(world, type);
  });
  await import('./index');
});

const texts = (name: string, list: string, child: string) =>
  screen(name)
    .tm2(list, List)
    .children.map(row => (row as Component).tm(child).text);

async function open(functionId: eCARD_FUNCTION_TYPE): Promise<void> {
  game.change(({ role }) => (role.level = 30));
  expect(await DI.ModelMgr.ModelTask.openFuncById(functionId)).toBe(true);
  await screensSettled();
}

it('presents a hero with initial skills, and previews them at their maximum level', async () => {
  await open(heroShow);
  const { skill, name } = DI.Ref.RefMgrmonsterRef.getRef('refId', diaoChan)!;
  const rows = () => screen('ActHeroShow').tm2('list_skill', List).getItemDatas<{ id: number }>();
  expect(rows().map(({ id }) => id)).toEqual(skill.slice(1).map(([first]) => first));
  await tap(screen('ActHeroShow').tm('btn_show'));
  const best = screen('ActHeroShowPreview').tm2('list_skill', List).getItemDatas<{ id: number }>();
  expect([screen('ActHeroShowPreview').tm('title').text, best.map(({ id }) => id)]).toEqual([
    name,
    skill.slice(1).map(ids => ids.at(-1)),
  ]);
  await tap(screen('ActHeroShowPreview').tm('btn_close'));
  const jump = vi.spyOn(DI.ModelMgr.ModelTask, 'openFuncByJumpId').mockResolvedValueOnce(true);
  await tap(screen('ActHeroShow').tm('btn_get'));
  expect([jump.mock.lastCall?.[0], isOpen('ActHeroShow')]).toEqual([1102, false]);
});

it('presents a skin with its bonuses at the first and at the last level', async () => {
  await open(heroSkin);
  await tap(screen('ActHeroSkin').tm('btn_show'));
  expect([
    texts('ActHeroSkin', 'list_prop_1', 'lb_value'),
    texts('ActHeroSkinPreview', 'list_prop_1', 'lb_value'),
  ]).toEqual([
    ['3.00%', '6'],
    ['15.00%', '30'],
  ]);
});

test.each([
  [heroShow, CmdActivityTypeEnum.monsterShow, 'ActHeroShow'],
  [heroSkin, CmdActivityTypeEnum.skinShow, 'ActHeroSkin'],
])('a showcase and its preview close when the event is over', async (functionId, type, name) => {
  await open(functionId);
  await tap(screen(name).tm('btn_show'));
  await clock.pass(2000);
  expect([isOpen(name), isOpen(`${name}Preview`)]).toEqual([true, true]);
  game.change(({ records }) => {
    const activity = records.CmdActivitySimpleVO.all().find(each => each.cmdActivityTypeEnum === type)!;
    activity.cmdActivityTime = { startTime: 0, endTime: 1 };
  });
  await clock.pass(2000);
  expect([isOpen(name), isOpen(`${name}Preview`)]).toEqual([false, false]);
  expect([await DI.ModelMgr.ModelTask.openFuncById(functionId), game.tips]).toEqual([false, ['活动未开启']]);
});
