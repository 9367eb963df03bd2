// The stains of broken bottles, by colour.
import { picture } from '../../../../../../art/drawing/screens.mjs';
import { drinks, stain } from '../../../drawings/drinks.mjs';

export default Object.fromEntries(Object.entries(drinks).map(([colour, drink]) => [colour, picture(104, 100, stain(drink), { density: 1.25 })]));
