/*
 * Sends the chosen number of fragments to be split. Once the server accepts, the dialog closes and
 * the result opens with the server's answer.
 */
import { DI } from '#app/controller/di';
import { AmountPanel, AmountPanelProxy } from '#app/game/bag/amount-panel';
import { splitResult } from '#app/game/bag/split-result';
import { RequestImmortalsFragmentSplit } from '#app/generated/requests';

/** Dialog that splits fragments of divine weapons. */
export class BagImmortalsSplit extends AmountPanelProxy {
  override getUIClass = () => LayerBagImmortalsSplit;
}

class LayerBagImmortalsSplit extends AmountPanel {
  protected override readonly title = '分解碎片';
  protected override readonly action = '分解';

  protected override async confirm(num: number): Promise<void> {
    const answer = await DI.Net.send(new RequestImmortalsFragmentSplit({ itemRefId: this.refId, num }));
    // After a refusal the dialog stays open, so the player can change the number or try again.
    if (!answer) return;
    this.unload();
    splitResult.load(answer);
  }
}
