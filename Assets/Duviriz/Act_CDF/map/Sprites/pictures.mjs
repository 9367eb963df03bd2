// The candy, and the icon at the map's edge.
import { at, picture, rimmed } from '../../../../../art/drawing/screens.mjs';
import { jar, sweet } from '../../drawings/sweets.mjs';

export default {
    sweets_icon: picture(104, 72, rimmed(at(52, 36, sweet), '#fff', 2.4), { density: 1.5 }),
    jar: picture(136, 136, rimmed(at(68, 128, jar(28), 0.66), '#fff', 3), { density: 1 }),
};
