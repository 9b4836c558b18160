import { type Example, type Fill, isScreenExample, type OpenedExample } from '#design/example';
import type { Component } from '#platform/ui/component';
import { createObject } from '#platform/ui/factory';
import { root } from '#platform/ui/ui-root';

interface OpenedState {
  /** The component itself, or that of the screen. */
  component: Component;
  /** Whether it is a screen, opened by the game's screen manager. */
  isScreen: boolean;
  close(): Promise<void>;
}

export function statesOf(example: Example | OpenedExample | undefined): ('typical' | 'fullest')[] {
  return example?.fullest ? ['typical', 'fullest'] : ['typical'];
}

/** Opens a component or a screen in one of the states of its example. */
export async function openExample(
  address: string,
  example: Example | OpenedExample | undefined,
  state: 'typical' | 'fullest',
): Promise<OpenedState> {
  if (example && isScreenExample(example)) return openExampleScreen(example, state);
  const component = createObject(address)!;
  (example?.[state] as Fill | undefined)?.(component);
  return { component, isScreen: false, close: async () => component.destroy() };
}

async function openExampleScreen(
  { screen, prepare, ...states }: OpenedExample,
  state: 'typical' | 'fullest',
): Promise<OpenedState> {
  // Import the framework only for screens: components alone don't need it.
  const { UIProxyMgr } = await import('#framework/ui/ui-proxy-mgr');
  const { UIExtendMgr } = await import('#app/base/ui-extend-mgr');
  const { openScreen, screensSettled } = await import('./screens');
  UIExtendMgr.initUIExtend();
  prepare?.();
  root.fitDisplay();
  const proxy = UIProxyMgr.instance.proxyOf(screen);
  return {
    component: await openScreen(proxy, states[state]),
    isScreen: true,
    close: async () => {
      proxy.unload();
      await screensSettled();
    },
  };
}
