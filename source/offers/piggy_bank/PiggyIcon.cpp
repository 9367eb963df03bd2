#include "engine/scene/ComponentClass.h"
#include "engine/ui/Image.h"
#include "offers/piggy_bank/PiggyBankManager.h"
#include "ui/sprites/ZQ_SpriteAtlas.h"

// Dresses the pig by the tier of the player's bank. It has two layers, "behind" and "front", so that diamonds fit between.
class PiggyIcon final : public Component
{
public:
    static void Describe(Description<PiggyIcon>& is) { is.Field("layer", &PiggyIcon::m_layer); }

    void Started() override
    {
        const std::string tier = std::to_string(PiggyBankManager::GetLockedPayPhase());
        const SpriteAtlas look{"Assets/Duviriz/Act_PiggyBank/look_" + tier};
        GetNode().GetOrAdd<Image>().SetSprite(look.GetSprite("pig_pink_" + m_layer + "_" + tier));
    }

private:
    std::string m_layer;
};
REGISTER_COMPONENT(PiggyIcon);
