import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { type Drawn, DrawnProxy, LayerDrawn } from '../wheels/drawn';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player wants to draw as often as he just did. */
    [DIEventType.QIANKUN_LOOTAGAIN]: [drawn: Drawn];
  }
}

/** What was found on the board. */
export class QianKunPocketRewardGet extends DrawnProxy {
  override getUIClass = () => LayerQianKunPocketRewardGet;
  override getUrl = () => 'ui://乾坤探宝/组件_恭喜获得';
}

const goodsInRow = 4;
const [fewestRows, mostRows] = [2, 4];
/** How much of the next row is seen, so that players know of it. */
const peek = 64;

class LayerQianKunPocketRewardGet extends LayerDrawn {
  override openEffectName = 'LayerQianKunPocketRewardGet';

  override init(drawn: Drawn): void {
    super.init(drawn);
    const rows = Math.ceil(drawn.tlCmdGoods.length / goodsInRow);
    this.com.setSelectedPage('行数', String(Math.min(Math.max(rows, fewestRows), mostRows)));
    if (rows > mostRows) this.com.tm('list').height += peek;
  }

  protected drawAgain(drawn: Drawn): void {
    DI.DIEvent.dispatchEvent(DIEventType.QIANKUN_LOOTAGAIN, drawn);
  }
}
