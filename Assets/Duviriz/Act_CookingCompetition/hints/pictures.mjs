// Behind the contest's hints.
import { at, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { arenaScene, trophy } from '../drawings/contest.mjs';

export default {
    emblem: picture(300, 330, at(150, 318, rimmed(trophy, '#fff', 4), 0.84), { density: 1.5 }),
    backdrop_full: picture(1600, 1080, arenaScene(), { density: 0.5 }),
};
