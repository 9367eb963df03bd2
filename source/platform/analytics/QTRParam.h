#pragma once

#include "config/Ids.h"
#include "platform/analytics/Enum_QtrProConfig.h"

#include <cstdint>
#include <string>
#include <variant>
#include <vector>

// The record of one analytics event: named texts and numbers, which keep the order in which they were first added.
//
//     QTRPro_SGameEvent::SendEvent_ResourceUse(QTRParam().SetResSourcePosition(Use::Upgrade).AddResouce(Type::Coin, price));
class QTRParam
{
public:
    // A float is written with 7 digits and a double with 15, so don't widen a price. An empty value is left out.
    using Value = std::variant<std::monostate, std::string, std::int32_t, std::int64_t, float, double>;
    using Item = Enum_CD0_GConfig_data;
    using Type = Enum_QtrProConfig_ResType;
    using Get = Enum_QtrProConfig_ResSourceGet;
    using Use = Enum_QtrProConfig_ResSourceUse;

    // The keys of resources are also listed in a last member "res_type", even when the caller has added one of that name.
    enum class As { Plain, Resource };
    // A key that exists gets the new value, and keeps its place and kind.
    QTRParam& AddParam(std::string_view key, Value value, As kind = As::Plain);

    QTRParam& WorldID(int world) { return AddParam("world_id", world); }
    QTRParam& KitchenID(int kitchen) { return AddParam("kitchen_id", kitchen); }
    enum Map { MainMap = 1, YachtMap = 2, DiningCarMap = 3, SeasonMap = 4, StarChefMap = 5 };
    QTRParam& Model(int map) { return AddParam("model", map); }
    QTRParam& Level(int level) { return AddParam("level_id", level); }
    QTRParam& Star(int star) { return AddParam("star", star); }
    QTRParam& PurchaseID(std::string id) { return AddParam("purchase_id", std::move(id)); }
    QTRParam& SetResSourcePosition(Get source);
    QTRParam& SetResSourcePosition(Use source);
    QTRParam& SetResSourcePosition(std::string source) { return AddParam("res_source", std::move(source)); }

    QTRParam& AddResouce(Type type, int count);   // nothing for a count below 1
    bool AddResouce_Item(Item uitem, int count);  // only the four boosters, the cake, the wand and the candy
    static Type PropResTypeFromPropId(Item prop); // Type{} for an item without one

    // Sets the running level's model, world, kitchen, level and star. False, and adds nothing, without a level.
    bool ParseParamFight();
    QTRParam& KeepLevel(); // it is about an earlier level, whichever runs when it is sent
    void AddOwnedResources();

    struct Defaults
    {
        bool addDefaultValue = false; // the running level, or else the position on the map
        bool addDebugMode = false;
        bool addAdsType = false, addUserResouce = false; // these two only with addDefaultValue
    };
    // Adds "archive_id" and the chosen defaults to the record, and returns it as one flat JSON object.
    std::string ToJsonString(Defaults defaults);

private:
    struct QTRResourceParamData
    {
        std::string key;
        Value value;
        bool addto_res_type = false;
    };
    QTRResourceParamData* Find(std::string_view key);
    void AddMapPosition();
    std::string Serialise() const;

    std::vector<QTRResourceParamData> m_params;
    bool m_keepsLevel = false;
};
