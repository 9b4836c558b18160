import type { ECSComponent } from './ecs-component';
import type { ClassOf, ECSEntity } from './ecs-entity';

/** The entities of a world by id, in the order added. */
export class EntityMgr {
  private readonly entities = new Map<string, ECSEntity>();

  /** Adds an entity. An older one with the same id is destroyed. */
  add<Entity extends ECSEntity>(entity: Entity): Entity {
    const former = this.entities.get(entity.id);
    if (former && former !== entity) this.delete(former);
    this.entities.set(entity.id, entity);
    return entity;
  }

  get(id: string): ECSEntity | undefined {
    return this.entities.get(id);
  }

  has(id: string): boolean {
    return this.entities.has(id);
  }

  getAllEntity(): ECSEntity[] {
    return [...this.entities.values()];
  }

  /** Returns the entities of a class that have a component of a class. */
  getEntityByCom<Entity extends ECSEntity>(
    componentType: ClassOf<ECSComponent>,
    entityType: ClassOf<Entity>,
  ): Entity[] {
    return this.getAllEntity().filter(
      (entity): entity is Entity => entity instanceof entityType && !!entity.getCom(componentType),
    );
  }

  /** Removes and destroys an entity. */
  delete(entity: ECSEntity): void {
    if (this.entities.get(entity.id) !== entity) return;
    this.entities.delete(entity.id);
    entity.destroy();
  }

  clear(): void {
    for (const entity of this.getAllEntity()) this.delete(entity);
  }
}
