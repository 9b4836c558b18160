import { secrets } from '#platform/host/secrets';
import { storage } from '#platform/host/storage';

export interface Credentials {
  name: string;
  password: string;
}

const nameKey = 'defaultAccount';
/** Where earlier clients left the password for everyone to read. It is still taken up from there, once. */
const openPasswordKey = 'defaultPassword';

/** The account that last logged in on this device; nothing unless its password is known, too. */
export async function recallAccount(): Promise<Credentials | undefined> {
  const name = storage.read(nameKey);
  if (!name) return undefined;
  const password = (await secrets.read(secretOf(name))) ?? storage.read(openPasswordKey);
  return password ? { name, password } : undefined;
}

/** Keeps the password only where nobody can read it. */
export async function rememberAccount({ name, password }: Credentials): Promise<void> {
  storage.write(nameKey, name);
  storage.remove(openPasswordKey);
  await secrets.write(secretOf(name), password);
}

function secretOf(name: string): string {
  return `password of ${name}`;
}
