import { frames } from '#platform/time/time';
import type { Component } from '#platform/ui/component';
import { NetSocket } from '../net-socket';
import { showFailure } from '../show-failure';
import { buildView, nextFrame } from './pending-views';
import type { AnyView } from './ui-base';
import type { AnyProxy } from './ui-base-proxy';

/** Timeout for opening or closing one view in milliseconds, so that it can't block the other screens. */
const stepTimeout = 30_000;

/**
 * Creates the view of a proxy, without its component yet.
 *
 * @param room - the component that the view fills
 */
export function createView(proxy: AnyProxy, room: Component): AnyView {
  const view = new (proxy.getUIClass())() as AnyView;
  view.proxy = proxy;
  proxy.ui = view;
  view.container.toFullCenterParent(room);
  return view;
}

/**
 * Builds and enters a view. Returns whether that worked: after an error the view is removed and the player sees a
 * message.
 *
 * If the connection is restored meanwhile, the view's `reconnectOK` listeners are called at the end, since they were
 * added too late for the event.
 */
export async function openView(view: AnyView): Promise<boolean> {
  const { initParams } = view.proxy;
  const { msgEventProxy } = NetSocket;
  let isBack = false;
  const noteReturn = (): void => {
    isBack = true;
  };
  msgEventProxy.addListener('reconnectOK', view, noteReturn);
  try {
    const build = async (): Promise<void> => {
      await view.initWrap(initParams);
      await nextFrame();
      await view.enterWrap(initParams);
    };
    await buildView(() => withTimeout(view, build));
    msgEventProxy.removeListener('reconnectOK', view, noteReturn);
    if (isBack) msgEventProxy.executeFor(view, 'reconnectOK');
    return true;
  } catch (error) {
    // A half-built view often can't be closed without errors either. The first error says more.
    await endView(view);
    await showFailure('界面打开失败，请稍后再试');
    reportError(error);
    return false;
  }
}

/** Closes and destroys a view, even if its own methods throw. */
export async function closeView(view: AnyView): Promise<void> {
  for (const error of await endView(view)) reportError(error);
}

async function endView(view: AnyView): Promise<unknown[]> {
  const errors: unknown[] = [];
  for (const step of [view.exitWrap, view.releaseWrap]) {
    await withTimeout(view, () => step.call(view)).catch(error => errors.push(error));
  }
  view.destroy();
  return errors;
}

async function withTimeout(view: AnyView, step: () => Promise<void>): Promise<void> {
  let stopWaiting = (): void => {};
  const tooLate = new Promise<never>((_resolve, reject) => {
    const late = `${view.className} still waits after ${stepTimeout / 1000} s. Does it wait for another screen to open? That one waits for its turn.`;
    const timer = frames.after(stepTimeout, () => reject(new Error(late)));
    stopWaiting = () => timer.stop();
  });
  try {
    await Promise.race([step(), tooLate]);
  } finally {
    stopWaiting();
  }
}
