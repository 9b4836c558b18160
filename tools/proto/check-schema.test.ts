/*
 * Tests the schema checks with small made-up schemas, then has protoc compile the real files. The
 * first table varies only message names and their package, and the second covers enumerations,
 * fields and imports. Each case names a part of the expected message, as `toThrow` looks for a
 * substring. The last test reads the folder proto relative to the working directory.
 */
import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { devNull } from 'node:os';
import { expect, test } from 'vitest';
import { checkSchema } from './check-schema.mjs';

/**
 * A request together with its answer, so that a case doesn't also fail for a missing partner.
 */
const pair = (stem: string): string[] => [`Cmd${stem}ReqMsg`, `Cmd${stem}RspMsg`];

// Aa and BB collide because 65 * 31 + 97 and 66 * 31 + 66 are both 2112. A case without a
// complaint must pass, and `owner` is the package of all its messages.
test.each<[what: string, names: string[], complaint: string | undefined, owner?: string]>([
  [
    'a request with its answer, a broadcast and a push',
    [...pair('A'), 'CmdPayBC', 'CmdA_Key', 'CmdA', 'CmdACacheAppMsg'],
    undefined,
  ],
  ['two messages with the same id', [...pair('Aa'), ...pair('BB')], 'Aa and BB share the message id 2112'],
  ['a request without an answer', ['CmdAReqMsg'], 'CmdAReqMsg has no answer'],
  ['a request that would pass for a broadcast', pair('ABCD'), 'CmdABCDReqMsg would pass for a broadcast'],
  [
    'a push without a key record',
    ['CmdA', 'CmdACacheAppMsg'],
    'CmdACacheAppMsg needs CmdA and its key record',
  ],
  ['a name in two packages', ['CmdA', 'CmdA'], 'CmdA is declared in two packages'],
  ['a request of no package', pair('A'), 'CmdAReqMsg is in no package', ''],
])('checkSchema: %s', (_what, names, complaint, owner = 'g') => {
  // These messages have no fields or file, so the checks of imports find nothing to follow.
  const check = () => checkSchema({ messages: names.map(name => ({ name, package: owner })) });
  if (complaint) expect(check).toThrow(complaint);
  else expect(check).not.toThrow();
});

test.each<[what: string, schema: object, complaint: string]>([
  [
    'a member called like another',
    {
      enumerations: [
        { name: 'A', members: [['x', 1]] },
        { name: 'B', members: [['x', 1]] },
      ],
    },
    'x of B has a namesake: call it B__x',
  ],
  [
    'a record of another file',
    {
      messages: [
        { name: 'CmdA', file: 'a.proto', package: 'g' },
        { name: 'CmdB', file: 'b.proto', package: 'g', fields: [{ type: 'CmdA' }] },
      ],
      imports: new Map([
        ['a.proto', []],
        ['b.proto', []],
      ]),
    },
    'b.proto lacks: import "a.proto";',
  ],
  [
    'a record of another package',
    {
      messages: [
        { name: 'CmdA', file: 'a.proto', package: 'g' },
        { name: 'CmdB', file: 'b.proto', package: 'gc', fields: [{ type: 'CmdA' }] },
      ],
    },
    'CmdB uses CmdA of another package',
  ],
  [
    'an import of a missing file',
    { imports: new Map([['a.proto', ['b.proto']]]) },
    'a.proto imports b.proto, which does not exist',
  ],
  [
    'files that import each other',
    {
      imports: new Map([
        ['a.proto', ['b.proto']],
        ['b.proto', ['a.proto']],
      ]),
    },
    'a.proto imports itself, by way of others',
  ],
])("protoc's rules reject %s", (_what, schema, complaint) => {
  // The empty list stands in for cases that give no messages, since `checkSchema` always reads
  // them.
  expect(() => checkSchema({ messages: [], ...schema })).toThrow(complaint);
});

// `error` is set when the program can't be started, so the test is skipped on machines without
// protoc.
test.skipIf(spawnSync('protoc', ['--version']).error)('protoc compiles the schema', () => {
  const files = readdirSync('proto', { recursive: true, encoding: 'utf8' }).filter(file =>
    file.endsWith('.proto'),
  );
  // The file names are relative to the folder given with -I. The compiled result is discarded, as
  // only the exit status matters.
  const { status, stderr } = spawnSync('protoc', ['-I', 'proto', '-o', devNull, ...files], {
    encoding: 'utf8',
  });
  // Shows protoc's own complaints when the status isn't 0.
  expect(status, stderr).toBe(0);
});
