/*
 * Shows how far a chosen hero of the main formation is from reference scores that the server
 * sends. Init turns the formation's places into heroes and picks the first; choose marks a hero,
 * asks for his scores and stores them in grades. The rows of list_middle then read grades by
 * index, and pb_label shows the sum. A row's button leads to another function of the game and may
 * close the tab.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import type { CmdMonsterVO } from '#app/generated/messages';
import { RequestMonsterScore } from '#app/generated/requests';
import type { RefRow } from '#app/ref/ref-rows';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { Tween } from '#platform/ui/tween';
import type { UIObject } from '#platform/ui/ui-object';

/** Compares the heroes of the main team with reference values. */
export class NormalHeroStronger extends GameTabProxy {
  override getUIClass = () => TabNormalHeroStronger;
  override getUrl = () => 'ui://武将变强/组件_武将变强_武将变强';
}

/** A hero's current value and the one to aim for. */
interface Grade {
  own: number;
  reference: number;
}

const nothing: Grade = { own: 0, reference: 0 };
const fillTime = 0.3;

class TabNormalHeroStronger extends GameTab<NormalHeroStronger> {
  override readonly tables = ['strongerRef'] as const;

  private heroes: readonly CmdMonsterVO[] = [];
  private chosen: CmdMonsterVO | undefined;
  private grades: readonly Grade[] = [];

  override init(): void {
    const { com } = this;
    const { ModelHero } = DI.ModelMgr;
    const places = ModelHero.getBattleInfosByType(FormationType.main);
    // A place whose id yields no hero adds an empty array, which flatMap drops, so five places
    // with two unfilled give three heroes.
    this.heroes = places.flatMap(({ monsterUniqueId }) => ModelHero.getInfoByUid(monsterUniqueId) ?? []);
    com
      .tm('list_top', List)
      .init(this, this.showHero, (_index, _row, hero: CmdMonsterVO) => this.choose(hero));
    com.tm('list_middle', List).init(this, this.showAspect);
    showGrade(com.tm('pb_label'), nothing);
    com.tm('lb_choosed_role_name').text = '';
    if (this.heroes[0]) void this.choose(this.heroes[0]);
  }

  private showHero(_index: number, row: Component, hero: CmdMonsterVO): void {
    row.tm('com', ViewHeroItem).updateByVo(hero);
    row.setSelectedPage('选中', hero === this.chosen);
  }

  private async choose(hero: CmdMonsterVO): Promise<void> {
    const { monsterRefId, monsterUniqueId: selfMonsterId } = hero;
    // Set before the list is updated, as showHero compares each row with it to mark the selected
    // hero.
    this.chosen = hero;
    this.com.tm('list_top', List).update(this.heroes);
    const name = DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId)?.name;
    this.com.tm('lb_choosed_role_name').text = FW.G_W(name ?? '');
    const answer = await DI.Net.send(new RequestMonsterScore({ monsterRefId, selfMonsterId }));
    // The tab may have been closed while the request was under way; its components must not be
    // touched then.
    if (!answer || !this.isValid) return;
    const { score, selfScore } = answer;
    // Scores are paired by position, and a missing own score counts as 0: references 100 and 80
    // with the single own score 60 give 60/100 and 0/80, in total 60/180.
    this.grades = score.map((reference, at) => ({
      own: selfScore[at]?.score ?? 0,
      reference: reference.score,
    }));
    this.com.tm('list_middle', List).update(DI.Ref.RefMgrstrongerRef.getRefAll());
    showGrade(this.com.tm('pb_label'), sumOf(this.grades));
  }

  /**
   * Row index and grade index must agree, so strongerRef has to keep the order in which the server
   * lists the scores.
   */
  private showAspect(index: number, row: Component, aspect: RefRow<'strongerRef'>): void {
    row.tm('sp_icon').icon = ResourceMgr.handlePath(aspect.icon);
    row.tm('lb_title').text = FW.G_W(aspect.name);
    row.tm('lb_desc').text = FW.G_W(aspect.desc);
    showGrade(row.tm('pb_bar'), this.grades[index] ?? nothing);
    row.tm('btn_goto').setClick(() => this.goTo(aspect.getAwayId));
  }

  private async goTo(way: number): Promise<void> {
    // The tab stays open if the jump reports no success.
    if (await DI.ModelMgr.ModelTask.openFuncByJumpId(way, this.chosen)) this.unload();
  }
}

function sumOf(grades: readonly Grade[]): Grade {
  return {
    own: grades.reduce((sum, { own }) => sum + own, 0),
    reference: grades.reduce((sum, { reference }) => sum + reference, 0),
  };
}

/** Animates a bar and its numbers from 0 to the value. */
function showGrade(bar: UIObject, { own, reference }: Grade): void {
  const label = bar.tm('lb_high_score');
  const filling = bar.tm('pb_score', ProgressBar);
  // Stops an animation still running on this label, or two would write to it by turns.
  Tween.kill(label);
  Tween.to(0, own, fillTime, {
    target: label,
    onStep(value) {
      label.text = `${Math.floor(value)}/${reference}`;
      // A reference of 0 would make the quotient NaN or infinite.
      filling.value = reference ? value / reference : 0;
    },
  });
}
