/*
 * Shows a hero's four ornament slots with the attributes, power and suits that result, and opens
 * the layers for obtaining, choosing and inspecting ornaments. The buttons, slot views and avatars
 * are set up once; entering then starts to follow a hero, and a single method redraws the layer
 * for the hero it receives. Redraws are triggered by the followed hero and by changes to the
 * player's ornaments. That method also remembers the hero, because the slot buttons and the
 * ornament listener need it later.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { NormalInfoType } from '#app/enum/help-text';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { FightPowerUtils } from '#app/utils/attributes/fight-power-utils';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { countTo } from '#app/widgets/count-to';
import type { Int64 } from '#framework/proto/int64';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { followHero } from '../gear/follow-hero';
import { attributeText, summedEffects } from '../gear/gear-gain';
import { TeamAvatars } from '../gear/team-avatars';
import { unlocks } from '../gear/unlocks';
import type { Decoration } from './decoration';
import { ornaments } from './ornament-kind';
import { OrnamentSlot } from './ornament-slot';
import { showWornSuits } from './show-worn-suits';
import { suitRow } from './suit-rows';

/**
 * Slot numbers, equal to the values of DecorationType. Arrays mapped from this one are indexed
 * from 0, so slot 1 is at index 0.
 */
const slots = [1, 2, 3, 4];

/** Ornaments of a hero, with their attributes. */
export class HeroDecorationMain extends GameLayerProxy<Int64> {
  override getUIClass = () => LayerHeroDecorationMain;
  override getUrl = () => 'ui://武将/组件_武将_灵饰';
}

class LayerHeroDecorationMain extends GameLayer<HeroDecorationMain> {
  override readonly closesForOthers = true;
  override readonly tables = ['decorationConfigRef', 'decorationSuitRef'] as const;

  private hero!: CmdMonsterVO;
  private followed!: ReturnType<typeof followHero>;
  private avatars!: TeamAvatars;
  private places: readonly OrnamentSlot[] = [];

  override init(): void {
    const { com } = this;
    const { CtrlHero, CtrlNormal } = DI.CtrlMgr;
    com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.lingshishuoming));
    com.tm('btn_get').setClick(() => DI.ModelMgr.ModelTask.openFuncById(eCARD_FUNCTION_TYPE.longhun));
    com.tm('btn_shop').setClick(() => CtrlHero.HeroDecorationShop.load());
    com.tm('btn_book').setClick(() => CtrlHero.openHeroDecorationShow());
    com.tm('btn_preview').setClick(() => CtrlHero.HeroDecorationSuitPreview.load());
    // Bound once for all heroes: the hero is read at the click, not when the button is set up.
    for (const slot of slots) com.tm(`btn_pos${slot}`).setClick(() => this.openSlot(slot));
    com.tm('list_prop', List).init(this, (_index, row: Component, effect: AttributeEffect) => {
      row.tm('icon').icon = GameConsts.getAttrIcon(effect.type);
      row.tm('lb_name').text = attributeText(effect);
    });
    this.places = slots.map(slot => new OrnamentSlot(com.tm(`com_icon${slot}`, Component)));
    // The slot views are created by this layer, so it must also destroy them.
    this.onClose(() => {
      for (const place of this.places) place.destroy();
    });
    this.avatars = new TeamAvatars(com, {
      fromStar: unlocks.ornaments().star,
      hasBadge: hero => DI.ModelMgr.ModelHero.getHeroDecorationCanPutOn(hero),
      // Goes through the followed hero instead of redrawing directly, so that later updates
      // concern the newly chosen hero too.
      choose: ({ monsterUniqueId }) => this.followed.turnTo(monsterUniqueId),
    });
  }

  override enter(heroId: Int64): void {
    this.followed = followHero(this, heroId, hero => this.show(hero));
    this.listen(DI.DIEvent, DIEventType.DECORATION_LIST, () => this.show(this.hero));
  }

  /**
   * Switches the existing follower to the other hero, so no second set of listeners is needed.
   */
  override onReload(heroId: Int64): void {
    this.followed.turnTo(heroId);
  }

  private show(hero: CmdMonsterVO): void {
    const { com } = this;
    const { ModelDecoration, ModelHero } = DI.ModelMgr;
    this.hero = hero;
    // Keeps undefined for an empty slot, so that the positions match those of the slot views. With
    // only slot 3 filled, the piece is at index 2.
    const worn = slots.map(slot => ornaments.wornAt({ hero, slot }));
    for (const [at, place] of this.places.entries()) place.show(hero.monsterUniqueId, worn[at]);
    for (const slot of slots) {
      const canPutOn = ModelHero.getHeroDecorationCanPutOnBuType(hero, slot);
      com.tm(`btn_pos${slot}`).setSelectedPage('红点', canPutOn);
    }
    // The gaps may go only now, after the slot views have used the positions; attributes and suits
    // need just the pieces.
    const pieces = worn.filter(piece => piece !== undefined);
    com.setSelectedPage('状态', pieces.length ? '有灵饰' : '无灵饰');
    this.showAttributes(pieces);
    const suits = ModelDecoration.getSuitInfoByVOList(pieces);
    // Only a suit that fills all four slots counts here. Two pairs of different suits, or three
    // pieces and a stray one, give 0.
    const whole = suits.suitRefIds.find(id => suits.suitNum[id] === slots.length) ?? 0;
    // The lowest star decides: four pieces with stars 5, 5, 4 and 5 look up the row for star 4.
    // Without a row, page 0 is selected.
    com.setSelectedIndex('套装', suitRow(whole, suits.suitStar[whole], slots.length)?.suitNameId ?? 0);
    showWornSuits(com.tm('com_suit_skill', Component), suits, this.proxy);
    this.avatars.show(hero);
  }

  /**
   * Sums the basic and refined attributes of the pieces. Bonuses from suits are not part of this
   * list or of the power below it.
   */
  private showAttributes(pieces: readonly Decoration[]): void {
    const { ModelDecoration } = DI.ModelMgr;
    // A piece that the model can't find adds nothing instead of stopping the display.
    const effects = pieces.flatMap(({ uniqueId }) => [
      ...Object.values(ModelDecoration.getBaseProps(uniqueId) ?? {}),
      ...Object.values(ModelDecoration.getRandomProps(uniqueId) ?? {}),
    ]);
    const lines = GameConsts.mergeAttrsToList(summedEffects(effects));
    // Scores the same merged lines that are listed, so the power matches the attributes on
    // display.
    const power = lines.reduce((sum, effect) => sum + FightPowerUtils.getScoreValue(effect), 0);
    this.com.tm('list_prop', List).update(lines);
    countTo(this.com.tm('lb_power'), power, 0.3, value => value.toLocaleString('en'));
  }

  /** Opens the details of an equipped ornament, or the selection for an empty slot. */
  private openSlot(slot: number): void {
    const { monsterUniqueId: monsterUid } = this.hero;
    // Looked up again at the click, because the slot may have been filled or emptied since the
    // button was set up.
    const worn = ornaments.wornAt({ hero: this.hero, slot });
    if (!worn) {
      DI.CtrlMgr.CtrlHero.HeroDecorationListPutOn.load({ type: slot, monsterUid });
      return;
    }
    const { refId, uniqueId: id } = worn;
    // Passes the slot and hero along with the piece, so that the details know where it is worn.
    DI.CtrlMgr.CtrlBag.BagDecorationInfo.load({ refId, id, btnType: '已穿戴', putOnType: slot, monsterUid });
  }
}
