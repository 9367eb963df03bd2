import { at, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { clipboard } from '../drawings/clipboard.mjs';

export default { icon: picture(136, 136, rimmed(at(68, 72, clipboard, '1 .87', -6), '#fff', 3), { density: 1 }) };
