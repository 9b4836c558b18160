import { ScriptObject } from '../script-object';

/** One aspect of an entity, such as its position or its picture. An entity has at most one component of each class. */
export class ECSComponent extends ScriptObject {}
