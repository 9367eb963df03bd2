import { icon, picture, rimmed } from '../../../../art/drawing/screens.mjs';

export default { icon: picture(136, 136, rimmed(icon('graduation-cap', 68, 68, 124), '#fff', 3), { density: 1 }) };
