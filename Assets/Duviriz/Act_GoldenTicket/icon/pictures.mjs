import { foils, ticket } from '../../../../art/drawing/festive.mjs';
import { at, picture, rimmed } from '../../../../art/drawing/screens.mjs';

export default { icon: picture(136, 136, at(68, 68, rimmed(at(-8, -14, ticket(foils.blue), 0.58, -24) + at(4, 10, ticket(foils.gold), 0.62, -12), '#fff', 3))) };
