/*
 * Presents one gained stratagem as a queued popup with its icon, name, battle effect and a sound,
 * and closes on a tap. The name comes from facts that `initAsync` loads ahead, so that `init` can
 * read them without waiting.
 */
import { DI } from '#app/controller/di';
import { QueuedLayer, QueuedLayerProxy } from '#app/game/tip/queued-layer';
import { factsOf, loadFacts } from '#app/widgets/goods/goods-facts';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import { skillText } from './ploy-texts';

/** Shows the stratagem from a finished lost chapter. */
export class SkyBookPloyIdentify extends QueuedLayerProxy<number> {
  override getUIClass = () => LayerSkyBookPloyIdentify;
  override getUrl = () => 'ui://天书/组件_天书_获得奇策';
}

class LayerSkyBookPloyIdentify extends QueuedLayer<SkyBookPloyIdentify> {
  override readonly tables = ['skillRef'] as const;

  override async initAsync(refId: number): Promise<void> {
    await super.initAsync(refId);
    // `factsOf` in `init` relies on this having finished.
    await loadFacts(refId);
  }

  override init(refId: number): void {
    const { com } = this;
    com.tm('com_icon', ViewGoods).updateByRefId(refId);
    com.tm('lb_name').text = FW.G_W(factsOf(refId).name);
    // The effect is the one at 0 stars, the first entry of the type's skills.
    com.tm('lb_desc').text = skillText(refId, 0);
    com.tmt('turn').play({ times: -1 });
    com.setClick(this.unload, this);
    DI.CtrlMgr.CtrlAudio.playSound('sound_reward');
  }
}
