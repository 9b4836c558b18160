import { DI } from '#app/controller/di';
import { openWhenIdle } from '#app/widgets/when-idle';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { cityBuildings } from './buildings';

/** Names of all functions with a building in the city or a button below it. */
const functionNames = [
  ...cityBuildings.filter(({ looksOpen }) => !looksOpen).map(({ key }) => key),
  ...['神兽', '副本', '联盟'],
];

const isOpen = (name: string): boolean => !!DI.ModelMgr.ModelTask.checkOpenByKey(name, false);

/** Tells the player which functions were unlocked, once he is idle in the city. */
export class UnlockNotices {
  private closed = functionNames.filter(name => !isOpen(name));
  private unannounced: string[] = [];

  checkUnlocked(): void {
    const opened = this.closed.filter(isOpen);
    if (!opened.length) return;
    this.closed = this.closed.filter(name => !opened.includes(name));
    if (!this.unannounced.length) void openWhenIdle(() => this.announce());
    this.unannounced.push(...opened);
  }

  private announce(): void {
    DI.showTip(StringUtil.format(FW.G_W('新开启：{0}'), this.unannounced.join('、')));
    this.unannounced = [];
  }
}
