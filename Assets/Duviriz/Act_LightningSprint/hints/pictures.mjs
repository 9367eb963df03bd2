// Behind the sprint's hints and its invitation.
import { picture } from '../../../../art/drawing/screens.mjs';
import { stormScene } from '../drawings/storm.mjs';

export default { backdrop_full: picture(1600, 1080, stormScene(), { density: 0.5 }) };
