/*
 * Runs the star hall, where the player selects an upgrade from a list, fills its material slots
 * and confirms the loss of the consumed heroes. A change of camp or of heroes rebuilds the entries
 * and selects the first; `choose` then restarts the slots and redraws the hero, the badges and the
 * list. The picks lie in `ModelHero` until the screen is released. After an upgrade the screen
 * isn't updated by the request but by the changed hero records, which set a flag for the next
 * `update`.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { heroMaterials } from '#app/game/hero/materials/hero-materials';
import { MonsterVO } from '#app/game/hero/monster-vo';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { closeIfOpen } from '#app/utils/close-if-open';
import { askBeforeLoss } from '#app/widgets/choices/ask-before-loss';
import { countTo } from '#app/widgets/count-to';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { ResourceMgr } from '#engine/resource-mgr';
import { DelayUtil } from '#framework/delay-util';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { MaterialSlots } from './material-slots';
import { raisedIn, type UpStarEntry, upStarEntries } from './up-star-entries';

const secondsToCount = 0.3;
/** Milliseconds by which badge updates are bundled. */
const badgeDelay = 500;

/** Star hall, which raises heroes to five and six stars. */
export class UpStarMain extends GameLayerProxy {
  override getUIClass = () => LayerUpStarMain;
  override getUrl = () => 'ui://升星大厅/组件_升星大厅';
}

class LayerUpStarMain extends GameLayer<UpStarMain> {
  override readonly closesForOthers = true;
  override readonly tables = [
    'monsterRef',
    'monsterStarRankLimitRef',
    'monsterStarStuffRef',
    'monsterRankRef',
    'campBgRef',
  ] as const;

  /**
   * The same object as in the list, not a copy: `showLine` compares by identity, and `chooseHero`
   * changes it in place.
   */
  private chooseMonster: UpStarEntry | undefined;
  private slots!: MaterialSlots;
  /** Whether heroes have changed since the last refresh. */
  private updateFlag = false;

  override init(): void {
    const { com } = this;
    // Must exist before `showCamp` below, which selects an entry and thereby starts the slots.
    this.slots = new MaterialSlots(com);
    com.tm('list_mid', List).initVirtualList(this, this.showLine, this.onClickLine);
    com.tm('list_item', List).init(this, showAttribute);
    com.tm('com_type').tmc('分类').onChanged(this.showCamp, this);
    com.tm('com_icon').setClick(this.openHeroes, this);
    com.tm('btn_info').setClick(this.openPreview, this);
    com.tm('btn_upStar').setClick(this.callUpStar, this);
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.wujiangshengxing));
    this.showCamp();
  }

  override enter(): void {
    const { DIEvent, CacheMgr, CtrlMgr } = DI;
    this.listen(CacheMgr.changed, 'CmdMonsterVO', () => {
      this.updateFlag = true;
    });
    this.listen(DIEvent, DIEventType.UP_STAR_CHOOSE_HERO, this.chooseHero);
    this.listen(DIEvent, DIEventType.SELECT_UPSTAR_ITEMS, ({ keyIndex, material }) => {
      // The picks are stored first, because the slots and the badges are drawn from the store.
      // Calling `begin` instead of `show` would clear what has just been saved.
      DI.ModelMgr.ModelHero.saveTempMaterial(material, keyIndex);
      this.slots.show();
      this.showBadges();
    });
    this.listen(CtrlMgr.CtrlRedDot, RedDotType.RDHeroTabHeroIcon, () =>
      DelayUtil.addDelayCallFunc(this.showBadges, 'badges', this, badgeDelay),
    );
  }

  /** Refreshes once per frame, since an upgrade changes several heroes. */
  override update(): void {
    if (!this.updateFlag) return;
    // Reset before the work, so that a change reported during the refresh leads to another one.
    this.updateFlag = false;
    // The open picker belongs to the old selection, which the new list resets.
    closeIfOpen(DI.CtrlMgr.CtrlHero.heroUpStarRes);
    closeIfOpen(DI.CtrlMgr.CtrlUpStar!.ChooseUpStarHero);
    this.showEntries();
  }

  override release(): void {
    // The model outlives the screen, so the picks would otherwise remain in it.
    DI.ModelMgr.ModelHero.clearTempMaterial();
  }

  // ---- List

  private showCamp(): void {
    this.showEntries();
    // Only a change of camp scrolls to the top; a refresh after changed heroes goes through
    // `showEntries` alone.
    this.com.tm('list_mid', List).scrollToView(0);
  }

  private showEntries(): void {
    // The index of the tab is used as the camp's number, and the first tab, 0, stands for all
    // camps.
    const entries = upStarEntries(this.com.tm('com_type').tmc('分类').selectedIndex);
    this.com.tm('list_mid', List).update(entries);
    // The entries are sorted with possible upgrades first, so this selects one of those if there
    // is any. An earlier selection isn't kept.
    this.choose(entries[0]);
  }

  private showLine(_index: number, line: Component, entry: UpStarEntry): void {
    const { monsterRefId, nextStar, choosedMonUid } = entry;
    const { num, proTotal, proValue } = DI.ModelMgr.ModelHero.getHeroCanStarUp(raisedIn(entry));
    // The hero to be raised counts as one more part. With a progress of 2 out of 3 and an owned
    // hero, the line shows 3/4; without him it shows 2/4.
    const [there, needed] = [proValue + (choosedMonUid ? 1 : 0), proTotal + 1];
    line.tm('com_item1', ViewHeroItem).updateByRefId(monsterRefId, nextStar);
    line.setSelectedPage('进度条', '显示');
    line.setSelectedPage('选中', entry === this.chooseMonster);
    line.setSelectedPage('红点', num > 0);
    line.tm('pro', ProgressBar).max = needed;
    line.tm('pro', ProgressBar).value = there;
    line.tm('lb_pro').text = `${there}/${needed}`;
  }

  private onClickLine(_index: number, _line: Component, entry: UpStarEntry): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    // A tap goes back to the first copy, even if another one had been chosen for this entry. It is
    // undefined if the player owns none.
    entry.choosedMonUid = entry.monsterUniqueIds[0];
    this.choose(entry);
  }

  // ---- Selected hero

  private choose(entry: UpStarEntry | undefined): void {
    // Set before the rest, since the badges and the redrawn lines read it.
    this.chooseMonster = entry;
    // Comes before `showBadges`, which asks the slots whether they are full.
    this.slots.begin(entry);
    this.showHero(entry);
    this.showBadges();
    // The entries are the same, but the mark has to move from the old line to the new one.
    this.com.tm('list_mid', List).refreshVirtualList();
  }

  private chooseHero(heroId: Int64): void {
    const { chooseMonster } = this;
    if (!chooseMonster) return;
    chooseMonster.choosedMonUid = heroId;
    // Restarts the slots, because the newly chosen hero may be among the picked materials.
    this.choose(chooseMonster);
  }

  private showHero(entry: UpStarEntry | undefined): void {
    const { com } = this;
    // Without an entry the ids are 0, and the fallbacks below cover the missing rows.
    const { monsterRefId = 0, nextStar = 0, choosedMonUid } = entry ?? {};
    const row = DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId);
    const ground = DI.Ref.RefMgrcampBgRef.getRef('camp', row?.camp);
    for (const label of ['lb_name', 'lb_icon']) com.tm2(label).text = FW.G_W(row?.name ?? '');
    com.tm('img_hero').icon = ResourceMgr.handlePath(row?.bustUrl ?? '');
    com.tm('loader_bg').icon = ResourceMgr.handlePath(ground?.campHeroBg ?? '');
    com.tm('camp_logo').setSelectedIndex('camp', row?.camp ?? 0);
    // An entry holds the star to be gained, and the hero is shown with the one he has now: a
    // target of 6 selects page 5.
    com.tm('com_star').setSelectedPage('星星', `${entry ? nextStar - 1 : 1}`);

    // Limits of the star to be gained, so the level and the attributes show what the upgrade makes
    // possible.
    const { levelMax, rankMax } = limitsOf(nextStar);
    const { ModelHero } = DI.ModelMgr;
    countTo(com.tm('lb_lv'), levelMax, secondsToCount);
    com
      .tm('list_item', List)
      .update(entry && ModelHero.getMonsterPro4(monsterRefId, levelMax, nextStar, rankMax));

    const head = com.tm('com_icon.com', ViewHeroItem);
    if (entry) head.updateByRefId(monsterRefId, nextStar - 1);
    else head.resetNull();
    head.setCountString(entry && (choosedMonUid ? '1/1' : '0/1'));
    // Grey if the player owns no copy of this type that could get the star.
    head.grayed = !entry?.monsterUniqueIds.length;
  }

  private openHeroes(): void {
    const { monsterUniqueIds: tlUid = [], choosedMonUid: choosedUid } = this.chooseMonster ?? {};
    DI.CtrlMgr.CtrlUpStar!.ChooseUpStarHero.load({ tlUid, choosedUid });
  }

  private openPreview(): void {
    if (!this.chooseMonster) return;
    const { monsterRefId, nextStar } = this.chooseMonster;
    const { levelMax, rankMax } = limitsOf(nextStar);
    // Built from the limits instead of a record, so the preview also works for a type that the
    // player doesn't own.
    const hero = new MonsterVO(monsterRefId, levelMax, nextStar, [], undefined, rankMax);
    DI.CtrlMgr.CtrlUpStar!.UpStarHeroInfo.load(hero);
  }

  // ---- Upgrade

  private showBadges(): void {
    const { chooseMonster, slots } = this;
    const isReady =
      !!chooseMonster &&
      slots.isCanUpStar &&
      DI.ModelMgr.ModelHero.getHeroCanStarUp(raisedIn(chooseMonster)).num > 0;
    this.com.tm('btn_upStar').setSelectedPage('红点', isReady);
    // A grey button still reacts to taps, and `callUpStar` then tells what is missing.
    this.com.tm('btn_upStar').grayed = !chooseMonster?.choosedMonUid || !slots.isCanUpStar;
    slots.showBadges();
  }

  private callUpStar(): void {
    const { slots } = this;
    const heroId = this.chooseMonster?.choosedMonUid;
    // The hero comes first, since without him the question of materials doesn't arise.
    if (!heroId) {
      DI.showTipFW('请选择武将');
    } else if (!slots.isCanUpStar) {
      DI.showTipFW('材料不足');
    } else {
      // Read before the dialog opens, so the request sends the picks the player was asked about
      // and doesn't look at the slots again.
      const { mainStuff, stuff } = slots;
      askBeforeLoss(
        heroMaterials,
        slots.picked,
        () => void DI.ModelMgr.ModelHero.cmdMonsterStarUpReqMsg(heroId, mainStuff, stuff),
      );
    }
  }
}

function limitsOf(star: number): { levelMax: number; rankMax: number } {
  const row = DI.Ref.RefMgrmonsterStarRankLimitRef.getRef('monsterStarRefId', star);
  // A star without a row gives limits of 0, so callers needn't check.
  return row ?? { levelMax: 0, rankMax: 0 };
}

function showAttribute(
  _index: number,
  cell: Component,
  { value, icon }: { value: number; icon: string },
): void {
  cell.tm('loader_icon').icon = ResourceMgr.handlePath(icon);
  countTo(cell.tm('lb_num'), value, secondsToCount);
}
