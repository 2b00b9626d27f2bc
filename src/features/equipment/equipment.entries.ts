import { EMFunctionType } from '../../app/EMFunctionType';
import { entry } from '../../ui/entries/FeatureEntry';

export default [
  // Offered where equipment is sold.
  entry(EMFunctionType.Resolution),
];
