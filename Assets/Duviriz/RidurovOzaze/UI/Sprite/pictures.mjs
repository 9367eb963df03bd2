import { pointer } from '../../../../../art/drawing/chef.mjs';
import { at, picture, rimmed } from '../../../../../art/drawing/screens.mjs';
import { flame } from '../../../../../art/drawing/wares.mjs';

export default {
    fire: picture(64, 64, at(32, 32, flame)),
    pointing_hand: picture(96, 96, at(37, 7, rimmed(pointer, '#fff', 3), 0.74, 20)),
};
