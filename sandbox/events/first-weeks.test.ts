/*
 * Follows a new player until 21 days after the server's opening, and limits both the buttons shown
 * at the start and the unseen ones that each day adds.
 */
import { expect, it } from 'vitest';
import { day } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { openingTime } from '#sandbox/core/servers';
import { TestClient, testWorld } from '#sandbox/core/test-client';
import { buttonOf } from './activities';
import { runsNow } from './runs';

it('a new player starts with few buttons, and gets few new ones each day', async () => {
  let now = Date.UTC(2027, 0, 1, 4);
  const world = testWorld({ rules: await rulesOf('*', '!people'), now: () => now });
  const client = new TestClient(world).enterAsNewRole('玄德', { serverId: 3 });
  const { records, role } = client.player;
  const buttons = () => {
    client.ask('CmdProductInfoReqMsg');
    const told = records.CmdDisplayVO.all().filter(({ display }) => display);
    const met = records.CmdActivitySimpleVO.all().map(({ id }) => id);
    const events = runsNow(world).filter(({ id, activity }) => met.includes(id) && buttonOf(activity));
    return [...told.map(({ actFunctionOpenRefId: id }) => String(id)), ...events.map(({ type }) => type)];
  };

  expect(buttons().length).toBeLessThanOrEqual(4);
  // Level 15 is above the highest entry in `levels`, 11, so level no longer holds back any button
  // of the first day.
  role.level = 15;
  const known = new Set(buttons());
  expect(known.size).toBeLessThanOrEqual(7);
  for (; now < openingTime(world, 3) + 21 * day; now += day) {
    const before = known.size;
    // `known` never shrinks, so a button that disappears and returns counts as new only once.
    for (const button of buttons()) known.add(button);
    expect(known.size - before, new Date(now).toDateString()).toBeLessThanOrEqual(4);
  }
});
