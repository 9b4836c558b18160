import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';

/** The keys are in the order of the camps; the first one shows all heroes. */
const keys = [0, 1, 2, 3, 4, 5, 6];

/** The camps above a list of heroes, of which the player chooses the one that he wants to see. */
export class CampFilter {
  /** The one that he sees, 0 for all. */
  camp = 0;

  /**
   * @param onlyCamp - the camp that he has to keep to, if any
   * @param onChange - called when he has chosen another one
   */
  constructor(
    private readonly com: Component,
    private onlyCamp: number | undefined,
    private readonly onChange: () => void,
  ) {
    for (const camp of keys) com.tm2(`btn_${camp}`).setClick(() => this.choose(camp));
    this.show(onlyCamp ?? 0);
  }

  /** Whether a hero is of the chosen camp. What counts is his kind's, not the one that he has changed to. */
  readonly has = ({ monsterRefId }: CmdMonsterVO): boolean => {
    return !this.camp || DI.ModelMgr.ModelHero.getCampById(monsterRefId) === this.camp;
  };

  /** From now on he has to keep to another camp, or to none. */
  keepTo(onlyCamp: number | undefined): void {
    if (onlyCamp === this.onlyCamp) return;
    this.onlyCamp = onlyCamp;
    this.show(onlyCamp ?? 0);
  }

  private choose(camp: number): void {
    if (this.onlyCamp && camp !== this.onlyCamp) return;
    this.show(camp);
    this.onChange();
  }

  private show(camp: number): void {
    this.camp = camp;
    this.com.tm('com').setSelectedIndex('阵型', camp);
  }
}
