import { download } from './download';
import { editHtmlText } from './editHtmlText';
import type { Host, HostSocket } from './host';
import { RequestFailure } from './report';
import { styleInsets } from './styleInsets';
import { timers } from './timers';
import { webAudio } from './webAudio';
import { webStorage } from './webStorage';

/** Runs the client in a browser, on this canvas. */
export function webHost(canvas: HTMLCanvasElement): Host {
  return {
    language: navigator.language,
    now: () => Date.now(),
    uptime: () => performance.now(),
    ...timers,
    requestFrame: (run) => void requestAnimationFrame(() => run()),
    insets: styleInsets(canvas),
    openSocket,
    storage: webStorage(() => localStorage),
    async fetch(url, { cancelled, ...request } = {}) {
      const connection = new AbortController();
      cancelled?.then(() => connection.abort());
      try {
        return await fetch(url, { ...request, signal: connection.signal });
      } catch (error) {
        throw new RequestFailure(`${url}: ${error}`, { cause: error });
      }
    },
    async loadPicture(source) {
      const bytes = typeof source === 'string' ? await (await download(source)).arrayBuffer() : source;
      return createImageBitmap(new Blob([bytes]));
    },
    audio: webAudio(),
    runScript: (url) =>
      new Promise((resolve, reject) => {
        const script = document.createElement('script');
        script.onload = () => resolve();
        script.onerror = () => reject(new RequestFailure(`${url} doesn’t load`));
        script.src = url;
        document.head.append(script);
      }),
    onUncaughtError(listener) {
      window.addEventListener('error', ({ error }) => listener(error));
      window.addEventListener('unhandledrejection', ({ reason }) => listener(reason));
    },
    widen(isWide) {
      canvas.style.maxWidth = isWide ? 'none' : '';
    },
    editText: (field) => editHtmlText(canvas, field),
  };
}

/** An address without a host, such as "/ws", is the page's own server. */
function openSocket(url: string): HostSocket {
  const socket = new WebSocket(new URL(url, location.href.replace(/^http/, 'ws')));
  socket.binaryType = 'arraybuffer';
  const ends: HostSocket = {
    onopen: null,
    onmessage: null,
    onclose: null,
    onerror: null,
    send: (data) => socket.send(data as Uint8Array<ArrayBuffer>),
    close: () => socket.close(),
  };
  socket.onopen = () => ends.onopen?.();
  socket.onmessage = ({ data }) => ends.onmessage?.(typeof data === 'string' ? data : new Uint8Array(data));
  socket.onclose = (event) => ends.onclose?.(event);
  socket.onerror = (event) => ends.onerror?.(event);
  return ends;
}
