import { GamePanel } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { BeastPanel } from './panel';

const faces = [1, 2, 3, 4, 5, 6];

/** Panel to choose the number of a golden die. */
export abstract class FacePicker extends BeastPanel {
  override getUIClass = () => PanelFacePicker;
}

class PanelFacePicker extends GamePanel<FacePicker> {
  /** Chosen number. 0 for none. */
  private points = 0;

  override init(): void {
    const list = this.com.tm('list', List);
    list.init(
      undefined,
      (index, face: Component) => face.setSelectedPage('number', index),
      (index, _face, points: number) => {
        this.points = points;
        list.selectedIndex = index;
      },
    );
    list.update(faces);
    this.com.tm('btn_sure').setClick(this.confirm, this);
  }

  /** The board rolls the die and closes this panel when the server has answered. */
  private confirm(): void {
    const { points } = this;
    if (points) DI.DIEvent.dispatchEvent(this.proxy.event.signals.goldDieChosen, points);
    else DI.showTipFW('请选择点数');
  }
}
