import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { type Drawn, DrawnProxy, LayerDrawn } from '../wheels/drawn';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player wants to repeat the same number of draws. */
    [DIEventType.QIANKUN_LOOTAGAIN]: [drawn: Drawn];
  }
}

/** Prizes of one or several draws. */
export class QianKunPocketRewardGet extends DrawnProxy {
  override getUIClass = () => LayerQianKunPocketRewardGet;
  override getUrl = () => 'ui://乾坤探宝/组件_恭喜获得';
}

const goodsInRow = 4;
const [minRows, maxRows] = [2, 4];
/** Visible part of the next row, in pixels. It shows that the list can be scrolled. */
const peek = 64;

class LayerQianKunPocketRewardGet extends LayerDrawn {
  override openEffectName = 'LayerQianKunPocketRewardGet';

  override init(drawn: Drawn): void {
    super.init(drawn);
    const rows = Math.ceil(drawn.tlCmdGoods.length / goodsInRow);
    this.com.setSelectedPage('行数', String(Math.min(Math.max(rows, minRows), maxRows)));
    if (rows > maxRows) this.com.tm('list').height += peek;
  }

  protected drawAgain(drawn: Drawn): void {
    DI.DIEvent.dispatchEvent(DIEventType.QIANKUN_LOOTAGAIN, drawn);
  }
}
