import { Container } from 'pixi.js';
import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import { Figure } from '#platform/look/figure/figure';
import { frames } from '#platform/time/time';
import { UIObject } from '#platform/ui/ui-object';

/** Scale at which figures are drawn. It is the maximum on the field. */
const drawnScale = 1.5;
/** Height in pixels of a lifted hero, and the speed at which he kicks. */
const liftHeight = 20;
const kickSpeed = 0.6;

/**
 * Figure of an own hero, seen from behind. While he is dragged, he faces the player. Its position is that of the feet.
 */
export class TeamFigure extends UIObject<Container> {
  private readonly id: string;
  private readonly behind: Figure;
  private turnedFigure: Figure | undefined;
  private readonly stopTurns: () => void;

  constructor(hero: CmdMonsterVO) {
    super(new Container());
    this.id = figureOf(hero);
    this.behind = this.makeFigure(true);
    this.stopTurns = frames.onTick(elapsed => this.turn(elapsed));
  }

  get isPickedUp(): boolean {
    return !this.behind.visible;
  }
  set isPickedUp(isPickedUp: boolean) {
    this.behind.visible = !isPickedUp;
    this.turned.visible = isPickedUp;
  }

  /** Scale relative to the original size of figures, which are 120 pixels high. */
  set size(size: number) {
    this.setScale(size / drawnScale, size / drawnScale);
  }

  private turn(elapsed: number): void {
    // Draws the turned figure in advance. Otherwise the hero would vanish for a moment when he is lifted.
    const { turned } = this;
    (this.isPickedUp ? turned : this.behind).update(elapsed);
  }

  private get turned(): Figure {
    if (this.turnedFigure) return this.turnedFigure;
    const figure = this.makeFigure(false);
    figure.lift = liftHeight;
    figure.play('run', { speed: kickSpeed });
    figure.visible = false;
    this.turnedFigure = figure;
    return figure;
  }

  private makeFigure(behind: boolean): Figure {
    return this.view.addChild(new Figure({ id: this.id, side: 'ours', scale: drawnScale, behind }));
  }

  override destroy(): void {
    if (!this.destroyed) this.stopTurns();
    super.destroy();
  }
}

/** Returns the name of the figure for a hero and his skin. */
export function figureOf({ monsterRefId, skinRefId }: CmdMonsterVO): string {
  const skin = skinRefId ? DI.Ref.RefMgrskinRef.getRef('refId', skinRefId) : undefined;
  return skin?.aniUrl ?? DI.Ref.RefMgrmonsterScaleRef.getRef('id', monsterRefId)?.aniUrl ?? '';
}
