/*
 * Creates the proxies of the mansion's screens and offers methods that open and close them.
 * Screens and other features reach it through `DI.CtrlMgr`, so they don't need to import each
 * other. The two methods for gear hand the piece on to the screen through `load`.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import type { CmdCompomentVO } from '#app/generated/messages';
import { closeIfOpen } from '#app/utils/close-if-open';
import { LordHelpGift } from './aid/lord-help-gift';
import { LordEquip } from './gear/lord-equip';
import { LordEquipTips } from './gear/lord-equip-tips';
import { LordMain } from './lord-main';
import { LordPromote } from './offices/lord-promote';
import { LordAutoForge } from './smithy/lord-auto-forge';
import { LordForge } from './smithy/lord-forge';

/** The lord's mansion. All its screens close with the main one. */
export class CtrlLord extends CtrlBehavior {
  /**
   * `declare` narrows the type without emitting a field that could hide an inherited one.
   */
  declare static readonly instance: CtrlLord;

  private readonly _loardMain = this.createUI(LordMain);
  private readonly _lordForge = this.createUI(LordForge);
  private readonly _lordPromote = this.createUI(LordPromote);
  private readonly _lordGift = this.createUI(LordHelpGift);
  private readonly _lordEquipTips = this.createUI(LordEquipTips);
  private readonly _lordEquip = this.createUI(LordEquip);
  private readonly _lordAutoForge = this.createUI(LordAutoForge);

  constructor() {
    super();
    // Ties the other screens to the main one: when it closes, dialogs opened from it don't stay
    // behind.
    this._loardMain.setCloseCallBack(this.closeLordMain, this);
  }

  openLordMain(): void {
    this._loardMain.load();
  }

  closeLordMain(): void {
    for (const screen of this.tmUI.values()) closeIfOpen(screen);
  }

  openLordForge(): void {
    this._lordForge.load();
  }

  openLordPromote(): void {
    this._lordPromote.load();
  }

  closeLordPromote(): void {
    closeIfOpen(this._lordPromote);
  }

  openLordGift(): void {
    this._lordGift.load();
  }

  openLordAutoForge(): void {
    this._lordAutoForge.load();
  }

  openLordEquipTips(piece: CmdCompomentVO): void {
    this._lordEquipTips.load(piece);
  }

  /** Asks the player to wear or split a forged piece. */
  openLordEquip(piece: CmdCompomentVO): void {
    this._lordEquip.load(piece);
  }

  closeLordEquip(): void {
    closeIfOpen(this._lordEquip);
  }
}

// Runs when the module is imported, so the import alone registers the controller.
DI.CtrlMgr.initCtrl(CtrlLord);

/**
 * Adds the type at compile time only; the controller itself comes from the call above.
 */
declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlLord: CtrlLord;
  }
}
