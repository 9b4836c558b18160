import { line, prepareRecruiter } from '../招募/example-recruit';

for (const index of [1, 2]) {
  line.client.send('CmdSummonTenTimesReqMsg', { poolRefId: 4001, index });
  line.client.send('CmdSummonCrazyThousandSaveReqMsg', { index });
}

/** A player who has filled two of the queues. */
export const prepareThousand = prepareRecruiter;
