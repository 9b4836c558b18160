import { prepareRecruiter, server } from '../招募/example-recruit';

for (const index of [1, 2]) {
  server.client.send('CmdSummonTenTimesReqMsg', { poolRefId: 4001, index });
  server.client.send('CmdSummonCrazyThousandSaveReqMsg', { index });
}

/** A player who has filled two of the queues. */
export const prepareThousand = prepareRecruiter;
