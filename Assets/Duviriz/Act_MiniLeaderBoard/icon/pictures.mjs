import { at, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { couriers } from '../drawings/street.mjs';

export default { icon: picture(136, 136, rimmed(at(67, 127, couriers.coral, 0.415), '#fff', 3), { density: 1 }) };
