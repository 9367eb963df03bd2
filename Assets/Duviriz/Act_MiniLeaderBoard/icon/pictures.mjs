import { at, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { champion } from '../drawings/street.mjs';

export default { icon: picture(136, 136, rimmed(at(68, 130, champion, 0.43), '#fff', 3), { density: 1 }) };
