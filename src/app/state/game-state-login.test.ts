import { afterAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { setPage } from '#platform/host/newer-client';
import { GameStateMgr } from './game-state-mgr';

afterAll(() => vi.unstubAllGlobals());

it('restarts an outdated client when the player returns to the login, but not right after the start', async () => {
  const reload = vi.fn();
  vi.stubGlobal('location', { reload });
  const ask = vi.fn(async () => new Response('<script type="importmap">newer</script>'));
  vi.stubGlobal('fetch', ask);
  const document = { querySelector: () => ({ textContent: 'older' }), location: { pathname: '/' } };
  setPage(document as never);
  DI.CtrlMgr = { CtrlLogin: { login: { load: vi.fn() } } } as never;
  DI.Net = { netMgr: { onClose: vi.fn() } } as never;
  DI.GameStateMgr = GameStateMgr.instance;

  // The first entry only sets `isBack`, so nothing may be fetched yet.
  await DI.GameStateMgr.switchToLogin();
  expect(ask).not.toHaveBeenCalled();
  await DI.GameStateMgr.switchToLogin();
  // `enter` doesn't await the version check, so the reload can come after the switch has resolved.
  await vi.waitFor(() => expect(reload).toHaveBeenCalledOnce());
});
