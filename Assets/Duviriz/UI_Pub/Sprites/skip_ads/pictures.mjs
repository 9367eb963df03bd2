// Skips an ad: the token that its packs show.
import { at, picture } from '../../../../../art/drawing/screens.mjs';
import { skipToken } from '../../../../../art/drawing/wares.mjs';

export default { reward_skip: picture(128, 128, at(62, 62, skipToken, 1.28)) };
