// The summer album's bay in the evening: Palette.dark="#0c4a78" .main="#1f9ad0" .light="#fff3c8" .accent="#ffb86a"
import { shirt, sunHat } from '../../../../art/drawing/outfits.mjs';
import { materials, path, star } from '../../../../art/drawing/screens.mjs';
import cards from '../cards_summer/pictures.mjs';
import { bay, bayGround, bayHeader } from '../drawings/scenery.mjs';
import { albumWorld } from '../drawings/world.mjs';

const { orange, teal, yellow } = materials;

export default albumWorld({
    name: 'summer', header: bayHeader, ground: bayGround, flags: ['#ff8a6a', '#ffd65a', '#fffaf0', '#7fe4ee'], backdrop: bay,
    motif: path(star(5, 20, 9, 4), '#fff'),
    looks: { wears: { hat: sunHat(orange), clothes: shirt(teal) }, cloth: teal, trim: yellow },
    faces: [[cards[1008], 2], [cards[4005], 3], [cards[3008], 4], [cards[6008], 5, true]],
});
