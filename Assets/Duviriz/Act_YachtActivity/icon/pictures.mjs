import { at, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { swell } from '../drawings/sea.mjs';
import { ship } from '../drawings/yacht.mjs';

export default { icon: picture(136, 136, rimmed(at(65, 104, ship, 0.42, -4) + at(68, 104, swell(124, 24)), '#fff', 3), { density: 1 }) };
