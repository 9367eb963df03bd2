/*
 * Registers the dialog by its class; the rest of it is in the header.
 */
#include "asleep/screens/AlbumBadgeIntroduceDialog.h"

REGISTER_DIALOG(AlbumBadgeIntroduceDialog);
