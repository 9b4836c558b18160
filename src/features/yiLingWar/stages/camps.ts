/*
 * Draws a chapter's stages as map nodes and keeps one of them selected. The constructor wires
 * titles and taps; show then takes the beaten stages, sets the stars and selects the next stage. A
 * first tap selects, a second tap on the same stage asks the owner to fight, and each selection is
 * reported through the taps callbacks.
 */
import { DI } from '#app/controller/di';
import type { CmdYiLingStageInfo } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { Component } from '#platform/ui/component';
import { allStars } from '../stars-and-attempts';

type Stage = RefRow<'yiLingRef'>;

interface Taps {
  choose(stage: Stage): void;
  /** Called when the selected stage is tapped again. */
  fight(): void;
}

/** Stages on the map. The next one to beat is selected first. */
export class Camps {
  chosen: Stage | undefined;

  private readonly stages: readonly Stage[];
  /**
   * Matched to the stages by position, so entry 0 must belong to the first stage.
   */
  private taken: readonly CmdYiLingStageInfo[] = [];

  constructor(
    private readonly com: Component,
    chapter: number,
    private readonly taps: Taps,
  ) {
    this.stages = DI.ModelMgr.ModelYiLingWar.getAllStageRefByChapter(chapter);
    for (const [at, stage] of this.stages.entries()) {
      const title =
        at === this.stages.length - 1 ? FW.G_W('敌方主城') : StringUtil.format(FW.G_W('第{0}关'), at + 1);
      this.node(at).tm('title').text = title;
      this.node(at).setClick(() => this.tap(stage));
    }
  }

  show(taken: readonly CmdYiLingStageInfo[]): void {
    this.taken = taken;
    // With 3 of 10 stages beaten this gives position 3, the fourth stage; with all 10 beaten it
    // stays at 9, the last.
    const next = Math.min(taken.length, this.stages.length - 1);
    this.com.setSelectedIndex('关卡', next);
    for (const at of this.stages.keys()) {
      this.node(at).setSelectedIndex('星级', taken[at]?.conditions.length ?? 0);
    }
    this.choose(this.stages[next]);
  }

  /** Whether an earlier stage has to be beaten first. */
  isBeyondReach(stage: Stage): boolean {
    // With 3 beaten, positions 0 to 3 can be fought and position 4 is the first beyond reach.
    return this.stages.indexOf(stage) > this.taken.length;
  }

  private node(at: number): Component {
    return this.com.tm(`node${at + 1}`, Component);
  }

  private tap(stage: Stage): void {
    if (stage !== this.chosen) {
      this.choose(stage);
      return;
    }
    const met = this.taken[this.stages.indexOf(stage)]?.conditions ?? [];
    if (met.length >= allStars) DI.showTipFW('本关卡已完美通过');
    else this.taps.fight();
  }

  private choose(chosen: Stage): void {
    this.chosen = chosen;
    for (const [at, stage] of this.stages.entries()) {
      const isChosen = stage === chosen;
      const node = this.node(at);
      node.setSelectedPage('箭头', isChosen);
      if (isChosen) node.tmt('t0').play();
      else node.tmt('t0').stop();
    }
    this.taps.choose(chosen);
  }
}
