/*
 * Types values into the GM panel and checks that skills and fighters take them on while it is
 * open. Skills are checked directly through `testedSkill`, the fighter's model in a battle that is
 * played to its end. Before the panel opens and after it has closed, a skill must come back
 * untouched.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { HeroId } from '#app/enum/hero-id';
import { sampleReport } from '#test/battle/sample-reports';
import { prepareBattles, WatchedBattle } from '#test/battle/watched-battle';
import { screensSettled } from '#test/headless/screens';
import { testedSkill } from './test-overrides';

const model = HeroId.zhugeLiang;

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  await prepareBattles();
});

it('applies its values to battles while it is open', async () => {
  const [skill] = DI.Ref.RefMgrskillRef.getRefAll();
  expect(testedSkill(skill)).toBe(skill);
  const { battleGM } = DI.CtrlMgr.CtrlTip;
  DI.CtrlMgr.CtrlTip.showBattleGM();
  await screensSettled();
  // `skill_id` is left out, so the values are applied to the skill passed in. `hitDelayTime` is
  // left out too and counts as 0, hence the `castTime` of 0 below.
  const numbers = {
    modelid: model,
    isSkill: 0,
    skillTime: 900,
    hitTime: 300,
    hurtTime: 50,
    posX: 7,
    posBY: -9,
  };
  for (const [field, number] of Object.entries(numbers)) battleGM.ui!.com.tm(field).text = String(number);
  // A skill without shifts starts from 0, so `posX` 7 gives a `castShift.x` of 7, and `posBY` -9 a
  // `bulletShift.y` of -9.
  const { castShift = { x: 0 }, bulletShift = { y: 0 } } = skill;
  expect(testedSkill(skill)).toMatchObject({
    id: skill.id,
    playTime: 900,
    hitTime: 300,
    hitDelay: 50,
    castTime: 0,
    castShift: { x: castShift.x + 7 },
    bulletShift: { y: bulletShift.y - 9 },
  });

  const battle = await WatchedBattle.begin({ report: sampleReport() });
  await battle.until(() => battle.fighter(1));
  expect(battle.fighter(1).record.monsterRefId).toBe(model);
  await battle.toEnd(5);
  battle.leave();
  battleGM.unload();
  await screensSettled();
  // `toBe` compares identity: with the panel closed the very same object is returned, not an equal
  // copy.
  expect(testedSkill(skill)).toBe(skill);
});
