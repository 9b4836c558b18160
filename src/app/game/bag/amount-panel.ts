import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import { AmountSetter } from '#app/widgets/choices/amount-setter';
import { factsOf, fullNameOf, loadFacts } from '#app/widgets/goods/goods-facts';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import { Label } from '#platform/ui/label';
import { showCell } from './item-cell';

/** Goods for an `AmountPanel`. `number` is the maximum amount that the player can choose. */
export interface ItemAction {
  refId: number;
  number: number;
}

export interface ItemActionParams {
  cmdItem: ItemAction;
}

/** Popup in which the player chooses an amount of some goods to use, sell, exchange or compose. */
export abstract class AmountPanelProxy extends GameLayerProxy<ItemActionParams> {
  override getUrl() {
    return 'ui://背包/组件_道具_数量';
  }
}

export abstract class AmountPanel extends GameLayer<AmountPanelProxy> {
  protected refId = 0;
  private setter!: AmountSetter;

  // ---- For subclasses

  protected abstract readonly title: string;
  /** Label of the confirm button. */
  protected abstract readonly action: string;

  /** Carries out the action for the chosen amount. The confirm button is disabled until the promise resolves. */
  protected abstract confirm(count: number): Promise<unknown>;

  /** Goods that the player gets for each piece. */
  protected yieldPerPiece(): readonly Goods[] {
    return [];
  }

  /** Goods that one action costs, if it costs more than one piece of the chosen goods. */
  protected costPerPiece(): readonly Goods[] {
    return [];
  }

  /** Initially chosen amount. Default: the maximum. */
  protected initialAmount(most: number): number {
    return most;
  }

  // ---- The popup

  override async initAsync(params: ItemActionParams): Promise<void> {
    await super.initAsync(params);
    await loadFacts(params.cmdItem.refId);
  }

  override init({ cmdItem: { refId, number } }: ItemActionParams): void {
    const { com } = this;
    const facts = factsOf(refId);
    const owned = DI.ModelMgr.ModelBag.getBagItemNum(refId);
    this.refId = refId;
    showCell(com, refId, facts);
    com.tm('title').text = FW.G_W(this.title);
    com.tm('lb_name').text = FW.G_W(facts.name);
    com.tm('lb_have', Label).setVar('num', BigNum.shortNumNew(owned)).flushVars();
    com.tm('btn_ok').text = FW.G_W(this.action);
    com.tm('btn_ok').setClick(this.act, this);
    this.setter = new AmountSetter(com, () => {
      this.showCost();
      this.showYield();
    });
    this.setter.begin(number, this.initialAmount(number));
  }

  private showCost(): void {
    const cost = this.costPerPiece().map(
      ({ refId, number }) => BigNum.shortNumNew(number * this.setter.amount) + fullNameOf(refId),
    );
    this.com.setSelectedPage('消耗', cost.length > 0);
    this.com.tm('lb_cost').text = FW.G_W('消耗') + cost.join('、');
  }

  private showYield(): void {
    const [gain] = this.yieldPerPiece();
    this.com.setSelectedPage('所得', !!gain);
    if (!gain) return;
    this.com.tm('icon_yield').icon = DI.ModelMgr.ModelBag.getResIconById(gain.refId);
    this.com.tm('lb_yield').text = BigNum.shortNumNew(gain.number * this.setter.amount);
  }

  private async act(): Promise<void> {
    const button = this.com.tm('btn_ok');
    button.enabled = false;
    await this.confirm(this.setter.amount);
    if (this.isValid) button.enabled = true;
  }
}
