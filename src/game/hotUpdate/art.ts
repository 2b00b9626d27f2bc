import { art, button, panel } from '../../../tools/art';

/** The shared pictures are not there yet when the client updates itself. */
export default art('resources-firstScene', {
  ui_btn_blue: button(120, 92, 32, 'blue'),
  ui_dialog: panel(160, 44, 11),
});
