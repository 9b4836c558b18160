import type { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { jumpTarget } from '#app/game/system-task/jump-targets';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Component } from '#platform/ui/component';
import { screensSettled } from './screens';

/** Opens a screen, and gives what is seen of it. */
export async function openScreen(screen: AnyProxy, params?: unknown): Promise<Component> {
  screen.load(params);
  await screensSettled();
  return screen.ui!.com;
}

/** What is seen of an open screen, by its class name. */
export function screen(name: string): Component {
  return UIMgr.instance.getProxyByName(name)!.ui!.com;
}

/** Opens a function as its button does, whatever the player has reached. */
export async function openFunction(id: eCARD_FUNCTION_TYPE, parameter?: unknown): Promise<void> {
  await jumpTarget(id)!({ id: 0, parameter });
  await screensSettled();
}
