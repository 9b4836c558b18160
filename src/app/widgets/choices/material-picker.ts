import { DI } from '#app/controller/di';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';

/** What can be used up: heroes, runes, gems, ornaments. */
export interface MaterialKind<Piece> {
  idOf(piece: Piece): Int64;
  /** By this the player knows what he loses: "3星攻击玉佩+5". */
  nameOf(piece: Piece): string;
  /** Why it can't be used up as it is, such as "武将已锁定". */
  obstacle?(piece: Piece): string | undefined;
  /** For `sort`: what the player misses least comes first. */
  order(left: Piece, right: Piece): number;
}

interface MaterialOptions<Piece> {
  /** All that would do, in the order in which it is shown. */
  candidates(): readonly Piece[];
  /** How many can be picked. Where it is one, another takes its place. */
  most?: number;
  /** Why a piece can't join those that are picked, such as "只能选取同品质宝石". */
  clash?(piece: Piece, picked: readonly Piece[]): string | undefined;
  /** Helps the player out when he taps on a piece with an obstacle. Without it he only reads what that is. */
  free?(piece: Piece): unknown;
  /** Whether it is too good to be picked for the player: he can still do so himself. */
  isTooGood?(piece: Piece): boolean;
}

/**
 * What a player picks to be used up, wherever he raises or makes something. A kind of material says once what only it
 * knows, a screen what it wants of it, and the picker does the rest:
 *
 * ```ts
 * const picker = new MaterialPicker(gemMaterials, {
 *   candidates: () => ModelGem.Gems.filter(({ canCompose }) => canCompose),
 *   most: ModelGem.gemComposNum,
 * });
 * picker.showIn(com.tm('list', List), this.showGem, this.showCount);
 * com.tm('btn_one_add').setClick(() => picker.fill());
 * com.tm('btn_compose').setClick(() => askBeforeLoss(gemMaterials, picker.picked, () => this.send(picker.ids)));
 * ```
 *
 * - Picks are kept by unique ids. What is gone, worn or locked since then is no longer picked, and a list in another
 *   order changes nothing.
 * - `filter` narrows what is shown and what `fill` takes. Other picks stay.
 * - `fill` picks what the player misses least. It never takes what has an obstacle or is too good.
 * - A row of a list needs pages 选中. A tap that can't pick says why.
 * - `MaterialChoice` is a window for it, `askBeforeLoss` names what will be lost.
 */
export class MaterialPicker<Piece> {
  /** What the player wants to choose from. */
  filter: ((piece: Piece) => boolean) | undefined;

  /** In the order in which they were picked. */
  private chosen: readonly Int64[];
  private list: List | undefined;

  constructor(
    private readonly kind: MaterialKind<Piece>,
    private readonly wishes: MaterialOptions<Piece>,
    chosen: readonly Int64[] = [],
  ) {
    this.chosen = chosen;
  }

  get most(): number {
    return this.wishes.most ?? Number.POSITIVE_INFINITY;
  }

  get offered(): readonly Piece[] {
    const candidates = this.wishes.candidates();
    return this.filter ? candidates.filter(this.filter) : candidates;
  }

  get picked(): readonly Piece[] {
    const { chosen, kind } = this;
    if (!chosen.length) return [];
    const pieces = this.wishes.candidates().filter(piece => chosen.includes(kind.idOf(piece)));
    const byId = new Map(pieces.map(piece => [kind.idOf(piece), piece]));
    return chosen.flatMap(id => byId.get(id) ?? []).filter(piece => !this.obstacle(piece));
  }

  get ids(): Int64[] {
    return this.picked.map(piece => this.kind.idOf(piece));
  }

  obstacle(piece: Piece): string | undefined {
    return this.kind.obstacle?.(piece);
  }

  // ---- Picking

  /** Picks a piece, or lets go of it. Gives why it can't be picked. */
  toggle(piece: Piece): string | undefined {
    const { ids, picked, most } = this;
    const id = this.kind.idOf(piece);
    if (ids.includes(id)) {
      this.chosen = ids.filter(each => each !== id);
      return undefined;
    }
    const refusal = this.obstacle(piece) ?? this.wishes.clash?.(piece, picked);
    if (refusal) return refusal;
    if (most !== 1 && picked.length >= most) return '选择数量已达上限';
    this.chosen = most === 1 ? [id] : [...ids, id];
    return undefined;
  }

  /** All that can be picked for the player, what he misses least first. */
  get spare(): Piece[] {
    const { kind, wishes } = this;
    return this.offered
      .filter(piece => !this.obstacle(piece) && !wishes.isTooGood?.(piece))
      .sort((left, right) => kind.order(left, right));
  }

  /**
   * Picks anew, as many as can be picked or until it is enough.
   *
   * @param spare - only these of all that can be picked for the player
   */
  fill(isEnough: (picked: readonly Piece[]) => boolean = () => false, spare = this.spare): void {
    const picked: Piece[] = [];
    for (const piece of spare) {
      if (picked.length >= this.most || isEnough(picked)) break;
      if (!this.wishes.clash?.(piece, picked)) picked.push(piece);
    }
    this.chosen = picked.map(piece => this.kind.idOf(piece));
  }

  clear(): void {
    this.chosen = [];
  }

  // ---- In a list

  /** Lets the player pick in a list from now on. @param onChange - is called after each tap that has changed something */
  showIn(list: List, showPiece: (row: Component, piece: Piece) => void, onChange: () => void): void {
    this.list = list;
    list.initVirtualList(
      this,
      (_index, row: Component, piece: Piece) => {
        row.setSelectedPage('选中', this.ids.includes(this.kind.idOf(piece)));
        showPiece(row, piece);
      },
      (_index, _row, piece) => {
        DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
        if (this.wishes.free && this.obstacle(piece)) {
          this.wishes.free(piece);
          return;
        }
        const refusal = this.toggle(piece);
        if (refusal) {
          DI.showTipFW(refusal);
          return;
        }
        list.refreshVirtualList();
        onChange();
      },
    );
    this.refresh();
  }

  /** Shows in the list what there is now. */
  refresh(): void {
    this.list?.update(this.offered);
  }
}
