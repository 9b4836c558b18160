/*
 * Offers the heroes who fit one bond slot and sends the player's decision to the server. The layer
 * collects the candidates once in `init`; a tap on a row only changes the local choice and the
 * preview of its attributes. Nothing is bound until the confirm button calls `bind`, which the
 * remove button also uses. The layer closes after the server has answered.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import { RequestMonsterFetter } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { effectsOf, showBondEffects } from './bond-effects';
import { type BondRow, suits } from './bond-rules';

interface BondSlot {
  /** The hero who has the slot. */
  monsterId: Int64;
  /**
   * Its `star` identifies the slot among the hero's bonds and is sent with the request.
   */
  ref: BondRow;
}

/** Lets the player select a hero for a bond slot, or remove the current one. */
export class HeroFetterSelect extends GameLayerProxy<BondSlot> {
  override getUIClass = () => LayerHeroFetterSelect;
  override getUrl = () => 'ui://武将/组件_武将_羁绊_选择';
}

class LayerHeroFetterSelect extends GameLayer<HeroFetterSelect> {
  override readonly closesForOthers = true;

  /** The hero in the slot, and the selected one. */
  private boundId: Int64 = 0;
  /**
   * Undefined until a hero is selected, unless the slot was already filled.
   */
  private chosen: CmdMonsterVO | undefined;

  override init({ monsterId, ref }: BondSlot): void {
    const { com } = this;
    const hero = DI.CacheMgr.getCmdMonsterVO(monsterId);
    // 0 stands for a free slot, both here and in the request that `bind` sends.
    this.boundId = hero?.fetter?.star.find(({ star }) => star === ref.star)?.monsterId ?? 0;
    const bound = DI.CacheMgr.getCmdMonsterVO(this.boundId);
    // The owner of the slot is left out, since he can't be bound to himself.
    const others = DI.ModelMgr.ModelHero.getAllHeroNoFetter(true, true).filter(
      other => other.monsterUniqueId !== monsterId && suits(ref, other.monsterRefId, campOfKind(other)),
    );
    // The current hero stays on top whatever his stars, and the rest follow in sorted order.
    const choices = [...(bound ? [bound] : []), ...others.sort(freeFirst)];
    this.chosen = bound;
    const list = com.tm('list', List);
    list.initVirtualList(this, this.showHero, this.choose);
    list.update(choices);
    com.setSelectedPage('有无', choices.length > 0);
    com.tm('btn_off').visible = !!bound;
    com.tm('btn_off').setClick(() => this.bind(0));
    com.tm('btn_sure').setClick(this.confirm, this);
    this.showChosen();
  }

  private showHero(_index: number, row: Component, hero: CmdMonsterVO): void {
    row.tm('com', ViewHeroItem).updateByVo(hero);
    row.setSelectedPage('状态', isBusy(hero) ? '上阵' : '可选');
    // Compares objects, not ids, so `chosen` has to be one of the objects in the list.
    row.setSelectedPage('选中', hero === this.chosen);
  }

  private choose(_index: number, _row: Component, hero: CmdMonsterVO): void {
    if (isBusy(hero)) {
      DI.showTipFW('武将已上阵');
      return;
    }
    this.chosen = hero;
    // Draws the rows again, which moves the selection mark from the old hero to the new one.
    this.com.tm('list', List).refreshVirtualList();
    this.showChosen();
  }

  private showChosen(): void {
    const { com, chosen } = this;
    com
      .tm('lb_select', Label)
      .setVar('select', chosen ? 1 : 0)
      .flushVars();
    showBondEffects(com.tm('list_prop', List), chosen ? effectsOf(this.proxy.initParams.ref, chosen) : []);
  }

  private confirm(): void {
    if (!this.chosen) DI.showTipFW('请先选择武将');
    else if (this.chosen.monsterUniqueId === this.boundId) this.unload();
    else void this.bind(this.chosen.monsterUniqueId);
  }

  private async bind(monsterId: Int64): Promise<void> {
    const { monsterId: monsterUniqueId, ref } = this.proxy.initParams;
    const answer = await sendOnce(new RequestMonsterFetter({ monsterUniqueId, star: ref.star, monsterId }));
    // Without an answer the layer stays open with its selection, and the player can try again.
    if (!answer) return;
    DI.showTipFW(monsterId ? '绑定成功' : '已解除羁绊');
    // The layer may have been closed while the request was under way.
    if (this.isValid) this.unload();
  }
}

const campOfKind = ({ monsterRefId }: CmdMonsterVO) => DI.ModelMgr.ModelHero.getCampById(monsterRefId);
const isBusy = (hero: CmdMonsterVO) => DI.ModelMgr.ModelHero.checkIsOnBattle(hero);

/** Sorts available heroes first, then by stars and level. */
function freeFirst(left: CmdMonsterVO, right: CmdMonsterVO): number {
  // Being free outweighs stars: a free hero with 5 stars comes before a busy one with 10. Level
  // decides only between equal stars.
  return Number(isBusy(left)) - Number(isBusy(right)) || right.star - left.star || right.level - left.level;
}
