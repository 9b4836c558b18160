import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { placeholder } from '#app/controller/placeholder';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Int64 } from '#framework/proto/int64';
import type { LayerOrder } from '#framework/ui/layer-order';
import { HeroInfo } from './detail/hero-info';
import { CampRestraint } from './formation/camp-restraint';
import { HeroFormation } from './formation/hero-formation';
import { HeroGirl, type ReliefChoice } from './formation/hero-girl';
import { HeroDetailsAttribute } from './hero-details-attribute';
import { HeroUpRank } from './hero-up-rank';
import { HeroUpStarRes } from './hero-up-star-res';
import { HeroMain } from './hub/hero-main';

/** An entry of the codex, and those among which the player can leaf. */
interface CodexParams {
  data: { monsterRefId: number };
  list: readonly object[];
}

/**
 * Opens the screens about heroes, and the editor of teams that every battle begins with.
 *
 * ```ts
 * const { CtrlHero } = DI.CtrlMgr;
 * CtrlHero.heroFormation.load({ refId: FormationType.main, lockType: true });
 * CtrlHero.openLayerHeroSkin(hero);
 * ```
 */
export class CtrlHero extends CtrlBehavior {
  static override __cname = 'CtrlHero';
  declare static readonly instance: CtrlHero;

  // ---- The hub, single heroes, the codex
  readonly heroMain = this.createUI(HeroMain);
  readonly heroAddBox = placeholder();
  readonly heroInfo = this.createUI(HeroInfo);
  /** Until there is a codex, the tips tell who a hero is. */
  readonly bookInfo = placeholder({
    load: showHeroTips,
    loadAndSetLayer: (_order: LayerOrder, params: CodexParams) => showHeroTips(params),
  });
  readonly heroUpRank = this.createUI(HeroUpRank);
  readonly heroUpStarRes = this.createUI(HeroUpStarRes);
  readonly heroRank = placeholder();
  readonly heroDiscuss = placeholder();
  readonly HeroDetailsAttribute = this.createUI(HeroDetailsAttribute);
  readonly heroInfoDialog = placeholder({ isLoad: false });
  private readonly _heroChangeCamp = placeholder();

  // ---- Teams
  readonly heroFormation = this.createUI(HeroFormation);
  readonly campRestraint = this.createUI(CampRestraint);
  private readonly _heroGirl = this.createUI(HeroGirl);

  // ---- Tactics books and talents
  readonly heroArtofwar = placeholder();
  readonly heroArtofwarGet = placeholder();
  readonly heroArtofwarSelect = placeholder();
  readonly heroArtofwarForget = placeholder();
  private readonly _luckArtofwar = placeholder();
  readonly heroTalentMain = placeholder();
  readonly heroTalentUnLock = placeholder();
  readonly heroTalentTips = placeholder();
  readonly heroTalentSee = placeholder();
  readonly heroTalentLvUp = placeholder();
  readonly heroTalentChange = placeholder();
  readonly heroTalentReset = placeholder();

  // ---- What heroes wear
  readonly HeroSmeltRes = placeholder();
  readonly HeroGemBuffList = placeholder();
  readonly HeroGemConvert = placeholder();
  readonly HeroGemList = placeholder();
  readonly HeroGemMain = placeholder();
  readonly HeroGemReset = placeholder();
  readonly HeroGemSlotRecast = placeholder();
  readonly HeroDecorationShow = placeholder();
  readonly HeroDecorationConvert = placeholder();
  readonly HeroDecorationInfo2 = placeholder();
  readonly HeroDecorationListConvert = placeholder();
  readonly HeroDecorationListPutOn = placeholder();
  readonly HeroDecorationMain = placeholder();
  readonly HeroDecorationRefine = placeholder();
  readonly HeroDecorationShop = placeholder();
  readonly HeroDecorationSuitPreview = placeholder();
  readonly AssistantMonsterMain = placeholder();
  readonly AssistantMonsterListPutOn = placeholder();
  readonly AssistantMonsterBook = placeholder();
  private readonly _skyBookFuMoAttr = placeholder();

  private readonly _heroSkin = placeholder();
  private readonly _heroSkinAttr = placeholder();
  private readonly _heroUnion = placeholder();
  private readonly _heroFetter = placeholder();
  private readonly _heroFetterSelect = placeholder();

  private readonly _equipRefineMain = placeholder();
  private readonly _equipRefineMaxPreview = placeholder();
  private readonly _equipRefineTurn = placeholder();
  private readonly _equipRefineTurnSelect = placeholder();
  private readonly _equipRefineSkill = placeholder();
  private readonly _equipRefineReset = placeholder();
  private readonly _equipRefineSkillReset = placeholder();
  private readonly _equipRefineLuck = placeholder();
  private readonly _equipWash = placeholder();
  private readonly _equipRefineItemInfo = placeholder();

  // ---- Immortals and awakening
  readonly HeroImmortalsSelect = placeholder();
  readonly HeroImmortalsUpStar = placeholder();
  readonly HeroImmortalsReset = placeholder();
  private readonly _LayerHeroAwake = placeholder();
  private readonly _LayerHeroAwakeAttr = placeholder();
  private readonly _LayerHeroAwakeSkill = placeholder();
  private readonly _LayerHeroAwakeRefine = placeholder();
  private readonly _LayerHeroAwakeHeroSelect = placeholder();
  private readonly _LayerHeroAwakeAttrDetail = placeholder();

  /** Opens the hub. False when it was open already. */
  clickHero(): boolean {
    if (this.heroMain.isLoad) return false;
    this.heroMain.load();
    return this.heroMain.isLoad;
  }

  openHeroDecorationShow(): void {
    this.HeroDecorationShow.load();
  }

  openRefine(ornamentId: Int64): void {
    this.HeroDecorationRefine.load(ornamentId);
  }

  /** @param skillQuality - what luck has in store, where a screen knows it */
  showArtofwarLuck(skillQuality?: number): void {
    this._luckArtofwar.load(skillQuality);
  }

  showChangeCamp(hero: CmdMonsterVO): void {
    this._heroChangeCamp.load(hero);
  }

  // ---- The relief of a team

  showHeroHelp(choice: ReliefChoice): void {
    this._heroGirl.load(choice);
  }

  closeHeroHelp(): void {
    this._heroGirl.unload();
  }

  // ---- Skins and bonds

  openLayerHeroSkin(hero: CmdMonsterVO): void {
    this._heroSkin.load(hero);
  }

  openLayerHeroSkinAttr(skinId: number): void {
    this._heroSkinAttr.load(skinId);
  }

  openHeroUnion(): void {
    this._heroUnion.load();
  }

  openHeroFetter(heroId: Int64): void {
    this._heroFetter.load(heroId);
  }

  openHeroFetterSelect(monsterId: Int64, ref: RefRow<'monsterFetterRef'>): void {
    this._heroFetterSelect.load({ monsterId, ref });
  }

  // ---- Smelting and refining. A type is one of the pieces that a hero wears.

  openLayerEquipRefineMain(heroId: Int64): void {
    this._equipRefineMain.load(heroId);
  }

  closeEquipRefineMain(): void {
    this._equipRefineMain.unload();
  }

  openLayerEquipRefineMaxPreview(type: number, equipRefId: number, monsterUniqueId: Int64): void {
    this._equipRefineMaxPreview.load({ type, equipRefId, monsterUniqueId });
  }

  openLayerEquipRefineTurn(monsterUniqueId: Int64, type: number): void {
    this._equipRefineTurn.load({ monsterUniqueId, type });
  }

  openLayerEquipRefineTurnSelect(monsterUniqueId: Int64, type: number): void {
    this._equipRefineTurnSelect.load({ monsterUniqueId, type });
  }

  openLayerEquipRefineSkill(heroId: Int64): void {
    this._equipRefineSkill.load(heroId);
  }

  openLayerEquipRefineReset(monsterUniqueId: Int64, type: number, level: number): void {
    this._equipRefineReset.load({ monsterUniqueId, type, level });
  }

  openLayerEquipRefineSkillReset(param: object): void {
    this._equipRefineSkillReset.load(param);
  }

  /** @param level - how far the piece is refined now */
  openLayerEquipRefineLuck(level: number): void {
    this._equipRefineLuck.load(level);
  }

  openLayerEquipWash(monsterUniqueId: Int64, equipRefId: number): void {
    this._equipWash.load({ monsterUniqueId, equipRefId });
  }

  /** @param showUse - whether the core can be used from there */
  openLayerEquipRefineItemInfo(data: { refId: number; number: number; id: Int64 }, showUse = false): void {
    this._equipRefineItemInfo.load({ data, showUse });
  }

  openLayerSkyBookFuMoAttr(): void {
    this._skyBookFuMoAttr.load();
  }

  // ---- Immortals and awakening

  /** @param type - the number of the place, from 1 */
  openHeroImmortalsSelect(type: number, monsterUniqueId: Int64): void {
    this.HeroImmortalsSelect.load({ type, monsterUniqueId });
  }

  openHeroImmortalsUpStar(param: object): void {
    this.HeroImmortalsUpStar.load(param);
  }

  openHeroImmortalsReset(param: object): void {
    this.HeroImmortalsReset.load(param);
  }

  openLayerHeroAwake(heroId: Int64): void {
    this._LayerHeroAwake.load(heroId);
  }

  openLayerHeroAwakeAttr(param: object): void {
    this._LayerHeroAwakeAttr.load(param);
  }

  openLayerHeroAwakeSkill(): void {
    this._LayerHeroAwakeSkill.load();
  }

  openLayerHeroAwakeRefine(mId: Int64, type: number): void {
    this._LayerHeroAwakeRefine.load({ mId, type });
  }

  /** Lets the player pick `need` heroes. `cb` is called with his choice. */
  openLayerHeroAwakeHeroSelect(
    type: number,
    star: number,
    mId: Int64,
    list: readonly CmdMonsterVO[],
    otherList: readonly CmdMonsterVO[],
    need: number,
    cb: (picked: readonly CmdMonsterVO[]) => void,
  ): void {
    this._LayerHeroAwakeHeroSelect.load({ type, star, mId, list, otherList, need, cb });
  }

  openLayerHeroAwakeAttrDetail(param: object): void {
    this._LayerHeroAwakeAttrDetail.load(param);
  }
}

function showHeroTips({ data }: CodexParams): void {
  DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId: data.monsterRefId }, '简略');
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlHero: CtrlHero;
  }
}
