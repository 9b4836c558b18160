/*
 * Compiles a small module in a separate Node process and checks that its stack trace points into
 * the TypeScript source.
 */
import { spawnSync } from 'node:child_process';
import { rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it } from 'vitest';

const source = `import type { Point } from '#platform/point';
export interface Shape {
  readonly corners: readonly Point[];
}
const files = import.meta.glob(
  './*.none',
  { eager: true, import: 'default' },
);

export function fail(): never {
  throw new Error(String(Object.keys(files).length));
}
`;

it('stack traces name the source line of a compiled module', () => {
  const file = join(tmpdir(), 'fail.ts');
  writeFileSync(file, source);
  // The relative import resolves from the working directory, which must be the project root.
  const script = `
    import { createTypeScriptRunner } from './tools/typescript-runner.mjs';
    const { fail } = await createTypeScriptRunner().import(${JSON.stringify(file)});
    try { fail(); } catch (error) { console.log(error.stack); }`;
  const { stdout } = spawnSync(process.execPath, ['--input-type=module', '-e', script], { encoding: 'utf8' });
  rmSync(file);
  expect(stdout).toContain('fail.ts:11:9)');
});
