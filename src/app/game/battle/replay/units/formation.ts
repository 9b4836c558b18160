import { CampType } from '#app/enum/fight';
import { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';
import type { Slot } from './slot';

/** Positions of both sides, from back to front. */
const heroTlComName = ['L3', 'R3', 'L1', 'R1', 'L4', 'R4', 'L2', 'R2', 'L5', 'R5'];
const firstOrder = 100;
/** Drawing order of the layers above all fighters: effects, numbers, entrance animations. */
const numbersOrder = 80_002;
const orders = {
  skillEffect: 80_000,
  posLM: 80_001,
  posRM: 80_001,
  posWifeM: 88_888,
  skyBook: 99_998,
  skillHeart: 99_999,
};

/** Whether a fighter is so large that it fills its whole side. */
export const isGiant = (size: number): boolean => size >= 1.5;
/** Position of a giant on the left side. */
const middleOfSide = { x: 186, y: 890 };
const fieldWidth = 720;
/** Pixels between a fighter's feet and the top of its slot. */
const head = 228;

/** Anchors for effects in the centre of the field and of both sides, above and below (`_D`) the fighters. */
const middles = ['posM', 'posLM', 'posRM'].flatMap(name => [name, `${name}_D`]);
/**
 * On higher screens the rows move apart: for each additional pixel of height, by this share of their distance from the
 * fixed line.
 */
const fixedLine = 645;
const stretch = 0.00088;

/** Positions and drawing order of both armies. */
export class Formation {
  private startOrder = firstOrder;
  private room = 0;
  /** Position of each part on the lowest screen. `foot` is the distance from its upper edge to the ground. */
  private readonly places = new Map<UIObject, { y: number; foot: number }>();

  constructor(private readonly com: Component) {
    for (const name of heroTlComName) this.put(com.tm(`pos${name}`), head);
    for (const name of middles) this.put(com.tm(name));
    this.changeOrderForAll();
    for (const [name, order] of Object.entries(orders)) com.tm2(name).sortingOrder = order;
  }

  /**
   * Prepares the slot for a new fighter.
   *
   * @param location - 1 to 5
   * @param size - scale compared to normal fighters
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

  /** @param room - pixels by which the screen is higher than the battlefield */
  fitToScreen(room: number): void {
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

  /** Restores the normal drawing order. */
  changeOrderForAll(): void {
    for (const name of heroTlComName) this.com.tm2(`pos${name}`).sortingOrder = ++this.startOrder;
  }

  /** Draws one side above the other. */
  changeOrderByCamp(camp: CampType): void {
    const side = camp === CampType.Left ? 'L' : 'R';
    this.startOrder++;
    for (const name of heroTlComName) {
      if (name.startsWith(side)) this.com.tm2(`pos${name}`).sortingOrder = this.startOrder + 5;
    }
  }

  /** Draws a component above all fighters. */
  upOrderForCom(com: Component, extra = 0): void {
    com.sortingOrder = ++this.startOrder + extra;
  }
}
