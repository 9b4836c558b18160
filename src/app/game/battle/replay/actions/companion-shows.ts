/*
 * Plays the entrances of beauties and sky books on parts that already exist in the field's `com`.
 * Both shows call `onEnd` after the fixed time of their entrance, not when a transition ends. They
 * share `hideMovice`, which clears every entrance together, so one show has to be over before the
 * next begins.
 */
import { DI } from '#app/controller/di';
import type { CmdBattleAction, CmdMaidInfo } from '#app/generated/messages';
import { SkeletonSpAni } from '#app/unit-ani/skeleton-sp-ani';
import { ResourceMgr } from '#engine/resource-mgr';
import { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';
import { beautiesEntrance, type Entrance, skyBookEntrance } from '../../action-time';
import type { Battlefield } from '../battlefield';
import { currentPloy } from '../effects/battle-packages';

interface BeautyShow {
  /** Skill that the beauty uses. */
  skillId: number;
  /** All beauties of her side. */
  beauties: readonly CmdMaidInfo[];
  isLeft: boolean;
  entrance: Entrance;
  onEnd: () => void;
}

/** Entrance animations of beauties and sky books. */
export class CompanionShows {
  /**
   * Created by `showBeauty` and owned here; `hideMovice` has to destroy it.
   */
  private portrait: SkeletonSpAni | undefined;

  constructor(private readonly field: Battlefield) {}

  /** Shows a beauty crossing the field. For a joint skill, shows all beauties of the side first. */
  playWifeShow({ skillId, beauties, isLeft, entrance, onEnd }: BeautyShow): void {
    const { RefMgrmaidSkillRef, RefMgrmaidRef } = DI.Ref;
    // A skill can be listed as a beauty's own or as her assist skill. Her own is looked up first.
    const skill =
      RefMgrmaidSkillRef.getRef('skillRefId', skillId) ??
      RefMgrmaidSkillRef.getRef('assistSkillRefId', skillId);
    const bone = RefMgrmaidRef.getRef('refId', skill?.refId)?.bone ?? '';
    const pass = (): void => this.showBeauty(bone, isLeft);
    // In a joint skill the crossing starts only when the transition of the cards has ended.
    if (entrance === beautiesEntrance) this.showAll(beauties, pass);
    else pass();
    // Counts from the start of the show, so for a joint skill `lasts` covers the cards and the
    // crossing together.
    this.field.after(entrance.lasts, () => {
      this.hideMovice();
      onEnd();
    });
  }

  private showAll(beauties: readonly CmdMaidInfo[], onEnd: () => void): void {
    const heart = this.field.com.tm('skillHeart');
    beauties.forEach(({ refId }, place) => {
      const name = DI.Ref.RefMgrmaidRef.getRef('refId', refId)?.name ?? '';
      const card = heart.tm2(`com${place}`);
      card.tm('img_wife').icon = `company/${name}`;
      card.tm('lb_name').text = name;
    });
    heart.visible = true;
    // Transitions are numbered from two beauties up: 2 play `t0`, 3 play `t1`. A single beauty
    // would ask for `t-1`, so this needs at least two.
    this.play(heart, `t${beauties.length - 2}`, () => {
      heart.visible = false;
      onEnd();
    });
  }

  private showBeauty(bone: string, isLeft: boolean): void {
    const stage = this.field.com.tm('posWifeM');
    this.portrait = new SkeletonSpAni(bone);
    stage.tm('pos', Component).addChild(this.portrait.container);
    stage.visible = true;
    this.play(stage, isLeft ? 't0' : 't1');
  }

  /** Hides all entrance animations. */
  hideMovice(): void {
    // Hides parts whether or not they were shown, so it can be called at any point of a show.
    for (const name of ['posWifeM', 'skillHeart', 'skyBook']) this.field.com.tm2(name).visible = false;
    this.portrait?.destroy();
    // Forgotten after its destruction, so that a second call, as from `stop` and then `destroy`,
    // doesn't destroy it again.
    this.portrait = undefined;
  }

  /** Shows the ploy that the sky book uses in this round. */
  playSkyBookAni(action: CmdBattleAction, onEnd: () => void): void {
    const ploy = currentPloy(action);
    if (!ploy) {
      // Nothing is shown, so no timer would ever call `onEnd`.
      onEnd();
      return;
    }
    const book = this.field.com.tm('skyBook');
    const row = DI.Ref.RefMgrskyBookPloyRef.getRef('refId', ploy.refId);
    book.tm('skill_icon').icon = ResourceMgr.handlePath(row?.battleIcon ?? '');
    book.visible = true;
    this.play(book, 't0');
    this.field.after(skyBookEntrance.lasts, () => {
      this.hideMovice();
      onEnd();
    });
  }

  private play(stage: UIObject, name: string, onEnd?: () => void): void {
    const transition = stage.tmt(name);
    // Read at each start: a change of speed applies from the next transition on.
    transition.timeScale = DI.ModelMgr.Modelbattle.battleSpeed;
    transition.play({ onEnd });
  }
}
