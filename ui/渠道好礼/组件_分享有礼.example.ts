import { screenExample } from '#design/example';
import { ShareGift } from '#features/shareGift/share-gift';
import { rulesOf } from '#sandbox/core/rules-of';
import { DirectLine } from '#test/net/direct-line';

const line = await DirectLine.open({ rules: await rulesOf('share-gift') });

export default screenExample(ShareGift, { prepare: () => line.takeOver(), typical: undefined });
