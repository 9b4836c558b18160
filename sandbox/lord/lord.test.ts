/*
 * Tests forging, hurrying and refusals through requests of a test client, and the matching of
 * attributes by calling `meetsForgeSettings` directly. Before each test, a new role is raised to
 * level 40 and given ore. The tests then change the lord's state through `lordOf`, which the
 * handlers read as well.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { CmdCompomentMakeAutoInfo } from '#app/generated/messages';
import { charcoal, ore } from '#ref/shared/lord-goods';
import { secondsPerHour } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { enterAsNewRole, type TestClient } from '#sandbox/core/test-client';
import { withDefaults } from '#sandbox/core/wire';
import { forgePiece, lordOf } from './gear';
import { meetsForgeSettings } from './handlers-wishes';

const rules = await rulesOf('lord');
/**
 * The first two are the attributes of the tested piece. The third is one that it lacks.
 */
const [critRate, damageAdd, dodgeRate] = [9, 12, 10];

let client: TestClient;

beforeEach(() => {
  client = enterAsNewRole({ rules });
  client.player.role.level = 40;
  client.player.gain({ refId: ore, number: 25 });
});

it('Forging automatically stops when the ore runs out', () => {
  const { player } = client;
  // The level has to allow ten pieces at once, so that only the ore limits the number. The wished
  // order makes the pieces unfit to keep, so they are dismantled.
  Object.assign(lordOf(player), { level: 10, makeAutoInfo: { order: 6 } });
  client.ask('CmdCompomentMakeReqMsg', { times: 10, auto: true });
  // Two pieces were forged and dismantled for some ore.
  expect(player.count(ore)).toBeGreaterThan(5);
  expect(player.count(ore)).toBeLessThan(30);
});

it('Speeding up the forge uses no more charcoal than the remaining time needs', () => {
  const { player, world } = client;
  player.gain({ refId: charcoal, number: 5 });
  // One piece of charcoal covers 599 seconds, so four of five are left although two were offered.
  // The handler only moves the end time: the new level comes from `afterRequest`, within the same
  // request.
  lordOf(player).levelEndTime = world.seconds + 599;
  client.ask('CmdCompomentLevelUpSpeedUpReqMsg', { useTimes: 2 });
  expect([player.count(charcoal), lordOf(player).level]).toEqual([4, 2]);
});

describe('the server refuses', () => {
  const make = (auto: boolean, times = 1) => client.ask('CmdCompomentMakeReqMsg', { times, auto });

  // Each row holds the name, the expected reason and the action. The actions are functions, so
  // they run inside the test, after `beforeEach` has made the client.
  it.each<[string, string, () => unknown]>([
    ['more at once than the fire allows', '打造等级不足', () => make(true, 5)],
    ['none at all', '打造等级不足', () => make(true, -1)],
    ['a piece while another one waits', '请先处理打造出的装备', () => [make(false), make(false)]],
    ['to hurry a fire that does not rise', '当前没有进行中的升级', () => hurry(1)],
    [
      'to hurry it by less than nothing',
      '数量错误',
      () => {
        // An upgrade has to be running, because that is checked before the number.
        lordOf(client.player).levelEndTime = client.world.seconds + secondsPerHour;
        hurry(-5);
      },
    ],
    [
      'to work faster for nothing',
      '请先激活加速功能',
      () => client.ask('CmdCompomentMakeAutoReqMsg', { info: { speedUp: true } }),
    ],
    [
      'an exam before its time',
      '关卡未开启',
      () => client.ask('CmdStartBattleReqMsg', { stageRefId: 78_000_005 }),
    ],
    [
      'an exam before the tasks',
      '尚有任务未完成!',
      () => client.ask('CmdStartBattleReqMsg', { stageRefId: 78_000_002 }),
    ],
  ])('%s', (_what, reason, act) => {
    expect(act).toThrow(reason);
  });

  // The table above can use this constant before its definition, as its functions are called only
  // when the tests run.
  const hurry = (useTimes: number) => client.ask('CmdCompomentLevelUpSpeedUpReqMsg', { useTimes });
});

describe('a piece with 暴击率 and 伤害加成 is kept', () => {
  const kinds = { atkInfo: [critRate, damageAdd], defInfo: [dodgeRate, 0] };
  // Only 1 has a meaning of its own in `hasAttributes`. Any other value asks for all attributes of
  // a kind.
  const [anyOfThem, all] = [1, 2];

  // The columns are the result, the reason, the match type, and the wishes for attack and defence.
  // The piece has no attribute 11, so `[critRate, 11]` is met in part. In the third row the unmet
  // defence doesn't matter, since attack is met in full.
  it.each<[boolean, string, number, number[], number[]]>([
    [true, 'for one of its attributes', anyOfThem, [critRate, 11], []],
    [false, 'for one of them where all are asked for', all, [critRate, 11], []],
    [true, 'for all that is asked of its kind', all, kinds.atkInfo, kinds.defInfo],
    [false, 'for attributes of the other kind', anyOfThem, [], kinds.defInfo],
    [true, 'when nothing is asked for', all, [], []],
  ])('%s: %s', (isKept, _why, attributeMatchType, atk, def) => {
    const { player } = client;
    // Missing ids become 0, which counts as no wish.
    const kind = ([first = 0, second = 0]: number[]) => ({
      firstAttributeRefId: first,
      secondAttributeRefId: second,
    });
    lordOf(player).makeAutoInfo = withDefaults('CmdCompomentMakeAutoInfo', {
      attribute: true,
      attributeMatchType,
      atkInfo: kind(atk),
      defInfo: kind(def),
    }) as CmdCompomentMakeAutoInfo;
    const info = [critRate, damageAdd].map(type => ({ type, incValue: 100, addValue: 0 }));
    // Replaces the attributes from forging, so that the result depends on the two known ones
    // alone.
    const piece = { ...forgePiece(player), tlCmdCompomentAttribute: [{ site: 1, info }] };
    expect(meetsForgeSettings(player, piece)).toBe(isKept);
  });
});
