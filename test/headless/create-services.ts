import * as login from '#app/create-services';
import { addGame } from '#app/game-modules';

/** Makes the services with the whole game in them, which a player's client loads while he is at the login. */
export function createServices(): void {
  login.createServices();
  addGame();
}
