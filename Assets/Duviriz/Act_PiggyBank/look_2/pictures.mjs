// A folder for each look, since only one is ever shown, and a folder's pictures load together.
import { bankPigPictures } from '../../../../art/drawing/piggy.mjs';
import { at, materials } from '../../../../art/drawing/screens.mjs';
import { bow, ruby } from '../../../../art/drawing/treasure.mjs';

export default bankPigPictures(2, { metal: materials.steel, jewel: at(0, 0, bow(ruby), 1.15, 24) });
