// Leyla takes the cook's place in the level popups of the evening market.
import { at, picture } from '../../../../../art/drawing/screens.mjs';
import { leyla, leylaLoses, leylaWins } from '../../drawings/market_people.mjs';

export default {
    leyla_win: picture(420, 460, at(206, 190, leylaWins, 1.22)),
    leyla_lose: picture(420, 460, at(206, 190, leylaLoses, 1.22)),
    leyla_avatar: picture(240, 240, at(112, 126, leyla(), 0.82)),
};
