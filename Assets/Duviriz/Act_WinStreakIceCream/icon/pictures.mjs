import { at, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { cone, scoops } from '../drawings/cone.mjs';

export default { icon: picture(136, 136, rimmed(at(66, 90, cone, '0.33 .17', 8) + at(69, 88, scoops[2].drawing, 0.385, 4), '#fff', 3), { density: 1 }) };
