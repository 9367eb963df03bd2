#pragma once

#include "framework/core/ZQSingleton.h"

#include <string>

namespace libmediation
{
// The simulated help desk. What it was last told is kept in phone/support.json.
class AISupportManager final : public ZQSingleton<AISupportManager>
{
public:
    void showFaqSections(const std::string& entranceId);
    void updateLanguage(const std::string& language) { Remember("language", language); }
    void updateUserInfo(const std::string& json) { Remember("user", json); }

private:
    static void Remember(const std::string& key, const std::string& value);
};
} // namespace libmediation
