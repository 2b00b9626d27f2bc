// All code beyond the first scene.
import '../generated/views';
import { GameApplication } from './GameApplication';

// For the console and the browser test.
if (import.meta.env.DEV) Object.defineProperty(globalThis, 'game', { get: () => GameApplication.instance });
