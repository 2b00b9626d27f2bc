import { stage } from '../../src/engine';
import { PatientSight } from '../browser/PatientSight';

// Built into the mini game's scripts, so that a test sees what the player does.
(globalThis as any).eyes = new PatientSight(stage.root);
