import { GameTab, type GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import type { ORNAMENT_TYPE } from '#app/enum/ornament';
import type { RefRow } from '#app/ref/ref-rows';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

export type Look = RefRow<'ornamentRef'>;

/** Milliseconds between two updates, as borrowed looks expire. */
const refreshTime = 5000;

/**
 * Tab of the wardrobe for one kind of looks. Lists owned and available ones, and lets the player select one and wear
 * it.
 */
export abstract class LooksTab extends GameTab<GameTabProxy> {
  override readonly tables: GameTab['tables'] = ['ornamentRef'];

  protected abstract readonly kind: ORNAMENT_TYPE;
  /** Tip if the player has selected nothing. */
  protected readonly requestToChoose: string = '';
  /** Id of the selected look; 0 if there is none. */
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

  /** Lists owned looks before the others, and keeps one selected: at first the one that the player wears. */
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

  /** Called when another look is selected or its data may have changed. */
  protected showChosen(_look: Look): void {}

  /** Puts on the selected look. */
  protected async wear(): Promise<void> {
    const { _curSelect: refId, kind } = this;
    if (!refId) DI.showTipFW(this.requestToChoose);
    else if (!DI.CacheMgr.getCmdOrnamentVO(refId)) DI.showTipFW('未获得');
    else if (refId === this.worn) DI.showTipFW('已佩戴');
    else await DI.ModelMgr.ModelPlayerHead.CmdOrnamentSetReqMsg(refId, kind);
  }
}
