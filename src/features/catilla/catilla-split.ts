/*
 * Asks the player to confirm a dismantling or a reset, and shows the goods that come back.
 * `initAsync` fetches the preview into `goods`, and `init` draws it, so the first must finish
 * before the second runs. Nothing is given up until the player confirms; only then does `split`
 * send the actual request.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { List } from '#platform/ui/list';

export interface CatillaSplitParams {
  /** 1 dismantles the tally, 0 resets its level. */
  splitType: 0 | 1;
  uid: Int64;
}

/**
 * Indexed by `splitType`, so the order matters: 0 is the reset and 1 the dismantling.
 */
const texts = [
  { title: '虎符重置', desc: '重置后虎符回到未强化时，并返还以下材料' },
  { title: '虎符分解', desc: '分解后虎符消失，并返还以下材料' },
];

/** Previews what the player gets back for a tally, before it is dismantled or reset. */
export class CatillaSplit extends GameLayerProxy<CatillaSplitParams> {
  override getUIClass = () => LayerCatillaSplit;
  override getUrl = () => 'ui://虎符/组件_虎符_返还';
}

class LayerCatillaSplit extends GameLayer<CatillaSplit> {
  override readonly closesForOthers = true;

  /**
   * Stays `undefined` if the preview brings no answer, which makes `init` close the window.
   */
  private goods: readonly Goods[] | undefined;

  override async initAsync(params: CatillaSplitParams): Promise<void> {
    await super.initAsync(params);
    const { ModelCatilla } = DI.ModelMgr;
    const ids = [params.uid];
    this.goods = await (params.splitType
      ? ModelCatilla.reqCatillaSpiltViewReqMsg(ids)
      : ModelCatilla.reqCatillaResetViewReqMsg(ids));
  }

  override init({ splitType, uid }: CatillaSplitParams): void {
    const { com } = this;
    // The window needs the preview: without it the player can't decide.
    if (!this.goods) {
      this.unload();
      return;
    }
    const { title, desc } = texts[splitType];
    com.tm('title').text = FW.G_W(title);
    com.tm('lb_desc').text = FW.G_W(desc);
    showGoods(com.tm('list', List), this.goods);
    com.tm('btn_cancel').setClick(this.unload, this);
    com.tm('btn_sure').setClick(() => {
      // Not awaited: the window closes at once, and the rewards appear when the answer arrives.
      void split(splitType, uid);
      this.unload();
    });
  }
}

async function split(splitType: 0 | 1, uid: Int64): Promise<void> {
  const { ModelCatilla } = DI.ModelMgr;
  const request = splitType
    ? ModelCatilla.reqCatillaSplitReqMsg([uid])
    : ModelCatilla.reqCatillaResetReqMsg([uid]);
  DI.CtrlMgr.CtrlTip.showRewardGet(await request);
}
