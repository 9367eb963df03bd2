import { at, picture } from '../../../../art/drawing/screens.mjs';
import { clapper } from '../../../../art/drawing/tokens.mjs';

export default { clapper: picture(240, 240, at(120, 126, clapper, 2.25)) };
