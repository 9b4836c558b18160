import type { Player } from '../../sandbox/player';
import { enterAsNewRole } from '../../sandbox/test-client';
import { schema } from '../../sandbox/wire';
import { DI } from '../../src/app/controller/di';
import { createServices } from '../../src/app/create-services';
import { receiveBatch } from '../../src/app/net/receive-batch';
import { ProtoMgr } from '../../src/framework/proto/proto-mgr';
import { Schema } from '../../src/framework/proto/schema';

Schema.current ??= schema;
await ProtoMgr.get().protoCoder.init();
createServices();
await DI.Ref.initAsync();

/** Gives the client a player who has just entered the game on a stand-in server, and what else he is to have. */
export function preparePlayer(change?: (player: Player) => void): void {
  DI.CacheMgr.clearAll();
  const client = enterAsNewRole();
  change?.(client.player);
  client.world.settle();
  for (const batch of client.batches) receiveBatch(batch);
}
