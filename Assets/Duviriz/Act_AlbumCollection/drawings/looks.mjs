// How the cook dresses for the albums.
import { jacket, neckerchief } from '../../../../art/drawing/cook.mjs';
import { shirt, sunHat } from '../../../../art/drawing/outfits.mjs';
import { materials } from '../../../../art/drawing/screens.mjs';

const { green, orange, pink, teal, yellow } = materials;

export const springLooks = { wears: { hat: sunHat(pink), clothes: jacket() + neckerchief(green) }, trim: green };
export const summerLooks = { wears: { hat: sunHat(orange), clothes: shirt(teal) }, cloth: teal, trim: yellow };
