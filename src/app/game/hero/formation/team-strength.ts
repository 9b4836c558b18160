import { DI } from '#app/controller/di';
import { ViewCampItem } from '#app/widgets/heroes/view-camp-item';
import type { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';
import { type LineUp, reliefSlot } from './line-up';
import { starsForCamps } from './relief-camp';
import { TurningSeal } from './turning-seal';

/** Seconds for which the displayed power counts to its new value. */
const countTime = 0.3;

/** Shows the power of a team and the bonuses for its camps. */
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

  /**
   * Call this every `sealInterval` milliseconds. It animates the seal of a relief who can count for several camps.
   */
  turnSeal(): void {
    if (this.reliefCamp > 0) this.reliefSeal.turn(this.reliefCamp);
  }

  /** Camp for which the relief counts; −1 if there is none or he has too few stars. */
  private get reliefCamp(): number {
    const { relief } = this.lineUp;
    const star = this.lineUp.heroAt(reliefSlot)?.star ?? 0;
    return relief && star >= starsForCamps ? relief.camp : -1;
  }

  private showCampRestraint(): void {
    DI.CtrlMgr.CtrlHero.campRestraint.load([{ vo: this.lineUp.fighters }, this.reliefCamp]);
  }
}
