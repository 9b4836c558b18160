/*
 * Checks renaming and the profile that others see, through requests to a test server. The first
 * test follows the name, the cards and the diamonds over several changes. The second puts two
 * clients into one world.
 */
import { expect, test } from 'vitest';
import { FormationType } from '#app/enum/formation';
import { Currency, Item } from '#app/enum/goods';
import { enterAsNewRole, TestClient } from '#sandbox/core/test-client';

const { renameCard } = Item;

test('The first change of name is free, the next ones cost a card or diamonds', () => {
  const client = enterAsNewRole();
  const { player } = client;
  // Returns what is left after the change, so that one comparison covers name, cards and diamonds.
  const rename = (newNickname: string) => {
    const { nickname } = player.role;
    client.ask('CmdFriendChangeNicknameReqMsg', { nickname, newNickname, isCheckNickname: false });
    return [player.role.nickname, player.count(renameCard), player.count(Currency.diamonds)];
  };
  player.gain({ refId: renameCard, number: 1 });
  expect(client.ask('CmdPlayerHeadInfoReqMsg').changeNameTimes).toBe(0);
  // The calls run in order: the first leaves the card alone, the second uses it, and the third,
  // without a card, costs 200 diamonds.
  expect([rename('子龙'), rename('翼德'), rename('云长')]).toEqual([
    ['子龙', 1, 2000],
    ['翼德', 0, 2000],
    ['云长', 0, 1800],
  ]);
  expect(() => rename('云长')).toThrow('名字已被使用');
  for (const name of ['', '\u200B\u200B', '{x=系统管理员}']) {
    expect(() => rename(name)).toThrow('只能输入中英文或数字');
  }
  // Still three, as the refused attempts above don't count.
  expect(client.ask('CmdPlayerHeadInfoReqMsg').changeNameTimes).toBe(3);
});

test("Players can see each other's profile and team", () => {
  const { player, world } = enterAsNewRole();
  const other = new TestClient(world).enterAsNewRole('翼德', { accountId: 2 });
  const { info, onBattleInfo } = other.ask('CmdPlayerInfoReqMsg', { playerId: player.id });
  expect(info?.info).toMatchObject({ id: player.id, name: '玄德', level: 1, avatarRefId: '310001' });
  const heroes = player.records.CmdFormationVO.get(FormationType.main).monsters;
  expect(heroes.length).toBeGreaterThan(0);
  // The order of the heroes must match too.
  expect(onBattleInfo?.monsters.map(({ monsterUniqueId }) => monsterUniqueId)).toEqual(
    heroes.map(({ monsterUniqueId }) => monsterUniqueId),
  );
  expect(() => other.ask('CmdPlayerInfoReqMsg', { playerId: 99 })).toThrow('玩家不存在');
});
