/*
 * Tests the preview, confirmation and cancellation of hero swaps through the client's requests.
 * Each test starts with a new role that owns 100 essence, so the costs can be read from what is
 * left. Heroes are often changed directly in the records to reach a state quickly.
 */
import { beforeEach, expect, it } from 'vitest';
import { EquipPutOnOrTakeOffType } from '#app/enum/equip';
import { FormationType } from '#app/enum/formation';
import { HeroId } from '#app/enum/hero-id';
import { rulesOf } from '#sandbox/core/rules-of';
import { enterAsNewRole, type TestClient } from '#sandbox/core/test-client';

const { liaoHua, guanYu } = HeroId;
const [essence, sword] = [200012, 600101];
/**
 * The equip rules are needed because one test puts on a sword by request.
 */
const rules = await rulesOf('sage', 'equip');

let client: TestClient;

beforeEach(() => {
  client = enterAsNewRole({ rules });
  client.player.gain({ refId: essence, number: 100 });
});

const preview = (monsterUniqueId: number) => client.ask('CmdMonsterSwapPreviewReqMsg', { monsterUniqueId });
const newGoods = (refId: number) => client.player.gain({ refId, number: 1 }).tlCmdGoods![0].id!;
const paid = () => 100 - client.player.count(essence);

it('refuses heroes in teams, those of three stars, and a second swap before the first is decided', () => {
  const [{ monsterUniqueId }] = client.player.records.CmdFormationVO.get(FormationType.main).monsters;
  // The preview checks the star before it checks for teams. A star that allows swaps makes sure
  // that the refusal comes from the team.
  client.player.records.CmdMonsterVO.get(monsterUniqueId).star = 4;
  expect(() => preview(monsterUniqueId)).toThrow('武将已上阵或锁定');
  expect(() => preview(newGoods(liaoHua))).toThrow('该武将不能置换');
  // Both refusals come before the payment.
  expect(paid()).toBe(0);
  preview(newGoods(guanYu));
  expect(() => preview(newGoods(guanYu))).toThrow('请先确认或取消上次置换');
  // Only the first preview of Guan Yu was paid, at 50 essence. The second was refused before
  // paying.
  expect(paid()).toBe(50);
});

it("refuses heroes with bonds, and returns a swapped hero's gear to the bag", () => {
  const { CmdMonsterVO, CmdEquipmentVO } = client.player.records;
  const [hero, bound] = [newGoods(guanYu), newGoods(guanYu)];
  CmdMonsterVO.get(hero).fetter = { star: [{ star: 5, monsterId: bound }] };
  // A bond blocks both sides: the hero that holds it and the one that it names.
  for (const id of [hero, bound]) expect(() => preview(id)).toThrow('武将已上阵或锁定');
  CmdMonsterVO.get(hero).fetter = null;

  const equipmentUniqueId = newGoods(sword);
  client.ask('CmdEquipmentPutOnOrTakeOffReqMsg', {
    operatorType: EquipPutOnOrTakeOffType.PutOn,
    equipmentUniqueId,
    monsterUniqueId: hero,
  });
  preview(hero);
  client.ask('CmdMonsterSwapReqMsg', { isConfirm: true });
  expect(CmdMonsterVO.get(hero).equipments).toEqual([]);
  expect(CmdEquipmentVO.get(equipmentUniqueId).monsterUniqueId).toBe(0);
});

it("refuses a swap if the hero's star was raised after the preview", () => {
  const hero = client.player.records.CmdMonsterVO.get(newGoods(guanYu));
  preview(hero.monsterUniqueId);
  hero.star++;
  expect(() => client.ask('CmdMonsterSwapReqMsg', { isConfirm: true })).toThrow('武将已升星，请取消本次置换');
  // The refused confirmation keeps the pending swap, so it can still be cancelled. The hero keeps
  // its kind.
  client.ask('CmdMonsterSwapReqMsg', { isConfirm: false });
  expect(hero.monsterRefId).toBe(guanYu);
});

it('refuses a swap without a preview, and discards one whose hero is gone', () => {
  expect(() => client.ask('CmdMonsterSwapReqMsg', { isConfirm: true })).toThrow('没有待确认的置换');
  const hero = newGoods(guanYu);
  preview(hero);
  client.player.records.CmdMonsterVO.delete(hero);
  expect(client.ask('CmdMonsterSwapInfoReqMsg').refId).toBe(0);
  preview(newGoods(guanYu));
  // Two previews at 50 each: the one whose hero is gone is not refunded, but it no longer blocks a
  // new one.
  expect(paid()).toBe(100);
});
