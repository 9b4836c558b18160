import { Container } from 'pixi.js';
import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import { Figure } from '#platform/look/figure/figure';
import { frames } from '#platform/time/time';
import { UIObject } from '#platform/ui/ui-object';

/** The largest that a hero is shown on the field, beside the size that he is drawn in. */
const drawnScale = 1.5;
/** How high a hero hangs who is picked up, and how fast he kicks. */
const liftHeight = 20;
const kickSpeed = 0.6;

/**
 * A hero of the player's own as he sees him from behind. Who is picked up turns round to him. His place is that of his
 * feet.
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
    this.stopTurns = frames.everyTurn(elapsed => this.turn(elapsed));
  }

  get isPickedUp(): boolean {
    return !this.behind.visible;
  }
  set isPickedUp(isPickedUp: boolean) {
    this.behind.visible = !isPickedUp;
    this.turned.visible = isPickedUp;
  }

  /** Times the size in which figures are made, whose men are 120 high. */
  set size(size: number) {
    this.setScale(size / drawnScale, size / drawnScale);
  }

  private turn(elapsed: number): void {
    // By now the whole team is drawn from behind. Without this he would vanish for a moment when he is picked up.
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

/** The name of what a hero looks like. */
/** The name of the figure that shows a hero in the clothes he wears. */
export function figureOf({ monsterRefId, skinRefId }: CmdMonsterVO): string {
  const skin = skinRefId ? DI.Ref.RefMgrskinRef.getRef('refId', skinRefId) : undefined;
  return skin?.aniUrl ?? DI.Ref.RefMgrmonsterScaleRef.getRef('id', monsterRefId)?.aniUrl ?? '';
}
