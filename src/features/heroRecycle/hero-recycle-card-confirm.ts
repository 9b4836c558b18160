/*
 * Asks before a number of fragments is split and shows what they will give. The goods are the
 * table's amounts for one fragment times the count. Confirming only sends the request; the dialog
 * closes when the event for a finished split arrives.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { Utils } from '#app/utils/utils';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { List } from '#platform/ui/list';

type Fragments = readonly [refId: number, count: number];

/** Confirmation dialog before fragments of heroes are split. */
export class HeroRecycleCardConfirm extends GameLayerProxy<Fragments> {
  override getUIClass = () => LayerHeroRecycleCardConfirm;
  override getUrl = () => 'ui://武将回收/组件_将魂分解tips';
}

const enough = '#18bc1c';

class LayerHeroRecycleCardConfirm extends GameLayer<HeroRecycleCardConfirm> {
  override readonly closesForOthers = true;
  override readonly tables = ['monsterCardSplitRef'] as const;

  override init([refId, count]: Fragments): void {
    const { com } = this;
    const split = DI.Ref.RefMgrmonsterCardSplitRef.getRef('itemId', refId)?.split;
    if (!split) this.log('找不到武将碎片分解信息', refId);
    // Makes new objects, because the rows belong to the reference table and must keep the amount
    // for one fragment. With 4 souls each, 2 fragments show 8.
    const goods = (split ?? []).map(each => ({ ...each, number: each.number * count }));
    // Higher ids come first. Sorting in place is fine here, as `goods` is a new array.
    showGoods(
      com.tm('list_mid', List),
      goods.sort((left, right) => right.refId - left.refId),
    );
    this.describe(refId, count);
    com.tm('btn_cancel').setClick(this.unload, this);
    // Doesn't close the dialog, so it stays open if the split fails.
    com.tm('btn_split').setClick(() => DI.ModelMgr.ModelHero.CmdMonsterCardSplitReqMsg(refId, count));
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.HERO_CARD_SPLIT, this.unload);
  }

  private describe(refId: number, count: number): void {
    const row = DI.ModelMgr.ModelBag.getRefByRefId(refId);
    // Without a row there is no name to show, and the text of the layout stays.
    if (!row) return;
    const name = FW.G_W(row.name ?? '');
    // Added only if the name lacks it: 赵云 becomes 赵云碎片, while 赵云碎片 stays as it is.
    const suffix = FW.G_W('碎片');
    this.com.tm('lb_desc').text = StringUtil.format(
      FW.G_W('本次分解{0}个{1}可获得以下资源：'),
      coloured(`${count}`, enough),
      coloured(
        name.includes(suffix) ? name : name + suffix,
        Utils.getItemColor(row.order ?? row.initialStar ?? 1),
      ),
    );
  }
}

function coloured(text: string, colour: string | undefined): string {
  return colour ? `[color=${colour}]${text}[/color]` : text;
}
