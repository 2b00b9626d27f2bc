import { entry } from '../../ui/entries/FeatureEntry';

export default [
  entry('UIActivityGallery', {
    open: ({ guiManager }) => guiManager.pushPanel('UIActivityGallery'),
    isOpen: ({ activityGalleryManager }) => activityGalleryManager.activeIsOpen(),
  }),
];
