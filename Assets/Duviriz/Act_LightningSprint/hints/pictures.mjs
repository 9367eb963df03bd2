// Behind the sprint's hints.
import { at, picture, rimmed, round } from '../../../../art/drawing/screens.mjs';
import { bolt, stormCloud, stormScene } from '../drawings/storm.mjs';

export default {
    emblem: picture(300, 330, at(150, 112, rimmed(stormCloud(1.1), '#fff', 4)) + at(150, 196, rimmed(round(bolt, 5, '#a03a00', 0.4), '#fff', 2), 2.6, 6), { density: 1.5 }),
    backdrop_full: picture(1600, 1080, stormScene(), { density: 0.5 }),
};
