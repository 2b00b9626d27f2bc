/*
 * Opens two pet panels on fixed data for one kind of pet.
 */
import type { Samples } from '../../ui/gallery/samples';
import { PetId } from './PetId';

export default {
  NewPets: ({ guiManager }) => guiManager.pushPanel('UIGetPet', { target: [{ templateId: PetId.LittleDragon }] }),
  // Level 60 is the last row of `PetLevel`.
  PetAttributes: ({ guiManager }) =>
    guiManager.pushPanel('UIPetAttribute', { templateId: PetId.LittleDragon, level: 60 }),
} satisfies Samples;
