import { DI } from '#app/controller/di';
import type { CmdGodwarPlayerInfo } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';

/** Puts the figure behind everything else at the seat. */
const behind = -10_000_000;

/** Player on a seat, or the default character of a free seat. */
interface SeatHolder {
  name: string;
  /** Avatar and avatar frame. */
  head: string | number;
  frame: number;
  level: number;
  /** Id of the figure in `ornamentRef`. */
  figure: number | undefined;
}

export function seatHolderOf({ info, refId }: CmdGodwarPlayerInfo): SeatHolder {
  if (info) {
    const { name, avatarRefId, avatarFrameRefId, level, bodyRefId } = info;
    return { name, head: avatarRefId, frame: avatarFrameRefId, level, figure: bodyRefId };
  }
  const { name, head, avatarFrameRefId, level, bodyRefId } = seatRow(refId);
  const figure = DI.Ref.RefMgrornamentRef.getRef('icon', bodyRefId)?.refId;
  return { name: FW.G_W(name), head, frame: avatarFrameRefId, level, figure };
}

export function seatRow(refId: number): RefRow<'godwarRef'> {
  return DI.Ref.RefMgrgodwarRef.getRef('refId', refId)!;
}

/** Figure of a seat's holder. Call `clear` when the screen closes. */
export class SeatFigure {
  private shown: number | undefined;
  private figure: SoldierAni | undefined;

  constructor(
    private readonly place: Component,
    private readonly scale: number,
  ) {}

  show(ornamentId: number | undefined): void {
    if (this.figure && ornamentId === this.shown) return;
    this.clear();
    this.shown = ornamentId;
    this.figure = ornamentId ? SoldierAni.createHero2(ornamentId) : undefined;
    if (!this.figure) return;
    const { container } = this.figure;
    container.setScale(this.scale, this.scale);
    container.sortingOrder = behind;
    this.place.addChild(container);
    this.figure.playBigIdle();
  }

  clear(): void {
    this.figure?.destroy();
    this.figure = undefined;
  }
}
