import { expect, test } from 'vitest';
import type { Field } from '#framework/proto/field';
import type { RequestName } from '#framework/proto/messages';
import { rules } from './all-rules';
import { enterAsNewRole } from './test-client';
import { typeOf } from './wire';

/** Invalid values, each of which is put into every field. `undefined` leaves all fields out. */
const numbers = [undefined, -1, 2 ** 31 - 1, 2 ** 53];

function broken(type: ReturnType<typeof typeOf>, number: number | undefined): object {
  const brokenValue = ({ kind, typeName }: Field): unknown => {
    if (kind === 'message') return broken(typeOf(typeName as RequestName), number);
    if (kind === 'string') return String(number);
    return kind === 'bool' || kind === 'bytes' ? undefined : number;
  };
  const fields = number === undefined ? [] : type.fields;
  return Object.fromEntries(
    fields.map(field => [
      field.name,
      field.label === 'repeated' ? [brokenValue(field), brokenValue(field)] : brokenValue(field),
    ]),
  );
}

test('broken requests are refused or change nothing', () => {
  const failures: unknown[] = [];
  // Rules that run after each request have their own tests, and take longer than all requests together.
  const client = enterAsNewRole({
    rules: { ...rules, afterRequest: [] },
    log: (...values) => failures.push(values),
  });
  client.player.role.level = 200;
  const leaves = /^Cmd(PlayerLoginOut|GuildExit)ReqMsg$/;
  for (const name of Object.keys(rules.requests) as RequestName[]) {
    if (leaves.test(name)) continue;
    for (const number of numbers) client.send(name, broken(typeOf(name), number));
  }
  expect(failures).toEqual([]);
});
