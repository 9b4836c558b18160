/*
 * Supplies ReturnPage with what is specific to resetting a hero: the price, the question, the two
 * requests and the look of the selected hero. Both requests carry just the hero's id. The first
 * one asks what he would return, and a hero without an answer loses his selection; the second one
 * carries out the reset.
 */
import { GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import { RequestMonsterRegenerate, RequestMonsterRegenerateInfo } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { ReturnPage } from './return-page';

/** Page that resets a hero to his first level, rank and stars. */
export class TransHeroReborn extends GameTabProxy {
  override getUIClass = () => LayerTransHeroReborn;
  override getUrl = () => 'ui://转生神坛/组件_转生神坛_重生神坛';
}

class LayerTransHeroReborn extends ReturnPage<TransHeroReborn> {
  override readonly tables = ['monsterConfigRef', 'monsterRef'] as const;

  protected readonly choice = {
    clsName: 'LayerTransHeroReborn',
    tips: '重生将返还升级、进阶和升星消耗的资源',
  } as const;

  protected readonly question = '{0}将回到初始的等级、品阶与星级，{1}，是否继续？';

  override init(): void {
    super.init();
    // The goods are read at the click, so the list shows what belongs to the hero selected then.
    this.com.tm('btn_preview').setClick(() => DI.CtrlMgr.CtrlTransHero!.transRebornReward.load(this.goods));
  }

  /**
   * The price is one setting for all heroes, whatever their stars. An absent setting counts as 0.
   */
  protected override costOf(): number {
    return DI.Ref.findSetting('monsterConfigRef', 'regenerateConsume')?.[0].number ?? 0;
  }

  protected override preview = async (monsterUniqueId: Int64) => {
    const answer = await DI.Net.send(new RequestMonsterRegenerateInfo({ monsterUniqueId }));
    // The server refuses heroes who have nothing to return.
    if (!answer) this.deselect(monsterUniqueId);
    return answer;
  };

  protected override send = (monsterUniqueId: Int64) =>
    sendOnce(new RequestMonsterRegenerate({ monsterUniqueId }));

  /**
   * The preview button depends on the hero alone, the other fields also need his row in
   * monsterRef.
   */
  protected override showHero(hero: CmdMonsterVO | undefined): void {
    const { com } = this;
    const row = hero && DI.Ref.RefMgrmonsterRef.getRef('refId', hero.monsterRefId);
    com.tm('btn_preview').visible = !!hero;
    if (!row) return;
    com.tm('img_hero').icon = ResourceMgr.handlePath(row.cardUrl);
    com.tm('text_name').text = FW.G_W(row.name);
    com.tm('text_lev1').text = `Lv.${hero.level}`;
  }
}
