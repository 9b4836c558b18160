/*
 * Presents the exam that leads to the office after the lord's current one, and starts its battle.
 * On entering, the panel finds the next office's row and takes from it the stage, the first-clear
 * reward and the examiners. The player's team is drawn separately, because it is drawn again
 * whenever a team is saved. The start button first opens the line-up for the exam formation, and
 * fight() runs only as the callback of that step, using the stage stored on entering.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FormationType } from '#app/enum/formation';
import { ORNAMENT_TYPE } from '#app/enum/ornament';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import { totalPower } from '#app/utils/attributes/total-power';
import { showGoods } from '#app/widgets/goods/show-goods';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { lineUpToFight } from '#app/widgets/heroes/line-up-to-fight';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Exam for the lord's next office: the examiners, and the team that fights them. */
export class LordPromoteFight extends GamePanelProxy {
  override getUIClass = () => PanelLordPromoteFight;
  override getUrl = () => 'ui://城主府/组件_城主府_晋升考核';
}

/**
 * The screen needs one component for each place, item_hero_0 to item_hero_4. A higher number here
 * needs more of them in the UI package.
 */
const maxExaminers = 5;
const examinerScale = 0.85;
/** Figure of examiners that have none of their own. */
const anyFigure = 330004;

class PanelLordPromoteFight extends GamePanel<LordPromoteFight> {
  override readonly tables = ['monsterRef', 'ornamentRef', 'compomentOfficialRef'] as const;

  /**
   * Set on entering from the next office's row, and read later by fight().
   */
  private stageRefId = 0;

  override init(): void {
    this.com
      .tm('list_team', List)
      .of(ViewHeroItem)
      .init(undefined, (_index, cell, hero: CmdMonsterVO) => {
        cell.updateByVo(hero);
        cell.showTips = true;
      });
    this.com.tm('btn_start').setClick(() => {
      // The formation type here must match the one that showTeam() looks up, or the panel would
      // not show the team that was lined up.
      lineUpToFight(this, { refId: FormationType.compoment, lockType: true }, () => this.fight());
    });
  }

  override enter(): void {
    const { DIEvent, Ref, CacheMgr } = DI;
    this.listen(DIEvent, DIEventType.MAIN_TEAM_SAVE, this.showTeam);
    // A missing lord and office 0 both count as office 1, so the exam shown is then the one for
    // office 2.
    const office = CacheMgr.getCmdLordVO()?.offical || 1;
    const next = Ref.RefMgrcompomentOfficialRef.getRef('id', office + 1);
    // At the highest office there is no next row, and the panel is left unfilled.
    if (!next) return;
    this.stageRefId = next.stageRefId;
    showGoods(this.com.tm('list_reward', List), Ref.getStageRefByRefId(next.stageRefId)?.firstReward);
    for (let place = 0; place < maxExaminers; place++) {
      // An office may have fewer examiners than places. With three ids, places 3 and 4 look up id
      // 0, and a place whose lookup finds no row is hidden.
      const examiner = Ref.RefMgrmonsterRef.getRef('refId', next.monsterRefIds[place] ?? 0);
      this.showExaminer(this.com.tm(`item_hero_${place}`, Component), examiner);
    }
    this.showTeam();
  }

  private showExaminer(item: Component, examiner: RefRow<'monsterRef'> | undefined): void {
    item.visible = !!examiner;
    if (!examiner) return;
    const { name, camp } = examiner;
    item.tm('lb_name').text = FW.G_W(name);
    item.tm('com_camp').setSelectedIndex('阵容', camp);
    // The figure is found through the examiner's name as it stands in the table. The translated
    // name is for the label only and would not match.
    const look = DI.Ref.RefMgrornamentRef.getRef(['name', 'type'], name, ORNAMENT_TYPE.style);
    const figure = SoldierAni.createHero2(look?.refId ?? anyFigure);
    if (!figure) return;
    figure.container.setScale(examinerScale, examinerScale);
    item.tm('pos', Component).addChild(figure.container);
    figure.playBigIdle();
    // The figure is created by this panel, so the panel must also destroy it on closing.
    this.onClose(() => figure.destroy());
  }

  /** Shows the main team until the player has saved a team for exams. */
  private showTeam(): void {
    const { ModelHero } = DI.ModelMgr;
    const own = ModelHero.getBattleInfosByType(FormationType.compoment);
    const places = own.length ? own : ModelHero.getBattleInfosByType(FormationType.main);
    // A place whose id matches no known hero is dropped, so the list and the power below count the
    // same heroes.
    const heroes = places.flatMap(({ monsterUniqueId }) => ModelHero.getInfoByUid(monsterUniqueId) ?? []);
    this.com.tm('list_team', List).update(heroes);
    this.com.tm('lb_power').text = BigNum.shortNum(totalPower(heroes));
  }

  private fight(): void {
    // The result of the challenge isn't awaited; the promotion screen is told to close straight
    // away.
    void DI.ModelMgr.ModelStage.startChallenge(this.stageRefId, true);
    DI.CtrlMgr.CtrlLord!.closeLordPromote();
  }
}
