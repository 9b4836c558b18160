/*
 * Example of `TacticalRestrain`, which needs neither data nor a prepare step.
 */
import { screenExample } from '#design/example';
import { TacticalRestrain } from '#features/heroOther/tactical-restrain';

export default screenExample(TacticalRestrain, { typical: undefined });
