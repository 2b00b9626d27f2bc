import { art, card } from '../../../tools/art';

export default art({
  /** Behind a day whose reward can be had. */
  activity_day_open: card(64, 18, { edge: '#c98213', top: '#fff3b8', bottom: '#ffcb4a', thick: 3 }),
});
