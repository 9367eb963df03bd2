// Behind the delivery race's hints and its invitation.
import { picture } from '../../../../art/drawing/screens.mjs';
import { cityScene } from '../drawings/street.mjs';

export default { backdrop_full: picture(1600, 1080, cityScene(), { density: 0.5 }) };
