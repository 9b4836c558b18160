/*
 * Puts a stratagem into one given slot of the book or the constellation, or takes it out. A
 * `Shelf` covers the difference between the two: where the entries are read, which request saves
 * them and which effect is described. Each proxy carries its shelf, and the shared layer reads
 * both shelf and position from the proxy. The same `bookShelf` and `write` also serve the screen
 * that assembles the whole book.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdPloyInfo } from '#app/generated/messages';
import { Utils } from '#app/utils/utils';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { magicText, skillText } from './ploy-texts';
import type { SkyBookPloy } from './sky-book-ploy';

/** Part of the sky book that has slots for stratagems. */
interface Shelf {
  written(): readonly CmdPloyInfo[];
  /**
   * Takes the complete content of the shelf; a slot left out of the list becomes empty.
   */
  save(ploys: readonly Pick<CmdPloyInfo, 'position' | 'ployUniqueId'>[]): Promise<unknown>;
  /** Returns a stratagem's effect there. */
  text(refId: number, star: number): string;
}

export const bookShelf: Shelf = {
  // Without a cached book the shelf counts as empty.
  written: () => DI.CacheMgr.getCmdSkyBook()?.ployInfo ?? [],
  save: ploys => DI.ModelMgr.ModelSkyBook.cmdSkyBookUpdatePloyReqMsg(ploys),
  text: skillText,
};

const constellation: Shelf = {
  written: () => DI.CacheMgr.getCmdSkyBook()?.magicPloyInfo ?? [],
  save: ploys => DI.ModelMgr.ModelSkyBook.CmdSkyBookMagicUpdatePloyReqMsg(ploys),
  text: magicText,
};

/** Replaces the stratagem in a slot. Empties the slot without `ploy`. */
export function write(shelf: Shelf, position: number, ploy?: SkyBookPloy): Promise<unknown> {
  // The other slots are sent again unchanged. With slots 1 and 2 filled, writing to 2 sends the
  // entry of 1 and the new one; clearing 2 sends the entry of 1 alone.
  const others = shelf.written().filter(entry => entry.position !== position);
  return shelf.save(ploy ? [...others, { position, ployUniqueId: ploy.uniqueId }] : others);
}

/** Selects a stratagem for a slot of the book. Opened with the slot's position, from 1. */
export class SkyBookPloySelect extends GameLayerProxy<number> {
  readonly shelf = bookShelf;

  override getUIClass = () => LayerSkyBookPloySelect;
  override getUrl = () => 'ui://天书/组件_天书_选择奇策';
}

/** Selects a stratagem for a slot of the constellation. Opened with the slot's position, from 1. */
export class SkyBookPloySelectFuMo extends GameLayerProxy<number> {
  readonly shelf = constellation;

  override getUIClass = () => LayerSkyBookPloySelectFuMo;
  override getUrl = () => 'ui://天书/组件_天书_选择奇策';
}

/**
 * Common layer of both pickers. The proxy must offer a `shelf` and take the slot's position as its
 * parameter.
 */
abstract class PloyChoice<Proxy extends AnyProxy & { shelf: Shelf }> extends GameLayer<Proxy> {
  override readonly closesForOthers = true;
  override readonly tables = ['skillRef'] as const;

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, this.showPloy);
    this.refresh();
  }

  override onReload(): void {
    // The layer stores nothing about the slot, and `here` reads the position from the proxy again,
    // so a redraw is enough.
    this.refresh();
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.SKYBOOKPLOY_LIST, this.refresh);
  }

  private get here(): SkyBookPloy | null {
    // Stratagem now in this slot, or `null` if the slot is empty or the model doesn't know the id.
    const entry = this.proxy.shelf.written().find(({ position }) => position === this.proxy.initParams);
    return entry ? DI.ModelMgr.ModelSkyBook.getSkyBookPloy(entry.ployUniqueId) : null;
  }

  private refresh(): void {
    const { com, here } = this;
    // The filter drops each stratagem in use, including the one in this slot, so that one is put
    // back by hand at the top, where it can be taken off.
    const free = DI.ModelMgr.ModelSkyBook.tlSortSkyBookPloy.filter(({ hadPutOn }) => !hadPutOn);
    const ploys = here ? [here, ...free] : free;
    com.setSelectedPage('有无', ploys.length > 0);
    com.tm('list', List).update(ploys);
  }

  private showPloy(_index: number, row: Component, ploy: SkyBookPloy): void {
    const { refId, star, skyBookPloyRef } = ploy;
    const { shelf, initParams: position } = this.proxy;
    row.tm('com_icon', ViewGoods).updateByRefId(refId, 0, star);
    UIExtendUtil.setText(
      row.tm('lb_name'),
      FW.G_W(skyBookPloyRef.name),
      Utils.getItemColor(skyBookPloyRef.quality ?? 1),
    );
    row.tm('lb_desc').text = shelf.text(refId, star);
    // Comparing objects works because the row and `here` both come from the model's current list.
    // The model makes new objects when it rebuilds, so a list kept from before would match
    // nothing.
    row.setSelectedPage('选中', ploy === this.here);
    row.tm('btn_put_on').setClick(() => this.choose(() => write(shelf, position, ploy)));
    // Without a stratagem, `write` empties the slot.
    row.tm('btn_put_off').setClick(() => this.choose(() => write(shelf, position)));
  }

  /** Closes the screen unless the server refuses. */
  private async choose(request: () => Promise<unknown>): Promise<void> {
    if (await this.askOnce(request)) this.unload();
  }
}

class LayerSkyBookPloySelect extends PloyChoice<SkyBookPloySelect> {}

class LayerSkyBookPloySelectFuMo extends PloyChoice<SkyBookPloySelectFuMo> {}
