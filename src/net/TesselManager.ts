import { reactive, toRaw } from '@vue/reactivity';
import { host } from '../engine/host';
import { guarded, RequestFailure } from '../engine/report';
import { TypedEmitter } from '../engine/TypedEmitter';
import { AskedAlready } from './AskedAlready';
import { type Address, parseRoute, typeOfAddress, UPDATE, UPDATE_CLEAN } from './addresses';
import type { ConnectionGame } from './ConnectionGame';
import { NETWORK_ERROR, Transport } from './Transport';
import { setManager, type TesselEntity, type TesselRecord } from './tesselCodecUtils';

const MINUTE = 60_000;
/** How far the two clocks may differ: generously at first, closely once the player is under suspicion. */
const TOLERANCE = 3 * MINUTE;
const FLAGGED_TOLERANCE = 15_000;
const FLAG_LIFETIME = 30 * MINUTE;
const FLAG_KEY = 'Time_Adjust_Flag';

/**
 * The gateway to the server: holds the connection, the entities that the server keeps up to date, and the server's time.
 *
 * Entities are found by their address and live for the whole run. They are reactive: a getter that reads one, or looks
 * for one that hasn't arrived yet, runs again when an update changes that.
 */
export class TesselManager extends TypedEmitter<{ error: [error: Error] }> {
  readonly entities = reactive(new Map()) as Map<string, TesselEntity>;
  private readonly entityAddresses = new Map<object, string>();
  /** The last request of each kind, by its route, while its answer is still to come. */
  private underWay = new Map<string, { key: string; answer: Promise<TesselRecord> }>();
  transport?: Transport;
  /** Connections lost since the last successful handshake. */
  _retryNum = 0;
  /** Server clock minus device clock, in ms. */
  serverTimeDiff = 0;
  /** Server time at which the two clocks were found far apart; 0 while they agree. */
  lastTimestamp = 0;

  constructor(
    readonly factory: (typeName: string) => TesselEntity | null,
    readonly game: ConnectionGame,
  ) {
    super();
    setManager(this);
  }

  /** Resolves once a session is open, or at once when there is a transport, whatever its state. */
  async connect(url: string): Promise<void> {
    this.trace('reconnect', 'tessel_con_1', '');
    if (this.transport) return;
    this.trace('reconnect', 'tessel_con_2', '');
    const transport = new Transport(url, this.game);
    this.transport = transport;
    return new Promise((resolve, reject) => {
      let isOpened = false;
      transport.on(
        'open',
        () => {
          isOpened = true;
          resolve();
        },
        this,
      );
      transport.on('heartbeat', this.onHeartbeat, this);
      transport.on('notify', this.onNotify, this);
      transport.on(
        'error',
        (error) => {
          transport.offCtx(this);
          this.transport = undefined;
          if (isOpened) this.emit('error', error);
          else reject(error);
        },
        this,
      );
      transport.connect();
    });
  }

  /** Ends the session, as if the connection were lost. */
  reconnect() {
    if (!this.transport) return;
    this._retryNum = 0;
    this.transport.closeOpera();
  }

  connectedFlag(): boolean {
    return this.transport?.connected ?? false;
  }

  makeHeartbeat() {
    this.transport?.heartImmediately(host.now());
  }

  /** The server's clock in epoch ms. */
  get serverTime() {
    return host.now() + this.serverTimeDiff;
  }

  /** Null until it has arrived, and without an address. */
  getEntity<T extends TesselEntity = TesselEntity>(address: Address<T> | null | undefined): T | null {
    return (this.entities.get(address ?? '') as T | undefined) ?? null;
  }

  /** Those of a list that have arrived. */
  getEntities<T extends TesselEntity>(addresses: Iterable<Address<T> | undefined> | undefined): T[] {
    return [...(addresses ?? [])].flatMap((address) => this.getEntity<T>(address) ?? []);
  }

  getAddress(entity: object): string | undefined {
    return this.entityAddresses.get(toRaw(entity));
  }

  /** For requests to an entity that the server needn't have pushed. */
  getStatelessEntity<T extends TesselEntity = TesselEntity>(address: Address<T>): T {
    const type = typeOfAddress(address);
    const entity = this.getEntity<T>(address) ?? (type && this.createEntity(address, type));
    if (!entity) throw new Error('Invalid address');
    return entity as T;
  }

  /**
   * Rejects with the server's error text; see `requestError` for a lost connection. The same request isn't sent twice in
   * a row while its answer is on its way: whoever comes second is told so (`AskedAlready`). After one that asks the same
   * for something else it is sent again: the last word counts. Whoever has left hears nothing more: then it rejects without
   * a reason.
   */
  async request<T extends TesselRecord>(route: string, message: TesselRecord, createResponse: () => T): Promise<T> {
    const data = message.__marshal();
    const key = String(data);
    const last = this.underWay.get(route);
    if (last?.key === key) throw new AskedAlready(last.answer);
    const { underWay } = this;
    const answer = this.ask(route, data, createResponse).finally(() => {
      if (underWay.get(route)?.answer === answer) underWay.delete(route);
    });
    underWay.set(route, { key, answer });
    return answer;
  }

  /** An answer is on its way. */
  get isAsked() {
    return this.underWay.size > 0;
  }

  /** The player has left: he hears no answers any more, and the next one asks anew. */
  forgetRequests() {
    this.underWay = new Map();
  }

  private async ask<T extends TesselRecord>(route: string, request: Uint8Array, createResponse: () => T): Promise<T> {
    if (!this.transport) throw new RequestFailure();
    const { underWay } = this;
    const { code, text, data } = await this.transport.request(route, request);
    // A login is for whoever comes next.
    if (underWay !== this.underWay && parseRoute(route)?.type !== 'GDGlobal') return Promise.reject();
    // Without a reason it is refused all the same, and not lost.
    if (code) throw this.requestError(text || 'SERVER_ERROR');
    const response = createResponse();
    try {
      response.__unmarshal(data, false);
    } catch (cause) {
      // As good as lost.
      throw new RequestFailure(NETWORK_ERROR, { cause });
    }
    return response;
  }

  /** Sends without expecting an answer. */
  report(route: string, message: TesselRecord) {
    this.transport?.report(route, message.__marshal());
  }

  onNotify(route: string, data: Uint8Array) {
    const target = parseRoute(route);
    if (!target) {
      console.error(`parse notify route failed: ${route}`);
      return;
    }
    const { address, type, method } = target;
    const isUpdate = method === UPDATE || method === UPDATE_CLEAN;
    const entity = this.getEntity(address) ?? (isUpdate ? this.createEntity(address, type) : null);
    guarded(() => {
      if (isUpdate) entity?.__unmarshal(data, method === UPDATE_CLEAN);
      else entity?.__dispatchNotify(method, data);
    });
  }

  onHeartbeat(timestamp: number) {
    this.serverTimeDiff = timestamp - host.now();
    if (this.game.switchManager.get('TimeAdjust')) this.checkClock(timestamp);
  }

  /** Remembers when the device's clock was found far off, until it agrees again or the finding has aged. */
  private checkClock(timestamp: number) {
    if (this.lastTimestamp && timestamp - this.lastTimestamp > FLAG_LIFETIME) this.flagClock(0);
    const tolerance = this.lastTimestamp ? FLAGGED_TOLERANCE : TOLERANCE;
    if (Math.abs(this.serverTimeDiff) > tolerance) {
      if (!this.lastTimestamp) this.flagClock(timestamp);
      return;
    }
    if (this.lastTimestamp) this.flagClock(0);
    this.game.guiManager.closeConfirmTimeBan();
  }

  private flagClock(timestamp: number) {
    this.game.localStorageManager.saveData(FLAG_KEY, timestamp);
    this.lastTimestamp = timestamp;
  }

  /** The registered, reactive entity; null when the client knows no such type. */
  private createEntity(address: string, type: string): TesselEntity | null {
    const entity = this.factory(type);
    if (!entity) return null;
    this.entityAddresses.set(entity, address);
    this.entities.set(address, entity);
    return this.getEntity(address);
  }

  /** Outside the web a lost request rejects with the bare text, which callers tell from a refusal. */
  private requestError(text: string): unknown {
    if (text !== NETWORK_ERROR || this.game.platform.type === 'WEB') return new RequestFailure(text);
    this.trace('request', 'tessel_req_1', NETWORK_ERROR);
    return NETWORK_ERROR;
  }

  private trace(event: string, step: string, data: string) {
    this.game.platform.traceLog(event, { c_step_str: step, c_data_str: data });
  }
}
