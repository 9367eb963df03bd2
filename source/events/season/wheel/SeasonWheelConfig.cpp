#include "events/season/wheel/SeasonWheelConfig.h"

#include "player/stores/GUserData.h"

bool SeasonWheelConfig::IsAwardObtained() const { return GUserData::Instance().GetDataBase().ReadBool(ObtainedKey()); }
void SeasonWheelConfig::SetAwardObtained(bool obtained) const
{
    GUserData::Instance().GetDataBase().WriteBool(ObtainedKey(), obtained);
}
