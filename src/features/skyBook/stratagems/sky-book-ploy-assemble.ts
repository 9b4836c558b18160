/*
 * Lets the player fill the book's slots from one list of stratagems. The layer remembers a chosen
 * slot; a tap on a stratagem writes it there through `bookShelf`, and the choice then moves on to
 * a free slot. Slot contents are read from the cached book at each redraw, which follows a change
 * of the book, of the stratagems or of the choice.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { places, ployAt, showPlace } from './ploy-place';
import type { SkyBookPloy } from './sky-book-ploy';
import { bookShelf, write } from './sky-book-ploy-select';

/** Selects the stratagems for battles: the player taps a slot, then a stratagem. */
export class SkyBookPloyAssemble extends GameLayerProxy {
  override getUIClass = () => LayerSkyBookPloyAssemble;
  override getUrl = () => 'ui://天书/组件_天书_奇策组合';
}

class LayerSkyBookPloyAssemble extends GameLayer<SkyBookPloyAssemble> {
  override readonly closesForOthers = true;
  override readonly tables = ['skyBookStepRef'] as const;

  /**
   * Position of the chosen slot, from 1. `init` replaces it before the first redraw.
   */
  private chosen = 1;

  override init(): void {
    // After each stratagem, the next free slot is selected.
    const put = (_index: number, _cell: Component, ploy: SkyBookPloy) =>
      void this.decideOnce(() => this.put(ploy));
    this.com.tm('list', List).initVirtualList(this, this.showPloy, put);
    for (const place of places) {
      this.com.tm(`comQiCe${place}.btn_add`).setClick(() => this.choose(place));
      this.com.tm(`comQiCe${place}.icon`).setClick(() => this.choose(place));
    }
    // Takes the first slot that is open and empty: with 3 slots open and 1 and 2 filled, that is
    // 3. If there is none, slot 1 is chosen, so a tap then replaces its stratagem.
    this.chosen = places.find(place => place <= this.open && !ployAt(bookShelf.written(), place)) ?? 1;
    this.refresh();
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.SKYBOOKPLOY_LIST, this.refresh);
    this.listen(DI.CacheMgr.changed, 'CmdSkyBookVO', this.refresh);
  }

  /**
   * Number of open slots at the book's step; they open in order of position. It is 0 without a
   * book or a matching row, which locks them all.
   */
  private get open(): number {
    const step = DI.CacheMgr.getCmdSkyBook()?.step;
    return DI.Ref.RefMgrskyBookStepRef.getRef('step', step)?.ployNum ?? 0;
  }

  private refresh(): void {
    for (const place of places) {
      const slot = this.com.tm(`comQiCe${place}`, Component);
      const ploy = ployAt(bookShelf.written(), place);
      showPlace(slot, { isOpen: place <= this.open, opensWith: place, ploy });
      slot.setSelectedPage('选中', place === this.chosen);
    }
    // This list keeps stratagems that are in use, so that one from another slot can be tapped to
    // swap.
    this.com.tm('list', List).update(DI.ModelMgr.ModelSkyBook.tlSortSkyBookPloy);
  }

  private choose(place: number): void {
    if (place > this.open) {
      DI.showTipFW('该孔位尚未解锁');
    } else {
      this.chosen = place;
      this.refresh();
    }
  }

  private showPloy(
    _index: number,
    cell: Component,
    { refId, star, hadPutOn, skyBookPloyRef }: SkyBookPloy,
  ): void {
    cell.tm('com_icon', ViewGoods).updateByRefId(refId, 0, star);
    cell.tm('lb_name').text = FW.G_W(skyBookPloyRef.name);
    cell.setSelectedPage('拥有', !hadPutOn);
  }

  /**
   * Puts a stratagem into the selected slot. Swaps slots if it is in the book already; refuses one from the
   * constellation.
   */
  private async put(ploy: SkyBookPloy): Promise<void> {
    // The book is searched first because `hadPutOn` is also true for the constellation. Only a
    // stratagem in use but absent from the book is refused.
    const from = bookShelf.written().find(({ ployUniqueId }) => ployUniqueId === ploy.uniqueId);
    if (!from) {
      // The layer may have closed while the request was running, so it is checked before the
      // choice moves on.
      if (ploy.hadPutOn) DI.showTipFW('该奇策已用于附魔');
      else if ((await write(bookShelf, this.chosen, ploy)) && this.isValid) this.selectNextSlot();
      return;
    }
    if (from.position === this.chosen) return;
    // The save takes the whole book, so the slots not involved are sent along. If slot 1 is chosen
    // and holds A while slot 3 holds B, a tap on B sends B for 1 and A for 3. If slot 1 is empty,
    // slot 3 gets no entry and becomes empty.
    const others = bookShelf
      .written()
      .filter(({ position }) => position !== this.chosen && position !== from.position);
    const displaced = ployAt(bookShelf.written(), this.chosen);
    await bookShelf.save([
      ...others,
      { position: this.chosen, ployUniqueId: ploy.uniqueId },
      ...(displaced ? [{ position: from.position, ployUniqueId: displaced.uniqueId }] : []),
    ]);
  }

  /** Selects the next free slot. */
  private selectNextSlot(): void {
    const free = places.find(place => place <= this.open && !ployAt(bookShelf.written(), place));
    // With no free slot the choice stays where it is.
    if (free) this.choose(free);
  }
}
