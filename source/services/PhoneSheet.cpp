/*
 * Shows the phone's pages above the game, one at a time. Show places a template, adds the
 * PhoneSheet component to its root and ties the close button to it. Button and back key only set a
 * flag; the next Update destroys the node and runs the closed action.
 */
#include "services/PhoneSheet.h"

#include "engine/assets/Assets.h"
#include "engine/drawing/Camera.h"
#include "engine/input/Input.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"
#include "engine/ui/Canvas.h"

Node* PhoneSheet::Place(const std::string& address)
{
    const std::shared_ptr<const Template> prefab = Assets::LoadTemplate(address);
    if (!prefab) return nullptr;
    Node& root = prefab->Instantiate();
    root.SurviveSceneChange();
    root.Get<Canvas>()->SetCamera(Camera::Seeing(Layer::UI));
    return &root;
}

// With a sheet already up or no template, closed runs at once, so a caller that waits for it still
// goes on.
Node* PhoneSheet::Show(const std::string& page, Action<> closed)
{
    Node* root = IsShown() ? nullptr : Place("Assets/GameCfg/Phone/" + page + ".prefab");
    if (!root)
    {
        closed();
        return nullptr;
    }
    PhoneSheet& sheet = root->Add<PhoneSheet>();
    sheet.m_closed = std::move(closed);
    root->Find("sheet/btn_close")->Add<SystemButton>().onTap = {&sheet, &PhoneSheet::Close};
    return root;
}

// An unknown destination still shows the sheet, only without a name on it.
void PhoneSheet::ShowPage(const std::string& destination, Action<> closed)
{
    const Node* sheet = Show("page_sheet", std::move(closed));
    if (Node* name = sheet ? sheet->Find("sheet/pages/" + destination) : nullptr) name->SetActive(true);
}

bool PhoneSheet::IsShown() { return Scene::Current().Find<PhoneSheet>(); }

void PhoneSheet::Update()
{
    if (m_isClosing)
    {
        GetNode().Destroy();
        return m_closed();
    }
    if (Input::IsReleased(Input::Key::Back)) Close();
}
