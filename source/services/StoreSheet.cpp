#include "services/StoreSheet.h"

#include "engine/assets/Assets.h"
#include "engine/drawing/Camera.h"
#include "engine/input/Input.h"
#include "engine/scene/Template.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"

namespace libmediation
{
Node* StoreSheet::Show(const Order& order)
{
    const std::shared_ptr<const Template> prefab = Assets::LoadTemplate("Assets/GameCfg/Store/store_sheet.prefab");
    if (!prefab) return nullptr;
    Node& root = prefab->Instantiate();
    root.SurviveSceneChange();
    root.Get<Canvas>()->SetCamera(Camera::Seeing(Layer::UI));
    root.Add<StoreSheet>().m_cancel = order.cancel;
    root.Find("sheet/product")->Get<Text>()->SetText(order.product);
    root.Find("sheet/price")->Get<Text>()->SetText(order.price);
    root.Find("sheet/btn_confirm")->Add<SystemButton>().onTap = order.confirm;
    root.Find("sheet/btn_cancel")->Add<SystemButton>().onTap = order.cancel;
    return &root;
}

void StoreSheet::Update()
{
    if (Input::IsReleased(Input::Key::Back)) m_cancel();
}
} // namespace libmediation
