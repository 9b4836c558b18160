/*
 * Plays one round of the lucky star event and exports the chosen rewards and the prizes won. The
 * choice is sent before the draws, and both requests carry the same activity id and table name.
 */
import { DI } from '#app/controller/di';
import { rulesOf } from '#sandbox/core/rules-of';
import { openActivity } from '#sandbox/events/running-activities';
import { InProcessServer } from '#test/net/in-process-server';

/** A round in which three stars are drawn. */
const server = await InProcessServer.open({
  rules: await rulesOf('activity/lucky-star'),
  now: () => Date.UTC(2027, 0, 7, 4),
});
await DI.SDKMgr.createSDK('OstraSDK');

const { client } = server;
const { player, world } = client;
openActivity(world, 'luckyStar');
player.gain({ refId: 201551, number: 30 });

const turn = { activityId: player.records.CmdActivitySimpleVO.all()[0].id, jsonName: 'luckyStarAwardRef' };
/** Ids of the rewards that the player chose for the stars. */
export const chosen = [1, 2, 3, 4, 5, 7, 11, 12, 13, 17, 21, 24];
client.ask('CmdActivityLuckyStarChoiceReqMsg', { ...turn, id: chosen });
/**
 * Sends one request for each element and ignores its value; of each answer only the first reward
 * is kept.
 */
export const prizes = [1, 2, 3].map(
  () => client.ask('CmdActivityLuckyStarDrawReqMsg', turn).reward[0].tlCmdGoods,
);

export const prepareStars = (): void => server.activate();
