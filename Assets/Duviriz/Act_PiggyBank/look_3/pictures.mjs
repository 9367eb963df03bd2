// A folder for each look, since only one is ever shown, and a folder's pictures load together.
import { bankPigPictures } from '../../../../art/drawing/piggy.mjs';
import { at, materials } from '../../../../art/drawing/screens.mjs';
import { crown } from '../../../../art/drawing/treasure.mjs';

export default bankPigPictures(3, { metal: materials.gold, jewel: at(2, -8, crown, 1.2, 24) });
