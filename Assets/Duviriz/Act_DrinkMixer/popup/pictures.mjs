// The invitation's, apart from the page's pictures.
import { porthole } from '../../../../art/drawing/festive.mjs';
import { at, each, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { beach, crate, hostess } from '../drawings/bar.mjs';
import { bottle, drinks } from '../drawings/drinks.mjs';

const before = each([[101, 84, 416, -10], [104, 176, 434, -4], [106, 386, 434, 4], [103, 478, 416, 10]], ([colour, x, y, turn]) => at(x, y, bottle(drinks[colour]), 0.8, turn));

export default {
    poster: picture(560, 520, porthole(at(-470, -360, beach, 0.94), '#ffc23f', '#5a1e3c') + at(280, 252, rimmed(hostess, '#fff', 3), 1.16) + rimmed(at(280, 500, crate('tangerine', 50, 7), 1.05) + before, '#fff', 3), { density: 1.25 }),
};
