import { GameLayer, type GameLayerProxy } from '#app/base/game-layer';
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import type { DIEventType } from '#app/controller/di-event-type';
import { Utils } from '#app/utils/utils';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { Timer } from '#framework/timer';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import { powerGain, showPowerGain } from './gear-gain';
import { choicesFor, type GearKind, type HeroSlot } from './gear-kind';

/** Milliseconds for which changes are grouped. */
const burst = 20;

/**
 * Dialog in which the player selects a piece of gear for a slot. Its rows are a `candidate` of `ui/穿戴`. Subclasses
 * define the kind of gear and show details beside the icon, the name and the gain in power:
 *
 * ```ts
 * class LayerHeroDecorationListPutOn extends GearChoice<DecorationListPutOnMsg, Decoration> {
 *   protected override readonly kind = ornaments;
 *   protected override readonly changes = DIEventType.DECORATION_LIST;
 *
 *   protected override placeOf({ monsterUid, type }: DecorationListPutOnMsg) {
 *     return { heroId: monsterUid, slot: type };
 *   }
 *
 *   protected override showPiece(row: Component, piece: Decoration) {
 *     row.tm('lb_base').text = …
 *   }
 * }
 * ```
 */
export abstract class GearChoice<Params, Piece> extends GameLayer<GameLayerProxy<Params>> {
  override readonly closesForOthers = true;

  protected abstract readonly kind: GearKind<Piece>;
  /** Event for changes of the player's pieces. Changes of the hero refresh the list in any case. */
  protected readonly changes: DIEventType | undefined;
  /** Names of the design's components. */
  protected readonly names = { list: 'list', putOn: 'btn_put_on', takeOff: 'btn_put_off' };
  /** Whether the dialog stays open after a piece was taken off. */
  protected readonly staysAfterTakeOff: boolean = false;

  private place!: HeroSlot;
  private worn: Piece | undefined;
  private next: Timer | undefined;

  protected abstract heroSlotOf(params: Params): { heroId: Int64; slot: number };

  protected abstract showPiece(row: Component, piece: Piece): void;

  override init(): void {
    this.com.tm(this.names.list, List).initVirtualList(this, this.showRow);
    this.refresh();
  }

  override onReload(): void {
    this.refresh();
  }

  override enter(): void {
    if (this.changes !== undefined) this.listen(DI.DIEvent, this.changes as never, this.refreshSoon);
    this.listen(DI.CacheMgr.changed, 'CmdMonsterVO', ({ monsterUniqueId }) => {
      if (monsterUniqueId === this.place.hero.monsterUniqueId) this.refreshSoon();
    });
  }

  /** Refreshes the list once for several changes. */
  private refreshSoon(): void {
    this.toolSet.removeTimer(this.next);
    this.next = this.toolSet.addDelay(burst, this.refresh, this);
  }

  protected refresh(): void {
    const { com, kind } = this;
    const { heroId, slot } = this.heroSlotOf(this.proxy.initParams as Params);
    const hero = DI.CacheMgr.getCmdMonsterVO(heroId);
    if (!hero) {
      this.unload();
      return;
    }
    this.place = { hero, slot };
    this.worn = kind.wornAt(this.place);
    const choices = choicesFor(kind, this.place);
    com.tm(this.names.list, List).update(choices);
    com.setSelectedPage('有无', choices.length > 0);
  }

  private showRow(_index: number, row: Component, piece: Piece): void {
    const { kind, place, names } = this;
    const refId = kind.refIdOf(piece);
    const isWorn = piece === this.worn;
    row.tm('com_icon', ViewGoods).updateByRefId(refId);
    const label = row.find('lb_name');
    if (label) showNameOf(label, refId);
    row.setSelectedPage('选中', isWorn);
    showPowerGain(row.tm('lb_gain'), isWorn ? 0 : powerGain(place.hero, kind.heroWith(place, piece)));
    row.tm(names.putOn).setClick(() => this.ask(() => kind.putOn(place, piece)));
    row.tm(names.takeOff).setClick(() => this.ask(() => kind.takeOff(place, piece), this.staysAfterTakeOff));
    this.showPiece(row, piece);
  }

  /** Sends one request at a time. Closes the dialog on success, unless it stays open. */
  private async ask(request: () => Promise<unknown>, stays = false): Promise<void> {
    if (!(await this.askOnce(request))) return;
    // The list refreshes at once, so that a second quick tap doesn't take the piece off again.
    if (stays) this.refresh();
    else this.unload();
  }
}

function showNameOf(label: UIObject, refId: number): void {
  const { name, quality } = factsOf(refId);
  UIExtendUtil.setText(label, FW.G_W(name), Utils.getItemColor(quality));
}
