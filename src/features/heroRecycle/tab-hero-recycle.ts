import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { freeHero } from '#app/game/hero/materials/free-hero';
import { heroMaterials, showMaterial, spareFirst } from '#app/game/hero/materials/hero-materials';
import type { CmdMonsterVO } from '#app/generated/messages';
import { MaterialPicker } from '#app/widgets/choices/material-picker';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { DelayUtil } from '#framework/delay-util';
import { List } from '#platform/ui/list';

/** Tab to dismiss heroes. */
export class HeroRecycle extends GameTabProxy {
  override getUIClass = () => TabHeroRecycle;
  override getUrl = () => 'ui://武将回收/组件_武将回收_武将页';

  updateView(): void {
    if (this.ui?.isInit) this.ui.refresh();
  }
}

/** Minimum number of stars of a rare hero. */
const rareStar = 5;
/** Minimum number of stars with which any hero can be used up to upgrade another one. */
const helpfulStar = 4;

class TabHeroRecycle extends GameTab<HeroRecycle> {
  private heroes: readonly CmdMonsterVO[] = [];
  private picker!: MaterialPicker<CmdMonsterVO>;

  override init(): void {
    const { com } = this;
    this.picker = new MaterialPicker(heroMaterials, {
      candidates: () => this.heroes,
      onObstacle: hero => freeHero(hero, '回收'),
      isTooGood,
    });
    com
      .tm('list_chosen', List)
      .of(ViewHeroItem)
      .init(this, (_index, card, hero: CmdMonsterVO) => card.updateByVo(hero));
    this.picker.showIn(com.tm('list', List), showMaterial, () => this.showPicked());
    com.tm('com_camp').tmc('分类').onChanged(this.showCamp, this);
    com.tm('btn_auto').setClick(this.pickSpare, this);
    com
      .tm('btn_preview')
      .setClick(() => DI.CtrlMgr.CtrlHeroRecycle!.HeroRecyclePreview.load(this.picker.ids));
    com.tm('btn_recycle').setClick(this.recycle, this);
    this.refresh();
  }

  override enter(): void {
    const refresh = () => DelayUtil.addDelayCallFunc(this.refresh, 'refresh', this);
    this.listen(DI.CacheMgr.changed, 'CmdMonsterVO', refresh);
    this.listen(DI.CacheMgr.changed, 'CmdFormationVO', refresh);
  }

  refresh(): void {
    this.heroes = DI.ModelMgr.ModelHero.getAllHeroNoFetter(false, true).sort(spareFirst);
    this.show();
  }

  private showCamp(): void {
    const camp = this.com.tm('com_camp').tmc('分类').selectedIndex;
    const { ModelHero } = DI.ModelMgr;
    this.picker.filter = camp ? hero => ModelHero.getCampById(hero.monsterRefId) === camp : undefined;
    this.show();
  }

  private show(): void {
    this.com.setSelectedPage('空', !this.picker.offered.length);
    this.picker.refresh();
    this.showPicked();
  }

  private showPicked(): void {
    const { picked } = this.picker;
    this.com.tm('text_select').text = `${picked.length}`;
    this.com.tm('list_chosen', List).update(picked);
  }

  private pickSpare(): void {
    this.picker.fill();
    if (!this.picker.picked.length) {
      const areHelpful = this.heroes.some(({ star }) => star === helpfulStar);
      DI.showTipFW(areHelpful ? '多余的四星武将可去升星大厅助人升星' : '没有可以回收的武将');
    }
    this.show();
  }

  private recycle(): void {
    const { picked, ids: monsterUniqueIds } = this.picker;
    if (!picked.length) {
      DI.showTipFW('请选择武将');
      return;
    }
    const type = picked.some(({ star }) => star >= rareStar) ? '珍稀' : '普通';
    DI.CtrlMgr.CtrlHeroRecycle!.HeroRecycleConfirm.load({ type, monsterUniqueIds });
  }
}

/** Whether the automatic choice leaves out a hero: one who can help others to a star, or one who has been trained. */
function isTooGood({ star, level, caste }: CmdMonsterVO): boolean {
  return star >= helpfulStar || level > 1 || caste > 0;
}
