/*
 * Shows the title as it is designed and sets nothing.
 */
import type { Example } from '#design/example';

export default { typical: () => {} } satisfies Example;
