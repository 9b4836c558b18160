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

/** Returns the host's update manager, or `undefined` if its version is too old. */
export function findUpdateManager(api: MiniGameApi = miniGameApi()): UpdateManager | undefined {
  const manager = api.getUpdateManager?.();
  if (!manager) FW.Log.error('版本过低,小游戏无法检查更新(基础库>=1.9.90)');
  return manager;
}

/** Asks whether to restart with the new version. Returns the answer. */
export async function offerUpdate(manager: UpdateManager): Promise<boolean> {
  const isWanted = await confirm('新版本已经准备好，是否重启应用?');
  if (isWanted) manager.applyUpdate();
  return isWanted;
}

/**
 * Called when a new version failed to load. Asks whether to close the client, which loads it at the next start. Returns
 * the answer.
 */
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
