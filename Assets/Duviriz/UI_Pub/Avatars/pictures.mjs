import { frames } from './frames.mjs';
import { portraits } from './portraits.mjs';

export default { ...portraits, ...frames };
