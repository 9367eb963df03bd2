import { at, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { starChef } from '../drawings/studio.mjs';

export default { icon: picture(136, 136, at(68, 82, rimmed(starChef, '#fff', 4), 0.68), { density: 1 }) };
