// Spoiling the cloud save.

#include "framework/driver/DriverLine.h"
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
} // namespace

PLUG_IN(CloudLines) { driverCommands.Add("damage cloud", {"SLOT HOW", DamageCloud}); }
