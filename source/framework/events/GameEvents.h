#pragma once

#include "framework/events/ZQEventObserver.h"

// The events that more than one feature knows, each with the types of its arguments. An event that stays within one
// feature is declared in that feature's folder.
namespace GameEvents
{
using Id = Enum_CD0_GConfig_event;

// Requests to change a currency by a signed amount.
inline constexpr GameEvent<int> AddCoin{Id::AddCoin};
inline constexpr GameEvent<int> AddDiamond{Id::AddDiamond};
inline constexpr GameEvent<int> AddEnergy{Id::AddEnergy};
inline constexpr GameEvent<int> AddUnlimitedEnergyTime{Id::AddUnlimitedEnergyTime}; // seconds
inline constexpr GameEvent<int> AddBanknote{Id::AddBanknote};
// One of those has been written to the store: which one, and its amount.
inline constexpr GameEvent<Id, int> CurrencyChanged{"CurrencyChanged"};

inline constexpr GameEvent<> ShowLevelInfoPopup{Id::ShowLevelInfoPopup};
inline constexpr GameEvent<> UpdateMapFloatData{Id::UpdateMapFloatData};
inline constexpr GameEvent<> MainSceneLoadingRemoved{Id::MainSceneLoadingRemoved};

inline constexpr GameEvent<bool> OnApplicationFocus{"OnApplicationFocus"};
// The server has told the time, at the start or after a long pause.
inline constexpr GameEvent<> ServerTimeKnown{"ServerTimeKnown"};
inline constexpr GameEvent<> ChannelUserIdAssigned{"ChannelUserIdAssigned"};
} // namespace GameEvents
