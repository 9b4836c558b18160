/*
 * Runs the exchange of a hero's growth for a refund, with price, preview and request supplied by
 * subclasses. Choosing a hero stores his id and redraws the page, including a preview from the
 * server. Giving up checks the stones, asks for confirmation, sends the request, shows the reward
 * and clears the selection. Requests take time, so the stored id is compared again before an
 * answer changes the page.
 */
import { GameTab } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { Currency, Item } from '#app/enum/goods';
import { heroMaterials } from '#app/game/hero/materials/hero-materials';
import type { CmdGoodsList, CmdMonsterVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { List } from '#platform/ui/list';
import { returnText } from './return-text';
import { checkStones, showStones, showWaysToStones } from './stones';
import type { TransHeroSelectParams } from './trans-hero-select';

/** Goods shown while no hero is selected. */
const possibleGoods = [
  Item.markOf5Stars,
  Item.markOf4Stars,
  Item.markOf3Stars,
  Currency.heroExperience,
  Currency.gold,
].map(refId => ({ refId, number: 0 }));

type Answer = Promise<{ reward?: CmdGoodsList | null } | undefined>;

/** Page on which a hero loses levels or stars, and their cost is refunded. */
export abstract class ReturnPage<Proxy extends AnyProxy> extends GameTab<Proxy> {
  /**
   * The goods in the list at present, replaced by each call of showReturn.
   */
  protected goods: readonly Goods[] = [];
  private heroId: Int64 | undefined;

  protected abstract readonly choice: Pick<TransHeroSelectParams, 'clsName' | 'tips'>;

  /** Confirmation text. {0} is the hero, {1} describes what happens to his gear and skills. */
  protected abstract readonly question: string;

  /** Returns the price in rebirth stones. */
  protected abstract costOf(hero: CmdMonsterVO): number;
  /** Loads the refund without carrying out the change. */
  protected abstract preview(heroId: Int64): Answer;
  /**
   * Carries out the change. Without an answer, goOn stops and keeps the selection.
   */
  protected abstract send(heroId: Int64): Answer;
  protected abstract showHero(hero: CmdMonsterVO | undefined): void;

  override init(): void {
    const { com } = this;
    com.tm('list', List).of(ViewGoods).init(this, this.showGoods);
    com.tm('btn_return').setClick(this.giveUp, this);
    com.tm('btn_add').setClick(showWaysToStones);
    com.tm('btn_addhero').setClick(this.openHeroes, this);
    com.tm('btn_close').setClick(this.unload, this);
  }

  override enter(): void {
    // Stones are items, so the cost is redrawn when the player gains or spends some.
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showCost);
    void this.updateView();
  }

  /**
   * Looked up by id on each access, so that changes to the hero since his selection are seen.
   */
  protected get selectRebornHero(): CmdMonsterVO | undefined {
    return this.heroId === undefined ? undefined : DI.ModelMgr.ModelHero.getCmdHeroByUid(this.heroId);
  }

  async updateView(): Promise<void> {
    const { com, selectRebornHero: hero } = this;
    com.setSelectedPage('状态', hero ? '已选' : '未选');
    this.showHero(hero);
    this.showCost();
    // Empties the list until the preview arrives; otherwise the refund of the previous hero would
    // stand beside the new one.
    this.showReturn(hero ? [] : possibleGoods);
    if (!hero) return;
    const answer = await this.preview(hero.monsterUniqueId);
    // The player may have selected another hero or left.
    if (this.isValid && this.heroId === hero.monsterUniqueId) {
      this.showReturn(answer?.reward?.tlCmdGoods ?? []);
    }
  }

  private showReturn(goods: readonly Goods[]): void {
    this.goods = goods;
    this.com.tm('list', List).update(goods);
  }

  private showGoods(_index: number, cell: ViewGoods, { refId, number }: Goods): void {
    cell.updateByRefId(refId, number);
    if (!number) cell.setCountByStr('0');
    cell.showTips = true;
  }

  private showCost(): void {
    const { selectRebornHero: hero } = this;
    showStones(this.com, hero ? this.costOf(hero) : 0);
  }

  private openHeroes(): void {
    DI.CtrlMgr.CtrlTransHero!.transHeroSelect.load({
      ...this.choice,
      chosen: this.heroId === undefined ? [] : [this.heroId],
      callBack: ([hero]) => {
        // Choosing nobody keeps the current hero, and a page that has been closed isn't touched.
        if (!hero || !this.isValid) return;
        this.heroId = hero.monsterUniqueId;
        void this.updateView();
      },
    });
  }

  private giveUp(): void {
    const { selectRebornHero: hero } = this;
    if (!hero) {
      DI.showTipFW('没有选中武将!');
    } else if (checkStones(this.costOf(hero))) {
      DI.CtrlMgr.CtrlTip.showPanelTip({
        tip: StringUtil.format(FW.G_W(this.question), heroMaterials.nameOf(hero), returnText(hero)),
        isDouble: true,
        // The id is fixed when the question is shown, so the request concerns the hero named in
        // it, whoever is selected by then.
        rightCallback: () => void this.goOn(hero.monsterUniqueId),
      });
    }
  }

  private async goOn(heroId: Int64): Promise<void> {
    const answer = await this.send(heroId);
    if (!answer) return;
    // The reward is shown even if the page was closed meanwhile; only deselect depends on the
    // page.
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
    this.deselect(heroId);
  }

  /** Clears the selection, unless the player has selected another hero meanwhile. */
  protected deselect(heroId: Int64): void {
    if (!this.isValid || heroId !== this.heroId) return;
    this.heroId = undefined;
    void this.updateView();
  }
}
