import { CampType } from '#app/enum/fight';
import { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';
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

/** Whether somebody is so large that he takes up his whole side. */
export const isGiant = (size: number): boolean => size >= 1.5;
/** The place in the middle of a side. */
const middleOfSide = { x: 186, y: 890 };
const fieldWidth = 720;
/** Heads are so high above feet. */
const head = 228;

/** Where the middles of both sides and of the field are: over all fighters, and below their feet. */
const middles = ['posM', 'posLM', 'posRM'].flatMap(name => [name, `${name}_D`]);
/** On higher displays the rows stand further apart, seen from this line: by so much for each pixel of height. */
const fixedLine = 645;
const stretch = 0.00088;

/** The places of both armies, and which of them lie over the others. */
export class Formation {
  private startOrder = firstOrder;
  private room = 0;
  /** Where everything lies on the lowest display, and how far below its upper edge it stands on the ground. */
  private readonly places = new Map<UIObject, { y: number; foot: number }>();

  constructor(private readonly com: Component) {
    for (const name of heroTlComName) this.put(com.tm(`pos${name}`), head);
    for (const name of middles) this.put(com.tm(name));
    this.changeOrderForAll();
    for (const [name, order] of Object.entries(orders)) com.tm2(name).sortingOrder = order;
  }

  /**
   * A place for somebody who has not stood on the field before.
   *
   * @param location - 1 to 5
   * @param size - as many times as large as others he is
   */
  slotOf(isLeft: boolean, location: number, size = 1): Slot | undefined {
    const com = this.com.find(`pos${isLeft ? 'L' : 'R'}${location}`) as Component | undefined;
    if (!com) return undefined;
    const { x, y } = middleOfSide;
    if (isGiant(size)) {
      com.x = isLeft ? x : fieldWidth - x;
      this.put(com, head, y - head);
    }
    const air = new Component();
    const rise = head * (size - 1);
    air.x = com.x;
    this.put(air, head + rise, this.places.get(com)!.y - rise);
    air.sortingOrder = numbersOrder;
    this.com.addChild(air);
    const [pos, hp] = [com.tm('pos', Component), com.tm('com', Component)];
    return { com, air, pos, shadow: com.tm('di'), hp, size };
  }

  /** @param room - how much higher than the battlefield the display is */
  fit(room: number): void {
    this.room = room;
    for (const part of this.places.keys()) this.place(part);
  }

  private put(part: UIObject, foot = 0, y = part.y): void {
    this.places.set(part, { y, foot });
    this.place(part);
  }

  private place(part: UIObject): void {
    const { y, foot } = this.places.get(part)!;
    part.y = y + (y + foot - fixedLine) * this.room * stretch;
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
