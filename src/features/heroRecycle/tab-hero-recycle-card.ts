import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { BAG_CLASSIFY_TYPE } from '#app/enum/goods';
import type { CmdItemVO } from '#app/generated/messages';
import { AmountSetter } from '#app/widgets/choices/amount-setter';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { DelayUtil } from '#framework/delay-util';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Tab to split fragments of heroes. */
export class HeroRecycleCard extends GameTabProxy {
  override getUIClass = () => TabHeroRecycleCard;
  override getUrl = () => 'ui://武将回收/组件_武将回收_碎片页';

  updateView(): void {
    if (this.ui?.isInit) this.ui.refresh();
  }
}

class TabHeroRecycleCard extends GameTab<HeroRecycleCard> {
  override readonly tables = ['monsterCardSplitRef'] as const;

  private fragments: readonly CmdItemVO[] = [];
  private chosenId: number | undefined;
  private amount!: AmountSetter;

  override init(): void {
    const { com } = this;
    this.amount = new AmountSetter(com.tm('com_amount', Component));
    com.tm('com_item', ViewGoods).showTips = true;
    com.tm('list', List).initVirtualList(this, this.showFragment, this.choose);
    com.tm('btn_split').setClick(this.split, this);
    this.refresh();
  }

  override enter(): void {
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', () =>
      DelayUtil.addDelayCallFunc(this.refresh, 'refresh', this),
    );
  }

  refresh(): void {
    const { ModelBag } = DI.ModelMgr;
    this.fragments = ModelBag.getBagDataByBagType(BAG_CLASSIFY_TYPE.HERO_DEBRIS_RECYCLE).filter(
      ({ itemRefId }) => DI.Ref.RefMgrmonsterCardSplitRef.getRef('itemId', itemRefId),
    );
    const isThere = this.fragments.some(({ itemRefId }) => itemRefId === this.chosenId);
    if (!isThere) this.chosenId = this.fragments[0]?.itemRefId;
    this.show();
  }

  private show(): void {
    const { com, fragments, chosenId } = this;
    const count = fragments.find(({ itemRefId }) => itemRefId === chosenId)?.count ?? 0;
    com.setSelectedPage('空', !fragments.length);
    com.tm('com_amount').visible = !!chosenId;
    com.tm('com_item').visible = !!chosenId;
    if (chosenId) com.tm('com_item', ViewGoods).updateByRefId(chosenId, count);
    this.amount.begin(count);
    com.tm('list', List).update(fragments);
  }

  private showFragment(_index: number, row: Component, { itemRefId, count }: CmdItemVO): void {
    row.tm('com_icon', ViewGoods).updateByRefId(itemRefId, count);
    row.setSelectedPage('选中', itemRefId === this.chosenId);
  }

  private choose(_index: number, _row: Component, { itemRefId }: CmdItemVO): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    this.chosenId = itemRefId;
    this.show();
  }

  private split(): void {
    if (this.chosenId) {
      DI.CtrlMgr.CtrlHeroRecycle!.HeroRecycleCardConfirm.load([this.chosenId, this.amount.amount]);
    } else {
      DI.showTipFW('没有可以分解的碎片');
    }
  }
}
