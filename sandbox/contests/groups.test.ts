/*
 * Tests how a player joins a group of servers, either on the home connection or as a guest on a
 * second one. Both clients share one world, and a guest's login depends on the player's session at
 * home. The last test replaces a request with a purchase, so that carrying it out twice would show
 * in the player's gold.
 */
import { beforeEach, expect, it } from 'vitest';
import { Currency } from '#app/enum/goods';
import { ServerGroupType } from '#app/enum/server-group';
import type { Player } from '#sandbox/core/player';
import { rulesOf } from '#sandbox/core/rules-of';
import { enterAsNewRole, messagesOf, TestClient } from '#sandbox/core/test-client';
import { hostAt } from './groups';

const ladder = 2;
const { gold } = Currency;
let home: TestClient;
let guest: TestClient;

beforeEach(() => {
  home = enterAsNewRole();
  guest = new TestClient(home.world);
});

/**
 * The signature is made for account 1 whatever `openId` says, so passing '2' yields a login that
 * must fail. The signed time has to match `loginCheckTime`.
 */
function logIn(openId = '1', playerId = home.player.id) {
  const { accounts, now } = home.world;
  const sign = accounts.signatureOf(accounts.find('1')!, now);
  const clientVO = { serverId: 1, openId, loginCheckTime: now, sign };
  return guest.ask('CmdServerGroupLoginCSReqMsg', { type: ladder, playerId, clientVO });
}

it('players who are online can join a group of servers, at home and at another host', () => {
  hostAt(home.world, ServerGroupType.ladder, 2);
  // The player was online before the host changed, so the existing record must have been updated.
  expect(home.player.records.CmdServerGroupVO.get(ladder).mainServer).toBe(2);
  const { id } = home.player;
  expect(home.ask('CmdServerGroupLoginCSReqMsg', { type: ladder, playerId: id })).toEqual({ type: ladder });
  logIn();
  guest.ask('CmdServerGroupFunctionReqMsg');
  // Closing the guest connection doesn't end the session at home.
  guest.reconnect();
  home.ask('CmdHeartBeatReqMsg');
  expect(() => guest.ask('CmdServerGroupFunctionReqMsg')).toThrow('error: Not logged in');
});

it('guests need a valid login and must be online on their own server', () => {
  const { id } = home.player;
  const other = new TestClient(home.world).enterAsNewRole('云长', { accountId: 2 });
  expect(() =>
    home.ask('CmdServerGroupLoginCSReqMsg', { type: ladder, playerId: other.player.id }),
  ).toThrow();
  expect(() => guest.ask('CmdServerGroupLoginCSReqMsg', { type: ladder, playerId: id })).toThrow(
    '登录已失效',
  );
  expect(() => logIn('2')).toThrow('登录已失效');
  // The signature is valid and the other player is online, but that role belongs to another
  // account.
  expect(() => logIn('1', other.player.id)).toThrow('角色未登录');
  logIn();
  // Ending the session at home also ends the guest's, and a valid signature alone can't restore
  // it.
  home.reconnect();
  expect(() => guest.ask('CmdServerGroupFunctionReqMsg')).toThrow('error: Not logged in');
  expect(() => logIn('1', id)).toThrow('角色未登录');
});

it('a repeated guest request is carried out once, and changed records are only sent to the home connection', async () => {
  const rules = await rulesOf();
  const requests = { ...rules.requests, CmdMailDeleteReqMsg: buy };
  const { now } = home.world;
  home = enterAsNewRole({ rules: { ...rules, requests }, now: () => now });
  guest = new TestClient(home.world);
  const before = home.player.count(gold);
  logIn();
  const answer = guest.send('CmdMailDeleteReqMsg');
  expect(messagesOf(answer).map(({ name }) => name)).toEqual(['CmdMailDeleteRspMsg']);
  // The answer goes to the guest, while the changed gold arrives in the latest batch at home.
  expect(messagesOf(home.batches.at(-1)!)).toContainEqual(
    expect.objectContaining({ name: 'CmdPlayerVOCacheAppMsg' }),
  );

  guest.reconnect();
  logIn();
  // Sends the request again under its first index, after a new connection and login. The stored
  // answer comes back and the price is taken once: 10 gold, not 20.
  expect(guest.send('CmdMailDeleteReqMsg', {}, answer.clientIndex)).toEqual(answer);
  expect(home.player.count(gold)).toBe(before - 10);
});

function buy(player: Player): undefined {
  player.pay({ refId: gold, number: 10 });
}
