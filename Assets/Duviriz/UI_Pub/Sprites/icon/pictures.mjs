import { cookAtWork } from '../../../../../art/drawing/cook.mjs';
import { globe } from '../../../../../art/drawing/emblems.mjs';
import { at, picture } from '../../../../../art/drawing/screens.mjs';

export default {
    activity_icon: picture(128, 128, '<shape name="Assets/Duviriz/UI_Pub/Sprites/icon/star"/>'), // a season's star, as on its map
    chef: picture(128, 128, cookAtWork(128), { density: 3 }),
    globe: picture(128, 128, at(64, 64, globe, 1.32)),
};
