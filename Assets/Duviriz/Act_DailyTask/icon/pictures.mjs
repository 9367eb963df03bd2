import { icon, picture, rimmed } from '../../../../art/drawing/screens.mjs';

export default { icon: picture(136, 136, rimmed(icon('clipboard', 68, 68, 120), '#fff', 3)) };
