import { pointer } from '../../../../../art/drawing/chef.mjs';
import { at, picture, rimmed } from '../../../../../art/drawing/screens.mjs';

export default {
    map_hand: picture(84, 84, at(33, 7, rimmed(pointer, '#fff', 3), 0.64, 20)),
};
