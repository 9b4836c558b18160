/*
 * Shows the player's divine weapons for one slot of one hero, and sends the request that puts a
 * chosen one on. The proxy is opened with the hero's id and the slot's number, which the layer
 * hands on as the hero and slot of the gear list. The rules shared by all heroes stand in one
 * constant, and the layer derives from it a narrower set that drops weapons the hero can't wear.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { RequestImmortalsUpOrDown } from '#app/generated/requests';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { GearChoice } from '../gear/gear-choice';
import type { GearKind } from '../gear/gear-kind';
import type { HeroImmortalsVO } from './model-hero-immortals';
import { suitsHero, WeaponOperation } from './weapon-rules';

/** Divine weapons as gear. Each slot of a hero accepts one type. */
const weapons: GearKind<HeroImmortalsVO> = {
  // Worn weapons are in the list too, since `ofSite` excludes them only on request. `isFree` tells
  // the two apart.
  piecesFor: site => DI.ModelMgr.ModelHeroImmortals.ofSite(site),
  refIdOf: ({ refId }) => refId,
  isFree: ({ vo }) => !vo.monsterUniqueId,
  wornAt: () => undefined,
  // Best first: quality decides, then stars, then the higher id. Quality 5 with 1 star comes
  // before quality 4 with 3 stars.
  order: (left, right) => right.quality - left.quality || right.star - left.star || right.refId - left.refId,
  // Describes the hero as he would be with this weapon. The slot's present weapon is filtered out
  // and a copy of the record with the slot's `site` is appended, so the hero and the record stay
  // unchanged. Without a weapon the slot is left empty.
  heroWith: ({ hero, slot: site }, weapon) => ({
    immortalsInfo: [
      ...hero.immortalsInfo.filter(other => other.site !== site),
      ...(weapon ? [{ ...weapon.vo, site }] : []),
    ],
  }),
  putOn: ({ hero: { monsterUniqueId } }, { vo: { immortalsUniqueId } }) =>
    DI.Net.send(
      new RequestImmortalsUpOrDown({
        operatorType: WeaponOperation.bear,
        immortalsUniqueId,
        monsterUniqueId,
      }),
    ),
  takeOff: () => Promise.resolve(),
};

interface WeaponSite {
  /** Number of the slot, from 1. */
  type: number;
  monsterUniqueId: Int64;
}

/** Lets the player select a hero's divine weapon. */
export class HeroImmortalsSelect extends GameLayerProxy<WeaponSite> {
  override getUIClass = () => LayerHeroImmortalsSelect;
  override getUrl = () => 'ui://武将/组件_武将_神兵选择';
}

class LayerHeroImmortalsSelect extends GearChoice<WeaponSite, HeroImmortalsVO> {
  override readonly tables = ['immortalsRef', 'skillRef'] as const;

  /** Limits the list to weapons that the hero can wear. */
  protected override get kind(): GearKind<HeroImmortalsVO> {
    const { monsterUniqueId } = this.proxy.initParams;
    const { monsterRefId } = DI.CacheMgr.getCmdMonsterVO(monsterUniqueId) ?? {};
    const hero = DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId);
    // The `!` holds because `ofSite` keeps only weapons whose row exists. Without a hero row
    // nothing suits, and the list is empty.
    const suits = ({ refId }: HeroImmortalsVO) =>
      !!hero && suitsHero(DI.ModelMgr.ModelHeroImmortals.rowOf(refId)!, hero);
    // The spread makes a new object, so the filter for this hero never gets into the shared
    // `weapons`.
    return { ...weapons, piecesFor: site => weapons.piecesFor(site).filter(suits) };
  }

  protected override heroSlotOf({ monsterUniqueId, type }: WeaponSite) {
    return { heroId: monsterUniqueId, slot: type };
  }

  protected override showPiece(row: Component, { refId, star }: HeroImmortalsVO): void {
    // Stars count from 1 but the skills from index 0: a weapon with 3 stars shows the skill at
    // index 2.
    const skillId = DI.ModelMgr.ModelHeroImmortals.rowOf(refId)?.skill[star - 1];
    row.tm('lb_desc').text = FW.G_W(DI.Ref.RefMgrskillRef.getRef('id', skillId)?.desc ?? '');
  }
}
