/*
 * Guesses requests until the rules accept one, then varies its fields and checks what both players
 * would own afterwards. `lookAround` collects known values in `seen`, `fill` draws request bodies
 * from them, and `tryOut` runs a body and undoes its effects. `forgeries` derives the varied
 * bodies from an accepted one, which is finally sent for real so that later requests can build on
 * it. Both players share one world, `before` must be current when `tryOut` compares with it, and
 * problems gather in `faults`.
 */
import { expect, test } from 'vitest';
import { tableNames } from '#app/ref/table-names';
import type { Field } from '#framework/proto/field';
import type { RequestName } from '#framework/proto/messages';
import { findGoods } from '#sandbox/economy/goods';
import type { ActivityType } from '#sandbox/events/activities';
import { openActivity } from '#sandbox/events/running-activities';
import { runsNow } from '#sandbox/events/runs';
import { refreshHeroes } from '#sandbox/hero/handlers-growth';
import { rules } from './all-rules';
import type { Player } from './player';
import { Random } from './random';
import { Refusal } from './refusal';
import { rows } from './tables';
import { enterAsNewRole, messagesOf, TestClient } from './test-client';
import { typeOf, withDefaults } from './wire';

type Body = Record<string, unknown>;

/**
 * Separate from `world.random`, which `tryOut` resets: guesses move on while every attempt starts
 * from the same random numbers.
 */
const chance = new Random(3);
/**
 * The world logs here too, so an unexpected error that `Connection` turns into a refusal still
 * fails the test.
 */
const faults: unknown[] = [];
// Rules that run after each request have their own tests, and take longer than all requests together.
const client = enterAsNewRole({
  rules: { ...rules, afterRequest: [] },
  now: () => 1_800_000_000_000,
  log: (...values) => faults.push(values),
});
const { player, world } = client;
const stranger = new TestClient(world).enterAsNewRole('云长', { accountId: 2 }).player;

function giveEverything(to: Player): void {
  Object.assign(to.role, { level: 200, vipLevel: 12, gold: 1e9, diamond: 1e9 });
  for (const table of tableNames) {
    const number = table.startsWith('itemRef') ? 100_000 : 3;
    for (const refId of idsIn(table).filter(findGoods)) {
      try {
        world.change(() => to.gain({ refId, number }));
      } catch (error) {
        // Some rows have an id like goods, but aren't goods.
        if (!(error instanceof Refusal)) throw error;
      }
    }
  }
  // Raises the heroes at odd positions only, so that requests find both strong heroes and ones
  // that can still grow.
  const heroes = to.records.CmdMonsterVO.all().filter((_hero, at) => at % 2);
  for (const hero of heroes) Object.assign(hero, { level: 200, star: 12, caste: 10 });
  refreshHeroes(to);
  world.flush();
}

const idsIn = (table: (typeof tableNames)[number]): number[] =>
  rows(table)
    .rows.map(row => Reflect.get(row, 'refId'))
    .filter(id => typeof id === 'number');

// ---- Finding valid requests by trial

/** Values of all records and tables by field name, and by feature and field name. */
const seen = new Map<string, unknown[]>();

/**
 * Takes the first word after `Cmd` and `Activity`, so that requests, records and tables of a
 * feature meet: `CmdItemVO` and `itemRef` both give `item`. Throws for a name that doesn't match.
 */
const featureOf = (name: string) =>
  /^(?:Cmd)?(?:Activity(?=[A-Z]))?([A-Z]?[a-z]+)/.exec(name)![1].toLowerCase();

/** Removes prefixes and plurals, which requests and records use differently for the same thing. */
const plain = (field: string) =>
  field
    .toLowerCase()
    .replaceAll(/^(?:target|cost|self|main|inherit|accept|origin|delete)|unique/g, '')
    .replace(/s$|list$/, '');

/**
 * Items of a list keep the list's field name, since their indexes say nothing. Parts of an object
 * go by their own names.
 */
function look(value: unknown, feature: string, field = ''): void {
  if (typeof value === 'object' && value) {
    const isList = Array.isArray(value);
    for (const [name, part] of Object.entries(value)) look(part, feature, isList ? field : name);
    return;
  }
  for (const key of [plain(field), `${feature} ${plain(field)}`]) {
    const values = seen.get(key) ?? [];
    // The first 200 different values win, so the order of calls in `lookAround` matters.
    if (values.length < 200 && !values.includes(value)) seen.set(key, [...values, value]);
  }
}

function lookAround(): void {
  seen.clear();
  // Records come before tables, so that what the player owns isn't crowded out by ids of rows.
  for (const set of Object.values(player.records)) look(set.all(), featureOf(set.name));
  for (const { id } of world.allPlayers().slice(0, 20)) look(id, '', 'playerId');
  for (const table of tableNames) {
    const ids = idsIn(table).slice(0, 60);
    look(ids, featureOf(table), 'refId');
    // Files the ids under the field name that refers to the table: those of `itemRef` become
    // values for `itemRefId`.
    look(ids, '', table.replace(/Ref.*/, 'RefId'));
  }
  world.flush();
}

function guess(request: string, { name, kind, label, typeName }: Field): unknown {
  const one = () => {
    if (kind === 'message') return fill(request, typeOf(typeName as RequestName).fields);
    if (kind === 'bool') return chance.below(2) > 0;
    const own = seen.get(`${featureOf(request)} ${plain(name)}`) ?? [];
    // Values of the request's own feature count twice, so they are picked more often. The two
    // fixed lists are never empty, so there is something to pick even for an unknown field.
    const sources = [own, own, seen.get(plain(name)) ?? [], [1], [0, 1, 2, 3, 4, 5, 6, 7]];
    const value = chance.pick(chance.pick(sources.filter(({ length }) => length)));
    return kind === 'string' ? String(value) : Number(value) || 0;
  };
  // Cuts off up to two of three guesses and drops equal numbers, which leaves one to three items.
  // Repeated items are left to `forgeries`.
  return label === 'repeated' ? [...new Set([one(), one(), one()].slice(chance.below(3)))] : one();
}

function fill(request: string, fields: readonly Field[]): Body {
  const body = Object.fromEntries(fields.map(field => [field.name, guess(request, field)]));
  // An activity's id, table name and row id must fit together, which separate guesses rarely
  // achieve. They are therefore replaced together below.
  if (!body.activityId) return body;
  const runs = runsNow(world).filter(({ activity }) => activity.tables);
  // Prefers activities whose type shares its first eight letters with the request's name. If there
  // are none, any running activity with tables will do.
  const own = runs.filter(({ type }) => request.toLowerCase().includes(type.slice(0, 8).toLowerCase()));
  const { id, activity } = chance.pick(own.length ? own : runs);
  const [jsonName, table] = chance.pick(Object.entries(activity.tables!));
  const row = /"(?:refId|taskRefId)":\d+/g;
  const refIds = JSON.stringify(table)
    .match(row)
    ?.map(text => Number(text.split(':')[1])) ?? [1];
  const given: Body = { activityId: id, jsonName, refId: chance.pick(refIds) };
  // Only replaces fields that the request has, and leaves lists as guessed.
  const isGiven = (name: string) => name in given && !Array.isArray(body[name]);
  return Object.fromEntries(
    Object.entries(body).map(([name, value]) => [name, isGiven(name) ? given[name] : value]),
  );
}

// ---- Effects of a request

type Numbers = Readonly<Record<string, number>>;

/**
 * Puts amounts of the role, counts of items and sizes of record sets into one flat object, so that
 * `tryOut` can compare them by key. Red points count as 0, so new ones don't pass for a gain.
 */
function owned({ records }: Player): Numbers {
  const [role] = records.CmdPlayerVO.all();
  return Object.fromEntries([
    ...Object.entries(role).filter(([name]) =>
      /^(?:gold|diamond|level|.*Coin|.*Pool|.*Soul|.*Mana)$/.test(name),
    ),
    ...records.CmdItemVO.all().map(({ itemRefId, count }) => [itemRefId, count]),
    ...Object.values(records).map(({ name, size }) => [name, name === 'CmdRedPointVO' ? 0 : size]),
  ]);
}

/**
 * Possessions in the order player, stranger, as in `tryOut`. Must be taken again once a request
 * has really been sent.
 */
let before: readonly Numbers[];

/** Returns how the possessions of both players would change. Returns `undefined` if the request is refused. */
function tryOut(name: RequestName, body: Body): readonly Numbers[] | undefined {
  let changes: readonly Numbers[] | undefined;
  // Every attempt gets the same random numbers, so that results can be compared.
  Object.assign(world, { random: new Random(1) });
  try {
    // The refusal thrown at the end makes `runAtomically` undo a successful attempt too. If the
    // handler itself throws, `changes` stays `undefined`.
    world.runAtomically(() => {
      const handler = rules.requests[name] as (player: Player, request: unknown) => unknown;
      handler(player, withDefaults(name, body as never));
      changes = [player, stranger].map((each, at) => {
        const now = owned(each);
        const isSound = Object.values(now).every(value => value >= 0 && Number.isSafeInteger(value));
        if (!isSound) faults.push([name, body, now]);
        const changed = Object.keys({ ...before[at], ...now }).filter(key => now[key] !== before[at][key]);
        // A missing key counts as 0: if 5 pieces of an item were there and its record is gone, the
        // change is -5.
        return Object.fromEntries(changed.map(key => [key, (now[key] ?? 0) - (before[at][key] ?? 0)]));
      });
      throw new Refusal();
    });
  } catch (error) {
    if (!(error instanceof Refusal)) faults.push([name, body, error]);
  }
  return changes;
}

// ---- Forged requests

interface Forgery {
  body: Body;
  /** Whether the request repeats items of a list. It must not gain more than the valid request. */
  isRepeated?: boolean;
}

/**
 * Varies one field at a time, so the rest of the request stays acceptable. In a list of messages,
 * only the first is varied and the others are left out.
 */
function forgeries(fields: readonly Field[], body: Body): Forgery[] {
  return fields.flatMap(({ name, kind, typeName }): Forgery[] => {
    const value = body[name];
    const isList = Array.isArray(value);
    const [first] = [value].flat();
    const put = (part: unknown): Body => ({ ...body, [name]: isList ? [part] : part });
    if (kind === 'message') {
      const inner = forgeries(typeOf(typeName as RequestName).fields, first as Body);
      return inner.map(forgery => ({ ...forgery, body: put(forgery.body) }));
    }
    if (!/int/.test(kind)) return [];
    // Takes ids from the first record of each of the stranger's sets, where the field has the same
    // plain name. Zeros and values that aren't numbers become empty lists, which `flatMap` drops.
    const foreign = Object.values(stranger.records).flatMap(set => {
      const [record] = set.all();
      return Object.entries(record ?? {}).flatMap(([key, id]) =>
        plain(key) === plain(name) ? Number(id) || [] : [],
      );
    });
    // A list of 4 and 7 is repeated as 4, 7, 4, 7 and as 4, 4.
    return [
      ...[-1, 2 ** 31 - 1, ...(kind === 'int64' ? foreign : [])].map(number => ({ body: put(number) })),
      // Repeats the whole list, or its first item in all places.
      ...(isList ? [[...value, ...value], value.map(() => first)] : []).map(
        (list): Forgery => ({ body: { ...body, [name]: list }, isRepeated: true }),
      ),
    ];
  });
}

/** Requests that would end the session, or change the rules. */
const leaves = /^Cmd(?:PlayerLoginOut|PlayerReg|GuildExit|GuildDisband|SystemGmSubmit)ReqMsg$/;

test('a forged request gains nothing and takes nothing from other players', () => {
  for (const each of [player, stranger]) giveEverything(each);
  for (const type of Object.keys(rules.activities)) openActivity(world, type as ActivityType);
  const names = (Object.keys(rules.requests) as RequestName[]).filter(name => !leaves.test(name));
  const reached = new Set<string>();
  // Later rounds reach requests that depend on the changes of earlier ones.
  for (let round = 0; round < 3; round++) {
    lookAround();
    for (const name of names.filter(name => !reached.has(name))) {
      const { fields } = typeOf(name);
      // One snapshot serves all attempts at this request, since `tryOut` leaves nothing behind.
      before = [player, stranger].map(owned);
      for (let attempt = 0; attempt < 20; attempt++) {
        const body = fill(name, fields);
        const honest = tryOut(name, body);
        if (!honest) continue;
        reached.add(name);
        for (const { body: forged, isRepeated } of forgeries(fields, body)) {
          const changes = tryOut(name, forged);
          if (!changes) continue;
          const [own, others] = changes;
          // Unfair is a gain where the valid request pays: gold +50 instead of -100. Repeated
          // items may also not yield more, such as 20 instead of 10. Other forgeries may gain
          // more, since another id can rightly give more.
          const isUnfair = Object.entries(own).some(([key, gain]) => {
            const fair = honest[0][key] ?? 0;
            return gain > 0 && (fair < 0 || (isRepeated && gain > fair));
          });
          const isTheft = Object.values(others).some(change => change < 0);
          if (isUnfair || isTheft) faults.push([name, forged, own, others]);
        }
        // Sent only after all forgeries, because its changes last and would make `before`
        // outdated.
        const batch = client.send(name, body);
        if (batch.result) for (const { message } of messagesOf(batch)) look(message, featureOf(name));
        break;
      }
    }
  }
  expect(faults).toEqual([]);
  // Makes sure that most requests were tested at all.
  expect(reached.size).toBeGreaterThan(400);
});
