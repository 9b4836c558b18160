import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { TestProject } from 'vitest/node';
import { buildClient } from './built-client';

declare module 'vitest' {
  interface ProvidedContext {
    /** Folder of the built client that all flows use. */
    client: string;
  }
}

/** Builds the client before the first test. */
export default async function setup(project: TestProject): Promise<() => void> {
  const folder = mkdtempSync(join(tmpdir(), 'client-'));
  await buildClient(folder);
  project.provide('client', folder);
  return () => rmSync(folder, { recursive: true });
}
