import type { OpenedExample } from '#design/example';
import { FW } from '#framework/fw';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { UIMgr } from '#framework/ui/ui-mgr';
import { UIProxyMgr } from '#framework/ui/ui-proxy-mgr';
import { frames } from '#platform/time/time';
import { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';
import { root } from '#platform/ui/ui-root';
import legion from '../../ui/示例/组件_军团.example';
import caravan from '../../ui/示例/组件_商队补给.example';
import drawTask from '../../ui/示例/组件_抽奖任务.example';
import { countLeftovers } from '../headless/leftovers';
import type { Display } from './display';

/** Designs that every player has loaded before opening a screen: the login and the bars around the city. */
const seenBefore = [
  'ui://登录/组件_登录_主界面',
  'ui://主界面/组件_上UI_角色资源',
  'ui://主界面/组件_右上UI_功能',
  'ui://主界面/组件_下UI_功能',
  'ui://主界面/组件_下UI_聊天',
];

/** Shows the screens that precede every other, and loads the package of the measured ones. */
export async function prepareScreens(display: Display): Promise<void> {
  for (const address of seenBefore) {
    const seen = await display.whileLoading(FW.UIPackageMgr.createComAsync(address));
    root.addChild(seen!);
    display.frame();
    FW.UIPackageMgr.deleteObject(seen);
  }
  await display.whileLoading(FW.UIPackageMgr.loadByPkgNameAsync('示例'));
}

/** Opens a full screen and draws its first frame. */
export async function openScreen(display: Display): Promise<void> {
  await open(legion);
  display.frame();
}

/** Number of objects in the open screen. Counting creates those on hidden pages, too. */
export async function countObjectsOfScreen(): Promise<number> {
  return countObjects(UIProxyMgr.instance.proxyOf(legion.screen).ui!.com);
}

export async function closeScreen(): Promise<void> {
  await close(UIProxyMgr.instance.proxyOf(legion.screen));
}

/** Opens and closes several screens in rotation. Returns counts of what they could leave behind. */
export async function openAndClose(display: Display, rounds: number): Promise<Record<string, number>> {
  const screens = [legion, drawTask, caravan];
  for (let round = 0; round < rounds; round++) {
    const proxy = await open(screens[round % screens.length]);
    display.frame();
    await close(proxy);
    await display.rest();
  }
  // Lets pending animations end.
  for (let frame = 0; frame < 60; frame++) frames.turn(16);
  return { ...countLeftovers(), textures: display.textures };
}

async function open(example: OpenedExample): Promise<AnyProxy> {
  const proxy = UIProxyMgr.instance.proxyOf(example.screen);
  proxy.load(example.fullest ?? example.typical);
  await screensSettled();
  return proxy;
}

async function close(proxy: AnyProxy): Promise<void> {
  proxy.unload();
  await screensSettled();
}

/** Runs frames without drawing until no screen is opening or closing. */
async function screensSettled(): Promise<void> {
  const manager = UIMgr.instance;
  while (true) {
    frames.turn(16);
    // Most waits are for promises only. A browser task would take longer, as other tasks run first.
    for (let turn = 0; turn < 100; turn++) await undefined;
    if (!manager.isWorking() && !manager.taskQueue.getIsRunning()) return;
    await scheduler.postTask(() => {});
  }
}

function countObjects(object: UIObject): number {
  const children = object instanceof Component ? object.children : [];
  return children.reduce((sum, child) => sum + countObjects(child), 1);
}
