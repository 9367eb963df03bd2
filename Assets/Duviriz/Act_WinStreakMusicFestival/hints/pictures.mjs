// Behind the hints, apart from the page's pictures.
import { picture } from '../../../../art/drawing/screens.mjs';
import { festival } from '../drawings/festival.mjs';

export default {
    backdrop_full: picture(1600, 1080, festival(), { density: 0.5 }),
};
