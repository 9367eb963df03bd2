import { at, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { guitar } from '../drawings/band.mjs';

export default { icon: picture(136, 136, at(70, 70, rimmed(at(0, 0, guitar, 0.66), '#fff', 3)), { density: 1 }) };
