import { pointer } from '../../../../../art/drawing/chef.mjs';
import { at, picture, rimmed } from '../../../../../art/drawing/screens.mjs';

export default { pointing_hand: picture(96, 96, at(37, 7, rimmed(pointer, '#fff', 3), 0.74, 20)) };
