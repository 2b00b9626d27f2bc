import { fontOf } from './fonts';
import type { TextEditor, TextField } from './host';

const LOOK: Partial<CSSStyleDeclaration> = {
  position: 'fixed',
  boxSizing: 'border-box',
  margin: '0',
  padding: '0',
  border: 'none',
  outline: 'none',
  background: 'transparent',
  resize: 'none',
};

/** Lays a field of the page over the canvas: only such a field opens a phone's keyboard and its input methods. */
export function editHtmlText(canvas: HTMLCanvasElement, field: TextField): TextEditor {
  const input = document.createElement(field.multiline ? 'textarea' : 'input');
  if (input instanceof HTMLInputElement && field.kind === 'password') input.type = 'password';
  if (field.kind === 'number') input.inputMode = 'decimal';
  input.value = field.text;
  input.enterKeyHint = field.multiline ? 'enter' : 'done';
  Object.assign(input.style, LOOK, { color: field.color, textAlign: field.align });

  const undo = new AbortController();
  const { signal } = undo;
  const close = () => {
    undo.abort();
    input.remove();
  };
  const read = () => {
    const accepted = field.onInput(input.value);
    if (accepted !== input.value) input.value = accepted;
  };
  const end = (isEntered = false) => {
    if (signal.aborted) return;
    read();
    close();
    field.onEnd(isEntered);
  };
  // An unfinished syllable of an input method is no text yet, and must not be changed.
  input.addEventListener('input', (event) => (event as InputEvent).isComposing || read(), { signal });
  input.addEventListener('compositionend', read, { signal });
  input.addEventListener('blur', () => end(), { signal });
  input.addEventListener(
    'keydown',
    (event) => {
      const { key, isComposing } = event as KeyboardEvent;
      if (key === 'Enter' && !isComposing && !field.multiline) end(true);
    },
    { signal },
  );
  // A touch on the canvas doesn't take the focus away by itself.
  document.addEventListener('pointerdown', ({ target }) => target !== input && end(), { signal, capture: true });

  document.body.append(input);
  input.focus();
  return {
    place({ x, y, width, height }, fontSize) {
      const box = canvas.getBoundingClientRect();
      input.style.left = `${box.left + x * box.width}px`;
      input.style.top = `${box.top + (1 - y - height) * box.height}px`;
      input.style.width = `${width * box.width}px`;
      input.style.height = `${height * box.height}px`;
      input.style.font = fontOf(fontSize * box.height, false);
    },
    close,
  };
}
