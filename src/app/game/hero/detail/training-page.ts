/*
 * Draws a hero's level, attributes and next cost, and turns presses of the level button into
 * requests. `refreshNatureInfo` has to run before the first press, because it stores the hero, the
 * limit and the batch that the button works with. A press goes through `onLevelButton` to
 * `levelUp`, which sends the batch, reports `grown` and sets a timer that enters `onLevelButton`
 * again while the button is held. `touchEnd` breaks this loop. At a limit, the press loads
 * `heroUpRank` instead if another rank is possible.
 */
import { DI } from '#app/controller/di';
import { AttributeType } from '#app/enum/fight';
import type { CmdMonsterVO } from '#app/generated/messages';
import { levelLimitOf } from '#app/utils/attributes/fight-power-utils';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { countTo } from '#app/widgets/count-to';
import { showCosts } from '#app/widgets/trade/show-cost';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Timer } from '#framework/timer';
import { frames } from '#platform/time/time';
import { ProgressBar } from '#platform/ui/progress-bar';
import { type LevelBatch, levelBatch, singleLevelsFrom } from '../growth/levels-and-ranks';
import { MonsterVO } from '../monster-vo';
import type { HeroPageView } from './hero-page-view';
import { LevelHold } from './level-hold';

/** Pages of the controller 满级. */
enum Limit {
  none,
  rank,
  star,
}

/** Pages of the level button's controller 类型. */
enum UpButton {
  level,
  levels,
  rank,
}

/**
 * Minimum milliseconds between two requests, and milliseconds from an answer to the next request while the button is
 * held.
 */
const minRequestInterval = 100;
/**
 * Keep this above `minRequestInterval`: a repeat that `onLevelButton` rejects sets no new timer,
 * so the hold would stop raising levels.
 */
const repeatTime = 250;

/**
 * Suffix of the component names, attribute, and seconds of counting. The steps of 0.02 let the
 * numbers finish one after the other.
 */
const attributes = [
  ['atk', AttributeType.atk, 0.2],
  ['hp', AttributeType.maxHp, 0.22],
  ['def', AttributeType.def, 0.24],
  ['sp', AttributeType.speed, 0.26],
] as const;

/** Tab on which a hero gains levels and ranks. Holding the button raises one level after the other. */
export class TrainingPage {
  private hero!: CmdMonsterVO;
  private limit = Limit.none;
  /** The levels that the next request raises, and their costs. */
  private batch: LevelBatch = { levels: 0, cost: [] };
  /**
   * Level at the last refresh. It differs from `hero.level` once the hero object has changed but
   * isn't drawn yet.
   */
  private shownLevel = 0;
  private readonly hold = new LevelHold();
  /**
   * Negative infinity lets the first press pass the interval check.
   */
  private lastRequestTime = Number.NEGATIVE_INFINITY;
  private nextPress: Timer | undefined;

  constructor(
    private readonly view: HeroPageView,
    private readonly on: { grown(): void; released(): void },
  ) {
    const { com } = view;
    for (const [name, type] of attributes) com.tm2(`img_${name}`).icon = GameConsts.getAttrIcon(type);
    const button = com.tm('btn_up');
    button.setOn('touchBegin', this.onLevelButton, this);
    button.setOn('touchEnd', this.touchEnd, this);
    button.setOn('touchCancel', this.touchEnd, this);
  }

  /** Whether the player holds the level button. */
  get isHeld(): boolean {
    return this.hold.isHeld;
  }

  refreshNatureInfo(hero: CmdMonsterVO): void {
    const { com } = this.view;
    const { level, star, caste } = hero;
    const limits = DI.Ref.RefMgrmonsterStarRankLimitRef.getRef('monsterStarRefId', star);
    const levelLimit = levelLimitOf(hero);
    this.hero = hero;
    this.shownLevel = level;
    // The star's limit is tested first because it outranks the other one. With `levelMax` 100 and
    // `levelLimit` 60, level 59 gives `none`, 60 gives `rank` and 100 gives `star`. A missing row
    // counts as 0 and therefore gives `star`.
    this.limit =
      level >= (limits?.levelMax ?? 0) ? Limit.star : level >= levelLimit ? Limit.rank : Limit.none;
    com.setSelectedIndex('满级', this.limit);
    com.setSelectedPage('进阶', `${caste}`);
    com.setSelectedPage('阶数', `${limits?.rankMax ?? 0}`);
    com.tm('btn_up').setSelectedIndex('类型', this.buttonPage);
    // At the star's limit the button stays usable while a rank is left, since a press then leads
    // to the rank-up.
    com.tm('btn_up').grayed = this.limit === Limit.star && !this.hasNextRank;
    com.tm('lb_level').text = `${FW.G_W('等级')}:${emphasised(level)}/${levelLimit}`;
    com.tm('bar_level', ProgressBar).tweenValue(level / levelLimit, 0.2);
    this.showAttributes();
    if (this.limit === Limit.none) this.showCost();
    else com.tm('lb_limit').text = FW.G_W(this.limitHint);
  }

  /** Text about what raises the level limit. */
  private get limitHint(): string {
    if (this.limit === Limit.rank) return '进阶后可继续升级';
    // A star without a row counts as 0. Limits of 100 and 120 promise more levels after the next
    // star, while 100 and 0 mean that the highest level is reached.
    const [now, next] = [this.hero.star, this.hero.star + 1].map(
      star => DI.Ref.RefMgrmonsterStarRankLimitRef.getRef('monsterStarRefId', star)?.levelMax ?? 0,
    );
    return next > now ? '升星后可继续升级' : '已达最高等级';
  }

  private get buttonPage(): UpButton {
    if (this.limit === Limit.rank) return UpButton.rank;
    return this.hero.level < singleLevelsFrom ? UpButton.levels : UpButton.level;
  }

  private get hasNextRank(): boolean {
    const { star, caste } = this.hero;
    return caste < (DI.Ref.RefMgrmonsterStarRankLimitRef.getRef('monsterStarRefId', star)?.rankMax ?? 0);
  }

  private showAttributes(): void {
    const vo = MonsterVO.of(this.hero);
    for (const [name, type, seconds] of attributes) {
      const value = Number(vo.getProOfType(type)?.value ?? 0);
      countTo(this.view.com.tm2(`lb_${name}`), value, seconds, number => number.toLocaleString('en'));
    }
  }

  private showCost(): void {
    // Stored together with the displayed cost, so that `levelUp` checks and requests exactly what
    // the player sees.
    this.batch = levelBatch(this.hero, this.hold.nextLevels(this.hero.level));
    showCosts(this.view.com, this.batch.cost);
  }

  // ---- Level button

  private async onLevelButton(): Promise<void> {
    if (frames.now - this.lastRequestTime < minRequestInterval) return;
    // A new level is shown a moment after the answer.
    if (this.hero.level !== this.shownLevel) return;
    this.lastRequestTime = frames.now;
    if (this.limit === Limit.none) await this.levelUp();
    else if (this.hasNextRank) DI.CtrlMgr.CtrlHero.heroUpRank.load({ data: this.hero });
  }

  private async levelUp(): Promise<void> {
    // Set before the goods are checked, because `touchEnd` does nothing unless the button counts
    // as held.
    this.hold.isHeld = true;
    const missing = this.missingGoods();
    if (missing) {
      this.touchEnd();
      DI.showTip(StringUtil.format(FW.G_W('{0}不足，无法升级'), missing));
      // Comes after `touchEnd`, since the new batch depends on the state of the hold.
      this.refreshNatureInfo(this.hero);
      return;
    }
    const { monsterUniqueId } = this.hero;
    const { ModelHero } = DI.ModelMgr;
    const { levels } = this.batch;
    if (!(await this.view.askOnce(() => ModelHero.cmdMonsterLevelUpReqMsg(monsterUniqueId, levels)))) return;
    this.on.grown();
    // The button may have been released during the request, and `touchEnd` can't remove a timer
    // that doesn't exist yet.
    if (this.isHeld) this.nextPress = this.view.toolSet.addDelay(repeatTime, this.onLevelButton, this);
  }

  /** Returns the name of the missing goods, or an empty text. */
  private missingGoods(): string {
    const { ModelBag } = DI.ModelMgr;
    // Each item is checked on its own. If several are missing, the last one in the list is named.
    const missing = this.batch.cost.findLast(goods => !ModelBag.checkGoodsEnough([goods]));
    return missing ? FW.G_W(DI.Ref.getItemNameById(missing.refId)) : '';
  }

  private touchEnd(): void {
    // Releases also follow presses that were rejected or led to the rank-up. Those never began a
    // hold, so `released` isn't reported.
    if (!this.isHeld) return;
    this.hold.isHeld = false;
    this.view.toolSet.removeTimer(this.nextPress);
    this.on.released();
  }
}

function emphasised(level: number): string {
  return `[size=36][color=#38281A][b]${level}[/b][/color][/size]`;
}
