// The loading screen's bar is a covered dish that leaves a trail of steam. The trail is stretched behind it.
import { lightBulb } from '../../../../art/drawing/emblems.mjs';
import { cloche } from '../../../../art/drawing/kitchenware.mjs';
import { across, at, blur, disc, path, picture, placed, radial, rimmed } from '../../../../art/drawing/screens.mjs';

const trail = path('M0 33Q120 26 240 8q16 24 0 48Q120 40 0 33z', across('#ffffff00, #ffffffb0 .5, #fffffff0'), blur(3, 20));
const puff = placed(disc(0, 0, 15, radial('#fff, #ffffffd0 .55, #ffffff00')), [[-10, 5], [11, 6, 1.1], [1, -7, 1.3]]);

export default {
    loading_tip: picture(88, 88, at(44, 47, lightBulb, 0.84), { density: 2 }),
    loading_dish: picture(120, 84, at(60, 64, rimmed(cloche), 1.1), { density: 2 }),
    loading_trail: picture(256, 64, trail, { density: 1 }),
    loading_puff: picture(64, 56, at(32, 28, puff), { density: 1 }),
};
