/*
 * Shows undecided pieces one after another and sends the player's choice for each. `show` sets the
 * piece and its difference from the worn one, and the buttons act on these two fields. A choice
 * only sends a request; the changed gear records then trigger `showNext`, which shows another
 * pending piece or closes the layer. The toggle for splitting replaced gear is read in `init` and
 * stored in `exit`.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdCompomentVO } from '#app/generated/messages';
import { DelayUtil } from '#framework/delay-util';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { Toggle } from '#platform/ui/toggle';
import { GearChoice } from '../smithy/lord-forging';
import { Difference, showGear } from './show-gear';

/** Server-side storage key: whether replaced gear is split, as "1" or "0". */
const splitKey = 'lordAutoSplit';

/** Asks whether the lord wears or splits a newly forged piece. */
export class LordEquip extends GameLayerProxy<CmdCompomentVO> {
  override getUIClass = () => LayerLordEquip;
  override getUrl = () => 'ui://城主府/组件_城主府_装备替换';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerLordEquip extends GameLayer<LordEquip> {
  override readonly tables = ['compomentRef', 'attributeRef'] as const;

  /**
   * The piece that the buttons act on. `show` replaces it, so code that runs later has to remember
   * the id.
   */
  private piece!: CmdCompomentVO;
  private difference = Difference.none;
  private card!: Component;

  override init(): void {
    this.card = this.com.tm('com_new', Component);
    this.card.tm('btn_wear').setClick(this.wear, this);
    // Passes true whatever the toggle says, since the toggle only concerns the gear that a new
    // piece replaces.
    this.card.tm('btn_split').setClick(() => this.choose(GearChoice.split, true));
    this.splits.selected = DI.ModelMgr.ModelPlayer.readNetStorage(splitKey, '0') === '1';
  }

  override enter(piece: CmdCompomentVO): void {
    this.listen(DI.CacheMgr.changed, 'CmdCompomentVO', () =>
      DelayUtil.addDelayCallFunc(this.showNext, 'showNext', this),
    );
    this.show(piece);
  }

  override onReload(piece: CmdCompomentVO): void {
    this.show(piece);
  }

  override exit(): void {
    const { ModelPlayer } = DI.ModelMgr;
    const choice = this.splits.selected ? '1' : '0';
    // Saves only a changed choice, so closing the layer normally sends nothing.
    if (choice !== ModelPlayer.readNetStorage(splitKey, '0')) {
      void ModelPlayer.saveNetStorage(splitKey, choice);
    }
  }

  private get splits(): Toggle {
    return this.card.tm('tg_auto', Toggle);
  }

  private showNext(): void {
    const next = DI.ModelMgr.ModelLord.getPendingEquip();
    if (next) this.show(next);
    else this.unload();
  }

  private show(piece: CmdCompomentVO): void {
    const { com, card } = this;
    const { ModelLord, ModelBag } = DI.ModelMgr;
    const row = DI.Ref.RefMgrcompomentRef.getRef('refId', piece.refId);
    // A piece without a table row is treated like one for an empty slot.
    const worn = row && ModelLord.getLordVOByType(row.type);
    this.piece = piece;
    this.difference = differenceOf(piece, worn);
    com.setSelectedPage('数量', worn ? '两个' : '一个');
    card.setSelectedPage('替换', !!worn);
    showGear(card, piece, worn);
    // The enum value is the page index, so both have to keep the same order.
    card.setSelectedIndex('评分', this.difference);
    if (worn) showGear(com.tm('com_old', Component), worn, worn);
    // Only the first price entry is shown; without one the whole block is hidden.
    const [remains] = row?.price ?? [];
    card.tm('consume').visible = !!remains;
    if (!remains) return;
    ModelBag.setResIcon(card.tm('consume.icon'), remains.refId, false);
    card.tm('consume.lb_cost').text = String(remains.number);
  }

  private wear(): void {
    // With an empty slot or equal scores the toggle is ignored.
    const splits = this.difference !== Difference.none && this.splits.selected;
    // The id is taken before the question opens, because `this.piece` may be another one by the
    // time the player agrees.
    const { id } = this.piece;
    const wear = () => {
      // An earlier request may have split the piece while the question was open.
      if (DI.ModelMgr.ModelLord.getPendingEquip()?.id === id) this.choose(GearChoice.wear, splits);
    };
    if (this.difference !== Difference.worse) {
      wear();
    } else {
      DI.CtrlMgr.CtrlTip.showPanelTip({
        title: FW.G_W('提示'),
        tip: FW.G_W('替换当前君主装备后，战力将降低，是否继续?'),
        isRich: true,
        isDouble: true,
        rightCallback: wear,
      });
    }
  }

  /** The next piece is shown when the record of this one changes. */
  private choose(choice: GearChoice, splits: boolean): void {
    void this.decideOnce(() => DI.ModelMgr.ModelLord.reqOperateEquip(choice, this.piece.id, splits));
  }
}

function differenceOf({ score }: CmdCompomentVO, worn: CmdCompomentVO | undefined): Difference {
  // A score of 120 against a worn 100 is better, 90 is worse, and 100 gives the same result as an
  // empty slot.
  if (!worn || worn.score === score) return Difference.none;
  return score > worn.score ? Difference.better : Difference.worse;
}
