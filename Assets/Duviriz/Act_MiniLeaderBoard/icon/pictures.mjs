import { at, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { champion } from '../drawings/street.mjs';

export default { icon: picture(136, 136, rimmed(at(67, 131, champion, 0.44), '#fff', 3), { density: 1 }) };
