/*
 * Supplies ReturnPage with what is specific to taking stars from a hero: the price, the question,
 * the requests and a view of his level before and after. The table monsterFallStarRef, read
 * through fallRow, decides both who qualifies and what it costs. The selected hero is checked
 * against it at each access, since another page can change him in the meantime.
 */
import { GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { HeroFigure } from '#app/game/hero/hero-figure';
import type { CmdMonsterVO } from '#app/generated/messages';
import { RequestMonsterFallStar, RequestMonsterFallStarInfo } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { RefRow } from '#app/ref/ref-rows';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { Component } from '#platform/ui/component';
import { ReturnPage } from './return-page';

/** Page that removes a hero's stars above ten. */
export class TransHeroStar extends GameTabProxy {
  override getUIClass = () => LayerTransHeroStar;
  override getUrl = () => 'ui://转生神坛/组件_转生神坛_降星神坛';
}

/** Maximum level after the change. */
const highestLevel = 205;
/** Stars above this number are shown separately. */
const firstStars = 10;

class LayerTransHeroStar extends ReturnPage<TransHeroStar> {
  override readonly tables = ['monsterFallStarRef', 'monsterRef', 'ornamentRef'] as const;

  protected readonly choice = {
    clsName: 'LayerTransHeroStar',
    tips: '回溯将返还武将本体、通用升星材料和消耗资源',
  } as const;

  protected readonly question = '{0}将失去十星以上的星级，{1}，是否继续？';

  private figure!: HeroFigure;

  override init(): void {
    super.init();
    this.figure = new HeroFigure(this.com.tm('com_pos', Component));
  }

  /**
   * Empties the place of the figure, so that it doesn't outlive the page.
   */
  override release(): void {
    this.figure.show(undefined);
  }

  /** `undefined` if the hero has lost these stars on another page since his selection. */
  protected override get selectRebornHero(): CmdMonsterVO | undefined {
    const hero = super.selectRebornHero;
    return hero && fallRow(hero) ? hero : undefined;
  }

  /**
   * The price depends on stars and camp. A missing row or an empty list of costs counts as 0.
   */
  protected override costOf(hero: CmdMonsterVO): number {
    return fallRow(hero)?.fallStarConsume[0]?.number ?? 0;
  }

  protected override preview = (monsterUniqueId: Int64) =>
    DI.Net.send(new RequestMonsterFallStarInfo({ monsterUniqueId }));

  protected override send = (monsterUniqueId: Int64) =>
    sendOnce(new RequestMonsterFallStar({ monsterUniqueId }));

  protected override showHero(hero: CmdMonsterVO | undefined): void {
    this.figure.show(hero?.monsterRefId);
    if (!hero) return;
    const { level, star, monsterRefId } = hero;
    const info = this.com.tm('heroInfo');
    const row = DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId);
    // The stars above ten, which are the ones he loses: 12 gives 2, and 10 gives 0, which turns
    // the red stars off.
    const fallingStars = star % firstStars;
    info.setSelectedPage('star', '4');
    info.tm('text_lev1').text = `Lv.${level}`;
    // A hero of level 150 keeps it, one of level 240 would be shown with 205.
    info.tm('text_lev2').text = `Lv.${Math.min(level, highestLevel)}`;
    info.tm('text_starLev').text = `${fallingStars}`;
    info.setSelectedPage('红星', fallingStars > 0);
    info.setSelectedPage('阵营', `${row?.camp ?? 0}`);
    info.tm('text_name').text = FW.G_W(row?.name ?? '');
  }
}

/**
 * Finds the row by both stars and camp. Undefined means that a hero with these stars can't lose
 * any, for example after a reset to five stars.
 */
function fallRow({ star, monsterRefId }: CmdMonsterVO): RefRow<'monsterFallStarRef'> | undefined {
  const camp = DI.ModelMgr.ModelHero.getCampById(monsterRefId);
  return DI.Ref.RefMgrmonsterFallStarRef.getRef(['star', 'camp'], star, camp);
}
