import { findMiniGameHost, type MiniGameHost } from './mini-game-host';

/** Starts the client anew, where the host allows it. Meituan does that by an object beside the one of WeChat. */
export function restartClient(): void {
  const { mt } = globalThis as { mt?: MiniGameHost };
  const host = mt ?? findMiniGameHost();
  if (!host) location.reload();
  else (host.restartMiniProgram ?? host.restartMiniProgramSync)?.call(host);
}

/** Ends the client, where the host allows it. */
export function endClient(): void {
  findMiniGameHost()?.exitMiniProgram?.();
}
