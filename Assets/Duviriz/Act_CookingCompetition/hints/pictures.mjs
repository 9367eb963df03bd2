// Behind the contest's hints.
import { picture } from '../../../../art/drawing/screens.mjs';
import { arenaScene } from '../drawings/contest.mjs';

export default { backdrop_full: picture(1600, 1080, arenaScene(), { density: 0.5 }) };
