import { frames } from '#platform/time/time';
import type { Component } from '#platform/ui/component';
import { NetSocket } from '../net-socket';
import { showFailure } from '../show-failure';
import { buildView, takeTime } from './pending-views';
import type { AnyView } from './ui-base';
import type { AnyProxy } from './ui-base-proxy';

/** No screen may keep the others waiting for longer than this, in milliseconds. */
const stepTimeout = 30_000;

/** The view of a proxy, empty yet, as large as the component that it stands in. */
export function createView(proxy: AnyProxy, room: Component): AnyView {
  const view = new (proxy.getUIClass())() as AnyView;
  view.proxy = proxy;
  proxy.ui = view;
  view.container.toFullCenterParent(room);
  return view;
}

/**
 * Lets a view build itself and begin. Gives whether it did: one that fails is taken off the screen again, and the
 * player is told. A lost connection may come back meanwhile: the view hears of it as soon as it listens.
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
      await takeTime();
      await view.enterWrap(initParams);
    };
    await buildView(() => inTime(view, build));
    msgEventProxy.removeListener('reconnectOK', view, noteReturn);
    if (isBack) msgEventProxy.executeFor(view, 'reconnectOK');
    return true;
  } catch (error) {
    // What is half built often can't end properly either. The first failure says more.
    await endView(view);
    await showFailure('界面打开失败，请稍后再试');
    reportError(error);
    return false;
  }
}

/** Ends a view and takes it off the screen, whatever fails meanwhile. */
export async function closeView(view: AnyView): Promise<void> {
  for (const error of await endView(view)) reportError(error);
}

async function endView(view: AnyView): Promise<unknown[]> {
  const errors: unknown[] = [];
  for (const step of [view.exitWrap, view.releaseWrap]) {
    await inTime(view, () => step.call(view)).catch(error => errors.push(error));
  }
  view.destroy();
  return errors;
}

async function inTime(view: AnyView, step: () => Promise<void>): Promise<void> {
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
