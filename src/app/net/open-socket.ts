import { DI } from '#app/controller/di';
import type { ServerRecord } from '#app/game/start-up/server-record';
import { EngineMain } from '#engine/engine-main';
import { ConnectState, SocketUtil } from '#framework/net/socket-util';
import { Task } from '#framework/task';
import { isPrivateAddress } from '#platform/host/private-address';

/** Milliseconds that the first attempt may take, and any at most. */
const connectTime = 5000;
const connectTimeout = 15_000;
/** Pause after a socket that could not even be made. */
const connectRetryDelay = 1000;

/**
 * Where a game server is reached. A login must not travel where others can read it: only a server on this machine, or
 * one of the makers' own network, may do without encryption. Browsers don't let secure pages connect to those.
 */
export function addressOf({ hosts, port }: ServerRecord): string {
  const { isWss } = DI.ModelMgr.ModelPublicData.serverBackstageData.serverGameConfig;
  const open = SocketUtil.getUrlByHost(hosts.host_default, port, false, '/server');
  const isOpen = isWss !== 1 && !EngineMain.isWebHttps && isPrivateAddress(open);
  return isOpen ? open : SocketUtil.getUrlByHost(hosts.host_default, port, true, '/server');
}

/** Opens a socket, in up to so many attempts. Ends early when it is not wanted any more. */
export async function openSocket(
  socket: SocketUtil,
  attempts: number,
  isWanted: () => boolean,
): Promise<void> {
  const isDone = () => socket.connected || !isWanted();
  let opened = 0;
  let failed = 0;
  while (opened < attempts && failed < attempts) {
    await socket.tryCloseSocket();
    if (!isWanted()) return;
    if (socket.connect()() === ConnectState.notCreated) {
      socket.error(`第${++failed}次连接socket异常...${socket.socketName}`);
      await Task.whileHidden.delay(connectRetryDelay);
    } else {
      socket.log(`第${++opened}次连接socket...${socket.socketName}`);
      const limit = Math.min(connectTime * opened, connectTimeout);
      await Task.whileHidden.waitUntil(isDone, null, 10, limit);
    }
    if (isDone()) return;
  }
}
