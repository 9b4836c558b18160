/*
 * Shows the dice animation with 4 as its data, after the shared beast preparation.
 */
import { screenExample } from '#design/example';
import { QiLingTouziAni } from '#features/qilinAppear/windows';
import { prepareBeasts } from '../神兽驱邪/example-beasts';

export default screenExample(QiLingTouziAni, { prepare: prepareBeasts, typical: 4 });
