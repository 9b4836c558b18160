/*
 * The tests check the rules for joining a team, the order of the hero list, the automatic
 * selection and the camp of a relief. They call the rule functions directly with small teams built
 * by `team`, and with a mode that allows one lent hero. The heroes come from a local game and are
 * shared, so changes to them last until the end of the file.
 */
import { beforeAll, describe, expect, test } from 'vitest';
import { DI } from '#app/controller/di';
import { Camp } from '#app/enum/camp';
import { HeroId } from '#app/enum/hero-id';
import type { CmdFormationVO, CmdMonsterVO } from '#app/generated/messages';
import { LocalGame } from '#test/net/local-game';
import { FormationMode } from './formation-mode';
import { LineUp, reliefSlot } from './line-up';
import { bestHeroes, inListOrder, refusalOf } from './placing-rules';

/**
 * Two kinds, one more than the mode below allows in a team, so that the limit can be exceeded.
 */
const lentKinds = [HeroId.zhangLiao, HeroId.fuHao];
let own: CmdMonsterVO[];
let lent: CmdMonsterVO[];

/** Mode with lent heroes, in which heroes stay dead. */
class SoloRide extends FormationMode {
  override get maxLent(): number {
    return 1;
  }
  /**
   * Read when a mode is constructed. Tests therefore create the mode in their own body, after
   * `beforeAll` has filled `lent`.
   */
  override lentHeroes = lent;

  /**
   * Health of 0 makes one hero dead. The others have lost half of theirs and can still march.
   */
  override getHpRatio({ monsterRefId }: CmdMonsterVO): number {
    return monsterRefId === own[4].monsterRefId ? 0 : 0.5;
  }
}

/**
 * The position of an argument is the slot, so undefined leaves a gap and the sixth hero is the
 * relief. The saved record has no heroes, and the finder is never needed.
 */
const team = (...heroes: (CmdMonsterVO | undefined)[]): LineUp => {
  const lineUp = new LineUp({ param: [] } as unknown as CmdFormationVO, [], () => undefined);
  for (const [place, hero] of heroes.entries()) lineUp.put(hero, place);
  return lineUp;
};

beforeAll(async () => {
  await LocalGame.enter();
  own = DI.ModelMgr.ModelHero.getAllCmdHero();
  // A lent hero may have the same id as an own one.
  lent = lentKinds.map(monsterRefId => ({ ...own[0], monsterRefId, playerId: 77 }));
});

test("reasons why heroes can't join a team", () => {
  const mode = new SoloRide();
  // Each entry belongs to the expected result at the same position. The second hero has another id
  // but the same kind, and the third meets his kind in the relief's slot; both are refused. The
  // fifth fails as one lent hero is already there and 1 >= 1.
  const refusals = [
    refusalOf(own[1], team(own[0]), mode),
    refusalOf({ ...own[0], monsterUniqueId: 5 }, team(own[0]), mode),
    refusalOf(own[0], team(undefined, undefined, undefined, undefined, undefined, own[0]), mode),
    refusalOf(lent[0], team(own[0]), mode),
    refusalOf(lent[1], team(own[0], lent[0]), mode),
    refusalOf(lent[0], team(own[0]), new FormationMode()),
    refusalOf(own[4], team(own[0]), mode),
    refusalOf(own[5], team(...own.slice(0, 5), lent[0]), mode),
  ];
  expect(refusals).toEqual([
    undefined,
    '已上阵同类武将',
    '已上阵同类武将',
    undefined,
    '上阵好友武将已达上限',
    '上阵好友武将已达上限',
    '',
    '阵容已满',
  ]);
});

test("lent heroes lead the list, then those of the team; dead heroes and souls aren't selected", () => {
  const mode = new SoloRide();
  const heroes = mode.getTlHeros();
  const lineUp = team(own[1], own[3]);
  const sorted = inListOrder(heroes, lineUp);
  // The hero in slot 1 precedes the one in slot 0, as power decides within the team and not the
  // slot.
  expect(sorted.slice(0, 4)).toEqual([...lent, own[3], own[1]]);
  expect(sorted).toHaveLength(8);
  own[2].camp = 6;
  expect(bestHeroes(mode)).toEqual(expect.not.arrayContaining([own[2], own[4]]));
  // Of eight available heroes, two lent and six own, the soul and the dead one drop out.
  expect(bestHeroes(mode)).toHaveLength(6);
});

test('a relief that was saved without a camp counts for his own', () => {
  const lineUp = team();
  lineUp.setRelief(own[0], { battle: true, camp: 0 });
  expect(lineUp.relief?.camp).toBe(DI.ModelMgr.ModelHero.getCampById(own[0].monsterRefId));
});

describe('the camp for which a relief counts', () => {
  const { wei, shen } = Camp;
  // 廖化 belongs to 蜀 and has changed to 魏.
  test.each([
    ['few stars: his own', 9, 3, wei],
    ['ten: another kingdom', 10, 3, 3],
    ['eleven: not that of the gods', 11, shen, wei],
    ['thirteen: any', 13, shen, shen],
    ['few stars: that of his kind', 5, 2, 2],
  ])('%s', (_case, star, last, camp) => {
    const lineUp = team();
    // `setRelief` stores a camp other than 0 as it is. The `put` that follows derives the terms of
    // the new relief from it: `battle` stays false, while the camp is kept only if his stars or
    // his kind permit it. With eleven stars, `shen` is replaced by `wei`.
    lineUp.setRelief(own[3], { battle: false, camp: last });
    lineUp.put({ ...own[0], star, camp: wei }, reliefSlot);
    expect(lineUp.relief).toMatchObject({ battle: false, camp });
  });
});
