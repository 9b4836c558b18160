import { Container } from 'pixi.js';
import { Figure } from '#platform/look/figure/figure';
import { frames } from '#platform/time/time';
import { UIObject } from '#platform/ui/ui-object';
import { DI } from '../../controller/di';
import type { CmdMonsterVO } from '../../generated/messages';

/** The largest that a hero is shown on the field, beside the size that he is drawn in. */
const drawnScale = 1.5;
/** How high a hero hangs who is picked up, and how fast he kicks. */
const liftHeight = 20;
const kickSpeed = 0.6;

/**
 * A hero of the player's own as he sees him from behind. Who is picked up turns round to him. His place is that of his
 * feet.
 */
export class HeroFigure extends UIObject<Container> {
  private readonly behind: Figure;
  private readonly turned: Figure;
  private readonly stopTurns: () => void;

  constructor(hero: CmdMonsterVO) {
    super(new Container());
    const look = { id: figureOf(hero), side: 'ours', scale: drawnScale } as const;
    this.behind = new Figure({ ...look, behind: true });
    // Drawn beforehand, or he would vanish for a moment when he is picked up.
    this.turned = new Figure(look);
    this.turned.lift = liftHeight;
    this.turned.play('run', { speed: kickSpeed });
    this.view.addChild(this.behind, this.turned);
    this.isPickedUp = false;
    this.stopTurns = frames.everyTurn(elapsed => this.shownFigure.update(elapsed));
  }

  get isPickedUp(): boolean {
    return this.turned.visible;
  }
  set isPickedUp(isPickedUp: boolean) {
    this.turned.visible = isPickedUp;
    this.behind.visible = !isPickedUp;
  }

  /** Times the size in which figures are made, whose men are 120 high. */
  set size(size: number) {
    this.setScale(size / drawnScale, size / drawnScale);
  }

  private get shownFigure(): Figure {
    return this.isPickedUp ? this.turned : this.behind;
  }

  override destroy(): void {
    if (!this.destroyed) this.stopTurns();
    super.destroy();
  }
}

/** The name of what a hero looks like. */
function figureOf({ monsterRefId, skinRefId }: CmdMonsterVO): string {
  const skin = skinRefId ? DI.Ref.RefMgrskinRef.getRef('refId', skinRefId) : undefined;
  return skin?.aniUrl ?? DI.Ref.RefMgrmonsterScaleRef.getRef('id', monsterRefId)?.aniUrl ?? '';
}
