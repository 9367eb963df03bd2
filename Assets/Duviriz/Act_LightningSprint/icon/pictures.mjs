import { at, disc, edge, picture, radial, rimmed } from '../../../../art/drawing/screens.mjs';
import { bolt } from '../drawings/storm.mjs';

const cloudy = disc(0, 0, 54, radial('#8a7aff, #4636b8 .7, #2a1c8a', 0.4, 0.35, 0.7), edge('#1c1060', 4));

export default {
    icon: picture(136, 136, at(68, 68, rimmed(cloudy + at(0, -2, bolt, 1.16, 6), '#fff', 3)), { density: 1 }),
    lightning: picture(96, 96, at(48, 46, rimmed(at(0, 0, bolt, 0.94, 6), '#fff', 2.4)), { density: 1.5 }),
};
