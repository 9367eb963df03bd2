#pragma once

#include "engine/scene/ComponentClass.h"
#include "ui/binding/Binder.h"

// One choice of the app icon dialog. Its node's name is the platform's name of that icon.
class ZQIconItem final : public Component, public ZQUIObject
{
public:
    void SetSelected(bool selected) { m_bgNode->SetActive(selected); }
    void SetOnItemClickCallback(Action<ZQIconItem&> callback) { m_itemClickCallback = std::move(callback); }

    void Bind(Binder& b) override;
    void Created() override { BindNodeAndEvent(*this, GetNode()); }

private:
    void OnItemClicked() { m_itemClickCallback(*this); }

    Ref<Node> m_bgNode;
    Action<ZQIconItem&> m_itemClickCallback;
};
