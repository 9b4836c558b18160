/*
 * Shows the four bond slots of a hero with the sum of their attributes and his power. The avatars
 * of the team and a reload of the layer both go through `followed.turnTo`, and the hero followed
 * there arrives in `show`, which redraws everything from the cached records. `showPlace` draws one
 * slot and returns its bound hero, from whom `show` collects the effects. A tap on an unlocked
 * slot opens the selection screen, whose result comes back as a record update.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { NormalInfoType } from '#app/enum/help-text';
import type { CmdMonsterVO } from '#app/generated/messages';
import { countTo } from '#app/widgets/count-to';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { largePortrait } from '#app/widgets/heroes/large-portrait';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { followHero } from '../gear/follow-hero';
import { TeamAvatars } from '../gear/team-avatars';
import { effectsOf, showBondEffects, sumOfBonds } from './bond-effects';
import { type BondRow, campOf } from './bond-rules';

/**
 * The layout has the cells `item_1` to `item_4`, and `show` expects as many rows for a hero.
 */
const places = 4;

/** Bonds of a hero, and the attributes they give. */
export class HeroFetter extends GameLayerProxy<Int64> {
  override getUIClass = () => LayerHeroFetter;
  override getUrl = () => 'ui://武将/组件_武将_羁绊';
}

class LayerHeroFetter extends GameLayer<HeroFetter> {
  override readonly closesForOthers = true;

  private hero!: CmdMonsterVO;
  /**
   * Set in `enter`, after `init` has created the avatars. Their callback therefore reads it only
   * when a tap comes.
   */
  private followed!: ReturnType<typeof followHero>;
  private avatars!: TeamAvatars;
  /**
   * Kind of the hero whose portrait is loaded. 0 means none yet.
   */
  private shownKind = 0;

  override init(): void {
    const { com } = this;
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.jibanshuoming));
    this.avatars = new TeamAvatars(com, {
      heroesFor: withBonds,
      choose: ({ monsterUniqueId }) => this.followed.turnTo(monsterUniqueId),
    });
  }

  override enter(heroId: Int64): void {
    this.followed = followHero(this, heroId, hero => this.show(hero));
    // The records of bound heroes may have changed, too.
    this.listen(DI.CacheMgr.updated, 'CmdMonsterVO', () => this.show(this.hero));
  }

  override onReload(heroId: Int64): void {
    this.followed.turnTo(heroId);
  }

  private show(hero: CmdMonsterVO): void {
    const { com } = this;
    this.hero = hero;
    this.avatars.show(hero);
    this.showPicture(hero);
    const rows = DI.Ref.RefMgrmonsterFetterRef.getTlRef('monsterRefId', hero.monsterRefId);
    // Any other number of rows is logged as a configuration error, and slots, attributes and power
    // aren't drawn.
    if (rows.length !== places) {
      this.error('配置异常monsterFetterRef: ', hero.monsterRefId);
      return;
    }
    // Rows count from 0 and cells from 1, so the row at 0 fills `item_1`. Slots without a bound
    // hero add no effects.
    const effects = rows.flatMap((row, at) => {
      const bound = this.showPlace(com.tm(`item_${at + 1}`, Component), row);
      return bound ? effectsOf(row, bound) : [];
    });
    showBondEffects(com.tm('list_prop', List), sumOfBonds(effects));
    com.setSelectedPage('加成', effects.length > 0);
    countTo(com.tm('lb_power'), hero.configInfo?.monsterPower ?? 0, 0.3, power => power.toLocaleString('en'));
  }

  private showPicture({ monsterRefId }: CmdMonsterVO): void {
    // `show` runs on each update of a hero record, so the picture is set only when the kind
    // changes.
    if (monsterRefId === this.shownKind) return;
    this.shownKind = monsterRefId;
    const skinId = DI.ModelMgr.ModelHero.getCurSkinRefId(monsterRefId);
    this.com.tm('com_art.img_hero').icon = largePortrait(monsterRefId, skinId);
  }

  /** Shows a slot. Returns the hero who is bound there. */
  private showPlace(place: Component, row: BondRow): CmdMonsterVO | undefined {
    const { hero } = this;
    const card = place.tm('com_hero', ViewHeroItem);
    const bond = hero.fetter?.star.find(({ star }) => star === row.star);
    const bound = bond && DI.CacheMgr.getCmdMonsterVO(bond.monsterId);
    // The bond exists but its hero has no record. The slot still appears as bound, but gives no
    // attributes.
    if (bond && !bound) this.error('找不到武将: ', bond.monsterId);
    place.setClick(() => this.choose(row));
    place.setSelectedPage('锁定', !bond);
    // An existing bond comes first, whatever the stars. Otherwise a slot for 7 stars is locked for
    // a hero with 6 and free for one with 7.
    place.setSelectedPage('状态', bond ? '已绑定' : hero.star < row.star ? '锁定' : '未绑定');
    place.tm('lb_lock').text = `${row.star}${FW.G_W('星解锁')}`;
    if (bound) {
      card.updateByVo(bound);
    } else if (!bond) {
      // An empty slot shows what it accepts: a blank card with the camp's emblem, or the picture
      // of the required hero without stars. In the second case `camp` is 0, which also resets the
      // emblem.
      const camp = campOf(row);
      if (camp) {
        card.resetNull();
      } else {
        card.updateByRefId(row.relate[0]);
        card.hideStar();
      }
      place.tm('com_type').setSelectedIndex('阵容', camp);
    }
    card.showTips = false;
    return bound;
  }

  private choose(row: BondRow): void {
    const { star, monsterUniqueId } = this.hero;
    // The selection opens for filled slots too, since that is where a hero is replaced or removed.
    if (star < row.star) DI.showTipFW('武将羁绊未解锁');
    else DI.CtrlMgr.CtrlHero.openHeroFetterSelect(monsterUniqueId, row);
  }
}

/** Returns the heroes of the main team who can have bonds. If the shown hero isn't among them, he comes first. */
function withBonds(shown: CmdMonsterVO): CmdMonsterVO[] {
  const { ModelHero } = DI.ModelMgr;
  const team = new Set(
    ModelHero.getBattleInfosByType(FormationType.main).map(({ monsterUniqueId }) => monsterUniqueId),
  );
  const heroes = DI.CacheMgr.getTlCmdHero().filter(
    hero => team.has(hero.monsterUniqueId) && ModelHero.canHeroFetter(hero),
  );
  // Compares objects, so `shown` must be the cached record itself to be found in the team.
  return heroes.includes(shown) ? heroes : [shown, ...heroes];
}
