/*
 * Lets the player choose an amount by slider or buttons. The slider's value is the only record of
 * it; buttons and `begin` set it within the limits, and these as well as drags end in `changed`,
 * which updates the label and then tells the owner.
 */
import { DI } from '#app/controller/di';
import type { Component } from '#platform/ui/component';
import { Slider } from '#platform/ui/slider';

/** Slider and buttons of a component that sets an amount, from 1. */
export class AmountSetter {
  private readonly slider: Slider;

  constructor(
    private readonly component: Component,
    private readonly onChange: () => void = () => {},
  ) {
    this.slider = component.tm('slider', Slider);
    this.slider.min = 1;
    this.slider.setOn('changed', this.dragged, this);
    component.tm('btn_less').setClick(() => this.choose(this.amount - 1));
    component.tm('btn_more').setClick(() => this.choose(this.amount + 1));
    component.find('btn_max')?.setClick(() => this.choose(this.slider.max));
  }

  get amount(): number {
    return this.slider.value;
  }

  /** Sets the maximum and the initial amount. */
  begin(max: number, first = max): void {
    // A maximum of 0 still gives 1. It must be set before `choose`, which limits the amount by it.
    this.slider.max = Math.max(max, 1);
    this.choose(first);
  }

  private choose(amount: number): void {
    this.slider.value = Math.min(Math.max(amount, 1), this.slider.max);
    this.changed();
  }

  private dragged(): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_drag');
    this.changed();
  }

  private changed(): void {
    this.component.tm('lb_num').text = String(this.amount);
    this.onChange();
  }
}
