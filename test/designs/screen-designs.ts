import { readFileSync } from 'node:fs';
import { UIBase } from '#framework/ui/ui-base';
import type { ProxyClass } from '#framework/ui/ui-base-proxy';
import { UIMgr } from '#framework/ui/ui-mgr';
import { filesBelow } from '../../tools/files-below.mjs';
import { screensSettled } from '../headless/screens';

/** Designs that other tests open (login and guide), VIP screens in other colours, and a panel of extra VIP rewards. */
const others = /^ui:\/\/(登录|新手引导|马甲包\d?)\/|额外超级VIP_每日奖励$/;

/** Finds screen designs that no example opens, neither directly nor as a tab or panel. */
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
    // Not a mock: a mock would retain every view that it was called on.
    UIBase.prototype.initWrap = function (params) {
      opened.add(this.proxy.getUrl());
      return initWrap.call(this, params);
    };
  }

  /** Opens the tabs of the running screens that no example has shown yet. */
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
