/*
 * Exercises how players get, wear and lose looks, by sending requests through a test client and
 * then reading the player's role and records. A look in use shows up twice, as an id on the role
 * and as a `used` ornament record, so several tests compare both. Looks are gained as goods or
 * come with a hero. Where time matters, the test passes in its own clock and moves it by hand.
 */
import { describe, expect, it } from 'vitest';
import { AttributeType } from '#app/enum/fight';
import { Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { ORNAMENT_TYPE } from '#app/enum/ornament';
import { day } from '#sandbox/core/durations';
import { enterAsNewRole, type TestClient } from '#sandbox/core/test-client';
import { createHero } from '#sandbox/hero/heroes';

const { head, headFrame, style, title } = ORNAMENT_TYPE;
const { titleStone } = Item;
const [firstTitle, timedTitle] = [340001, 340002];

const wear = (client: TestClient, refId: number, type: number) => {
  client.ask('CmdOrnamentSetReqMsg', { refId, type });
};

it('gives a new player the default looks', () => {
  const { role, records } = enterAsNewRole().player;
  expect(role).toMatchObject({
    avatarId: '310001',
    avatarFrameId: 0,
    bodyRefId: 330001,
    titleRefId: 0,
    chatBubbleRefId: 350001,
  });
  const worn = records.CmdOrnamentVO.all().filter(({ used }) => used);
  // The plain `sort()` compares as text, which gives numeric order here because the ids have the
  // same number of digits.
  expect(worn.map(({ refId }) => refId).sort()).toEqual([310001, 330001, 350001]);
});

it("unlocks a hero's looks when the player gets the hero", () => {
  const client = enterAsNewRole();
  const { player } = client;
  const [hero, avatar, figure] = [HeroId.dianWei, 311001, 331001];
  expect(() => wear(client, avatar, head)).toThrow('未获得');
  // Asking about a look doesn't need ownership. The condition names the hero to get, and its
  // status goes from 1 to 2 once the player has him.
  expect(client.ask('CmdOrnamentInfoReqMsg', { refId: figure }).CmdConditionVO).toMatchObject([
    { type: 'ownsHero', condition: hero, status: 1, progress: 0 },
  ]);

  createHero(player, hero);
  expect(client.ask('CmdOrnamentInfoReqMsg', { refId: figure }).CmdConditionVO[0].status).toBe(2);
  wear(client, avatar, head);
  wear(client, figure, style);
  expect([player.role.avatarId, player.role.bodyRefId]).toEqual(['311001', figure]);
  // Wearing another avatar also has to clear the mark of the previous one.
  expect(player.records.CmdOrnamentVO.get(310001).used).toBe(false);
  // The player owns this figure by now, so it is the wrong type alone that gets refused.
  expect(() => wear(client, figure, head)).toThrow('装饰类型错误');
});

it('takes off a temporary look when it expires', () => {
  let now = Date.now();
  const client = enterAsNewRole({ now: () => now });
  const { player } = client;
  // The frame is gained twice before it is worn. It must still be on after 13 days and gone after
  // 15.
  player.gain({ refId: 320005, number: 1 });
  player.gain({ refId: 320005, number: 1 });
  wear(client, 320005, headFrame);
  now += 13 * day;
  client.ask('CmdHeartBeatReqMsg');
  expect(player.role.avatarFrameId).toBe(320005);
  now += 2 * day;
  // A request follows each jump of the clock, before the role is read again.
  client.ask('CmdHeartBeatReqMsg');
  expect([player.role.avatarFrameId, player.records.CmdOrnamentVO.get(320005).used]).toEqual([0, false]);
  expect(() => wear(client, 320005, headFrame)).toThrow('未获得');
});

describe('titles', () => {
  it('can be raised to the highest level, which strengthens all heroes', () => {
    const client = enterAsNewRole();
    const { player } = client;
    const raise = () => client.ask('CmdOrnamentLevelUpReqMsg', { refId: firstTitle });
    // The default argument is evaluated at each call, so `lifeOf()` reads the current value and
    // not the one from the start.
    const lifeOf = (hero = player.records.CmdMonsterVO.all()[0]) =>
      hero.configInfo!.configInfos.find(({ refId }) => refId === AttributeType.maxHp)!.value;
    const [life, power] = [lifeOf(), player.role.power];
    expect(raise).toThrow('未获得');
    player.gain({ refId: firstTitle, number: 1 });
    wear(client, firstTitle, title);
    expect(lifeOf() - life).toBe(500);
    expect(player.role.power).toBeGreaterThan(power);
    expect(raise).toThrow('称号石不足');

    player.gain({ refId: titleStone, number: 226 });
    // Nine raises lead from level 1 to 10. They use 225 of the 226 stones, and the gain in life
    // grows from 500 to 5000.
    for (let level = 2; level <= 10; level++) raise();
    expect([player.count(titleStone), lifeOf() - life]).toEqual([1, 5000]);
    expect(raise).toThrow('已满级');
  });

  it('have no levels if they are temporary', () => {
    const client = enterAsNewRole();
    client.player.gain({ refId: timedTitle, number: 1 });
    // The title is owned here, so the refusal comes from its lack of levels.
    expect(() => client.ask('CmdOrnamentLevelUpReqMsg', { refId: timedTitle })).toThrow('已满级');
  });
});
