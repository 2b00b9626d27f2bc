import { randomUUID } from 'node:crypto';
import type { GDRefundOrder } from '../src/generated/records';
import type { Player } from './Player';
import { refuse } from './rules';

/** Someone who signs in; he can own one player on each game server. */
export class Account {
  /** What he proves himself with after the first sign-in. */
  readonly token = randomUUID();
  readonly players = new Map<number, Player>();
  /** Epoch ms until which he may not log in; 0 for the well-behaved. */
  banLoginTo = 0;
  /** Orders whose money went back; they keep him out until they're paid again. */
  readonly refundOrders = new Map<number, GDRefundOrder>();
  /** The kind of client he registered with. */
  registeredOn = { gameTp: 'app', system: 'ios' };

  constructor(
    readonly registeredAt: number,
    /** JSON of the options that the client was launched with when he registered. */
    readonly launchOptions: string,
  ) {}
}

export class Accounts {
  private readonly byLogin = new Map<string, Account>();
  private readonly byToken = new Map<string, Account>();

  isKnown(platformLogin: string) {
    return this.byLogin.has(platformLogin);
  }

  /** The account of this platform login, registered when it's new. */
  signIn(platformLogin: string, now: number, launchOptions = ''): Account {
    const known = this.byLogin.get(platformLogin);
    if (known) return known;
    const account = new Account(now, launchOptions);
    this.byLogin.set(platformLogin, account);
    this.byToken.set(account.token, account);
    return account;
  }

  withToken(token: string): Account {
    return this.byToken.get(token) ?? refuse('TOKEN_INVALID');
  }
}
