import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { Label } from '#platform/ui/label';
import { type Asked, LayerQuestion, QuestionProxy } from '../wheels/question';

interface Missing extends Asked {
  /** Missing item, the number that is missing, and their price in diamonds. */
  itemRefId: number;
  count: number;
  price: number;
}

/** Asks whether to pay diamonds for missing keys. */
export class QianKunPocketCostTips extends QuestionProxy<Missing> {
  override getUIClass = () => LayerQianKunPocketCostTips;
  override getUrl = () => 'ui://乾坤探宝/组件_乾坤探宝_元宝提示';
}

class LayerQianKunPocketCostTips extends LayerQuestion<Missing> {
  override init(missing: Missing): void {
    super.init(missing);
    const { itemRefId, count, price } = missing;
    this.com
      .tm('text_tips', Label)
      .setVar('item', FW.G_W(DI.Ref.getItemNameById(itemRefId)))
      .setVar('price', price)
      .setVar('count', count)
      .flushVars();
  }
}
