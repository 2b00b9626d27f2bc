type Size = [width: number, height: number];

/** Pixels of a PNG, GIF, WebP or JPEG, as its head names them; null for anything else. Nothing is decoded for it. */
export function pictureSize(bytes: Uint8Array): Size | null {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.length);
  try {
    const start = view.getUint32(0);
    if (start === 0x89504e47) return [view.getUint32(16), view.getUint32(20)];
    if (start === 0x47494638) return [view.getUint16(6, true), view.getUint16(8, true)];
    if (start === 0x52494646) return webpSize(view);
    return start >>> 16 === 0xffd8 ? jpegSize(view) : null;
  } catch {
    return null; // it ends in the middle of its head
  }
}

/** There are three kinds: lossy, lossless, and with more than the picture itself. */
function webpSize(view: DataView): Size | null {
  const kind = String.fromCharCode(view.getUint8(15));
  if (kind === ' ') return [view.getUint16(26, true) & 0x3fff, view.getUint16(28, true) & 0x3fff];
  if (kind === 'L') {
    const bits = view.getUint32(21, true);
    return [(bits & 0x3fff) + 1, ((bits >>> 14) & 0x3fff) + 1];
  }
  return kind === 'X' ? [(view.getUint32(23, true) >>> 8) + 1, (view.getUint32(26, true) >>> 8) + 1] : null;
}

/** The size stands in the first part that begins a picture; the parts before it have lengths. */
function jpegSize(view: DataView): Size {
  for (let at = 2; ; at += 2 + view.getUint16(at + 2)) {
    // Any number of these may stand before a part.
    while (view.getUint16(at) === 0xffff) at += 1;
    const part = view.getUint16(at);
    const isPicture = part >= 0xffc0 && part <= 0xffcf && part !== 0xffc4 && part !== 0xffc8 && part !== 0xffcc;
    if (isPicture) return [view.getUint16(at + 7), view.getUint16(at + 5)];
  }
}
