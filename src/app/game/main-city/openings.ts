import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { cityBuildings } from './buildings';

/** What has a building in the city or a key below it, by its name in the table of functions. */
const places = [
  ...cityBuildings.filter(({ looksOpen }) => !looksOpen).map(({ key }) => key),
  ...['神兽', '副本', '联盟'],
];

const closedPlaces = (): string[] =>
  places.filter(name => !DI.ModelMgr.ModelTask.checkOpenByKey(name, false));

/** Tells the player what has opened to him since he was last told. */
export class Openings {
  private closed = closedPlaces();

  tell(): void {
    const before = this.closed;
    this.closed = closedPlaces();
    const opened = before.filter(name => !this.closed.includes(name));
    if (opened.length) DI.showTip(StringUtil.format(FW.G_W('新开启：{0}'), opened.join('、')));
  }
}
