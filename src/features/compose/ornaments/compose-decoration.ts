/*
 * Leads an ornament through its upgrades by switching between three pages: choice, intensify and
 * star. The tab owns the selected id and the current page, while the page objects draw into the
 * same component. `refreshView` derives the page from the next possible step of the ornament, and
 * `showPage` draws it. News about ornaments runs through `refreshView` too, so the page changes by
 * itself once an ornament is due for a different step.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { GearSlot, playGlow } from '#app/game/hero/gear/gear-slot';
import type { Decoration } from '#app/game/hero/ornaments/decoration';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { ComposeMainParams } from '../compose-main';
import { WorkshopTab, WorkshopTabProxy } from '../workshop-tab';
import { OrnamentChoicePage } from './choice-page';
import { choosesMaterial } from './decorationt-select';
import { IntensifyPage } from './intensify-page';
import { StarUpPage } from './star-up-page';
import { nextStepOf, OrnamentPage, withNextStar } from './steps';

/** Upgrades ornaments: level by level, then to the next star. */
export class ComposeDecoration extends WorkshopTabProxy<ComposeMainParams> {
  override getUIClass = () => TabComposeDecoration;
  override getUrl = () => 'ui://装备天命工坊/组件_灵饰';
}

class TabComposeDecoration extends WorkshopTab<ComposeDecoration> {
  override readonly tables = [
    'decorationConfigRef',
    'decorationRef',
    'decorationStarRef',
    'decorationIntensifyRef',
    'decorationRefineRef',
    'monsterRef',
  ] as const;
  protected override readonly help = NormalInfoType.lingshiqianghua;

  /**
   * 0 until an ornament is selected.
   */
  private _selectId: Int64 = 0;
  private page = OrnamentPage.NoSelect;
  private middle!: GearSlot;
  private choice!: OrnamentChoicePage;
  private intensity!: IntensifyPage;
  private star!: StarUpPage;

  override init(params: ComposeMainParams): void {
    super.init(params);
    const { com } = this;
    this.middle = new GearSlot(com.tm('icon_mid', ViewGoods));
    // A click only marks the ornament: `showPage` without an argument draws the current page
    // again. The upgrade starts when the player confirms through `confirmChoice`.
    this.choice = new OrnamentChoicePage(com, id => {
      this._selectId = id;
      this.showPage();
    });
    this.intensity = new IntensifyPage(com, () => void playGlow(com.tm('icon_mid', ViewGoods)));
    this.star = new StarUpPage(com, () => DI.showTipFW('升星成功'));
    com.tm('btn_tupu').setClick(() => DI.CtrlMgr.CtrlHero.openHeroDecorationShow());
    com.tm('btn_quick').setClick(() => DI.CtrlMgr.CtrlCompose!.openChooseDecoration(choosesMaterial));
    com.tm('btn_select').setClick(this.confirmChoice, this);
    // Forces the choice page although the ornament may have a next step. The id is kept, so the
    // ornament is still marked in the list.
    com.tm('btn_change').setClick(() => this.showPage(OrnamentPage.NoSelect));
    for (const icon of ['icon_mid', 'icon_cur', 'icon_next']) {
      com.tm2(icon).setClick(() => this.showDecorationTip(icon));
    }
  }

  override enter(params: ComposeMainParams): void {
    const { DIEvent } = DI;
    this.listen(DIEvent, DIEventType.DECORATION_LIST, this.refreshView);
    this.listen(DIEvent, DIEventType.DECORATION_SELECT_LIST, (stars, qualities) => {
      // The answer is used only if both lists have entries and the intensify page is open, as the
      // player may have moved on to another page.
      if (stars.length && qualities.length && this.page === OrnamentPage.Intensify) {
        void this.intensity.autoPick(stars, qualities);
      }
    });
    this.takeUp(params);
  }

  /**
   * A reload may bring another ornament. The listeners from `enter` aren't registered again here.
   */
  override onReload(params: ComposeMainParams): void {
    this.takeUp(params);
  }

  /** Selects the ornament that the workshop was opened for, or keeps the previous one. */
  private takeUp(params: ComposeMainParams): void {
    // The parameter can be a pair such as [4, uniqueId], whose second entry is the ornament. Any
    // other form names no ornament, so the earlier id stays.
    if (typeof params === 'object') this._selectId = params[1];
    this.refreshView();
  }

  // ---- Selected ornament and page

  private get piece(): Decoration | undefined {
    return DI.ModelMgr.ModelDecoration.getDecorationVo(this._selectId);
  }

  private refreshView(): void {
    this.showPage(nextStepOf(this.piece));
  }

  private showPage(page = this.page): void {
    const { com, piece } = this;
    this.page = page;
    // The enum value serves directly as the index, so the order of `OrnamentPage` has to match the
    // pages of `cType`.
    com.setSelectedIndex('cType', page);
    this.middle.show(this._selectId, piece?.refId ?? 0);
    com.tm('lb_hero_name').text = FW.G_W(piece?.heroName || '未穿戴');
    // The upgrade pages need an ornament. If the id no longer leads to one, the list is filled
    // instead.
    if (!piece || page === OrnamentPage.NoSelect) this.choice.show(this._selectId);
    else if (page === OrnamentPage.Intensify) this.intensity.begin(piece);
    else this.star.begin(piece);
  }

  private confirmChoice(): void {
    // Both refusals need a message of their own, because `refreshView` would just stay on the
    // choice page in these cases.
    if (!this.piece) {
      DI.showTipFW('请选择一件灵饰!!');
    } else if (nextStepOf(this.piece) === OrnamentPage.NoSelect) {
      DI.showTipFW('已强化到最高级, 请选择其他灵饰!!');
    } else {
      this.refreshView();
    }
  }

  /** Shows the details of the ornament as it is, or as it will be after the upgrade. */
  private showDecorationTip(icon: string): void {
    const { piece, page } = this;
    if (!piece) return;
    // Only the right-hand icon asks for the next star. If there is none, the details fall back to
    // the ornament as it is.
    const next = icon === 'icon_next' ? withNextStar(piece) : undefined;
    const shown = { refId: next?.refId ?? piece.refId, id: piece.uniqueId, hideBtn: true };
    // On the intensify page, the details show the level that the picked materials would give.
    const asRaised = page === OrnamentPage.Intensify && { intensify: this.intensity._newIntensify };
    const asNext = next && { star: next.star, isNextStar: true };
    // Spreading `false` or `undefined` adds no fields, so the extras appear only where they apply.
    DI.CtrlMgr.CtrlBag.BagDecorationInfo.load({ ...shown, ...asRaised, ...asNext });
  }
}
