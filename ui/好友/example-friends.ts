/*
 * Opens a server whose player has friends, gifts, applications and blocked people, all cut from
 * one list of bots by position.
 */
import { rulesOf } from '#sandbox/core/rules-of';
import { botsOf, updateBots } from '#sandbox/people/bots';
import { applyTo, befriend, friendData, sendPoints } from '#sandbox/people/friends';
import { InProcessServer } from '#test/net/in-process-server';

export const server = await InProcessServer.open({
  rules: await rulesOf('chat-new', 'friend'),
  now: () => 1_800_000_000_000,
});
const { player, world } = server.client;
player.role.level = 40;
player.role.friendshipPoints = 1280;
updateBots(world, player.serverId);
const people = botsOf(world, player.serverId);
// Friends come first, as the gifts below go between them. The third bot both gives and receives
// points.
for (const person of people.slice(0, 14)) befriend(person, player);
for (const person of people.slice(2, 10)) sendPoints(person, player);
for (const person of people.slice(0, 3)) sendPoints(player, person);
for (const person of people.slice(14, 20)) applyTo(person, player);
// Needs at least 23 bots, as a missing one would throw here.
friendData(player).blocked.push(people[21].id, people[22].id);
world.flush();
