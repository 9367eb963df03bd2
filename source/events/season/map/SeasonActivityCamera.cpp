#include "events/season/map/SeasonActivityCamera.h"

REGISTER_COMPONENT(SeasonActivityCameraController);
REGISTER_COMPONENT(SeasonActivityBackground);
