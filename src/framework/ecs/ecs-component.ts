import { ScriptObject } from '../script-object';

/** One side of an entity, such as where it stands or what is seen of it. An entity has one of each class at most. */
export class ECSComponent extends ScriptObject {}
