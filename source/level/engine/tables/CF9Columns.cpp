// What the build checks in a CF9 row: that it has an operation, and that the rows, devices and foods it names exist.

#include "config/Rules.h"
#include "level/engine/tables/CF9.h"

namespace
{
// One letter for each of a kind's parameters: device, food, level, jump target or number. A capital must be set.
struct Signature
{
    // The key of the search in SignatureOf. A kind without an entry there counts as having no
    // operation.
    Enum_CF9_op kind;
    // The position gives the parameter: the first letter is for p1, the second for p2. "DFnf"
    // means that p1 must be a device, p2 must be a food, p3 is a plain number and p4 may name a
    // food. Parameters past the end of the string are not checked.
    std::string_view parameters;
};

// Searches the list from the start and returns null for a kind that isn't in it. A new kind needs
// an entry here, or the check of the column "op" refuses its rows. The list is static, so the
// pointer stays valid after the call.
const Signature* SignatureOf(Enum_CF9_op kind)
{
    using enum Enum_CF9_op;
    static constexpr Signature signatures[] = {
        {L_AutoStart_DeviceP1_LevelP2, "Dl"},
        {L_Touch_DeviceP1_LevelP2, "Dl"},
        {C100_ToolIdle_DoP1_ElseP2, "jj"},
        {C101_ToolCooked_DoP1_ElseP2, "jj"},
        {C102_DeviceP1_AnyToolIdle_DoP2_ElseP3, "Djj"},
        {C104_DeviceP1_AllToolsIdle_DoP2_ElseP3, "Djj"},
        {C106_DeviceP1_HasFreePlace_DoP2_ElseP3, "Djj"},
        {C107_DeviceP1_CanStoreFoodP2_DoP3_ElseP4, "DFjj"},
        {C108_DeviceP1_CanStoreShawarmaP2_DoP3_ElseP4, "DFjj"},
        {C120_DeviceP1_LevelP2_DoP3_ElseP4, "Dljj"},
        {C121_FoodP1_LevelP2_DoP3_ElseP4, "Fljj"},
        {C130_ToolHasFoodP1_DoP2_ElseP3, "Fjj"},
        {C131_DeviceP1_HasFoodP2_DoP3_ElseP4, "DFjj"},
        {C132_ToolHasFoodP1_StackP2_DoP3_ElseP4, "Fnjj"},
        {C140_AnyToolOfDeviceHasFoodP1_DoP2_ElseP3, "Fjj"},
        {C150_ToolFoodHasUnlockedSidesP1toP7_DoP8_ElseP9, "fffffffjj"},
        {C161_ToolFoodUserDataP1_ValueP2_DoP3_ElseP4, "nnjj"},
        {C171_DeviceP1_FreePlaceOrFoodP2_DoP3_ElseP4, "Dfjj"},
        {A501_ToolCookFoodP1_MsP2, "fn"},
        {A502_DeviceP1_CookFoodP2_MsP3_CookedFoodP4, "DFnf"},
        {A503_ClearToolFood, ""},
        {A504_ClearDeviceP1Food, "D"},
        {A505_ClearDeviceP1AllFood, "D"},
        {A506_ClearDeviceP1FoodP2_TimesP3, "DFn"},
        {A507_ToolReplaceFoodWithP1_StackP2, "Fn"},
        {A508_DeviceP1_ReplaceFoodWithP2_StackP3, "DFn"},
        {A509_DeviceP1_AddFoodP2_TimesP3, "DFn"},
        {A510_DeviceP1_ReplaceFoodP2_WithP3_StackP4, "DFFn"},
        {A511_DeviceP1_FoodP2_SetUserDataP3_ValueP4, "Dfnn"},
        {A512_DeviceP1_ReplaceOneFoodP2_WithP3_StackP4_OkP5_FailP6, "DFFnjj"},
        {A513_ToolCookFoodP1_MsP2_CookedFoodP3, "fnf"},
        {A520_ToolFoodMinusP1, "n"},
        {A521_DeviceP1_FoodMinusP2, "Dn"},
        {A522_DeviceP1_FoodMinusByPriorityP2, "Dn"},
        {A523_DeviceP1_FoodP2_MinusByPriorityP3, "DFn"},
        {A550_DeviceP1_MergeByPriorityWithFoodP2_ElseAddFoodP3, "Dff"},
        {A551_DeviceP1_MergeByPriorityWithFoodP2_OrPutP3_OkP4_FailP5, "Dffjj"},
        {A552_DeviceP1_ReplaceByPriorityFoodP2_CookP3_MsP4_CookedP5_OkP6_FailP7, "DFFnfjj"},
        {A553_DeviceP1_ReplaceByPriorityFoodP2_CookP3_MsP4_CookedP5_TimesP6_OkP7_FailP8, "DFFnfnjj"},
        {A554_DeviceP1_ReplaceByPriorityFoodP2_CookP3_MsP4_CookedP5_OrAddP6_OkP7_FailP8, "DFFnffjj"},
        {A561_DeviceP1_ForceCookFoodP2_MsP3_CookedP4, "DFnf"},
        {A562_CurrentDeviceForceCookFoodP1_MsP2_CookedP3, "Fnf"},
        {A571_DeviceP1_ThrowFoodP2_FlyLookP3_ToDeviceP4_FlyMsP5, "DFFDn"},
        {A572_DeviceP1_PlayCookingAnimationP2Ms, "Dn"},
        {A591_DeviceP1_ToReadyToServe, "D"},
        {A592_CurrentDeviceToReadyToServe, ""},
        {A595_DeviceP1_ShowWeakGuideTip, "D"},
        {E_DeviceP1_EnableVisualLogic, "D"},
        {E_DeviceP1_TouchAll, "D"},
        {E_DeviceP1_ProducesFoodP2, "DF"},
        {E_DeviceP1_TouchLinkP2, "DD"},
        {E_DeviceP1_TouchAnimationSyncP2, "DD"},
        {E_AllDevicesEnableVisualLogic, ""},
        {E_FoodP1_StackByFoodP2Level, "FF"},
        {E_FoodP1_StackByDeviceP2Level, "FD"},
        {E_FoodP1_StackByFoodP2_LevelP3_MaxP4, "FFln"},
        {E_FoodP1_StackByDeviceP2_LevelP3_MaxP4, "FDln"},
        {E_FoodP1_RenderByLevelAndDeviceP2Level, "FD"},
        {E_SideP1_RenderLevelP2_FoodP3_FoodLevelP4, "FlFl"},
        {E_DeviceP1_RenderByFoodP2_FoodLevelP3_DeviceLevelP4, "DFll"},
        {E_FoodP1_RenderByLevelAndFoodP2Level, "FF"},
        {E_FoodP1_RenderAsFoodP2, "FF"},
        {E_FoodP1_FreeSidesP2toP9, "Fffffffff"},
        {E_FoodP1_NoAutoCombine, "F"},
        {E_FoodP1_ServeAsFoodP2OnTap, "FF"},
        {E_FoodP1_PriceByUnlockedSidesP2toP9, "Fffffffff"},
        {E_FoodP1_UnlockDevicesP2toP6, "Fddddd"},
        {E_FoodP1_FixedDurationP2Ms_WitherP3, "Fnf"},
        {E_FoodP1_DurationByFoodP2_LevelP3_P4Ms_WitherP5, "FFlnf"},
        {E_FoodP1_DurationByDeviceP2_LevelP3_P4Ms_WitherP5, "FDlnf"},
    };
    const Signature* found = std::ranges::find(signatures, kind, &Signature::kind);
    return found == std::end(signatures) ? nullptr : found;
}

// Ignores the cell, since a jump to the next row doesn't hold that row's id. JumpRule passes the
// id of the jumping row in `least` instead: for row 12 this looks for the key "13" in CF9, so a
// script's steps need ids without gaps wherever they run on this way.
bool HasRowAfter(std::string_view, const Rule& rule, const OtherTables& tables)
{
    return tables.Have("CF9", std::to_string(static_cast<int>(rule.least) + 1));
}

Rule JumpRule(const CF9& row, int target)
{
    // The row's own id travels in the rule's number, because the check is a plain function pointer
    // and can't capture the row.
    if (target == CF9::NextRow) return {"a step with the next id", &HasRowAfter, {}, static_cast<double>(row.id)};
    Rule rule = InTable("CF9");
    rule.expected = "a step of a script";
    return rule;
}

// Case is dropped here because the caller has already used it to decide whether the value is
// checked at all. An 'n', like an unknown letter, gives an empty rule.
Rule ParameterRule(char letter, const CF9& row, int value)
{
    switch (std::tolower(letter))
    {
    case 'd': return InTable("CF3");
    case 'f': return InTable("CF4");
    case 'l': return Between(0, 3);
    case 'j': return JumpRule(row, value);
    default: return {};
    }
}
} // namespace

void CF9::Describe(Columns& has)
{
    static constexpr std::pair<std::string_view, int CF9::*> parameters[] = {
        {"p1", &CF9::p1}, {"p2", &CF9::p2}, {"p3", &CF9::p3}, {"p4", &CF9::p4}, {"p5", &CF9::p5},
        {"p6", &CF9::p6}, {"p7", &CF9::p7}, {"p8", &CF9::p8}, {"p9", &CF9::p9}, {"p10", &CF9::p10}};
    // The build passes the cell as text, so it is turned back into a number before the search. The
    // lambda captures nothing, which lets it serve as the rule's check.
    const Rule hasOperation{"a kind that has an operation", [](std::string_view cell, const Rule&, const OtherTables&) {
                                return SignatureOf(static_cast<Enum_CF9_op>(std::stoi(std::string(cell)))) != nullptr;
                            }};
    IsSetting() ? has.Column("id", id) : has.Key("id", id); // a jump finds only keys
    has.Column("e", enabled, ZeroOrOne);
    has.Optional("s", s);
    has.Column("op", op, hasOperation);
    // The rule is picked from the value that `next` holds before Column is called, so the jump is
    // only checked in a row that is already filled. At 0 or below the cell gets an empty rule.
    has.Column("oa", next, next > 0 ? JumpRule(*this, next) : Rule{});

    // An operation without a signature leaves no letters, so its parameters get no rule unless
    // they are written in later; the column "op" is what reports such a row.
    const Signature* signature = SignatureOf(op);
    std::string_view letters = signature ? signature->parameters : "";
    for (const auto& [name, member] : parameters)
    {
        // Once the letters run out, the rest count as 'n'. For "DD", p1 and p2 are checked as
        // devices and p3 to p10 are free.
        const char letter = letters.empty() ? 'n' : letters.front();
        // The guard is needed because remove_prefix must not take more characters than the view
        // has.
        letters.remove_prefix(letters.empty() ? 0 : 1);
        int& value = this->*member;
        // A capital is checked even at 0, so a forgotten parameter is found. A small letter is
        // checked only above 0: with "Dfjj", p2 = 0 passes as no food, while with "DFjj" the same
        // 0 is looked up in CF4.
        has.Column(name, value, value > 0 || std::isupper(letter) ? ParameterRule(letter, *this, value) : Rule{});
    }
}
