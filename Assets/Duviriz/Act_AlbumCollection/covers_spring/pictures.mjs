// The spring album on its popups, apart from the pages' pictures.
import cards from '../cards_spring/pictures.mjs';
import { springLooks } from '../drawings/looks.mjs';
import { albumCovers } from '../drawings/world.mjs';

export default albumCovers({ name: 'spring', looks: springLooks, faces: [[cards[2007], 2], [cards[3009], 4], [cards[1009], 3], [cards[6008], 5, true]] });
