import { readFileSync } from 'node:fs';
import { UIBase } from '#framework/ui/ui-base';
import type { ProxyClass } from '#framework/ui/ui-base-proxy';
import { UIMgr } from '#framework/ui/ui-mgr';
import { filesBelow } from '../../tools/files-below.mjs';
import { screensSettled } from '../headless/screens';

/** Screens that tests of the login and the guide open, the VIP screen in other colours, and a panel of its extra privileges. */
const others = /^ui:\/\/(登录|新手引导|马甲包\d?)\/|额外超级VIP_每日奖励$/;

/** Finds designs whose screen no example opens, neither by itself nor as a tab or panel of another one. */
export class ScreenDesigns {
  private readonly ofScreens = new Set(
    filesBelow('src')
      .filter(file => file.endsWith('.ts'))
      .flatMap(
        file => readFileSync(`src/${file}`, 'utf8').match(/(?<=\bgetUrl\b[^']{0,40}')ui:[^']*/g) ?? [],
      ),
  );
  private readonly opened = new Set<string>();

  constructor() {
    const { opened } = this;
    const { initWrap } = UIBase.prototype;
    // A mock would keep every view that it was called on.
    UIBase.prototype.initWrap = function (params) {
      opened.add(this.proxy.getUrl());
      return initWrap.call(this, params);
    };
  }

  /** Switches to the tabs of the open screens that no example has shown yet. */
  async openTabs(): Promise<void> {
    for (const proxy of UIMgr.instance.getAllRunning()) {
      for (const [name, tab] of proxy.tmTab) {
        if (this.opened.has(tab.getUrl())) continue;
        proxy.switchTab(tab.constructor as ProxyClass, name.split(':')[1]);
        await screensSettled();
      }
    }
  }

  isUnopened(address: string): boolean {
    return this.ofScreens.has(address) && !this.opened.has(address) && !others.test(address);
  }
}
