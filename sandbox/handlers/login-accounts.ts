/*
 * Registers accounts and logs players in. Both routes hand their work to one helper, along with a
 * way to word a refusal, because the client expects a `code` from one and a `status` from the
 * other.
 */
import { Refusal } from '../core/refusal';
import type { Services } from '../core/service';

/** The built-in account service. Its two halves tell failures in different ways. */
export const services: Services = {
  'POST /account/register': ({ world, parameters: { name, password } }) =>
    answer(
      () => {
        world.accounts.register(name, password, world.now);
        return { code: 0 };
      },
      text => ({ code: 1, content: text }),
    ),

  '/account/login': ({ world, parameters: { name, password } }) =>
    answer(
      () => {
        const account = world.accounts.login(name, password);
        const lastTime = world.now;
        // The token is signed for the very moment that goes out as `lastTime`, so the two belong
        // together.
        const token = world.accounts.signOf(account, lastTime);
        const data = { id: account.id, name, token, lastTime, creatTime: account.created };
        return { status: 1, data };
      },
      text => ({ status: 0, message: text }),
    ),
};

function answer(action: () => object, onRefusal: (text: string) => object): object {
  try {
    return action();
  } catch (error) {
    // Only refusals become answers. Any other error is a fault and goes on to the caller.
    if (error instanceof Refusal) return onRefusal(error.message);
    throw error;
  }
}
