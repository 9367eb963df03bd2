import { cookAtWork } from '../../../../../art/drawing/cook.mjs';
import { globe } from '../../../../../art/drawing/emblems.mjs';
import { foils, ticket } from '../../../../../art/drawing/festive.mjs';
import { at, picture } from '../../../../../art/drawing/screens.mjs';

export default {
    activity_icon: picture(128, 128, at(64, 74, ticket(foils.blue), 0.52, 14) + at(62, 52, ticket(foils.gold), 0.56, -12)), // a season's score
    chef: picture(128, 128, cookAtWork(128), { density: 3 }),
    globe: picture(128, 128, at(64, 64, globe, 1.32)),
};
