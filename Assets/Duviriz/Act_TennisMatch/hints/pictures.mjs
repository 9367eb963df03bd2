// Behind the match's hints and its invitation.
import { picture } from '../../../../art/drawing/screens.mjs';
import { courtScene } from '../drawings/court.mjs';

export default { backdrop_full: picture(1600, 1080, courtScene(), { density: 0.5 }) };
