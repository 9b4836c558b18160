import { FW } from '#framework/fw';
import { ScriptObject } from '#framework/script-object';
import { UpdateBeat } from '#framework/update-beat';
import type { Component } from '#platform/ui/component';

/**
 * Base class of everything that moves on the field of a mini-game: a pooled component that is updated every frame. The
 * game's packages must be loaded.
 */
export abstract class FieldUnit extends ScriptObject {
  /** All units on the field. */
  private static readonly onField = new Set<FieldUnit>();

  readonly com: Component;
  /** Whether it has left the field and can no longer be hit. */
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

  /** Removes all units from the field. */
  static clearField(): void {
    for (const unit of [...FieldUnit.onField]) unit.destroy();
  }

  /** @param elapsed - milliseconds since the previous frame */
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
