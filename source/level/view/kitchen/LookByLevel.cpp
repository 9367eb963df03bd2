#include "level/view/kitchen/LookByLevel.h"

#include "engine/ui/Image.h"
#include "level/engine/run/ZQ_FightManager.h"

void LookByLevel::InitBelow(const Node& node)
{
    for (LookByLevel* look : node.AllBelow<LookByLevel>(Node::Which::All)) look->Init();
}

namespace
{
// An image with a sprite for each of the device's levels 1, 2 and 3. Any other level gets the first.
class ZQ_ImageWithDeviceLv final : public LookByLevel
{
public:
    static void Describe(Description<ZQ_ImageWithDeviceLv>& is)
    {
        is.Field("id", &ZQ_ImageWithDeviceLv::m_id);
        is.Field("sprites", &ZQ_ImageWithDeviceLv::m_sprites);
    }

    void Init() override
    {
        Image* image = GetNode().Get<Image>();
        const ZQ_FightDataManager* run = TheLevel().FightData();
        if (!image || !run) return;
        const int level = run->GetDeviceLvById(m_id);
        const std::size_t index = level == 2 || level == 3 ? level - 1 : 0;
        const Sprite* sprite = index < m_sprites.size() ? m_sprites[index] : nullptr;
        image->SetSprite(sprite);
        image->SetEnabled(sprite); // or it would be a white box
    }

private:
    int m_id = 0;
    std::vector<const Sprite*> m_sprites;
};
REGISTER_COMPONENT(ZQ_ImageWithDeviceLv);
} // namespace
