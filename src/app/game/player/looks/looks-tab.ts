import { GameTab, type GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import type { ORNAMENT_TYPE } from '#app/enum/ornament';
import type { RefRow } from '#app/ref/ref-rows';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

export type Look = RefRow<'ornamentRef'>;

/** Whatever is only lent may end at any time. */
const refreshTime = 5000;

/**
 * A page of the dressing room: the looks of one kind that the player has, and those that he may get. He chooses one and
 * puts it on.
 */
export abstract class LooksTab extends GameTab<GameTabProxy> {
  override readonly tables: GameTab['tables'] = ['ornamentRef'];

  protected abstract readonly kind: ORNAMENT_TYPE;
  /** What a player is told who has chosen nothing. */
  protected readonly requestToChoose: string = '';
  /** The chosen one; 0 as long as there is none. */
  protected _curSelect = 0;

  protected get _list(): List {
    return this.com.tm('list', List);
  }

  override init(): void {
    this._list.initVirtualList(this, this.renderListItem, this.onClickItem);
  }

  override enter(): void {
    this.updateList();
    this.listen(DI.CacheMgr.updated, 'CmdPlayerVO', this.updateList);
    this.listen(DI.CacheMgr.changed, 'CmdOrnamentVO', this.updateList);
    this.toolSet.addTimer(refreshTime, this.updateList, this);
  }

  /** Lists what the player has before what he may get. One of them is always chosen, at first what he wears. */
  protected updateList(): void {
    const { ModelPlayerHead } = DI.ModelMgr;
    const isActive = ({ refId }: Look) => Number(ModelPlayerHead.isActive(refId));
    const looks = ModelPlayerHead.getTlRefByType(this.kind)
      .filter(look => look.noActiveShow || isActive(look))
      .sort((a, b) => isActive(b) - isActive(a) || (a.sort ?? 0) - (b.sort ?? 0));
    const find = (refId: number) => looks.find(look => look.refId === refId);
    const chosen = find(this._curSelect) ?? find(this.worn) ?? looks[0];
    const isNew = this._curSelect !== chosen?.refId;
    this._curSelect = chosen?.refId ?? 0;
    this._list.update(looks);
    if (!chosen) return;
    if (isNew) this._list.scrollToView(looks.indexOf(chosen));
    this.showChosen(chosen);
  }

  protected get worn(): number {
    return DI.ModelMgr.ModelPlayerHead.getWorn(this.kind);
  }

  protected renderListItem(_index: number, item: Component, look: Look): void {
    item.tm('lb_name').text = FW.G_W(look.name);
    item.setSelectedPage('选中', look.refId === this._curSelect);
    item.setSelectedPage('使用中', look.refId === this.worn);
    item.grayed = !DI.ModelMgr.ModelPlayerHead.isActive(look.refId);
    this.showPicture(item, look);
  }

  protected showPicture(_item: Component, _look: Look): void {}

  private onClickItem(_index: number, _item: Component, look: Look): void {
    this._curSelect = look.refId;
    this._list.refreshVirtualList();
    this.showChosen(look);
  }

  /** Called whenever another one is chosen, and when something may have changed about it. */
  protected showChosen(_look: Look): void {}

  /** Puts on what is chosen. */
  protected async wear(): Promise<void> {
    const { _curSelect: refId, kind } = this;
    if (!refId) DI.showTipFW(this.requestToChoose);
    else if (!DI.CacheMgr.getCmdOrnamentVO(refId)) DI.showTipFW('未获得');
    else if (refId === this.worn) DI.showTipFW('已佩戴');
    else await DI.ModelMgr.ModelPlayerHead.CmdOrnamentSetReqMsg(refId, kind);
  }
}
