/*
 * Shows one tally, or one kind of tally, in a popup and leads from there to the other tally
 * screens. The parameters are first reduced to an optional record and a `refId`, so a kind without
 * a record appears at level 0. `show` fills in the view, then hands the record, the `refId` and
 * the number of random attributes to `setUpButtons`. Buttons that act on the tally itself also
 * close the popup, while the two previews of its kind leave it open.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { GoodsPopup } from '#app/game/bag/popups/goods-popup';
import type { CmdCatillaVO } from '#app/generated/messages';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { List } from '#platform/ui/list';
import type { CtrlCatilla } from './index';
import { showBaseAttributes, showRandomAttributes } from './show-tally';

/** Tally to show: its record, its unique id, or the `refId` of a kind. */
export interface CatillaInfoParams {
  vo?: CmdCatillaVO;
  uid?: Int64;
  refId?: number;
  /** Whether to show the buttons. */
  showBtn?: boolean;
  /** Hero whose screen the tally was opened from. */
  monsterUniqueId?: Int64;
}

/** Minimum level for a reset, which refunds the costs of the levels. */
const lowestToReset = 2;

/** Details of a tally, with buttons for all that can be done with it. */
export class CatillaInfo extends GameLayerProxy<CatillaInfoParams> {
  override getUIClass = () => LayerCatillaInfo;
  override getUrl = () => 'ui://虎符/组件_虎符_详情浮窗';
}

class LayerCatillaInfo extends GoodsPopup<CatillaInfoParams> {
  /**
   * The record's own `refId` wins over the passed one, so callers with a record or an id can omit
   * it. The result is 0 when neither gives a kind.
   */
  protected override refIdOf({ refId = 0, ...params }: CatillaInfoParams): number {
    return recordOf(params)?.refId ?? refId;
  }

  protected override show(): void {
    const { com, shown } = this;
    const { ModelCatilla } = DI.ModelMgr;
    const refId = this.refIdOf(shown);
    const record = recordOf(shown);
    const level = record?.intensify ?? 0;
    const { name, quality, actsOn } = factsOf(refId);
    const places = ModelCatilla.qualityOf(refId)?.refine ?? 0;
    com.tm('com_icon', ViewGoods).updateByRefId(refId, 0, 0, level);
    com.tm('lb_name').text = FW.G_W(name);
    // Qualities count from 1 and the controller's pages from 0: quality 3 selects index 2.
    com.setSelectedIndex('品质', quality - 1);
    com.tm('lb_type').text = FW.G_W(actsOn);
    showBaseAttributes(com.tm('list_base_pro', List), ModelCatilla.getBaseProps(refId, level));
    showRandomAttributes(com.tm('list_rand_pro', List), places, record?.refine?.item);
    for (const name of ['list_base_pro', 'list_rand_pro']) com.tm(name, List).fitContent();
    // The page name is joined from two flags: buttons but no random attributes gives '有按钮无随机属性'.
    // The view's page names have to match these four combinations exactly.
    com.setSelectedPage('按钮', `${shown.showBtn ? '有' : '无'}按钮${places ? '有' : '无'}随机属性`);
    this.setUpButtons(refId, record, places);
  }

  // ---- Buttons

  private setUpButtons(refId: number, record: CmdCatillaVO | undefined, places: number): void {
    const { com } = this;
    // Without a record, the tally counts as unworn, at level 0 and with id 0.
    const { intensify: level = 0, monsterId: wearer = 0, id: uid = 0 } = record ?? {};
    const canReset = level >= lowestToReset;
    com.tm('btn_up').text = FW.G_W(wearer ? '卸下' : '穿戴');
    com.tm('btn_split').text = FW.G_W(wearer ? '替换' : '分解');
    com.tm('btn_reset').grayed = !canReset;
    com.tm('btn_wash').grayed = !places;
    com.tm('btn_comp').visible = !!DI.ModelMgr.ModelCatilla.checkCanCompound(uid);

    const go = (open: (tallies: CtrlCatilla) => void) => {
      open(DI.CtrlMgr.CtrlCatilla!);
      this.unload();
    };
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlCatilla!.showCatillaPerfect({ vo: record, refId }));
    com.tm('btn_show').setClick(() => DI.CtrlMgr.CtrlCatilla!.showCatillaTypeShow(refId));
    com.tm('btn_comp').setClick(() => go(to => to.showCatillaCompound(uid)));
    com.tm('btn_strength').setClick(() => go(to => to.showCatillaIntensity(uid)));
    // A worn tally leads to its wearer's list instead, so dismantling is offered here only for an
    // unworn one.
    com
      .tm('btn_split')
      .setClick(() =>
        go(to => (wearer ? to.showCatillaList(wearer) : to.showCatillaSplit({ splitType: 1, uid }))),
      );
    // A grayed button still takes clicks, so the handler checks the condition again and tells the
    // player why nothing opens.
    com.tm('btn_reset').setClick(() => {
      if (canReset) go(to => to.showCatillaSplit({ splitType: 0, uid }));
      else DI.showTipFW('强化+2以上的虎符才能重置');
    });
    com.tm('btn_wash').setClick(() => {
      if (places) go(to => to.showCatillaRefine(uid));
      else DI.showTipFW('该品质虎符无法洗练');
    });
    com.tm('btn_up').setClick(() => {
      // Without a hero's id, the request takes the tally off. An unworn one isn't put on here: the
      // hero screen opens instead.
      if (wearer) void DI.ModelMgr.ModelCatilla.reqCatillaUpOrDown(uid);
      else DI.CtrlMgr.CtrlHero.heroMain.load();
      this.unload();
    });
  }
}

function recordOf({ vo, uid = 0 }: CatillaInfoParams): CmdCatillaVO | undefined {
  return vo ?? DI.CacheMgr.getCmdCatillaVO(uid);
}
