import { EMFunctionType } from '../../app/EMFunctionType';
import { dots, whileOpen } from '../../ui/redDots/dots';

export default dots(
  whileOpen(EMFunctionType.Mythic, {
    mythicRedPoint: ({ mythicsManager }) => mythicsManager.freeDraws > 0,
  }),
);
