/*
 * Lets the player choose a book for a hero's slot by describing books of war to the general
 * `GearChoice` screen. `books` says how to list, sort, preview and request them; the layer narrows
 * that list to books the hero hasn't learnt yet. Slots are called `site` in the records and
 * requests, but `slot` in the gear code.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { ShopPage2 } from '#app/enum/shop';
import type { CmdMonsterVO, CmdTacticsVO } from '#app/generated/messages';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { GearChoice } from '../gear/gear-choice';
import type { GearKind } from '../gear/gear-kind';

/**
 * A book without a row or without a `precious` value counts as 0.
 */
const qualityOf = ({ refId }: CmdTacticsVO): number =>
  DI.Ref.RefMgrtacticsRef.getRef('refId', refId)?.precious ?? 0;

/** Books of war as gear. A hero keeps a book until he forgets it. */
const books: GearKind<CmdTacticsVO> = {
  piecesFor: () => DI.CacheMgr.getTlCmdTacticsVO().filter(({ number }) => number > 0),
  refIdOf: ({ refId }) => refId,
  isFree: () => true,
  // A learnt book is an entry in the hero's `tactics`, not a mark on this record, so no record
  // ever counts as worn.
  wornAt: () => undefined,
  // Better quality comes first. Between equal qualities the higher `refId` wins, so 1300021 would
  // precede 1300013.
  order: (left, right) => qualityOf(right) - qualityOf(left) || right.refId - left.refId,
  // Builds the hero's `tactics` as they would be after the choice, in a new array. The slot's old
  // entry is dropped before the new one is added, so a slot can't hold two books. A new book
  // starts at level 1; without a book the slot is left empty.
  heroWith: ({ hero, slot: site }, book) => ({
    tactics: [
      ...hero.tactics.filter(other => other.site !== site),
      ...(book ? [{ site, tacticsRefId: book.refId, level: 1 }] : []),
    ],
  }),
  putOn: ({ hero, slot }, { refId }) =>
    DI.ModelMgr.ModelHero.cmdMonsterTacticsOnReqMsg(hero.monsterUniqueId, slot, refId),
  // Taking off means forgetting: this is the same request that the forget dialog sends.
  takeOff: ({ hero, slot }) =>
    DI.ModelMgr.ModelHero.cmdMonsterTacticsForgetReqMsg(hero.monsterUniqueId, slot),
};

/** The hero's unique id, the slot from 0, and his id in `monsterRef`. */
type BookSlot = readonly [heroId: Int64, site: number, monsterRefId: number];

/** Lets a hero learn one of the player's books of war. */
export class HeroArtofwarGet extends GameLayerProxy<BookSlot> {
  override getUIClass = () => LayerHeroArtofwarGet;
  override getUrl = () => 'ui://武将/组件_武将_兵书领悟';
}

class LayerHeroArtofwarGet extends GearChoice<BookSlot, CmdTacticsVO> {
  override readonly tables = ['tacticsRef', 'skillRef'] as const;

  /** Excludes books that the hero already knows. */
  protected override get kind(): GearKind<CmdTacticsVO> {
    const hero: CmdMonsterVO | undefined = DI.CacheMgr.getCmdMonsterVO(this.proxy.initParams[0]);
    // If the hero isn't cached, no book counts as known and the whole list is offered.
    const isKnown = ({ refId }: CmdTacticsVO) =>
      !!hero?.tactics.some(({ tacticsRefId }) => tacticsRefId === refId);
    return { ...books, piecesFor: slot => books.piecesFor(slot).filter(book => !isKnown(book)) };
  }

  override init(): void {
    super.init();
    this.com.tm('btn_shop').setClick(() => {
      DI.CtrlMgr.getCtrlShop(shop => shop.showLayerShopMain(ShopPage2.BingShu));
      this.unload();
    });
  }

  protected override heroSlotOf([heroId, slot]: BookSlot) {
    return { heroId, slot };
  }

  protected override showPiece(row: Component, { refId }: CmdTacticsVO): void {
    row.tm('lb_desc').text = FW.G_W(DI.Ref.RefMgrtacticsRef.getRef('refId', refId)?.desc ?? '');
  }
}
