/*
 * Turns taps, drags and the choices of the relief dialog into changes of one team. `show` has to
 * come first, since it sets the mode and the team that the handlers use. A tap or a drop is
 * checked against the rules of the mode where needed, then alters the shared `LineUp`, and
 * `changed` brings field, list and owner up to date. The hero list reads the same `LineUp`, so its
 * marks follow without a copy.
 */
import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';
import type { FormationMode } from './formation-mode';
import { HeroDrag } from './hero-drag';
import { HeroStrip } from './hero-strip';
import { allSlots, isSameHero, type LineUp, type ReliefRecord, reliefSlot } from './line-up';
import {
  bestHeroes,
  isReliefOpen,
  nextSlot,
  refusalOf,
  refusalOfRelief,
  refuseSoul,
  showRefusal,
} from './placing-rules';
import { TeamField } from './team-field';
import { Trail } from './trail';

/** Lets the player position heroes by tapping and dragging. */
export class Placing {
  private readonly field: TeamField;
  private readonly heroes: HeroStrip;
  private mode!: FormationMode;
  private lineUp!: LineUp;
  /** Pending removal of a hero from another team. */
  recalling: Promise<void> | undefined;

  /** @param onChange - called after each change of the team */
  constructor(
    com: Component,
    private readonly onChange: () => void,
  ) {
    this.field = new TeamField(com);
    this.heroes = new HeroStrip(com, hero => this.onClickItem(hero));
    // One object for the drags of all slots, which thus share a single trail. `pickUp` decides
    // whether a drag has a hero, and `putDown` applies the result.
    const drag = {
      field: this.field,
      trail: new Trail(com.tm('com_trail', Component)),
      bounds: com.tm('bg_frame1'),
      take: (place: number) => this.pickUp(place),
      drop: (from: number, to: number) => this.putDown(from, to),
    };
    for (const place of allSlots) {
      this.field.gripAt(place).setClick(() => this.touchBtnDown(place));
      new HeroDrag(place, drag);
    }
  }

  /** Shows a team, with its heroes first in the list. */
  show(mode: FormationMode, lineUp: LineUp): void {
    this.mode = mode;
    this.lineUp = lineUp;
    this.heroes.show(mode, lineUp);
    this.field.show(lineUp);
  }

  /** Scrolls to an available hero of this kind and returns his card. */
  find(monsterRefId: number): UIObject | undefined {
    return this.heroes.find(monsterRefId);
  }

  /** Selects the strongest heroes. */
  callAutoUp(): void {
    const { mode, lineUp } = this;
    // If one hero can't leave the team, nothing changes.
    if (showRefusal(lineUp.fighters.map(hero => mode.refuseLeaving(hero)).find(refusal => refusal))) return;
    const heroes = bestHeroes(mode);
    if (!heroes.length) DI.showTipFW('没有空闲武将');
    // `fill` empties all slots and then goes through the list in order, which is why it has to be
    // sorted by power. With a limit of one and the list lent A, lent B, own C, A gets slot 0 and C
    // slot 1. If a relief isn't possible, his slot stays empty.
    lineUp.fill(heroes, isReliefOpen() && mode.refuseRelief() === undefined, mode.maxLent);
    this.changed();
  }

  /** Sets the selected relief, or removes him. */
  changeHelp(relief: ReliefRecord | undefined): void {
    const { lineUp, mode, heroes } = this;
    // A record whose hero isn't found is treated like no relief: the slot is cleared.
    const hero = relief && mode.findHero(relief.monster);
    // Compares with the fighters only. The current relief would otherwise clash with himself when
    // just his terms change.
    if (hero && lineUp.hasKindOf(hero, lineUp.fighters)) {
      DI.showTipFW('已上阵同类武将');
      return;
    }
    // `setRelief` keeps the terms chosen in the dialog, whereas `put` would derive them from those
    // of the last relief.
    if (hero) lineUp.setRelief(hero, relief);
    else lineUp.put(undefined, reliefSlot);
    // Sorts the list anew, so that the new relief moves up to the team. `changed` alone only
    // updates the marks.
    heroes.show(mode, lineUp);
    this.changed();
  }

  /**
   * Has to follow each change of the team. `onChange` comes last, when field and list already show
   * the new state.
   */
  private changed(): void {
    this.field.show(this.lineUp);
    this.heroes.refresh();
    this.onChange();
  }

  private put(hero: CmdMonsterVO | undefined, place: number): void {
    this.lineUp.put(hero, place);
    this.changed();
  }

  // ---- Taps

  private onClickItem(hero: CmdMonsterVO): void {
    const { lineUp, mode } = this;
    if (refuseSoul(hero)) return;
    const place = lineUp.slotOf(hero);
    // A tap on a member removes him, also from the relief's slot. A hero of another team is called
    // back if the mode can do so; otherwise `refusalOf` gives the mode's reason. For a free hero
    // it also rules out a full team, so `nextSlot` finds a place: with slots 0, 1 and 3 taken,
    // slot 2.
    if (place >= 0) this.takeOff(place);
    else if (mode.recall && mode.isElsewhere(hero)) this.recalling = this.recall(hero);
    else if (!showRefusal(refusalOf(hero, lineUp, mode))) this.put(hero, nextSlot(lineUp)!);
  }

  /**
   * Leaves this team as it is, hence no `onChange`. The hero only becomes available and joins with
   * another tap.
   */
  private async recall(hero: CmdMonsterVO): Promise<void> {
    await this.mode.recall!(hero);
    this.heroes.refresh();
  }

  /**
   * The relief's slot opens the dialog even if it is occupied, as his terms can be changed there.
   */
  private touchBtnDown(place: number): void {
    if (place === reliefSlot) this.chooseRelief();
    else this.takeOff(place);
  }

  private takeOff(place: number): void {
    const hero = this.lineUp.heroAt(place);
    if (hero && !showRefusal(this.mode.refuseLeaving(hero))) this.put(undefined, place);
  }

  private chooseRelief(): void {
    const { mode, lineUp } = this;
    // The mode's reason goes first, so that only one tip appears.
    if (showRefusal(mode.refuseRelief()) || !isReliefOpen(true)) return;
    // The current relief isn't a fighter and thus stays on offer. Dead heroes stay, too, and are
    // marked through `isDead`.
    const isFree = (hero: CmdMonsterVO): boolean =>
      !lineUp.fighters.some(fighter => isSameHero(fighter, hero)) && !mode.isElsewhere(hero);
    DI.CtrlMgr.CtrlHero.showHeroHelp({
      heros: mode.getTlHeros().filter(isFree),
      temp_relief: lineUp.relief,
      camp: mode.onlyCamp,
      isDead: hero => mode.isDead(hero),
      // Counts lent fighters only, as the current relief would make room. With a limit of one, a
      // lent relief can be replaced by another lent hero.
      refuse: hero => refusalOfRelief(hero, lineUp, mode),
    });
  }

  // ---- Dragging

  private pickUp(place: number): CmdMonsterVO | undefined {
    const hero = this.lineUp.heroAt(place);
    if (!hero || refuseSoul(hero)) return undefined;
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_drag');
    return hero;
  }

  private putDown(from: number, to: number): void {
    // The target may be empty; the hero then just moves. If the relief's slot is involved, `swap`
    // also renews or clears the terms.
    if (from !== to) this.lineUp.swap(from, to);
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_wear');
    this.changed();
  }
}
