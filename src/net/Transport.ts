import { type HostSocket, type HostTimer, host } from '../engine/host';
import { guarded, RequestFailure } from '../engine/report';
import { TypedEmitter } from '../engine/TypedEmitter';
import type { ConnectionGame } from './ConnectionGame';
import {
  genHandshakePackage,
  genHeartbeatPackage,
  genReportPackage,
  genRequestPackage,
  genTransportPackage,
  HandshakeAction,
  parseHandshakePackage,
  parseHeartbeatPackage,
  parseNotifyPackage,
  parseResponsePackage,
  parseTransportPackage,
  TransportAction,
} from './packages';
import { decodeString } from './tesselCodecUtils';

/** How a request ended: code 0 brings the response's data, any other code an error text. */
export interface Answer {
  code: number;
  text: string;
  data: Uint8Array;
}

export const NETWORK_ERROR = 'NETWORK_ERROR';

/** Whether there is no answer, or none that can be read, so that nobody knows what the server has done. It refused nothing. */
export function isLost(error: unknown) {
  const text = error instanceof Error ? error.message : error;
  return text === NETWORK_ERROR || text === '';
}

const NOTHING = new Uint8Array();
const LOST: Answer = { code: -1000, text: NETWORK_ERROR, data: NOTHING };
/** Milliseconds until an unanswered request, handshake or heartbeat counts as lost. */
const PATIENCE = 10_000;
const LAST_CHANCE = 500;
const HEARTBEAT_INTERVAL = 5_000;

/**
 * One session with the game server over one WebSocket. Payloads are bytes that only the entity manager understands.
 * A lost session is over for good: whoever wants another one makes a new transport.
 */
export class Transport extends TypedEmitter<{
  open: [];
  heartbeat: [serverTime: number];
  notify: [route: string, data: Uint8Array];
  error: [error: Error];
}> {
  sessionId?: Uint8Array;
  socket?: HostSocket;
  /** Closed for good: `connect` does nothing any more. */
  forceClose = false;
  /** Number of the last request or report sent. */
  cSeq = 0;
  /** Number of the last package received. */
  sSeq = 0;
  nextReqId = 0;
  readonly pendingRequests = new Map<number, (answer: Answer) => void>();
  /** From the answered handshake until the socket is lost. */
  connected = false;
  lastReceiveHeartbeat = 0;
  lastSendHeartbeat = 0;

  private isSocketOpen = false;
  /** The server was silent for too long, and has been asked whether it is still there. */
  private isInDoubt = false;
  private handshakeTimer: HostTimer | undefined;

  constructor(
    readonly url: string,
    readonly game: ConnectionGame,
  ) {
    super();
  }

  /** Ends with "open" or "error". */
  connect() {
    this.trace('trans_con_1');
    if (this.socket) return;
    this.trace('trans_con_2');
    if (this.forceClose) return;
    this.trace('trans_con_3');
    try {
      this.socket = host.openSocket(this.url);
    } catch (error) {
      this.trace('trans_con_4', asText(error));
      this.closeOpera();
      return;
    }
    this.socket.onopen = () => this.onSocketOpen();
    this.socket.onmessage = (data) => this.onSocketMessage(data);
    this.socket.onclose = (event) => this.onSocketLost('trans_con_8', event);
    this.socket.onerror = (event) => this.onSocketLost('trans_con_9', event);
    this.handshakeTimer = host.setTimeout(() => this.closeOpera(), PATIENCE);
  }

  /** Always resolves. */
  request(route: string, data: Uint8Array): Promise<Answer> {
    return new Promise((resolve) => {
      const id = this.nextReqId++;
      this.pendingRequests.set(id, resolve);
      // In two parts: when the phone has slept meanwhile, what has arrived gets its turn before the second one is over.
      const giveUp = () => host.setTimeout(() => this.complete(id, LOST), LAST_CHANCE);
      host.setTimeout(giveUp, PATIENCE - LAST_CHANCE);
      this.cSeq++;
      if (this.connected) this.send(TransportAction.Request, this.cSeq, genRequestPackage(id, route, data));
    });
  }

  /** Sends without expecting an answer. */
  report(route: string, data: Uint8Array) {
    this.cSeq++;
    if (this.connected) this.send(TransportAction.Report, this.cSeq, genReportPackage(route, data));
  }

  heartImmediately(now: number) {
    this.lastSendHeartbeat = now;
    if (this.isSocketOpen) this.send(TransportAction.Heartbeat, this.cSeq, genHeartbeatPackage(now));
  }

  /** Closes for good. */
  close() {
    this.trace('trans_close_1');
    this.forceClose = true;
    this.closeSecond();
  }

  /** Drops the socket and decides nothing. */
  closeSecond() {
    host.clearTimeout(this.handshakeTimer);
    if (this.socket) {
      this.trace('trans_closeSecond_0');
      const { socket } = this;
      this.socket = undefined;
      socket.onopen = socket.onmessage = socket.onclose = socket.onerror = null;
      socket.close();
    }
    this.isSocketOpen = false;
    this.connected = false;
  }

  /** The connection is lost, and the session with it. */
  closeOpera() {
    this.trace('trans_closeOpera_1');
    this.closeSecond();
    if (this.forceClose) return;
    this.trace('trans_closeOpera_3');
    this.game.tesselManager._retryNum++;
    this.failPendingRequests();
    this.emit('error', new RequestFailure());
    this.trace('trans_closeOpera_4');
  }

  isNative() {
    return ['ANDROID', 'IOS', 'ANDROID_MIX'].includes(this.game.platform.type);
  }

  private onSocketOpen() {
    this.isSocketOpen = true;
    this.send(TransportAction.Handshake, 0, genHandshakePackage(HandshakeAction.NewSession));
  }

  /** Native shells report closed sockets that are still good; once connected, only missing heartbeats count there. */
  private onSocketLost(step: string, event: unknown) {
    this.trace(step, asText(event));
    if (!this.connected || !this.isNative()) this.closeOpera();
  }

  /** A damaged package is reported and dropped. */
  private onSocketMessage(frame: Uint8Array | string) {
    if (typeof frame === 'string') {
      console.warn('dropped a text frame', frame);
      return;
    }
    guarded(() => this.onPackage(frame));
  }

  private onPackage(frame: Uint8Array) {
    const { action, seq, payload } = parseTransportPackage(frame);
    if (action === TransportAction.Handshake) {
      this.onHandshake(payload);
      return;
    }
    this.sSeq = seq;
    if (action === TransportAction.Heartbeat) {
      const serverTime = parseHeartbeatPackage(payload);
      this.lastReceiveHeartbeat = host.now();
      this.isInDoubt = false;
      this.emit('heartbeat', serverTime);
    } else if (action === TransportAction.Response) {
      const { id, code, data } = parseResponsePackage(payload);
      this.complete(id, code ? { code, text: decodeString(data), data: NOTHING } : { code, text: '', data });
    } else if (action === TransportAction.Notify) {
      const { route, data } = parseNotifyPackage(payload);
      this.emit('notify', route, data);
    }
  }

  private onHandshake(payload: Uint8Array) {
    const { action, sessionId } = parseHandshakePackage(payload);
    if (action === HandshakeAction.Failed) {
      this.failPendingRequests();
      this.emit('error', new RequestFailure());
      this.close();
      return;
    }
    if (action !== HandshakeAction.NewSession) return;
    host.clearTimeout(this.handshakeTimer);
    this.sessionId = sessionId;
    this.emit('open');
    this.trace('trans_con_5');
    this.trace('trans_con_7');
    this.game.tesselManager._retryNum = 0;
    this.connected = true;
    this.heartbeatLoop();
  }

  /** Keeps the server informed that the client lives, and notices when the server doesn't. */
  private async heartbeatLoop() {
    const { socket } = this;
    this.lastReceiveHeartbeat = this.lastSendHeartbeat = host.now();
    while (this.socket && this.socket === socket) {
      const now = host.now();
      // A device's clock may jump either way.
      if (Math.abs(now - this.lastReceiveHeartbeat) > PATIENCE) {
        this.trace('trans_heartbeatLoop_0');
        // Pages and mini games stand still while they are out of sight: one more question tells whether the line does too.
        if (this.isNative() || this.isInDoubt) {
          this.closeOpera();
          return;
        }
        this.isInDoubt = true;
        this.lastReceiveHeartbeat = now;
        this.heartImmediately(now);
      }
      if (Math.abs(now - this.lastSendHeartbeat) > HEARTBEAT_INTERVAL) this.heartImmediately(now);
      await this.game.delay(1000);
    }
  }

  private send(action: TransportAction, seq: number, payload: Uint8Array) {
    this.socket?.send(genTransportPackage(action, this.sSeq, seq, payload));
  }

  /** Does nothing for a request that has already ended. */
  private complete(id: number, answer: Answer) {
    const callback = this.pendingRequests.get(id);
    this.pendingRequests.delete(id);
    callback?.(answer);
  }

  private failPendingRequests() {
    for (const id of [...this.pendingRequests.keys()]) this.complete(id, LOST);
  }

  private trace(step: string, data = String(this.game.tesselManager._retryNum)) {
    this.game.platform.traceLog('reconnect', { c_step_str: step, c_data_str: data });
  }
}

function asText(event: unknown) {
  return typeof event === 'object' ? JSON.stringify(event) : String(event);
}
