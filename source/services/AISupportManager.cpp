/*
 * Stores each fact the game reports under its key in one saved map, where a new value replaces the
 * old one, and opens the help sheet on request.
 */
#include "services/AISupportManager.h"

#include "services/Phone.h"
#include "services/PhoneSheet.h"

#include <map>

namespace libmediation
{
void AISupportManager::showFaqSections(const std::string& entranceId)
{
    Remember("entrance", entranceId);
    PhoneSheet::Show("help_sheet");
}

void AISupportManager::Remember(const std::string& key, const std::string& value)
{
    constexpr const char* SupportFile = "support";
    auto told = Phone::LoadState<std::map<std::string, std::string>>(SupportFile);
    told[key] = value;
    Phone::SaveState(SupportFile, told);
}
} // namespace libmediation
