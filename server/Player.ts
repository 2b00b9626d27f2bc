import type { NotifiesOf, RequestsOf, TesselEntity } from '../src/net/tesselCodecUtils';
import type { Account } from './Accounts';
import { Owner } from './Owner';
import { make, type PayloadOf, Refusal, type RequestOf, type ResponseOf } from './rules';
import type { Server } from './Server';
import { addressOf, toAddress } from './World';

/** An account's role on one game server, or one of the others whom nobody plays. */
export class Player extends Owner {
  constructor(
    readonly server: Server,
    /** The number that players tell each other. */
    readonly uid: number,
    /** The game server that he plays on. */
    readonly serverId: number,
    readonly account: Account | undefined,
  ) {
    super(`p${uid}`, server.world);
  }

  /** Where his player entity lives, from which a client finds all else. */
  get address() {
    return toAddress('GDPlayer', this.id);
  }

  get isOnline() {
    return this.server.sessionsOf(this).length > 0;
  }

  /** Tells the rules of all features what has happened to him. */
  emit<Name extends keyof PlayerEvents>(event: Name, ...details: PlayerEvents[Name]) {
    const { anyEvent, events } = this.server.rules;
    for (const rule of events.get(event) ?? []) rule(this, ...details);
    for (const rule of anyEvent) rule(this, event, details);
  }

  /** Tells his client of an event, after the changes made so far and to come in this rule. */
  notify<E extends TesselEntity, Name extends keyof NotifiesOf<E> & string>(
    entity: E,
    name: Name,
    payload: PayloadOf<E, Name>,
  ) {
    for (const session of this.server.sessionsOf(this)) session.notify(addressOf(entity), name, payload);
  }

  /** Asks like his client would: the way to let others play. Throws what the server refuses. */
  request<E extends TesselEntity, Method extends keyof RequestsOf<E> & string>(
    entity: E,
    method: Method,
    values: Partial<RequestOf<E, Method>> = {},
  ): ResponseOf<E, Method> {
    const rule = this.server.rules.find(entity.constructor.name, method);
    return this.server.change(() => rule.run(this, make(rule.Request, values), entity)) as ResponseOf<E, Method>;
  }

  /** The same for what may have become impossible meanwhile: then nothing happens. */
  attempt<E extends TesselEntity, Method extends keyof RequestsOf<E> & string>(
    entity: E,
    method: Method,
    values?: Partial<RequestOf<E, Method>>,
  ) {
    try {
      this.request(entity, method, values);
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
    }
  }
}
