/*
 * Checks what `wxCheckForUpdate` of `WxSdkBase` resolves to: `null` lets the start go on, and a
 * text stops it. Each case fakes the host's update manager and the player's answer to the dialog,
 * then compares the reason, the number of applied updates and whether the client was closed.
 */
import { expect, it, vi } from 'vitest';
import { Log } from '#framework/log';
import { clock } from '#test/headless/clock';
import type { UpdateManager } from './mini-game-api';
import { WxSdkBase } from './wx-sdk-base';

for (const method of ['log', 'error'] as const) vi.spyOn(Log.instance, method).mockImplementation(() => {});

const applyUpdate = vi.fn();
const never = () => {};
/**
 * Registers listeners but never calls them. Each case replaces at most one registration, so `{}`
 * stands for a silent host.
 */
const base: UpdateManager = {
  onCheckForUpdate: never,
  onUpdateReady: never,
  onUpdateFailed: never,
  applyUpdate,
};
const ready: Partial<UpdateManager> = { onUpdateReady: tell => tell() };
const failed: Partial<UpdateManager> = { onUpdateFailed: tell => tell() };

it.each([
  ['has nothing new', { onCheckForUpdate: tell => tell({ hasUpdate: false }) }, true, null, 0],
  ['has a new version that the player wants', ready, true, 'fail, need update', 1],
  ['has one that he does not want', ready, false, null, 0],
  ['could not load one, and he ends the game', failed, true, 'fail, onUpdateFailed', 0],
  ['says nothing', {}, true, null, 0],
] as [string, Partial<UpdateManager>, boolean, string | null, number][])(
  'the start goes on or not when the host %s',
  async (_case, manager, confirm, reason, updates) => {
    // The mock is shared by all cases, so calls from an earlier one would be counted.
    applyUpdate.mockClear();
    const exitMiniProgram = vi.fn();
    vi.stubGlobal('wx', {
      getSystemInfoSync: () => ({}),
      getUpdateManager: () => ({ ...base, ...manager }),
      showModal: ({ success }: { success(answer: object): void }) => success({ confirm }),
      exitMiniProgram,
    });
    // Not awaited yet: with a silent host nothing happens until the clock below has moved on.
    const check = new WxSdkBase().wxCheckForUpdate();
    await clock.pass(11_000, 1000);
    expect([await check, applyUpdate.mock.calls.length]).toEqual([reason, updates]);
    expect(exitMiniProgram).toHaveBeenCalledTimes(Number(reason === 'fail, onUpdateFailed'));
  },
);
