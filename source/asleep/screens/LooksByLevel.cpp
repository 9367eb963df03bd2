// What else can change with the upgrades of a device or a food. The kitchens of today change only dishes in orders.

#include "level/view/kitchen/LookByLevel.h"

#include "engine/base/ReadWhole.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/ui/Image.h"
#include "level/engine/run/ZQ_FightManager.h"

// Whether a node is shown at one level. Templates write it as "2: true".
struct ZQ_DeviceLvRange
{
    int Lv = 0;
    bool Show = false;
};

template <>
struct FieldValue<ZQ_DeviceLvRange> : PlainValue<ZQ_DeviceLvRange>
{
    static constexpr std::string_view Expected = "a level and whether it is shown: 2: true";
    static bool Read(std::string_view text, ZQ_DeviceLvRange& range, const Node& root)
    {
        const std::vector<std::string_view> parts = SplitList(text, ':');
        return parts.size() == 2 && ReadWhole(parts[0], range.Lv) && FieldValue<bool>::Read(parts[1], range.Show, root);
    }
    static std::string Write(const ZQ_DeviceLvRange& range)
    {
        return std::to_string(range.Lv) + ": " + FieldValue<bool>::Write(range.Show);
    }
};

namespace
{
enum class LevelOf { Device, Food };

// 0 for what the run lacks; empty without a run.
std::optional<int> UpgradeLevel(LevelOf source, int id)
{
    const ZQ_FightDataManager* run = TheLevel().FightData();
    if (!run) return std::nullopt;
    return source == LevelOf::Device ? run->GetDeviceLvById(id) : run->GetFoodLvById(id);
}

// ---- one sprite for each of the levels 1, 2 and 3; any other level gets the first

enum class SpriteRule { Plain, NoneAtOtherLevels, DisabledWithoutSprite };

template <class Target, LevelOf source, SpriteRule rule = SpriteRule::Plain>
class SpriteByLevel : public LookByLevel
{
public:
    static void Describe(Description<SpriteByLevel>& is)
    {
        is.Field("id", &SpriteByLevel::m_id);
        is.Field("sprites", &SpriteByLevel::m_sprites);
    }

    void Init() override
    {
        Target* target = GetNode().template Get<Target>();
        const std::optional<int> level = UpgradeLevel(source, m_id);
        if (!target || !level) return;
        const Sprite* sprite = SpriteFor(*level);
        target->SetSprite(sprite);
        if (rule == SpriteRule::DisabledWithoutSprite) target->SetEnabled(sprite); // or it would be a white box
    }

private:
    const Sprite* SpriteFor(int level) const
    {
        const bool isListed = level >= 1 && level <= 3;
        if (!isListed && rule == SpriteRule::NoneAtOtherLevels) return nullptr;
        const std::size_t index = isListed ? level - 1 : 0;
        return index < m_sprites.size() ? m_sprites[index] : nullptr;
    }

    int m_id = 0;
    std::vector<const Sprite*> m_sprites;
};

using ZQ_SpriteWithDeviceLv = SpriteByLevel<SpriteRenderer, LevelOf::Device, SpriteRule::NoneAtOtherLevels>;
using ZQ_FoodSpriteWithDeviceLv = SpriteByLevel<SpriteRenderer, LevelOf::Device>;
using ZQ_SpriteWithFoodLv = SpriteByLevel<SpriteRenderer, LevelOf::Food>;
using ZQ_ImageWithFoodLv = SpriteByLevel<Image, LevelOf::Food, SpriteRule::DisabledWithoutSprite>;
using ZQ_FoodImageWithLv = SpriteByLevel<Image, LevelOf::Device>;
using ZQ_FoodImageWithFoodLv = SpriteByLevel<Image, LevelOf::Food>;
// The same under another name.
class ZQ_FoodSpriteWithLv final : public ZQ_SpriteWithFoodLv
{
public:
    static void Describe(Description<ZQ_FoodSpriteWithLv>& is) { is.Also<ZQ_SpriteWithFoodLv>(); }
};
REGISTER_COMPONENT(ZQ_SpriteWithDeviceLv);
REGISTER_COMPONENT(ZQ_FoodSpriteWithDeviceLv);
REGISTER_COMPONENT(ZQ_SpriteWithFoodLv);
REGISTER_COMPONENT(ZQ_FoodSpriteWithLv);
REGISTER_COMPONENT(ZQ_ImageWithFoodLv);
REGISTER_COMPONENT(ZQ_FoodImageWithLv);
REGISTER_COMPONENT(ZQ_FoodImageWithFoodLv);

// ---- a sprite that is enabled only at the listed levels, and never outside a run

template <LevelOf source>
class SpriteEnableByLevel final : public LookByLevel
{
public:
    static void Describe(Description<SpriteEnableByLevel>& is)
    {
        is.Field("id", &SpriteEnableByLevel::m_id);
        is.Field("levels", &SpriteEnableByLevel::m_levels);
    }

    void Started() override { Init(); }
    void Init() override
    {
        const auto lists = [this](int level) { return std::ranges::count(m_levels, level) > 0; };
        const bool isAlways = source == LevelOf::Food && lists(0); // for a food, 0 stands for every level
        const std::optional<int> level = UpgradeLevel(source, m_id);
        if (SpriteRenderer* renderer = GetNode().template Get<SpriteRenderer>())
            renderer->SetEnabled(level && (isAlways || lists(*level)));
    }

private:
    int m_id = 0;
    std::vector<int> m_levels;
};

using ZQ_SpriteEnableWithDeviceLv = SpriteEnableByLevel<LevelOf::Device>;
using ZQ_SpriteEnableWithFoodLv = SpriteEnableByLevel<LevelOf::Food>;
REGISTER_COMPONENT(ZQ_SpriteEnableWithDeviceLv);
REGISTER_COMPONENT(ZQ_SpriteEnableWithFoodLv);

// ---- a node that is shown as the first range for its level says, and hidden when there is none

template <LevelOf source>
class ObjectByLevel final : public LookByLevel
{
public:
    static void Describe(Description<ObjectByLevel>& is)
    {
        is.Field("id", &ObjectByLevel::m_id);
        is.Field("ranges", &ObjectByLevel::Ranges);
    }

    void Started() override { Init(); }
    void Init() override
    {
        const std::optional<int> level = UpgradeLevel(source, m_id);
        if (!level) return;
        const auto range = std::ranges::find(Ranges, *level, &ZQ_DeviceLvRange::Lv);
        GetNode().SetActive(range != Ranges.end() && range->Show);
    }

private:
    int m_id = 0;
    std::vector<ZQ_DeviceLvRange> Ranges;
};

using ZQ_ObjectWithDevice = ObjectByLevel<LevelOf::Device>;
using ZQ_ObjectWithFood = ObjectByLevel<LevelOf::Food>;
REGISTER_COMPONENT(ZQ_ObjectWithDevice);
REGISTER_COMPONENT(ZQ_ObjectWithFood);

// ---- a node that is shown once any of some devices has reached a level

class ZQ_MonoDevice_Visiable final : public LookByLevel
{
public:
    static void Describe(Description<ZQ_MonoDevice_Visiable>& is)
    {
        is.Field("devices", &ZQ_MonoDevice_Visiable::DeviceId);
        is.Field("level", &ZQ_MonoDevice_Visiable::Level);
    }

    void Init() override
    {
        if (!TheLevel().FightData() || DeviceId.empty()) return;
        const auto hasReached = [this](int id) { return UpgradeLevel(LevelOf::Device, id) >= Level; };
        GetNode().SetActive(std::ranges::any_of(DeviceId, hasReached));
    }

private:
    std::vector<int> DeviceId;
    int Level = 1;
};
REGISTER_COMPONENT(ZQ_MonoDevice_Visiable);
} // namespace
