import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Browser, chromium } from 'playwright-core';
import { findBrowser } from '../../tools/browser.mjs';

export function launchBrowser(): Promise<Browser> {
  const isRoot = process.getuid?.() === 0;
  return chromium.launch({ executablePath: findBrowser(), args: isRoot ? ['--no-sandbox'] : [], timeout: 0 });
}

/** Lets the next stand-in server start with an empty world. Returns a function that deletes the world. */
export function beginEmptyWorld(): () => void {
  const folder = mkdtempSync(join(tmpdir(), 'world-'));
  process.env.SANDBOX_STATE = join(folder, 'state.json');
  return () => rmSync(folder, { recursive: true });
}
