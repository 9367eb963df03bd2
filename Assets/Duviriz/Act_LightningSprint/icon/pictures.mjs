import { at, picture, rimmed, round } from '../../../../art/drawing/screens.mjs';
import { bolt, stormCloud } from '../drawings/storm.mjs';

export default {
    icon: picture(136, 136, rimmed(at(62, 48, stormCloud(0.5)), '#fff', 3) + at(68, 82, rimmed(round(bolt, 5, '#a03a00', 0.4), '#fff', 2.4), 1.06, 6), { density: 1 }),
    lightning: picture(96, 96, at(48, 46, rimmed(at(0, 0, bolt, 0.94, 6), '#fff', 2.4)), { density: 1.5 }),
};
