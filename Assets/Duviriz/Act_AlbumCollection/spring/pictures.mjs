// The spring album's orchard: Palette.dark="#8a2256" .main="#f286b4" .light="#fff0f6" .accent="#ffc0d8"
import { jacket, neckerchief } from '../../../../art/drawing/cook.mjs';
import { sunHat } from '../../../../art/drawing/outfits.mjs';
import { at, disc, materials, oval, times } from '../../../../art/drawing/screens.mjs';
import cards from '../cards_spring/pictures.mjs';
import { orchard, orchardGround, orchardHeader } from '../drawings/scenery.mjs';
import { albumWorld } from '../drawings/world.mjs';

const { green, pink } = materials;

export default albumWorld({
    name: 'spring', header: orchardHeader, ground: orchardGround, flags: ['#ffd0e4', '#fff6fa', '#c8eca0', '#ffe9a8'], backdrop: orchard,
    motif: times(5, index => at(0, 0, oval(0, -12, 8, 10.5, '#fff'), 1, index * 72)) + disc(0, 0, 5, '#fff'),
    looks: { wears: { hat: sunHat(pink), clothes: jacket() + neckerchief(green) }, trim: green },
    faces: [[cards[2007], 2], [cards[3009], 4], [cards[1009], 3], [cards[6008], 5, true]],
});
