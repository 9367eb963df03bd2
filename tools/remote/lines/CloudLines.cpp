// The account, and what others do with its cloud save.

#include "Driver.h"
#include "account/cloud/ZQRemoteStorage.h"
#include "account/login/AccountFlows.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "framework/driver/DriverLine.h"
#include "map/root/SceneSwitcher.h"
#include "player/stores/GUserData.h"
#include "services/Accounts.h"

namespace
{
void DamageCloud(DriverLine& line)
{
    auto cloud = libmediation::Accounts::Cloud::Load();
    if (!cloud.slots.contains(line[0])) DriverLine::Fail("the cloud has no such slot");
    std::string& text = cloud.slots[line[0]];
    const std::size_t middle = text.size() / 2;
    if (line[1] == "cut")
        text.resize(middle);
    else if (line[1] == "flipped")
        text[middle] = text[middle] == 'x' ? 'y' : 'x';
    else if (line[1] == "foreign")
        text = cloud.slots[line[0] == "c0" ? "a0" : "c0"];
    else
        throw DriverLine::Mistake("a slot can be cut, flipped or foreign");
    cloud.Save();
}

// As if another phone had taken the cloud's save, earned so many diamonds with it, and uploaded it.
void EarnOnAnotherPhone(DriverLine& line)
{
    Driver::Current().FinishLoading(); // the game's tables, which a save asks for
    auto cloud = libmediation::Accounts::Cloud::Load();
    std::string& slot = cloud.slots[ZQRemoteStorage::KEY_GUserData];
    const auto image = slot.empty() ? std::nullopt : ZQRemoteStorage::GetZipBytes(slot);
    if (!image) return; // nothing has been uploaded yet
    GUserData player = GUserData::ReadFromMemory(*image);
    player.AddConfigValueIntP1(GUserData::Key::S_Diamond, line.Int(0));
    slot = ZQRemoteStorage::GetZipString(player.GetDataBase().Image()).value_or(slot);
    cloud.Save();
}

void SignIn(DriverLine&)
{
    AccountFlows::Bind(ZQBaseSDKManager::Instance().GetAccountType(), {.synced = SceneSwitcher::ReloadMainScene});
}
} // namespace

PLUG_IN(CloudLines)
{
    driverCommands.Add("damage cloud", {"SLOT HOW", DamageCloud});
    driverCommands.Add("cloud earns", {"DIAMONDS", EarnOnAnotherPhone});
    driverCommands.Add("sign in", {"", SignIn});
}
