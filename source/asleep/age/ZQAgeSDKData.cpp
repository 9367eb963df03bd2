#include "asleep/age/ZQAgeSDKData.h"

#include "engine/base/Folders.h"
#include "engine/base/Log.h"
#include "engine/system/Files.h"

namespace
{
std::string PathOf(const std::string& fileName) { return Folders::Player("/") + fileName; }
} // namespace

std::optional<ZQAgeSDKData> ZQAgeSDKData::Load(const std::string& fileName)
{
    const std::string path = PathOf(fileName);
    const std::optional<std::string> text = Files::ReadIfThere(path);
    if (!text) return std::nullopt;
    try
    {
        const auto json = nlohmann::json::parse(*text);
        ZQAgeSDKData record{.username = json.at("username"),
                            .userid = json.at("userid"),
                            .state = json.at("state"),
                            .paydateLong = json.at("paydateLong"),
                            .payamount = json.at("payamount")};
        record.AfterLoad();
        return record;
    }
    catch (const nlohmann::json::exception& error)
    {
        // The parser's message quotes the text, which holds personal data.
        Log::Error(fileName + " can't be read: error " + std::to_string(error.id));
        return std::nullopt;
    }
}

void ZQAgeSDKData::Save(const std::string& fileName, const ZQAgeSDKData& record)
{
    const nlohmann::ordered_json json{{"username", record.username},
                                      {"userid", record.userid},
                                      {"state", record.state},
                                      {"paydateLong", record.paydateLong},
                                      {"payamount", record.payamount}};
    constexpr auto Replace = nlohmann::ordered_json::error_handler_t::replace;
    Files::WritePrivate(PathOf(fileName), json.dump(4, ' ', false, Replace));
}
