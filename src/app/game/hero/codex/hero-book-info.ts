/*
 * Presents a hero of the codex: portrait, voice, skills, calculated stats, biography and the
 * reward for obtaining him. All of it follows from the current entry, which `show` stores and then
 * passes on to the parts of the page. The arrows pick a neighbour from the list given at opening
 * and call `show` again, so nothing is rebuilt when browsing. Claiming the reward is the only
 * request made here, and afterwards just the reward cell is drawn anew.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { RefRow } from '#app/ref/ref-rows';
import { FightPowerUtils } from '#app/utils/attributes/fight-power-utils';
import { TimeUtil } from '#app/utils/time-util';
import { countTo } from '#app/widgets/count-to';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { HeroSkillInfo } from '#app/widgets/heroes/hero-skill-info';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { HeroPortrait } from '../detail/hero-portrait';
import { showStars } from '../detail/show-stars';
import { MonsterVO } from '../monster-vo';
import { claimableRewards, takeRewards } from './codex-rewards';

/** A hero in the codex. The player needn't own him. */
interface BookEntry {
  monsterRefId: number;
  star: number;
  level: number;
}

interface BookParams {
  data: BookEntry;
  /** Heroes that the arrows browse through. */
  list?: readonly BookEntry[];
}

interface ListedSkill {
  row: RefRow<'skillRef'>;
  /** Index among the hero's skills. Index 0 is the basic attack, which isn't listed. */
  index: number;
  /**
   * Counts from 1, unlike `index`.
   */
  level: number;
}

/** Minimum milliseconds between two heroes. */
const switchTime = 500;
/**
 * The codex has no rank for a hero, so the stats are calculated with 0.
 */
const noRank = 0;

/** Codex page of a hero, with his portrait, skills and biography. */
export class HeroBookInfo extends GameLayerProxy<BookParams> {
  override getUIClass = () => LayerHeroBookInfo;
  override getUrl = () => 'ui://武将/组件_武将列传';
  override getSortOrder = () => LayerOrder.OneLevel;
}

class LayerHeroBookInfo extends GameLayer<HeroBookInfo> {
  override readonly closesForOthers = true;
  override readonly tables = [
    'monsterScaleRef',
    'monsterConfigRef',
    'collectRef',
    'monsterJobRef',
    'monsterStarRef',
    'monsterStarRankLimitRef',
    'campBgRef',
    'monsterTalentSiteRef',
  ] as const;

  private entry!: BookEntry;
  private portrait!: HeroPortrait;
  /**
   * Hero whose voice was last started by showing him. It keeps a second `show` of the same hero
   * silent.
   */
  private voicedId = -1;
  /**
   * Lies infinitely far back, so the first tap on an arrow is never too early.
   */
  private lastSwitch = Number.NEGATIVE_INFINITY;

  override init({ data }: BookParams): void {
    const { com } = this;
    const { CtrlHero, CtrlAudio } = DI.CtrlMgr;
    this.portrait = new HeroPortrait(com);
    com.tm('list_skill', List).init(this, this.showSkill, this.openSkill);
    com.tm('btn_left').setClick(() => this.leaf(-1));
    com.tm('btn_right').setClick(() => this.leaf(1));
    com.tm('btn_legend').setClick(() => com.setSelectedIndex('显示标签', 1));
    com.tm('btn_rank').setClick(() => CtrlHero.heroRank.load(this.entry.monsterRefId));
    com.tm('btn_discuss').setClick(() => CtrlHero.heroDiscuss.load({ refId: this.entry.monsterRefId }));
    com.tm('btn_tablent').setClick(() => CtrlHero.heroTalentMain.load({ data: this.entry, isSelf: false }));
    com.tm('btn_sound').setClick(() => {
      // Ends a line that is still playing, so that two don't overlap after repeated taps.
      CtrlAudio.stopAllSay();
      this.speak();
    });
    this.show(data);
  }

  override onReload({ data }: BookParams): void {
    this.show(data);
  }

  override release(): void {
    this.portrait.destroy();
  }

  /** From the biography, the back button returns to the hero first. */
  override unload(): void {
    // Index 1 is the biography. The first call only switches back to the hero, and the next one
    // closes the layer.
    if (this.com.tmc('显示标签').selectedIndex) this.com.setSelectedIndex('显示标签', 0);
    else super.unload();
  }

  private leaf(step: number): void {
    const now = TimeUtil.now();
    // A tap exactly 500 ms after the last switch is still ignored, one after 501 ms counts.
    if (now - this.lastSwitch <= switchTime) return;
    this.lastSwitch = now;
    const { list = [] } = this.proxy.initParams;
    const { monsterRefId, level } = this.entry;
    const at = list.findIndex(entry => entry.monsterRefId === monsterRefId && entry.level === level);
    // Adding the length keeps the index from going negative. In a list of three, left from 0 gives
    // (0 - 1 + 3) % 3 = 2, and right from 2 gives 0. An entry that isn't in the list counts as the
    // first.
    if (list.length) this.show(list[(Math.max(at, 0) + step + list.length) % list.length]);
  }

  // ---- Hero

  private show(entry: BookEntry): void {
    const { com } = this;
    const { monsterRefId, star, level } = entry;
    const { RefMgrmonsterRef, RefMgrcampBgRef, RefMgrmonsterJobRef, RefMgrmonsterTalentSiteRef } = DI.Ref;
    const row = RefMgrmonsterRef.getRef('refId', monsterRefId);
    // An unknown hero leaves the page and `entry` as they were.
    if (!row) return;
    // Has to come before the calls below, because `showVoice`, `showNumbers` and `showReward` read
    // the entry from the field.
    this.entry = entry;
    const { list = [] } = this.proxy.initParams;
    for (const arrow of ['btn_left', 'btn_right']) com.tm(arrow).visible = list.length > 1;
    this.showVoice();
    this.portrait.show(monsterRefId, 0);
    com.tm('loader_bg').icon = ResourceMgr.handlePath(
      RefMgrcampBgRef.getRef('camp', row.camp)?.campHeroBg ?? '',
    );
    com.tm('effCom').setSelectedIndex('阵容', row.camp);
    com.tm('camp_logo').setSelectedIndex('camp', row.camp);
    com.tm('lb_name').text = FW.G_W(row.name);
    com.tm('lb_desc').text = FW.G_W(row.desc);
    const job = RefMgrmonsterJobRef.getRef('type', row.type);
    com.tm('img_job').icon = ResourceMgr.handlePath(job?.icon ?? '');
    com.tm('lb_jobTips').text = FW.G_W(job?.desc ?? '');
    showStars(com.tm('com_star'), star);
    com.tm('lb_level').text = `${FW.G_W('等级')}:${level}/${level}`;
    const { rankMax = 0 } = starRow(star) ?? {};
    com.setSelectedPage('进阶', `${rankMax}`);
    com.tm('btn_tablent').visible = !!RefMgrmonsterTalentSiteRef.getRef('monsterRefId', monsterRefId);
    com.tm('list_skill', List).update(skillsOf(row, star));
    this.showNumbers();
    this.showReward();
  }

  private showNumbers(): void {
    const { com } = this;
    const { monsterRefId, level, star } = this.entry;
    // Calculated from the kind, level and stars of the entry alone, so a hero the player owns can
    // have another power elsewhere.
    const power = new MonsterVO(monsterRefId, level, star).getFightValue();
    const stats = [
      ['lb_attack', FightPowerUtils.getMonsterAttack, 0.2],
      ['lb_hp', FightPowerUtils.getMonsterHp, 0.22],
      ['lb_def', FightPowerUtils.getMonsterDef, 0.24],
      ['lb_speed', FightPowerUtils.getMonsterSpeed, 0.26],
    ] as const;
    countTo(com.tm('lb_power'), power, 0.3, BigNum.shortNum);
    // The durations differ slightly, so the four numbers stop one after another.
    for (const [label, count, seconds] of stats) {
      countTo(com.tm(label), count(monsterRefId, level, star, noRank), seconds);
    }
  }

  private showVoice(): void {
    const { monsterRefId } = this.entry;
    this.com.tm('btn_sound').visible = linesOf(monsterRefId).length > 0;
    if (monsterRefId === this.voicedId) return;
    this.voicedId = monsterRefId;
    this.speak();
  }

  private speak(): void {
    const lines = linesOf(this.entry.monsterRefId);
    const line = lines[Math.ceil((lines.length - 1) * Math.random())];
    // A hero without lines gives undefined here, and nothing is played.
    if (line) DI.CtrlMgr.CtrlAudio.playSay(line);
  }

  // ---- Skills

  private showSkill(_index: number, card: Component, { row, level }: ListedSkill): void {
    card.tm('lb_name').text = FW.G_W(row.name);
    card.tm('com_skill_icon', ViewSkilltem).updateByRefId(row.id, level);
    card.setSelectedPage('解锁', true);
  }

  private openSkill(_index: number, _card: Component, { row, index }: ListedSkill): void {
    this.proxy.addPanel(HeroSkillInfo, { index, skillId: row.id, isOk: true });
  }

  // ---- Codex reward

  private showReward(): void {
    // Only the first configured reward is shown. It is the same for all heroes.
    const [reward] = DI.Ref.setting('monsterConfigRef', 'monsterHasReward');
    const cell = this.com.tm('com_item', ViewGoods);
    if (reward) cell.updateByRefId(reward.refId, reward.number);
    const isWaiting = claimableRewards().includes(this.entry.monsterRefId);
    // A tap on the cell either claims the reward or shows its tips, never both.
    cell.showTips = !isWaiting;
    if (isWaiting) cell.setClick(this.takeReward, this);
    else cell.clearClick();
    this.com.setSelectedPage('红点', isWaiting);
  }

  private async takeReward(): Promise<void> {
    // By the time this returns true, the list of claimable rewards is already replaced, so
    // `showReward` below sees the new state.
    if (!(await takeRewards([this.entry.monsterRefId]))) return;
    // Sent even if the layer was closed meanwhile, since other listeners may depend on it.
    DI.DIEvent.dispatchEvent(DIEventType.BOOK_GET_GIFT);
    if (this.isValid) this.showReward();
  }
}

function starRow(star: number): RefRow<'monsterStarRankLimitRef'> | undefined {
  return DI.Ref.RefMgrmonsterStarRankLimitRef.getRef('monsterStarRefId', star);
}

function linesOf(monsterRefId: number): readonly string[] {
  return DI.Ref.RefMgrmonsterScaleRef.getRef('id', monsterRefId)?.soundSay ?? [];
}

/** Returns the skills of a hero with this number of stars, at their levels. */
function skillsOf({ skill }: RefRow<'monsterRef'>, star: number): ListedSkill[] {
  const levels = starRow(star)?.skillLevel ?? [];
  // Dropping the basic attack shifts the positions by one, so `at + 1` restores the index that
  // `skillLevel` uses.
  return skill.slice(1).flatMap((ids, at) => {
    const index = at + 1;
    const level = levels[index] ?? 1;
    // Each skill has one id per level, starting at level 1. With ids 11, 12 and 13, level 2 picks
    // 12.
    const row = DI.Ref.RefMgrskillRef.getRef('id', ids[level - 1]);
    // Skills without a row, or whose first type is 0 or absent, aren't listed. The others keep
    // their original index.
    return row?.skillType[0] ? [{ row, index, level }] : [];
  });
}
