import { EMFunctionType } from '../../app/EMFunctionType';
import { dots, whileOpen } from '../../ui/redDots/dots';

export default dots(
  whileOpen(EMFunctionType.Home, {
    homeLogRedPoint: ({ homeManager }) => homeManager.hasNewLog(),
  }),
);
