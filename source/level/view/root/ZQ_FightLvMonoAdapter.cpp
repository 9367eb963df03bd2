#include "level/view/root/ZQ_FightLvMonoAdapter.h"

#include "engine/drawing/Screen.h"
#include "level/engine/run/ZQ_FightScreen.h"

REGISTER_COMPONENT(ZQ_FightLvMonoAdapter);

void ZQ_FightLvMonoAdapter::Init(Node* customerRoot)
{
    CustomerRoot = customerRoot;
    OnUpdateAdapter();
}

void ZQ_FightLvMonoAdapter::Update()
{
    if (m_fitted != Screen::Size()) OnUpdateAdapter();
}

void ZQ_FightLvMonoAdapter::OnUpdateAdapter()
{
    struct Fit
    {
        float scale, y;
    };
    struct Layout
    {
        Fit scene, background;
        float customerY;
    };
    constexpr Layout Phone{{1, 0}, {1, 1.8f}, 0.8f}, Pad{{0.9f, -0.5f}, {1.5f, 2.3f}, 0.45f};

    m_fitted = Screen::Size();
    const Layout& layout = ZQ_FightScreen::IsPad() ? Pad : Phone;
    const auto place = [this](std::string_view path, Fit fit) {
        Node* node = GetNode().Find(path);
        if (!node) return;
        node->SetScale(fit.scale);
        node->SetAt({0, fit.y});
    };
    place("Scene", layout.scene);
    place("Scene/background", layout.background);
    if (CustomerRoot) CustomerRoot->SetAt({0, layout.customerY});
}
