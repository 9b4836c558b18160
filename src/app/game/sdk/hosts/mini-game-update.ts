import { FW } from '#framework/fw';
import { endClient } from '#platform/host/restart';
import { ask, noTimeout } from '../ask';
import { type MiniGameApi, miniGameApi, type UpdateManager } from './mini-game-api';

const dialog = {
  title: '更新提示',
  cancelText: '取消',
  cancelColor: '#000000',
  confirmText: '确定',
  confirmColor: '#576B95',
} as const;

/** The host's way to newer versions; nothing where it has none. */
export function findUpdateManager(api: MiniGameApi = miniGameApi()): UpdateManager | undefined {
  const manager = api.getUpdateManager?.();
  if (!manager) FW.Log.error('版本过低,小游戏无法检查更新(基础库>=1.9.90)');
  return manager;
}

/** A new version is there: starts it if the player wants that. Gives whether he does. */
export async function offerUpdate(manager: UpdateManager): Promise<boolean> {
  const isWanted = await confirm('新版本已经准备好，是否重启应用?');
  if (isWanted) manager.applyUpdate();
  return isWanted;
}

/** A new version did not load: ends the client, which loads it at the next start, if the player wants that. */
export async function offerEnd(): Promise<boolean> {
  const isWanted = await confirm('新版本已经上线，请退出重启!');
  if (isWanted) endClient();
  return isWanted;
}

async function confirm(content: string): Promise<boolean> {
  const api = miniGameApi();
  const question = (success: (answer: { confirm?: boolean }) => void, fail: (error: unknown) => void) =>
    api.showModal?.({ ...dialog, content, success, fail });
  const answer = await ask(question, noTimeout).catch(() => undefined);
  return !!answer?.confirm;
}
