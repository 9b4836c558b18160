import { DI } from '#app/controller/di';
import type { ServerRecord } from '#app/game/start-up/server-record';
import { EngineMain } from '#engine/engine-main';
import { ConnectState, SocketUtil } from '#framework/net/socket-util';
import { Task } from '#framework/task';
import { isPrivateAddress } from '#platform/host/private-address';

/** Milliseconds before the first attempt times out, and the maximum for later ones. */
const connectTime = 5000;
const maxConnectTimeout = 15_000;
/** Milliseconds before the next attempt if the socket could not even be created. */
const connectRetryDelay = 1000;

/**
 * Returns the URL of a game server. Logins must be encrypted, except to a server on this machine or in the developers'
 * private network. Browsers don't let secure pages connect to those without encryption.
 */
export function addressOf({ hosts, port }: ServerRecord): string {
  const { isWss } = DI.ModelMgr.ModelPublicData.serverBackstageData.serverGameConfig;
  const open = SocketUtil.getUrlByHost(hosts.host_default, port, false, '/server');
  const isOpen = isWss !== 1 && !EngineMain.isWebHttps && isPrivateAddress(open);
  return isOpen ? open : SocketUtil.getUrlByHost(hosts.host_default, port, true, '/server');
}

/** Tries to open a socket up to `attempts` times. Stops early when `isWanted` returns false. */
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
      const limit = Math.min(connectTime * opened, maxConnectTimeout);
      await Task.whileHidden.waitUntil(isDone, null, 10, limit);
    }
    if (isDone()) return;
  }
}
