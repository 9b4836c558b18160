import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { FW } from '#framework/fw';
import type { Point } from '#platform/point';
import { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';
import type { UIObject } from '#platform/ui/ui-object';
import { allSlots, battleSlots, type HeroKey, type LineUp, reliefSlot } from './line-up';
import { TeamFigure } from './team-figure';

export const ringWidth = 128;
/** Scale of a hero relative to the ring below him, and additional scale while he is dragged. */
export const heroSize = 1.28;
const carriedSize = 1.2;
/** Opacity of the hero below the dragged one. */
const fadedAlpha = 0.45;
/** Height in pixels from which new heroes drop, and seconds in which heroes move to their slots. */
const dropHeight = 70;
const glideTime = 0.24;

/** Field of the formation editor, with the team seen from behind. */
export class TeamField {
  private lineUp: LineUp | undefined;
  private readonly figures = new Map<string, TeamFigure>();
  /** Last position of each figure's feet, in screen coordinates. */
  private readonly feet = new Map<TeamFigure, Point>();

  constructor(private readonly com: Component) {}

  /** Shows the team. Heroes move to their slots, and new ones drop onto the field. */
  show(lineUp: LineUp): void {
    this.lineUp = lineUp;
    for (const place of battleSlots) this.showPlace(place, lineUp.heroAt(place));
    this.showRelief(lineUp.heroAt(reliefSlot));
    this.dismiss(lineUp);
  }

  /** Returns the draggable area of a slot. */
  gripAt(place: number): UIObject {
    return this.com.tm(`btn_pos${place}`);
  }

  /** Returns the position of the feet in a slot. */
  footAt(place: number): Point {
    const ring = this.ringAt(place);
    return { x: ring.x + ring.width / 2, y: ring.y + ring.height / 2 };
  }

  /** Highlights the slot below the dragged hero and fades the hero there. The original slot counts as free. */
  markTarget(target: number | undefined, from: number): void {
    for (const place of allSlots) {
      const isTaken = place !== from && !!this.lineUp?.heroAt(place);
      this.ringAt(place).setSelectedPage('状态', place === target ? '目标' : isTaken ? '有' : '空');
      this.itemAt(place).alpha = place === target ? fadedAlpha : 1;
    }
  }

  // ---- Dragging

  /** Lifts a hero from his slot. */
  pickUp(place: number, hero: CmdMonsterVO): TeamFigure {
    const figure = this.figureOf(hero);
    Tween.kill(figure);
    figure.isPickedUp = true;
    this.com.tm('com_carried', Component).addChild(figure);
    this.itemAt(place).visible = false;
    return figure;
  }

  /** Moves a dragged hero so that his feet are at this point. */
  carry(figure: TeamFigure, { x, y }: Point): void {
    const hand = this.com.tm('com_carried');
    figure.size = this.sizeAt(y) * heroSize * carriedSize;
    figure.setPosition(x - hand.x, y - hand.y);
    this.feet.set(figure, { x, y });
  }

  // ---- Slots

  private showPlace(place: number, hero: CmdMonsterVO | undefined): void {
    const item = this.itemAt(place);
    item.visible = !!hero;
    item.alpha = 1;
    this.ringAt(place).setSelectedPage('状态', hero ? '有' : '空');
    if (!hero) return;
    showNamePlate(item, hero);
    this.placeFigure(this.figureOf(hero), place);
  }

  private placeFigure(figure: TeamFigure, place: number): void {
    const foot = this.footAt(place);
    const { x, y } = this.feet.get(figure) ?? { x: foot.x, y: foot.y - dropHeight };
    if (figure.isPickedUp) figure.isPickedUp = false;
    figure.size = this.sizeAt(foot.y) * heroSize;
    this.itemAt(place).tm('com_hero', Component).addChild(figure);
    this.feet.set(figure, foot);
    Tween.kill(figure);
    Tween.to([x - foot.x, y - foot.y], [0, 0], glideTime, {
      target: figure,
      ease: 'backOut',
      onStep: (left, top) => figure.setPosition(left, top),
    });
  }

  private showRelief(hero: CmdMonsterVO | undefined): void {
    const item = this.com.tm('item6', ViewHeroItem);
    item.visible = !!hero;
    item.alpha = 1;
    this.ringAt(reliefSlot).setSelectedPage('状态', '空');
    this.com.tm('img_helpLogo').visible = !!hero;
    if (!hero || item.vo === hero) return;
    item.updateByVo(hero);
    item.hideStar();
  }

  /** Removes the figures of heroes who have left the field. */
  private dismiss({ fighters }: LineUp): void {
    const staying = new Set(fighters.map(keyOf));
    for (const [key, figure] of this.figures) {
      if (staying.has(key)) continue;
      figure.destroy();
      this.figures.delete(key);
      this.feet.delete(figure);
    }
  }

  private figureOf(hero: CmdMonsterVO): TeamFigure {
    const key = keyOf(hero);
    const figure = this.figures.get(key) ?? new TeamFigure(hero);
    this.figures.set(key, figure);
    return figure;
  }

  private itemAt(place: number): UIObject {
    return this.com.tm(`item${place + 1}`);
  }

  private ringAt(place: number): UIObject {
    return this.com.tm(`com_ring${place}`);
  }

  /** Returns the scale at a height of the field. Nearer slots are larger. */
  private sizeAt(y: number): number {
    const [front, , back] = battleSlots.map(place => this.ringAt(place));
    const nearness = (y - front.y) / (back.y - front.y);
    return (front.width + (back.width - front.width) * nearness) / ringWidth;
  }
}

/** Shows the name, level and camp below a figure. */
export function showNamePlate(item: UIObject, hero: CmdMonsterVO): void {
  const { name = '', camp = 0 } = DI.Ref.RefMgrmonsterRef.getRef('refId', hero.monsterRefId) ?? {};
  item.setSelectedPage('名牌', '是');
  item.tm('lb_name').text = FW.G_W(name);
  item.tm('lb_lv').text = String(hero.level);
  item.tm('com_type').setSelectedIndex('阵容', hero.camp || camp);
}

function keyOf({ playerId, monsterUniqueId }: HeroKey): string {
  return `${playerId} ${monsterUniqueId}`;
}
