import { DI } from '#app/controller/di';
import { ViewCampItem } from '#app/widgets/heroes/view-camp-item';
import type { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';
import { type LineUp, reliefPlace } from './line-up';
import { starsForCamps } from './relief-camp';
import { TurningSeal } from './turning-seal';

/** Seconds in which the power counts up or down to its new value. */
const countTime = 0.3;

/** Shows how strong a team is: its power, and what its camps give. */
export class TeamStrength {
  private readonly reliefSeal: TurningSeal;
  private lineUp!: LineUp;
  private shownPower = 0;

  constructor(private readonly com: Component) {
    this.reliefSeal = new TurningSeal(com.tm('item6.com_type'));
    com.tm('btn_camp').setClick(this.showCampRestraint, this);
  }

  show(lineUp: LineUp): void {
    this.lineUp = lineUp;
    this.refreshPower();
    this.com.tm('com_camp', ViewCampItem).updateByFormationInfos(lineUp.fighters, this.reliefCamp);
  }

  refreshPower(): void {
    const label = this.com.tm('lb_power');
    Tween.kill(label);
    Tween.to(this.shownPower, this.lineUp.power, countTime, {
      target: label,
      onStep: power => {
        this.shownPower = power;
        label.text = String(Math.ceil(power));
      },
    });
  }

  /** To be called every {@link sealTime}: a relief with many stars can count for several camps. */
  turnSeal(): void {
    if (this.reliefCamp > 0) this.reliefSeal.turn(this.reliefCamp);
  }

  /** The camp that the relief adds to the others, −1 for none. */
  private get reliefCamp(): number {
    const { relief } = this.lineUp;
    const star = this.lineUp.heroAt(reliefPlace)?.star ?? 0;
    return relief && star >= starsForCamps ? relief.camp : -1;
  }

  private showCampRestraint(): void {
    DI.CtrlMgr.CtrlHero.campRestraint.load([{ vo: this.lineUp.fighters }, this.reliefCamp]);
  }
}
