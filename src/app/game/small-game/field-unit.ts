import { FW } from '#framework/fw';
import { ScriptObject } from '#framework/script-object';
import { UpdateBeat } from '#framework/update-beat';
import type { Component } from '#platform/ui/component';

/**
 * What lives on the field of a small game: a component out of the pool that hears of every frame. The packages of its
 * game are loaded by then.
 */
export abstract class FieldUnit extends ScriptObject {
  /** All that live now. */
  private static readonly onField = new Set<FieldUnit>();

  readonly com: Component;
  /** It has left the field: nothing hits it any more. */
  die = false;

  private readonly beat = UpdateBeat.addListener(this.update, this);

  constructor(
    protected readonly field: Component,
    url: string,
  ) {
    super();
    this.com = FW.UIPackageMgr.createCom(url, 'pool')!;
    this.com.touchable = false;
    field.addChild(this.com);
    FieldUnit.onField.add(this);
  }

  /** Clears the field. Its screen may be about to close. */
  static clearField(): void {
    for (const unit of [...FieldUnit.onField]) unit.destroy();
  }

  /** @param elapsed - milliseconds since the frame before */
  abstract update(elapsed: number): void;

  override destroy(): void {
    if (this.die) return;
    this.die = true;
    FieldUnit.onField.delete(this);
    UpdateBeat.removeListener(this.beat);
    FW.UIPackageMgr.deleteObject(this.com);
    super.destroy();
  }
}
