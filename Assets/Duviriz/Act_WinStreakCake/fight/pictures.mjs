// The cake on the tag beside the level popups, with none to six tiers.
import { at, picture } from '../../../../art/drawing/screens.mjs';
import { cakeWith } from '../drawings/cake.mjs';

export default Object.fromEntries([0, 1, 2, 3, 4, 5, 6].map(count => [`dp_cake_${count}`, picture(120, 120, at(60, 100, cakeWith(count), '0.285 .17'))]));
