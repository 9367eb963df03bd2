#include "level/view/kitchen/LookByLevel.h"

#include "engine/drawing/SpriteRenderer.h"
#include "engine/ui/Image.h"
#include "level/engine/run/ZQ_FightManager.h"

void LookByLevel::InitBelow(const Node& node)
{
    for (LookByLevel* look : node.AllBelow<LookByLevel>(Node::Which::All)) look->Init();
}

namespace
{
enum class Whose { Device, Food };

// Of a device or a food in this run; none outside of one.
std::optional<int> LevelOf(Whose whose, int id)
{
    const ZQ_FightDataManager* run = ZQ_FightManager::Instance().FightData();
    if (!run) return std::nullopt;
    return whose == Whose::Device ? run->GetDeviceLvById(id) : run->GetFoodLvById(id);
}

// What other levels than 1, 2 and 3 look like.
enum class Else { First, Nothing };

// Another picture for each level.
template <class Picture, Whose whose, Else other = Else::First>
class PictureByLevel final : public LookByLevel
{
public:
    static void Describe(Description<PictureByLevel>& is)
    {
        is.Field("id", &PictureByLevel::m_id);
        is.Field("sprites", &PictureByLevel::m_sprites);
    }

    void Init() override
    {
        Picture* picture = GetNode().template Get<Picture>();
        const std::optional<int> level = LevelOf(whose, m_id);
        if (!picture || !level) return;
        const Sprite* sprite = SpriteFor(*level);
        picture->SetSprite(sprite);
        if constexpr (std::same_as<Picture, Image>) picture->SetEnabled(sprite); // else it would be a white box
    }

private:
    const Sprite* SpriteFor(int level) const
    {
        const std::size_t place = level >= 1 && level <= 3 ? level - 1 : 0;
        const bool isNone = place >= m_sprites.size() || (other == Else::Nothing && (level < 1 || level > 3));
        return isNone ? nullptr : m_sprites[place];
    }

    int m_id = 0;
    std::vector<const Sprite*> m_sprites;
};

const RegisteredComponent<PictureByLevel<SpriteRenderer, Whose::Device, Else::Nothing>>
    spriteWithDeviceLv("ZQ_SpriteWithDeviceLv");
const RegisteredComponent<PictureByLevel<SpriteRenderer, Whose::Device>>
    foodSpriteWithDeviceLv("ZQ_FoodSpriteWithDeviceLv");
const RegisteredComponent<PictureByLevel<SpriteRenderer, Whose::Food>> spriteWithFoodLv("ZQ_SpriteWithFoodLv");
const RegisteredComponent<PictureByLevel<Image, Whose::Device>> imageWithDeviceLv("ZQ_ImageWithDeviceLv");
const RegisteredComponent<PictureByLevel<Image, Whose::Food>> imageWithFoodLv("ZQ_ImageWithFoodLv");

// Only there at some levels: the picture that sits beside it, or its whole node.
template <Whose whose, bool isWholeNode>
class ThereByLevel final : public LookByLevel
{
public:
    static void Describe(Description<ThereByLevel>& is)
    {
        is.Field("id", &ThereByLevel::m_id);
        is.Field("levels", &ThereByLevel::m_levels);
    }

    void Started() override { Init(); }
    void Init() override
    {
        const std::optional<int> level = LevelOf(whose, m_id);
        const bool isThere = level && std::find(m_levels.begin(), m_levels.end(), *level) != m_levels.end();
        if constexpr (isWholeNode)
        {
            if (level) GetNode().SetActive(isThere);
        }
        else if (SpriteRenderer* picture = GetNode().template Get<SpriteRenderer>())
            picture->SetEnabled(isThere);
    }

private:
    int m_id = 0;
    std::vector<int> m_levels;
};

const RegisteredComponent<ThereByLevel<Whose::Device, false>> spriteEnableWithDeviceLv("ZQ_SpriteEnableWithDeviceLv");
const RegisteredComponent<ThereByLevel<Whose::Food, false>> spriteEnableWithFoodLv("ZQ_SpriteEnableWithFoodLv");
const RegisteredComponent<ThereByLevel<Whose::Device, true>> objectWithDevice("ZQ_ObjectWithDevice");
const RegisteredComponent<ThereByLevel<Whose::Food, true>> objectWithFood("ZQ_ObjectWithFood");

// Only there when one of some devices has come so far.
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
        const auto isThere = [this](int id) { return LevelOf(Whose::Device, id).value_or(0) >= Level; };
        GetNode().SetActive(std::any_of(DeviceId.begin(), DeviceId.end(), isThere));
    }

private:
    std::vector<int> DeviceId;
    int Level = 1;
};
REGISTER_COMPONENT(ZQ_MonoDevice_Visiable);
} // namespace
