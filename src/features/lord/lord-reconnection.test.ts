/*
 * Forges automatically until the ore runs out, cuts the connection twice on the way, and compares
 * what the client began and sent with what the sandbox recorded.
 */
import { expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { RequestCompomentMake } from '#app/generated/requests';
import { ore } from '#ref/shared/lord-goods';
import { lordOf } from '#sandbox/lord/gear';
import { actionsSince } from '#sandbox/task/actions';
import { Client } from '#test/headless/client';

it('losing the connection while forging, or before the answer, neither repeats a request nor loses a piece', async () => {
  const client = await Client.startInCity('lord', 'shop', 'friend', 'equip');
  const [player] = client.world.allPlayers();
  player.role.level = 40;
  // Enough for three pieces at 10 ore each.
  player.gain({ refId: ore, number: 30 });
  // Every piece is split, which returns less ore than the next one costs.
  lordOf(player).makeAutoInfo!.order = 6;
  await client.pass(200);

  const began = vi.fn();
  DI.DIEvent.addEvent(DIEventType.LORD_FORGE_START, began, began);
  // Keeps the real method, which the spy calls so that requests still go out.
  const { send } = DI.Net;
  let requests = 0;
  vi.spyOn(DI.Net, 'send').mockImplementation(request => {
    const answer = send.call(DI.Net, request);
    // The second request is passed on before the connection breaks, so it may have taken effect
    // without its answer arriving.
    if (request instanceof RequestCompomentMake && ++requests === 2) client.loseConnection();
    return answer as never;
  });
  const { ModelLord } = DI.ModelMgr;
  ModelLord.autoForge = true;
  ModelLord.forgeEquip();
  await client.pass(1500);
  client.loseConnection();
  await client.until(() => !ModelLord.autoForge, 'the end of the ore');
  await client.pass(5000);
  // Three starts, three requests and three forged pieces: a repeated request would raise the
  // second number.
  expect([began.mock.calls.length, requests, actionsSince(player, 'lordGearForged', 0)]).toEqual([3, 3, 3]);
  expect(ModelLord.isInForge).toBe(false);
});
