/*
 * Shows the ShareGift screen on a server of its own, started on import and activated when the
 * example is prepared.
 */
import { screenExample } from '#design/example';
import { ShareGift } from '#features/shareGift/share-gift';
import { rulesOf } from '#sandbox/core/rules-of';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({ rules: await rulesOf('share-gift') });

export default screenExample(ShareGift, { prepare: () => server.activate(), typical: undefined });
