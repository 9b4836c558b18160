/*
 * Registers accounts and logs them in, leaving the actual checks to `world.accounts`. Both routes
 * pass their work to `answer`, together with a function that puts a refusal's text into the
 * failure format of that route.
 */
import { Refusal } from '#sandbox/core/refusal';
import type { Services } from '#sandbox/core/service';

/** The built-in account service. Registration and login report failures in different formats. */
export const services: Services = {
  'POST /account/register': ({ world, parameters: { name, password } }) =>
    answer(
      async () => {
        await world.accounts.register(name, password, world.now);
        return { code: 0 };
      },
      text => ({ code: 1, content: text }),
    ),

  '/account/login': ({ world, parameters: { name, password } }) =>
    answer(
      async () => {
        const account = await world.accounts.login(name, password, world.now);
        // The token is made from this time, so the answer has to carry the same value.
        const lastTime = world.now;
        const token = world.accounts.signatureOf(account, lastTime);
        const data = { id: account.id, name, token, lastTime, creatTime: account.created };
        return { status: 1, data };
      },
      text => ({ status: 0, message: text }),
    ),
};

async function answer(action: () => Promise<object>, onRefusal: (text: string) => object): Promise<object> {
  try {
    // Without `await`, a rejected promise would leave this function before the `catch` could see
    // it.
    return await action();
  } catch (error) {
    // Only refusals become an answer. Other errors are thrown on, so that a defect does not look
    // like a failed login.
    if (error instanceof Refusal) return onRefusal(error.message);
    throw error;
  }
}
