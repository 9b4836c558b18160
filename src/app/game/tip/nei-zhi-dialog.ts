/*
 * Shows the announcement kept by `ModelNeiZhiTips` and offers a jump to the event. `initAsync`
 * looks up the jump id in the event's table, and `init` then fills in the texts and chooses the
 * page by whether an id was found.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';

/** Dialog with the server's last announcement of an event. */
export class NeiZhiDialog extends GameLayerProxy {
  override getUIClass = () => LayerNeiZhiDialog;
  override getUrl = () => 'ui://提示/组件_活动弹窗';
}

/** Row of the announcement in the event's table. */
interface NewsRow {
  refId: number;
  /** Jump to the announced event: an id of `getAwayRef`. */
  goto?: number;
}

class LayerNeiZhiDialog extends GameLayer<NeiZhiDialog> {
  /**
   * Stays undefined if the announcement names no table, the request brings no answer, or the
   * matching row has no `goto`.
   */
  private way: number | undefined;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    const { ModelAct, ModelNeiZhiTips } = DI.ModelMgr;
    const { activityId = '', jsonName = '', refId } = ModelNeiZhiTips.cmd ?? {};
    const answer = jsonName ? await ModelAct.cmdActivityJsonReqMsg(activityId, [jsonName]) : undefined;
    const rows = answer && ModelAct.getActivityRefByRefName<NewsRow>(jsonName, answer);
    this.way = rows?.find(row => row.refId === refId)?.goto;
  }

  override init(): void {
    const { name = '', desc = '' } = DI.ModelMgr.ModelNeiZhiTips.cmd ?? {};
    this.com.tm('title').text = name;
    this.com.tm('text_desc').text = desc;
    this.com.tm('btn_ok').setClick(this.unload, this);
    this.com.tm('btn_go').setClick(this.go, this);
    // An id of 0 counts as no destination, like undefined.
    this.com.setSelectedPage('前往', this.way ? '是' : '否');
  }

  private go(): void {
    // Closes the dialog first, so that it doesn't lie over the screen that the jump opens.
    this.unload();
    void DI.ModelMgr.ModelTask.openFuncByJumpId(this.way);
  }
}
