/*
 * Registers AlbumBadgeIntroduceDialog as a dialog, and adds no behaviour to it.
 */
#include "events/collection/album/pages/AlbumBadgeIntroduceDialog.h"

REGISTER_DIALOG(AlbumBadgeIntroduceDialog);
