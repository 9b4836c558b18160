/*
 * Presents the lord's titles as a kind of gear, so that the general gear chooser can list them,
 * put them on and take them off. The `titles` object supplies the rules and requests, and the
 * panel adds the texts and a refresh at expiry. A worn title is stored on the hero as its ref id,
 * with 0 for none.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { ORNAMENT_TYPE } from '#app/enum/ornament';
import type { CmdMonsterVO, CmdOrnamentVO } from '#app/generated/messages';
import { RequestMonsterTitleTakeoff, RequestMonsterTitleWear } from '#app/generated/requests';
import { TimeUtil } from '#app/utils/time-util';
import { refreshAt } from '#app/widgets/refresh-at';
import type { Component } from '#platform/ui/component';
import { GearChoice } from '../gear/gear-choice';
import { attributeText } from '../gear/gear-gain';
import type { GearKind } from '../gear/gear-kind';

const rowOf = ({ refId }: CmdOrnamentVO) => DI.Ref.RefMgrornamentRef.getRef('refId', refId);

/** The lord's titles as gear. Each title can be given to one hero. */
const titles: GearKind<CmdOrnamentVO> = {
  // The ornament records also hold other types, so the type comes from the config row. A record
  // without a row is left out.
  piecesFor: () =>
    DI.CacheMgr.getTlCmdOrnamentVO().filter(
      title => rowOf(title)?.type === ORNAMENT_TYPE.title && !isOver(title),
    ),
  refIdOf: ({ refId }) => refId,
  // The search covers all the player's heroes, so a title also counts as taken when the hero on
  // display wears it.
  isFree: ({ refId }) => !DI.CacheMgr.getTlCmdHero().some(({ titleRefId }) => titleRefId === refId),
  wornAt: ({ hero }) => DI.CacheMgr.getCmdOrnamentVO(hero.titleRefId),
  // The most precious title comes first: 5 precedes 2, and a missing value counts as 0.
  order: (left, right) => (rowOf(right)?.precious ?? 0) - (rowOf(left)?.precious ?? 0),
  heroWith: (_place, title) => ({ titleRefId: title?.refId ?? 0 }),
  putOn: ({ hero: { monsterUniqueId } }, { refId: titleRefId }) =>
    DI.Net.send(new RequestMonsterTitleWear({ monsterUniqueId, titleRefId })),
  takeOff: ({ hero: { monsterUniqueId } }) =>
    DI.Net.send(new RequestMonsterTitleTakeoff({ monsterUniqueId })),
};

/**
 * `endTime` is in seconds, and 0 means that the title doesn't expire. With an end time of 100, the
 * title is over once the clock exceeds 100,000 ms.
 */
function isOver({ endTime }: CmdOrnamentVO): boolean {
  return endTime > 0 && endTime * 1000 < TimeUtil.now();
}

/** Lets the player select a hero's title. */
export class HeroTitle extends GameLayerProxy<CmdMonsterVO> {
  override getUIClass = () => PanelHeroTitle;
  override getUrl = () => 'ui://武将/组件_武将_称号';
}

class PanelHeroTitle extends GearChoice<CmdMonsterVO, CmdOrnamentVO> {
  override readonly tables = ['ornamentRef'] as const;
  protected override readonly kind = titles;

  protected override heroSlotOf({ monsterUniqueId }: CmdMonsterVO) {
    // A hero wears one title at a time, so the slot is fixed at 0.
    return { heroId: monsterUniqueId, slot: 0 };
  }

  /** Refreshes again when the next title expires. */
  protected override refresh(): void {
    super.refresh();
    // Expired titles are already filtered out, so these times are either 0 or not yet past. Each
    // refresh collects them again, which sets up the next one.
    const ends = titles.piecesFor(0).map(({ endTime }) => endTime);
    refreshAt(this, ends, () => this.refresh());
  }

  protected override showPiece(row: Component, title: CmdOrnamentVO): void {
    const effects = rowOf(title)?.effect ?? [];
    row.tm('lb_prop').text = effects.map(attributeText).join('  ');
  }
}
