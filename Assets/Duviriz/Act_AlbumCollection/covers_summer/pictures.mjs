// The summer album on its popups, apart from the pages' pictures.
import cards from '../cards_summer/pictures.mjs';
import { summerLooks } from '../drawings/looks.mjs';
import { albumCovers } from '../drawings/world.mjs';

export default albumCovers({ name: 'summer', looks: summerLooks, faces: [[cards[1008], 2], [cards[4005], 3], [cards[3008], 4], [cards[6008], 5, true]] });
