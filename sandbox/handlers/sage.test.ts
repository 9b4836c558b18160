/*
 * Tests the swapping of heroes under the `sage` rules. Each test starts with a new role and 100
 * essence, so that `paid` can tell from what is left how much the previews have cost.
 */
import { beforeEach, expect, it } from 'vitest';
import { rulesOf } from '../rules-of';
import { enterAsNewRole, type TestClient } from '../test-client';

const [essence, liaoHua, guanYu] = [200012, 800206, 800205];
const rules = await rulesOf('sage');

let client: TestClient;

beforeEach(() => {
  client = enterAsNewRole({ rules });
  client.player.gain({ refId: essence, number: 100 });
});

const preview = (monsterUniqueId: number) => client.ask('CmdMonsterSwapPreviewReqMsg', { monsterUniqueId });
const newHero = (refId: number) => client.player.gain({ refId, number: 1 }).tlCmdGoods![0].id!;
const paid = () => 100 - client.player.count(essence);

it('takes no hero from a team, none of three stars and no second one before the first is decided', () => {
  const [{ monsterUniqueId }] = client.player.records.CmdFormationVO.get(1).monsters;
  // The stars are raised so that the refusal is about the team and not about them.
  client.player.records.CmdMonsterVO.get(monsterUniqueId).star = 4;
  expect(() => preview(monsterUniqueId)).toThrow('英雄出阵中或者被锁定了');
  expect(() => preview(newHero(liaoHua))).toThrow('该武将不能置换');
  expect(paid()).toBe(0);
  preview(newHero(guanYu));
  expect(() => preview(newHero(guanYu))).toThrow('请先确认或取消上次置换');
  // Only the preview that went through has cost its 50. The refused ones were free.
  expect(paid()).toBe(50);
});

it('forgets a swap whose hero is gone, and makes none that was not seen', () => {
  expect(() => client.ask('CmdMonsterSwapReqMsg', { isConfirm: true })).toThrow('没有待确认的置换');
  const hero = newHero(guanYu);
  preview(hero);
  client.player.records.CmdMonsterVO.delete(hero);
  // A `refId` of 0 says that no swap is waiting, so the next preview is let through.
  expect(client.ask('CmdMonsterSwapInfoReqMsg').refId).toBe(0);
  preview(newHero(guanYu));
  // Two previews at 50 each: the one whose hero is gone is not paid back.
  expect(paid()).toBe(100);
});
