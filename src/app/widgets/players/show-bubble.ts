import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';

/**
 * Sets the background of a chat bubble. The package `角色系统` must be loaded.
 *
 * @param icon - `icon` of the bubble's row in `ornamentRef`
 */
export function showBubble(holder: Component, icon: string): void {
  const name = `组件_${icon.split('.')[0]}`;
  const [old] = holder.children;
  if (old?.name === name) return;
  const sheet = FW.UIPackageMgr.createCom(`ui://角色系统/${name}`, 'pool');
  if (old?.name === 'temp') old.destroy();
  else if (old) FW.UIPackageMgr.deleteObject(old as Component);
  if (!sheet) return;
  sheet.name = name;
  holder.addChild(sheet);
  sheet.toFullCenterParent(holder);
}
