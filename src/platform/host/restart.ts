import { findMiniGameHost, type MiniGameHost } from './mini-game-host';

/** Restarts the client, if the host allows it. Meituan has its own object for that beside WeChat's. */
export function restartClient(): void {
  const { mt } = globalThis as { mt?: MiniGameHost };
  const host = mt ?? findMiniGameHost();
  if (!host) location.reload();
  else (host.restartMiniProgram ?? host.restartMiniProgramSync)?.call(host);
}

/** Closes the client, if the host allows it. */
export function endClient(): void {
  findMiniGameHost()?.exitMiniProgram?.();
}
