/** Seconds of a piece of music that are compared with what follows its end. */
const SEAM = 0.05;

/** Runs in the page: hears what the game plays there. */
export const heard = {
  /** How many sounds have begun. */
  sounds: 0,
  /** Of the music: 0 when it goes on as it began, about 1 when it is cut anywhere; -1 until there is some. */
  seam: -1,
  /** Where the last one plays. */
  context: null as AudioContext | null,
};

/** How much what comes after the end of a loop differs from what comes after its start, as a part of its loudness. */
function seamOf({ buffer, loopStart, loopEnd }: AudioBufferSourceNode): number {
  const samples = buffer!.getChannelData(0);
  const [start, end] = [loopStart, loopEnd].map((time) => Math.round(time * buffer!.sampleRate));
  let difference = 0;
  let loudness = 0;
  for (let i = 0; i < SEAM * buffer!.sampleRate; i++) {
    difference += (samples[end + i] - samples[start + i]) ** 2;
    loudness += samples[start + i] ** 2;
  }
  return Math.sqrt(difference / loudness);
}

const { start } = AudioBufferSourceNode.prototype;
AudioBufferSourceNode.prototype.start = function (...when) {
  // Some are empty, and only open the ears of a phone.
  if (this.buffer!.length > 1) heard.sounds++;
  if (this.loop) heard.seam = seamOf(this);
  heard.context = this.context as AudioContext;
  start.apply(this, when);
};

declare global {
  var heardInPage: typeof heard;
}

globalThis.heardInPage = heard;
