/*
 * Tests the weekly calendar at the edges of its stages, then a contest that runs on it while a
 * fake clock jumps ahead. The callbacks log what they hear, which makes order and repetition
 * visible.
 */
import { expect, it } from 'vitest';
import { GroupStatus } from '#app/enum/server-group';
import { day } from '#sandbox/core/durations';
import { testWorld } from '#sandbox/core/test-client';
import { everyWeeks } from './calendar';
import { contest } from './contest';

const calendar = everyWeeks(1, [
  { status: GroupStatus.running, day: 6 },
  { status: GroupStatus.closed, day: 7, hour: 22 },
]);
const at = (date: string) => Date.parse(`2027-01-${date}+08:00`);

it.each([
  ['09T00:00', GroupStatus.running, '09T00:00', '10T22:00'],
  ['10T21:59', GroupStatus.running, '09T00:00', '10T22:00'],
  ['10T22:00', GroupStatus.closed, '10T22:00', '16T00:00'],
  ['15T23:59', GroupStatus.closed, '10T22:00', '16T00:00'],
])('on January %s the status is %i', (now, status, begins, ends) => {
  expect(calendar(at(now))).toMatchObject({ status, begins: at(begins), ends: at(ends) });
});

it('runs every missed stage once, and resets the data of each season', () => {
  let now = at('08T12:00');
  const world = testWorld({ now: () => now });
  const heard: string[] = [];
  const ladder = contest('test', {
    calendar,
    season: () => ({ fights: 0 }),
    begins: ({ stage, season }) => void heard.push(`${stage.status} ${season.fights}`),
    ends: (_world, { fights }) => void heard.push(`over ${fights}`),
  });
  expect(ladder.at(world).stage.status).toBe(GroupStatus.closed);
  now = at('09T12:00');
  // The returned season is the stored object, so this 7 reaches the later callbacks.
  ladder.at(world).season.fights = 7;
  now = at('17T12:00');
  expect(ladder.at(world).season.fights).toBe(0);
  ladder.at(world);
  // The closed stage of the 10th still sees 7 fights, and the new season of the 16th starts again
  // at 0. The second call at the same moment adds nothing.
  expect(heard).toEqual(['0 0', 'over 0', '20 0', '0 7', 'over 7', '20 0']);

  // After a long absence, the last season is completed and older ones are skipped.
  ladder.at(world).season.fights = 8;
  heard.length = 0;
  now += 100 * day;
  ladder.at(world);
  expect(heard.slice(0, 3)).toEqual(['0 8', 'over 8', '20 0']);
  // Six seasons with three entries each, plus the closing of the old one, make 19. Without
  // skipping there would be 43.
  expect(heard.length).toBeLessThan(20);
});
