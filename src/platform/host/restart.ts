import { findMiniGameHost } from './mini-game-host';

/** Starts the client anew, where the host allows it. */
export function restartClient(): void {
  const host = findMiniGameHost();
  if (!host) location.reload();
  else (host.restartMiniProgram ?? host.restartMiniProgramSync)?.call(host);
}

/** Ends the client, where the host allows it. */
export function endClient(): void {
  findMiniGameHost()?.exitMiniProgram?.();
}
