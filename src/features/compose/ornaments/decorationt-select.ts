import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { Toggle } from '#platform/ui/toggle';

/**
 * Purpose of the selection: 0 sells the ornaments in the bag, 1 uses them up in the workshop. Also the page of cType.
 */
export type ChoosePurpose = 0 | 1;
export const choosesMaterial: ChoosePurpose = 1;

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player has selected ornaments by their stars and qualities. */
    [DIEventType.DECORATION_SELECT_LIST]: [
      stars: readonly number[],
      qualities: readonly number[],
      purpose: ChoosePurpose,
    ];
  }
}

/** Values for both stars and qualities. */
const choices = [1, 2, 3];

/** The player selects ornaments by their stars and qualities. */
export class DecorationtSelect extends GameLayerProxy<ChoosePurpose> {
  override getUIClass = () => LayerDecorationtSelect;
  override getUrl = () => 'ui://装备天命工坊/组件_灵饰_快速选择';
}

class LayerDecorationtSelect extends GameLayer<DecorationtSelect> {
  override readonly closesForOthers = true;

  override init(purpose: ChoosePurpose): void {
    const { com } = this;
    const { chooseStarList = [], chooseQualityList = [] } = DI.ModelMgr.ModelDecoration;
    com.setSelectedIndex('cType', purpose);
    for (const choice of choices) {
      this.toggleOf(choice, 'star').selected = choice === 1 || chooseStarList.includes(choice);
      this.toggleOf(choice, 'quality').selected = choice === 1 || chooseQualityList.includes(choice);
    }
    com.tm('btn_sure').setClick(this.confirm, this);
    com.tm('btn_cancle').setClick(this.unload, this);
  }

  private toggleOf(choice: number, of: 'star' | 'quality'): Toggle {
    return this.com.tm2(`tg${choice - 1 + (of === 'star' ? 0 : choices.length)}`, Toggle);
  }

  private confirm(): void {
    const stars = choices.filter(choice => this.toggleOf(choice, 'star').selected);
    const qualities = choices.filter(choice => this.toggleOf(choice, 'quality').selected);
    Object.assign(DI.ModelMgr.ModelDecoration, { chooseStarList: stars, chooseQualityList: qualities });
    if (!stars.length) {
      DI.showTipFW('至少选择一种星级');
    } else if (!qualities.length) {
      DI.showTipFW('至少选择一种品质');
    } else {
      const { initParams: purpose } = this.proxy;
      this.unload();
      DI.DIEvent.dispatchEvent(DIEventType.DECORATION_SELECT_LIST, stars, qualities, purpose);
    }
  }
}
