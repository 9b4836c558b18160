import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';

/** Camps in the order of their buttons. 0 shows all heroes. */
const keys = [0, 1, 2, 3, 4, 5, 6];

/** Buttons above a list of heroes that filter it by camp. */
export class CampFilter {
  /** Selected camp; 0 for all. */
  camp = 0;

  /**
   * @param onlyCamp - limits the choice to this camp
   * @param onChange - called when the player selects another camp
   */
  constructor(
    private readonly com: Component,
    private onlyCamp: number | undefined,
    private readonly onChange: () => void,
  ) {
    for (const camp of keys) com.tm2(`btn_${camp}`).setClick(() => this.choose(camp));
    this.show(onlyCamp ?? 0);
  }

  /** Returns whether a hero belongs to the selected camp. His original camp counts. */
  readonly has = ({ monsterRefId }: CmdMonsterVO): boolean => {
    return !this.camp || DI.ModelMgr.ModelHero.getCampById(monsterRefId) === this.camp;
  };

  /** Limits the choice to a camp, or removes the limit. */
  limitTo(onlyCamp: number | undefined): void {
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
