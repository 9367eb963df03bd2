// A folder for each look, since only one is ever shown, and a folder's pictures load together.
import { bankPigPictures } from '../../../../art/drawing/piggy.mjs';
import { materials } from '../../../../art/drawing/screens.mjs';

export default bankPigPictures(1, { metal: materials.copper });
