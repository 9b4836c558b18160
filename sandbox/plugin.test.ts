/*
 * Starts the plugin in a separate Node process, outside the test runner, and waits for it to
 * report success.
 */
import { execFileSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, it } from 'vitest';

const folder = mkdtempSync(join(tmpdir(), 'sandbox-'));
afterAll(() => rmSync(folder, { recursive: true }));

/**
 * An emitter and an empty `use` are enough of a server for the plugin to open its transport.
 */
const start = `
  import { EventEmitter } from 'node:events';
  import { resolve } from 'node:path';
  import { createTypeScriptRunner } from './tools/typescript-runner.mjs';
  const { sandbox } = await createTypeScriptRunner().import(resolve('sandbox/plugin.ts'));
  const server = { httpServer: new EventEmitter(), middlewares: { use() {} }, config: { logger: console } };
  await sandbox().configurePreviewServer(server);
  console.log('open');
  process.exit();
`;

it("starts in plain Node, without modules that only the client's build can create", () => {
  // Its own state file keeps the run away from the usual one.
  const env = { ...process.env, SANDBOX_STATE: join(folder, 'state.json') };
  // Throws if the process ends with an error.
  const said = execFileSync('node', ['--input-type=module', '--eval', start], { env, encoding: 'utf8' });
  expect(said).toContain('open');
});
