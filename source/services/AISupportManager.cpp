#include "services/AISupportManager.h"

#include "services/Phone.h"

#include <map>

namespace libmediation
{
void AISupportManager::showFaqSections(const std::string& entranceId)
{
    Log::Info("The phone shows the help pages, from entrance " + entranceId);
    Remember("entrance", entranceId);
}

void AISupportManager::Remember(const std::string& key, const std::string& value)
{
    constexpr const char* SupportFile = "support";
    auto told = Phone::LoadState<std::map<std::string, std::string>>(SupportFile);
    told[key] = value;
    Phone::SaveState(SupportFile, told);
}
} // namespace libmediation
