/*
 * Shows one of two sets of texts, chosen by the event's model, with the picture that the event
 * brings along. The button reports the event and closes the dialog. The report carries no id,
 * since there is nothing to choose here.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { ExpeditionGridEvent } from '#app/enum/expedition';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { type EventPlace, reportEvent } from './event-place';

/** Dialog of a spring, which heals the team, or of a shrine, which gives a reward. */
export class ExpeditionEvenST extends GameLayerProxy<EventPlace> {
  override getUIClass = () => LayerExpeditionEvenST;
  override getUrl = () => 'ui://将军远征/组件_将军远征_休整';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

const spring = {
  name: '灵泉',
  desc: '泉水清冽，饮之可愈百伤。全军恢复生命，阵亡的武将也会归队。',
  use: '饮泉',
};
const shrine = {
  name: '神祠',
  desc: '香火未断，神明仍在。焚香一拜，可得神祠所藏之物。',
  use: '焚香',
};

class LayerExpeditionEvenST extends GameLayer<ExpeditionEvenST> {
  override readonly closesForOthers = true;

  override init([, , { model, aniUrl }]: EventPlace): void {
    const { com } = this;
    // Every model other than `hospital` gets the shrine's texts, so a further kind of place would
    // need its own case here.
    const { name, desc, use } = model === ExpeditionGridEvent.hospital ? spring : shrine;
    com.tm('img_place').icon = aniUrl;
    com.tm('lb_name').text = FW.G_W(name);
    com.tm('lb_desc').text = FW.G_W(desc);
    com.tm('btn_use').text = FW.G_W(use);
    com.tm('btn_use').setClick(() => {
      void reportEvent(this.proxy.initParams);
      this.unload();
    });
  }
}
