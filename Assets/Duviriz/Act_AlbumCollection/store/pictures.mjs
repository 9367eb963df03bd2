// The store's three chests, and the treasury around it.
import { at, picture } from '../../../../art/drawing/screens.mjs';
import { treasury } from '../drawings/rooms.mjs';
import { starChests } from '../drawings/treasures.mjs';

export default {
    ...Object.fromEntries(starChests.map((drawing, index) => [`chest_${index + 1}`, picture(240, 220, at(114, 200, drawing), { density: 1.5 })])),
    backdrop: picture(1600, 1080, treasury(), { density: 0.5 }),
};
