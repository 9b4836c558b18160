/*
 * Checks how raw server data becomes records and how `ServerLists` filters, sorts, groups and
 * limits them. `listsOf` builds the lists from partial servers, and most expectations compare ids,
 * which follow the position in the input. The last test covers `toServerRecords` alone, with its
 * choice of address.
 */
import { describe, expect, it } from 'vitest';
import { type RawServer, toServerRecords } from '#app/game/start-up/server-record';
import { day } from '#sandbox/core/durations';
import { type ListRules, ServerLists } from './server-lists';

/**
 * A fixed time, 1 May 2027 as months count from 0, keeps the opening dates independent of the
 * clock.
 */
const now = Date.UTC(2027, 4, 1);

/**
 * Ids count from 1 by position unless a server brings its own, and `rules` override the defaults.
 */
function listsOf(servers: Partial<RawServer>[], rules: Partial<ListRules> = {}): ServerLists {
  const named = servers.map((server, index) => ({ serverId: index + 1, name: '', host: '', ...server }));
  return new ServerLists(toServerRecords(named, false), { groupSize: 100, versionCode: 100, now, ...rules });
}

const idsOf = (servers: readonly { id: number }[]) => servers.map(({ id }) => id);

// Columns: case, raw server, client version, visible to players, visible to testers. A withdrawn
// server is hidden from testers too, because its state is checked before the tester rule.
describe('visibility of a server', () => {
  it.each<[string, Partial<RawServer>, number, boolean, boolean]>([
    ['under maintenance', { status: 3 }, 100, true, true],
    ['withdrawn', { status: 4 }, 100, false, false],
    ['open since yesterday', { serverOpenTime: now - day }, 100, true, true],
    ['not open before tomorrow', { serverOpenTime: now + day }, 100, false, true],
    ['whose opening is not settled', { serverOpenTime: 0 }, 100, false, true],
    ['that says nothing of its opening', { serverOpenTime: null }, 100, true, true],
    ['for the oldest version', { showVerCode: '100', entryVercode: 110 }, 100, true, true],
    ['for the newest version', { showVerCode: '100', entryVercode: 110 }, 110, true, true],
    ['for older versions', { showVerCode: '100', entryVercode: 110 }, 111, false, true],
    ['without an oldest version', { entryVercode: 110 }, 111, true, true],
  ])('%s', (_case, server, versionCode, forPlayers, forTesters) => {
    const isListed = (isTester: boolean) => listsOf([server], { versionCode, isTester }).listed.length > 0;
    expect([isListed(false), isListed(true)]).toEqual([forPlayers, forTesters]);
  });
});

// Priority equals index, so id 250 ranks highest. Indices 0, 100 and 200 are recommended, giving
// ids 1, 101 and 201 in descending order. 250 servers in groups of 100 leave 50 for the third.
it('sorts servers in descending and groups in ascending order', () => {
  const { listed, groups, groupOf, recommended } = listsOf(
    Array.from({ length: 250 }, (_, index) => ({ priority: index, recommend: index % 100 === 0 })),
  );
  expect(idsOf(listed).slice(0, 2)).toEqual([250, 249]);
  expect(idsOf(recommended)).toEqual([201, 101, 1]);
  expect([...groups.values()].map(group => [group[0].id, group.length])).toEqual([
    [1, 100],
    [101, 100],
    [201, 50],
  ]);
  // Both sides of the first boundary: id 100 is the last of group 1, id 101 the first of group 2.
  expect([groupOf.get(100), groupOf.get(101)]).toEqual([1, 2]);
});

it('recommends all servers if the publisher recommends none, as new players need some', () => {
  expect(idsOf(listsOf([{}, {}]).recommended)).toEqual([1, 2]);
});

// The second server opened last, so it keeps state 0 while the first rises from 1 to 2. The third
// is under maintenance, hence not usable, and stays at 3.
it('shows all but the newest server as full if configured', () => {
  const servers = [
    { serverOpenTime: now - 9 * day, status: 1 },
    { serverOpenTime: now - day },
    { status: 3 },
  ];
  const { newest, listed } = listsOf(servers, { limitNewServer: true });
  expect([newest?.id, listed.map(({ state }) => state)]).toEqual([2, [2, 0, 3]]);
});

it('uses the secure address for secure sockets', () => {
  const raw = {
    id: '7',
    name: '函谷关',
    host: 'a',
    port: 1,
    extConsts: { wssHost: 'https://b', wssPort: '2' },
  };
  // The secure variant takes `wssHost` without its scheme and turns the port from text into a
  // number.
  const [open, secure] = [false, true].map(isSecure => toServerRecords([raw], isSecure)[0]);
  expect(open).toMatchObject({ id: 7, hosts: { host_default: 'a' }, port: 1 });
  expect(secure).toMatchObject({ hosts: { host_default: 'b' }, port: 2 });
  // Without `extConsts`, even a secure client falls back to the plain host and port.
  const [only] = toServerRecords([{ ...raw, extConsts: null }], true);
  expect(only).toMatchObject({ hosts: { host_default: 'a' }, port: 1 });
});
