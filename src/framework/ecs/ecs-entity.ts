import { ScriptObject } from '../script-object';
import type { ECSComponent } from './ecs-component';

/** A class that serves as a lookup key. Its constructor may take any arguments. */
export type ClassOf<Type> = abstract new (...values: never[]) => Type;

/**
 * An object in an {@link ECSWorld}, made of components:
 *
 * ```ts
 * const soldier = new ECSEntity('left3');
 * soldier.addCom(new Position(120, 300));
 * soldier.getCom(Position)?.x;
 * ```
 */
export class ECSEntity extends ScriptObject {
  private readonly components: ECSComponent[] = [];

  constructor(readonly id: string) {
    super();
  }

  addCom<Com extends ECSComponent>(component: Com): Com {
    this.components.push(component);
    return component;
  }

  getCom<Com extends ECSComponent>(type: ClassOf<Com>): Com | undefined {
    return this.components.find(component => component instanceof type) as Com | undefined;
  }

  /** Destroys the entity and its components. */
  override destroy(): void {
    for (const component of this.components.splice(0)) component.destroy();
    super.destroy();
  }
}
