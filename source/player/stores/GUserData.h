#pragma once

#include "framework/core/ZQSingleton.h"
#include "player/stores/UserEnergy.h"
#include "player/stores/UserItems.h"
#include "player/stores/UserSettings.h"
#include "player/stores/UserValues.h"
#include "player/stores/UserWallet.h"

// The player's main store, with all that it holds. A feature includes only what it needs of that: UserItems.h for TheItems(),
// UserWallet.h for TheWallet(), and so on. Features keep their own keys in the same file, through UserStore().
class GUserData final : public UserValues,
                        public UserWallet,
                        public UserEnergy,
                        public UserItems,
                        public UserSettings,
                        public ZQSingleton<GUserData>
{
public:
    using Item = Enum_CD0_GConfig_data;

    GUserData() : GUserData("ud.ndb") {}
    // A detached copy of a cloud image, for comparing. It touches no file.
    static GUserData ReadFromMemory(std::span<const std::uint8_t> bytes) { return GUserData(bytes); }

    void FollowTimeZone() override;

private:
    template <class Source>
    explicit GUserData(Source source)
        : UserValues(source), UserWallet(Values()), UserEnergy(Values()), UserItems(Values()), UserSettings(Values())
    {
    }
    UserValues& Values() { return *this; }

    void Opened() override;
    void Restored() override;
};
