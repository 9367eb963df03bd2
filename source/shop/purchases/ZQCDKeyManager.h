#pragma once

#include "engine/time/Task.h"
#include "framework/core/SingleTon.h"

#include <string>

struct ShopDataConfig;

// Redeem codes: sends one to be verified, and grants what the answer lists, once for each code. Codes are never logged.
class ZQCDKeyManager final : public SingleTon<ZQCDKeyManager>
{
public:
    // With the code, the key in the player's store that says it is used.
    static constexpr const char* CDKEY_USE_RECORD_PREFIX = "CDKEY_USE_RECORD_PREFIX_";

    enum class CDItemType {
        Product = 1,  // a product id
        Props = 2,    // "109101_2,109121_1"; unlike in tables, the count can't be left out
        Diamod = 3,   // "20"
        Coin = 4,     // world_count
        Progress = 5, // world_kitchen_level, or world_kitchen_level_stars
        Avatar = 6    // "8011,9012"
    };
    // One line of an answer.
    struct CDItem
    {
        int type = 0;
        std::string data;

        CDItemType ItemType() const { return static_cast<CDItemType>(type); }
    };

    // Tells the player the outcome. The code is sent as typed.
    Task<> VerifyCDKey(std::string cdKey);

    // ---- the answers

    void OnUseCDKEYSucceed(const std::string& data);
    void OnUseCDKeyFailed(const std::string& cdKey, int errorCode);

private:
    static void ProcessRestoreProduct(const ShopDataConfig& product); // marks it bought

    static Task<> FinishOnceSaved(std::string code);

    Completion<bool> m_isAnswered; // of the latest code
};
