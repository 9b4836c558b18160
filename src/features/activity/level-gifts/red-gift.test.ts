/*
 * Plays through the red packets in a local game: first claiming by level, then the daily packet.
 * Both tests share one game, and the second relies on the packet for level 10 that the first has
 * claimed, so they have to run in this order.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { RequestItemUse, RequestLevelGiftTakeReward } from '#app/generated/requests';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { rows } from '#sandbox/core/tables';
import { openFunction } from '#test/headless/open';
import { tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

const card = 201500;

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['activity/level-gifts'] });
  // Registers CtrlActivity, whose redGift screen is read in open().
  await import('..');
});

async function open(): Promise<(at: number) => Component> {
  await openFunction(eCARD_FUNCTION_TYPE.RED_GIFT);
  const list = DI.CtrlMgr.CtrlActivity!.redGift.ui!.com.tm('list', List);
  // Looks the row up at each call, because a claim reorders the list.
  return at => list.getChildAt(at) as Component;
}

const take = (rewardId: number) => DI.Net.send(new RequestLevelGiftTakeReward({ rewardId }));
const looks = (packet: Component) => [packet.tm('lb_lv').text, packet.tmc('状态').selectedIndex];

it('gives cards for levels, each worth a payment of one yuan', async () => {
  game.change(({ role }) => {
    role.level = 25;
  });
  const packet = await open();
  expect([looks(packet(0)), looks(packet(2))]).toEqual([
    ['10级', 0],
    ['30级', 1],
  ]);
  // Level 30 is out of reach at 25, so this tap claims nothing. The next one claims level 10, and
  // level 20 moves to the front.
  await tap(packet(2));
  await tap(packet(0));
  expect([looks(packet(0)), game.player.count(card)]).toEqual([['20级', 0], 1]);

  const { diamond, cumulativeCharge } = game.player.role;
  await DI.Net.send(new RequestItemUse({ itemRefId: card, useCount: 1 }));
  const { role } = game.player;
  expect([role.diamond - diamond, role.cumulativeCharge - cumulativeCharge]).toEqual([10, 10]);
});

it('gives a daily card once all cards for levels are claimed', async () => {
  const gifts = rows('levelGiftRef').rows;
  const daily = gifts.find(({ level }) => !level)!.refId;
  expect(await take(daily)).toBeUndefined();
  game.change(({ role }) => {
    role.level = 150;
  });
  // Level 10 is left out because the first test took it.
  for (const { refId, level } of gifts) if (level > 10) await take(refId);
  const packet = await open();
  expect(looks(packet(0))).toEqual(['满级每日红包', 0]);
  await tap(packet(0));
  await tap(packet(0));
  // The first tip comes from the refused request for the daily packet, the second from tapping the
  // packet again.
  expect([looks(packet(0)), game.tips]).toEqual([
    ['满级每日红包', 2],
    ['尚未达成', '已领取'],
  ]);
  await game.nextDay();
  expect(looks(packet(0))).toEqual(['满级每日红包', 0]);
  expect(await take(daily)).toBeDefined();
});
