import { DI } from '#app/controller/di';
import { ExpeditionDifficultyEnum } from '#app/enum/copies';
import { heroFormationType } from '#app/enum/formation';
import { rulesOf } from '#sandbox/core/rules-of';
import { refreshHeroes } from '#sandbox/hero/handlers-growth';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({ rules: await rulesOf('friend', 'people', 'game-copy') });
const { client } = server;
const { player, world } = client;

Object.assign(player.role, { level: 46, vipLevel: 3, avatarId: '310001', avatarFrameId: 320001 });
for (const hero of player.records.CmdMonsterVO.all()) {
  Object.assign(hero, { level: 110, star: 8, caste: 6 });
}
refreshHeroes(player);
/** Stages that the player has already won. */
const passed = [101, 102, 103, 104, 201, 202, 301, 401, 402, 403, 404, 405, 406];
player.featureData.get('daily copies passed', () => ({ passed: [] as number[] })).passed.push(...passed);

/** The player has fought until his first defeat, and has opened the first chest. */
const { monsters } = player.records.CmdFormationVO.get(heroFormationType.stage);
player.records.CmdFormationVO.get(heroFormationType.expedition).monsters = monsters;
player.featureData.get('solo ride record', () => ({ passMaxDifficulty: 1 }));
world.flush();
export const difficulty = ExpeditionDifficultyEnum.DIFFICULT;
client.ask('CmdExpeditionDifficultyReqMsg', { value: difficulty });
for (let stage = 1; stage <= 15; stage++) {
  const { report } = client.ask('CmdStartBattleReqMsg', { stageRefId: 12_000_200 + stage });
  if (report?.winPlayerId !== player.id) break;
}
client.ask('CmdExpeditionTakeRewardNewReqMsg', { boxId: [1] });

/** Returns the data of a stage. */
const stageAt = (stage: number) => ({
  refId: difficulty,
  ...client.ask('CmdExpeditionChallengeReqMsg', { index: stage }),
});
const { index } = client.ask('CmdExpeditionEnterReqMsg').info;
export const nextStage = stageAt(index + 1);
/** A stage that the player has won. */
export const passedStage = stageAt(6);
/** The player's heroes with their remaining HP. */
export const heroes = client.ask('CmdExpeditionPlayerMonsterReqMsg');

/** Logs the client in as a player who has unlocked most of the dungeons. */
export function prepareRider(): void {
  server.activate();
  void DI.ModelMgr.ModelGameCopyExpedition.cmdExpeditionEnterReqMsg();
}
