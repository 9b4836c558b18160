import { CampType } from '#app/enum/fight';
import { Component } from '#platform/ui/component';
import type { Slot } from './slot';

/** All places, those further away first. */
const heroTlComName = ['L3', 'R3', 'L1', 'R1', 'L4', 'R4', 'L2', 'R2', 'L5', 'R5'];
const firstOrder = 100;
/** What lies over all places: effects, numbers, then what shows itself in front of the battle. */
const numbersOrder = 80_002;
const orders = {
  skillEffect: 80_000,
  posLM: 80_001,
  posRM: 80_001,
  posWifeM: 88_888,
  skyBook: 99_998,
  skillHeart: 99_999,
};

/** The places of both armies, and which of them lie over the others. */
export class Formation {
  private startOrder = firstOrder;

  constructor(private readonly com: Component) {
    this.changeOrderForAll();
    for (const [name, order] of Object.entries(orders)) com.tm2(name).sortingOrder = order;
  }

  /** A place for somebody who has not stood on the field before. @param location - 1 to 5 */
  slotOf(isLeft: boolean, location: number): Slot | undefined {
    const com = this.com.find(`pos${isLeft ? 'L' : 'R'}${location}`) as Component | undefined;
    if (!com) return undefined;
    const air = new Component();
    air.setPosition(com.x, com.y);
    air.sortingOrder = numbersOrder;
    this.com.addChild(air);
    return { com, air, pos: com.tm<Component>('pos'), shadow: com.tm('di'), hp: com.tm<Component>('com') };
  }

  /** Puts everybody in order again. */
  changeOrderForAll(): void {
    for (const name of heroTlComName) this.com.tm2(`pos${name}`).sortingOrder = ++this.startOrder;
  }

  /** Lifts one side over the other. */
  changeOrderByCamp(camp: CampType): void {
    const side = camp === CampType.Left ? 'L' : 'R';
    this.startOrder++;
    for (const name of heroTlComName) {
      if (name.startsWith(side)) this.com.tm2(`pos${name}`).sortingOrder = this.startOrder + 5;
    }
  }

  /** Lifts something over all fighters. */
  upOrderForCom(com: Component, extra = 0): void {
    com.sortingOrder = ++this.startOrder + extra;
  }
}
