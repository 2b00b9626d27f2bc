/*
 * Ties three red dots for pets to what the pet manager reports; either of two exchanges lights the
 * last one.
 */
import { EMFunctionType } from '../../app/EMFunctionType';
import { dots, whileOpen } from '../../ui/redDots/dots';

export default dots({
  Pet: whileOpen(EMFunctionType.Wet, {
    PetFreeEgg: ({ petManager }) => petManager.hasFreeEgg,
    PetAtlas: ({ petManager }) => petManager.hasAtlasAward,
    PetPuzzleExchange: ({ petManager }) => petManager.canExchangePet || petManager.canExchangePetTicker,
  }),
});
