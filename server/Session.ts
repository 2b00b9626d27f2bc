import { randomUUID } from 'node:crypto';
import type { RawData, WebSocket } from 'ws';
import { guarded, reportError } from '../src/engine/report';
import { parseRoute, UPDATE_CLEAN } from '../src/net/addresses';
import {
  genHandshakePackage,
  genHeartbeatPackage,
  genNotifyPackage,
  genResponsePackage,
  genTransportPackage,
  HandshakeAction,
  parseReportPackage,
  parseRequestPackage,
  parseTransportPackage,
  type RoutedData,
  TransportAction,
} from '../src/net/packages';
import { encodeString, type TesselRecord } from '../src/net/tesselCodecUtils';
import { comesLate, Pieces } from './habits';
import type { Player } from './Player';
import { Refusal, refuse } from './rules';
import type { Server, Trouble } from './Server';
import { encode, referencesIn } from './World';

/** The error code of every refusal; what it's about says the text. */
const REFUSED = 1;

interface Notify {
  route: string;
  data: Uint8Array;
}

/**
 * One client's connection.
 * A client is sent every entity whose address it has been told, all changes of it, and may send requests to it.
 */
export class Session {
  player: Player | undefined;
  /** What the client has been told of, and the revision it has; -1 when it waits for its first. */
  private readonly known = new Map<string, number>();
  private events: Notify[] = [];
  private readonly pieces = new Pieces();
  /** Until then the player isn't told what he has. */
  private toldAt = 0;
  private clientSeq = 0;
  private seq = 0;
  /** When a slow line lets through what has come since. */
  private clearAt = 0;

  constructor(
    readonly server: Server,
    private readonly socket: WebSocket,
  ) {
    socket.on('message', (data: RawData) => guarded(() => this.receive(data as Buffer)));
    socket.on('error', () => socket.terminate());
  }

  /** The player enters the game with this client. */
  enter(player: Player) {
    this.player = player;
    this.introduce([player.address]);
    const { clock, habits } = this.server;
    if (habits.late) {
      this.toldAt = clock.now() + habits.late;
      clock.at(this.toldAt, () => {});
    }
    for (const rule of this.server.rules.login) rule(player);
  }

  knows(address: string) {
    return this.known.has(address);
  }

  notify(address: string, name: string, payload: TesselRecord) {
    this.introduce([address, ...referencesIn(payload)]);
    this.events.push({ route: `${address}.${name}`, data: encode(payload) });
  }

  /** Sends what has changed since the last time, then the events. */
  push() {
    const { disorder, eventsFirst } = this.server.habits;
    const changes = this.takeChanges();
    const state = disorder ? disorder.sample(changes, changes.length) : changes;
    const events = this.events.splice(0);
    const notifies = eventsFirst ? [...events, ...state] : [...state, ...events];
    for (const { route, data } of notifies) this.send(TransportAction.Notify, genNotifyPackage(route, data));
  }

  private takeChanges(): Notify[] {
    const { clock, habits, world } = this.server;
    const changes: Notify[] = [];
    // Entities that are introduced meanwhile get their turn in the same loop.
    for (const [address, revision] of this.known) {
      const entry = world.look(address);
      if (!entry || entry.revision === revision) continue;
      if (clock.now() < this.toldAt && comesLate(address)) continue;
      this.known.set(address, entry.revision);
      this.introduce(entry.references);
      const { entity } = entry;
      const pieces = habits.disorder ? this.pieces.of(address, entity, habits.disorder) : [encode(entity)];
      changes.push(...pieces.map((data) => ({ route: `${address}.${UPDATE_CLEAN}`, data })));
    }
    return changes;
  }

  disconnect() {
    this.socket.terminate();
  }

  private introduce(addresses: string[]) {
    for (const address of addresses) if (!this.known.has(address)) this.known.set(address, -1);
  }

  private receive(frame: Uint8Array) {
    const { clock } = this.server;
    if (clock.now() < this.clearAt) clock.at(this.clearAt, () => this.take(frame));
    else this.take(frame);
  }

  private take(frame: Uint8Array) {
    // What was still on its way when the connection broke never arrives.
    if (this.socket.readyState !== this.socket.OPEN) return;
    const { action, seq, payload } = parseTransportPackage(frame);
    if (action === TransportAction.Handshake) {
      this.shakeHands();
      return;
    }
    this.clientSeq = seq;
    if (action === TransportAction.Heartbeat) this.sendHeartbeat();
    else if (action === TransportAction.Request) this.onRequest(parseRequestPackage(payload));
    else if (action === TransportAction.Report) this.onReport(parseReportPackage(payload));
  }

  private shakeHands() {
    const action = this.server.maintenance ? HandshakeAction.Failed : HandshakeAction.NewSession;
    this.send(TransportAction.Handshake, genHandshakePackage(action, encodeString(randomUUID())));
    if (!this.server.maintenance) this.sendHeartbeat();
  }

  private onRequest(request: RoutedData & { id: number }) {
    const { clock } = this.server;
    const trouble = this.server.takeTrouble(parseRoute(request.route)?.method);
    if (typeof trouble === 'object' && 'slow' in trouble) {
      this.clearAt = clock.now() + trouble.slow;
      clock.at(this.clearAt, () => this.serve(request));
    } else this.serve(request, trouble);
  }

  private serve({ id, route, data }: RoutedData & { id: number }, trouble?: Trouble) {
    if (this.socket.readyState !== this.socket.OPEN) return;
    const answer = this.answer(id, route, data, trouble);
    guarded(() => this.server.push());
    if (trouble === 'lost') this.disconnect();
    else if (trouble === 'damaged') this.send(TransportAction.Response, answer, 0.5);
    else if (typeof trouble === 'object' && 'late' in trouble) {
      this.server.clock.after(trouble.late, () => this.send(TransportAction.Response, answer));
    } else this.send(TransportAction.Response, answer);
  }

  private answer(id: number, route: string, data: Uint8Array, trouble: Trouble | undefined): Uint8Array {
    try {
      if (typeof trouble === 'object' && 'refused' in trouble) refuse(trouble.refused);
      const response = this.obey(route, data);
      this.introduce(referencesIn(response));
      return genResponsePackage(id, 0, encode(response));
    } catch (error) {
      if (!(error instanceof Refusal)) reportError(error);
      const code = error instanceof Refusal ? error.message : 'SERVER_ERROR';
      return genResponsePackage(id, REFUSED, encodeString(code));
    }
  }

  private onReport({ route, data }: RoutedData) {
    try {
      this.obey(route, data);
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
    }
    this.server.push();
  }

  /** Runs the rule for a request of this client. */
  private obey(route: string, data: Uint8Array): TesselRecord {
    const { address, type, method } = parseRoute(route) ?? refuse('UNKNOWN_REQUEST');
    const rule = this.server.rules.find(type, method);
    const request = new rule.Request();
    request.__unmarshal(data, false);
    if (rule.isOpen) return rule.run(this, request);
    const player = this.player ?? refuse('NOT_LOGGED_IN');
    const entity = (this.knows(address) && this.server.world.at(address)) || refuse('UNKNOWN_ENTITY');
    return rule.run(player, request, entity);
  }

  private sendHeartbeat() {
    this.send(TransportAction.Heartbeat, genHeartbeatPackage(this.server.clock.now()));
  }

  /** `part` below 1 sends only the first part of the package, as a bad line would. */
  private send(action: TransportAction, payload: Uint8Array, part = 1) {
    if (this.socket.readyState !== this.socket.OPEN) return;
    if (action !== TransportAction.Handshake) this.seq++;
    const frame = genTransportPackage(action, this.clientSeq, this.seq, payload);
    this.socket.send(frame.subarray(0, Math.ceil(frame.length * part)));
  }
}
