import { EMFunctionType } from '../../app/EMFunctionType';
import { dots, whileOpen } from '../../ui/redDots/dots';

export default dots(
  whileOpen(EMFunctionType.Wing, {
    wingRedPoint: ({ wingDataManager }) => wingDataManager.canGrow(),
  }),
);
