/*
 * Checks that a world survives restarts, a failing disk, overlapping writes and damaged files.
 * Each test gets a temporary folder of its own, and those that save a world open a second
 * `WorldFile` on the same path to see what really reached the disk. Background writes start 500 ms
 * after a change, so the tests either call `write()` or wait in real time.
 */
import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { rules } from './all-rules';
import type { Player } from './player';
import { TestClient } from './test-client';
import { WorldFile } from './world-file';

const recordsOf = ({ records }: Player) => Object.values(records).map(set => set.all());

let folder: string;
let path: string;

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'world-'));
  path = join(folder, 'state.json');
});
afterEach(() => rmSync(folder, { recursive: true }));

test("a restart keeps all players, and doesn't repeat a request that was answered before", async () => {
  const first = new WorldFile(path, { rules });
  const account = await first.world.accounts.register('刘备', '三顾茅庐', 0);
  const client = new TestClient(first.world).enterAsNewRole('刘备', { accountId: account.id });
  const { records } = client.player;
  records.CmdDisplayVO.put({
    actFunctionOpenRefId: 305,
    extend: { clazzName: 'CmdInt64', message: new Uint8Array([8, 1]) },
  });
  // `JSON.stringify` throws on a bigint, so the saved text needs a form of its own for it, as it
  // does for the bytes above.
  records.CmdRuneVO.put({ runeUniqueId: (2n ** 60n) as never });
  const answer = client.send('CmdPlayerClientParamSaveReqMsg', { key: 'a', value: '1' });
  // The scheduled write may still be up to 500 ms away, and the second world reads the file right
  // after this.
  first.write();
  expect(readFileSync(path, 'utf8')).not.toContain('三顾茅庐');

  const second = new WorldFile(path, { rules });
  expect(await second.world.accounts.login('刘备', '三顾茅庐', 0)).toEqual(account);
  const player = second.world.findPlayer(client.player.id)!;
  expect(recordsOf(player)).toEqual(recordsOf(client.player));
  expect(player.answers.find(answer.clientIndex)).toBeDefined();
  // Each world counts on from its own `lastId`, so the ids agree only if it was saved. The same
  // goes for the random state below.
  expect(second.world.newId()).toBe(first.world.newId());
  expect(second.world.random.below(1000)).toBe(first.world.random.below(1000));
});

test("a failing disk doesn't stop the game, and everything is saved once it works again", async () => {
  // Writing fails, because a file stands in place of the folder.
  const blocked = join(folder, 'blocked');
  writeFileSync(blocked, '');
  const log = vi.fn();
  const { world } = new WorldFile(join(blocked, 'state.json'), { rules, log });
  await world.accounts.register('刘备', '三顾茅庐', 0);
  const client = new TestClient(world).enterAsNewRole('刘备', { accountId: 1001 });
  await expect.poll(() => log).toHaveBeenCalledOnce();
  client.player.role.gold = 77;
  // Long enough for two more attempts, 500 ms apart. They fail silently, because only the first
  // failure in a row is logged.
  await setTimeout(1200);
  expect(log).toHaveBeenCalledOnce();

  rmSync(blocked);
  await expect.poll(() => log).toHaveBeenCalledTimes(2);
  const saved = new WorldFile(join(blocked, 'state.json'), { rules });
  expect(saved.world.findPlayer(client.player.id)!.role.gold).toBe(77);
});

test("the last save isn't overwritten by an earlier one that is still being written", async () => {
  const file = new WorldFile(path, { rules });
  for (const name of ['刘备', '关羽']) {
    await file.world.accounts.register(name, '三顾茅庐', 0);
    // The first account is being written to the disk when the second one registers.
    if (name === '刘备') await setTimeout(500);
  }
  // The running write uses `.new` and this one `.last`, so they can't mix. The abort keeps the
  // older one from being renamed over the result.
  file.write();
  await setTimeout(50);
  expect(new WorldFile(path, { rules }).world.accounts.find('1002')).toMatchObject({ name: '关羽' });
});

test('an exception in the code leaves the file unchanged', () => {
  const content = '{"players": [{"id": 1}]}';
  writeFileSync(path, content);
  const broken = {
    rules,
    // Spreading the options in `open` runs this getter, so the exception arises outside the `try`
    // in `read` that sets files aside.
    get now(): never {
      throw new Error('being edited');
    },
  };
  expect(() => new WorldFile(path, broken)).toThrow('being edited');
  expect(readdirSync(folder)).toEqual(['state.json']);
});

// The first text can't be parsed, the second has no array of players, and reading `players` of
// `null` throws.
test.each(['{"players": [{"acc', '{"players": 5}', 'null'])('a broken file is set aside: %s', content => {
  writeFileSync(path, content);
  const log = vi.fn();
  const { world } = new WorldFile(path, { rules, log });
  expect(world.allPlayers()).toEqual([]);
  expect(log).toHaveBeenCalledOnce();
  const [aside] = readdirSync(folder);
  expect(aside).toMatch(/^state\.json\.broken/);
  expect(readFileSync(join(folder, aside), 'utf8')).toBe(content);
});
