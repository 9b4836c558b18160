/*
 * Lists the game master commands and runs them. A submitted line is split into words: the first
 * one picks an entry of `commands`, the others reach its `run` as plain strings, which `toCount`
 * turns into numbers or refuses. Both requests check the player's rights before anything else.
 */
import { eCARD_FUNCTION_TYPE, type FunctionName } from '#app/enum/function-id';
import { checkGameMaster } from '#sandbox/core/game-masters';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { openEvent } from '#sandbox/events/running-activities';
import { setLevel } from '#sandbox/player/levels';

interface Command {
  readonly help: string;
  run(player: Player, words: readonly string[]): void;
}

/** Commands that the server runs, by their first word. */
const commands: ReadonlyMap<string, Command> = new Map(
  Object.entries<Command>({
    add: {
      help: '道具id 数量：获得道具，也可以是铜钱、元宝、经验和武将',
      // Without a second word the number is 1, so `add 5` gives one piece of item 5.
      run(player, [refId, number = '1']) {
        const goods = { refId: toCount(refId), number: toCount(number) };
        player.gain(goods);
      },
    },
    remove: {
      help: '道具id 数量：扣除道具',
      run(player, [refId, number = '1']) {
        player.pay({ refId: toCount(refId), number: toCount(number) });
      },
    },
    level: {
      help: '等级：设置君主等级',
      run: (player, [level]) => setLevel(player, toCount(level)),
    },
    event: {
      help: '功能id 天数：立即开启活动，不论日程',
      run({ world }, [functionId, days]) {
        // The cast admits undefined, because a number that the enum doesn't know finds no name.
        // The command is then refused before `openEvent` runs.
        const button = eCARD_FUNCTION_TYPE[toCount(functionId)] as FunctionName | undefined;
        openEvent(world, button ?? refuse('活动不存在'), days ? toCount(days) : undefined);
      },
    },
  }),
);

/** Help texts of commands that the client runs. */
const localHelp = {
  serverDay: '服务器时间、开服天数和季节',
  battle: '关卡id：测试战斗',
  guide: '章节 步骤：跳到引导步骤',
  guideBattle: '序号：新手战斗',
  cameraTo: '模式 建筑序号：主城镜头',
  duanxian: '1：回到登录',
};

/** Limits the load of a single command. */
const maxCount = 1_000_000_000;

/**
 * Accepts whole numbers from 1 to `maxCount`. A missing word, `0`, `-5` and `1.5` all end up as 0
 * and are refused.
 */
function toCount(word = ''): number {
  const count = /^\d+$/.test(word) ? Number(word) : 0;
  return count && count <= maxCount ? count : refuse('命令参数错误');
}

export default handlers({
  CmdSystemGmInfoReqMsg(player) {
    checkGameMaster(player);
    const own = [...commands].map(([name, { help }]) => [name, help]);
    const lines = [...own, ...Object.entries(localHelp)];
    return { msg: lines.map(([name, help]) => `<font color='#18bc1c'>${name}</font> ${help}<br/>`).join('') };
  },

  CmdSystemGmSubmitReqMsg(player, { cmd }) {
    checkGameMaster(player);
    // Trimming matters, because a leading space would make the first word empty. `level 60`
    // becomes the name `level` and the words `['60']`.
    const [name, ...words] = cmd.trim().split(/\s+/);
    const command = commands.get(name) ?? refuse('没有这个命令');
    command.run(player, words);
  },
});
