import { GearTabs } from '#app/game/hero/gear/gear-tabs';
import { CmdPreciousBeadAttributeState } from '#app/generated/enums';
import type { Component } from '#platform/ui/component';
import { DropDown } from '#platform/ui/drop-down';
import { List } from '#platform/ui/list';
import { type BeadAptitude, isEmpty } from './aptitudes';
import { Aptitude } from './bead-effects';
import { classTitles, heroClasses } from './hero-classes';

const { BEAD_ACCEPT } = CmdPreciousBeadAttributeState;
/** Attribute types that the two dropdowns offer: any, attack, HP, speed and defence. */
const attributes = [0, 3, 2, 22, 5];

/** What the player filters beads by. An attribute of 0 means any. */
interface BeadCriteria {
  heroClass: number;
  fixed: number;
  extra: number;
}

/** Filter above a list of beads: tabs for the hero classes, and two dropdowns for attributes. */
export class BeadFilter {
  private readonly tabs: GearTabs;

  constructor(
    private readonly com: Component,
    tabs: string,
    onChange: () => void,
  ) {
    this.tabs = new GearTabs(com.tm(tabs, List), onChange);
    this.tabs.show(classTitles);
    for (const box of ['固定资质', '附加资质']) com.tm2(`${box}.comp`).setOn('changed', onChange);
  }

  get criteria(): BeadCriteria {
    return {
      heroClass: heroClasses[this.tabs.chosen].type,
      fixed: this.chosenIn('固定资质'),
      extra: this.chosenIn('附加资质'),
    };
  }

  private chosenIn(box: string): number {
    return attributes[this.com.tm2(`${box}.comp`, DropDown).selectedIndex];
  }
}

/** Whether a bead matches the filter for a slot: it has attributes for the class, the fixed and the extra choice. */
export function suitsSlot(
  aptitudes: readonly BeadAptitude[],
  { heroClass, fixed, extra }: BeadCriteria,
): boolean {
  const counted = extra ? aptitudes.filter(aptitude => !isEmpty(aptitude)) : aptitudes;
  const hasClass = counted.some(({ row }) => row.monsterType === heroClass);
  return hasClass && has(counted, Aptitude.fixed, fixed) && has(counted, Aptitude.extra, extra);
}

/**
 * Whether a bead matches the filter for an exchange. Only the attributes from the first one of the class onwards count.
 */
export function suitsExchange(
  aptitudes: readonly BeadAptitude[],
  { heroClass, fixed, extra }: BeadCriteria,
): boolean {
  const own = aptitudes.filter(({ attributeState }) => attributeState !== BEAD_ACCEPT);
  const first = own.findIndex(({ row }) => row.monsterType === heroClass);
  const rest = own.slice(first);
  const isWanted = (type: Aptitude, attribute: number) => !attribute || has(rest, type, attribute);
  return first >= 0 && isWanted(Aptitude.fixed, fixed) && isWanted(Aptitude.extra, extra);
}

/** @param attribute - 0 for any */
function has(aptitudes: readonly BeadAptitude[], type: Aptitude, attribute: number): boolean {
  return aptitudes.some(({ row }) => row.type === type && (!attribute || row.attributeType === attribute));
}
