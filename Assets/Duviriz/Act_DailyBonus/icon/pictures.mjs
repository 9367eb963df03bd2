import { icon, picture, rimmed } from '../../../../art/drawing/screens.mjs';

export default { icon: picture(136, 136, rimmed(icon('spiral-calendar', 68, 68, 120), '#fff', 3), { density: 1 }) };
