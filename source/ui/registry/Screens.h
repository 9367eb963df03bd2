#pragma once

#include "engine/base/PlugList.h"
#include "engine/scene/Scene.h"
#include "ui/dialogs/ZQUIDialogManager.h"

#include <functional>
#include <memory>
#include <string_view>

// A screen as the headless driver, the gallery and the screen check know it. The game itself never reads this registry.
struct ScreenClass
{
    std::string_view name;        // its class; "Class.Variant" for another look of the same class
    std::string_view stage;       // the screen that it opens over, if any
    std::function<Task<>()> show; // opens it with sample data
    std::function<Node*()> find;  // its root node while it is open
    std::function<void()> hide;   // only where the game takes it away, and the player can't
    float secondsToSettle = 2.5f; // until its opening animations are over

    const char* prefab = nullptr; // if it lies in an asset pack, the driver installs the packs before `show`
    std::function<std::shared_ptr<ZQUIDialog>()> makeDialog; // dialogs only
};

// Dialogs register with REGISTER_DIALOG(Class), all other screens with Screens::Add in a PLUG_IN block.
namespace Screens
{
inline PlugList<ScreenClass> all;
inline void Add(const ScreenClass& screen) { all.Add(screen.name, screen); }

// The usual stages.
constexpr const char *Start = "SMainStart", *Map = "GameMapScene", *Level = "ZQ_FightMono";

// ScreenClass::find for a screen that is a component on its root node.
template <class T>
Node* RootWith()
{
    const T* component = Scene::Current().Find<T>();
    return component ? &component->GetNode() : nullptr;
}

template <class T>
Task<> ShowSampleDialog()
{
    if constexpr (requires { T::SetStage(); }) co_await T::SetStage();
    std::shared_ptr<T> dialog;
    if constexpr (requires { typename T::Data; })
        dialog = co_await ZQUIDialogManager::ShowDialog<T>(T::Sample());
    else
        dialog = co_await ZQUIDialogManager::ShowDialog<T>();
    if constexpr (requires { T::SampleRow(); })
        if (dialog) dialog->SetConfig(T::SampleRow());
}

// A dialog describes how it looks in real play with these static members:
//
//     static Data Sample();                                // required if it has Data
//     static constexpr const char* Stage = Screens::Level; // optional: the map by default
//     static Task<> SetStage();                            // optional: state that it reads, e.g. a running event
//     static PopupDataConfig* SampleRow();                 // of a PopupBase: the schedule row that it is bound to
//     static void HideSample();                            // optional: if the player can't simply leave it
//     static constexpr float SecondsToSettle = 0.7f;       // optional: if it soon closes by itself
template <class T>
bool AddDialog(std::string_view name)
{
    const auto find = []() -> Node* {
        const std::shared_ptr<T> open = ZQUIDialogManager::GetDialog<T>();
        return open ? open->GetNode() : nullptr;
    };
    ScreenClass screen{.name = name, .stage = Map, .show = ShowSampleDialog<T>, .find = find, .prefab = T::Prefab};
    screen.makeDialog = [] { return std::shared_ptr<ZQUIDialog>(std::make_shared<T>()); };
    if constexpr (requires { T::Stage; }) screen.stage = T::Stage;
    if constexpr (requires { T::HideSample(); }) screen.hide = T::HideSample;
    if constexpr (requires { T::SecondsToSettle; }) screen.secondsToSettle = T::SecondsToSettle;
    Add(screen);
    return true;
}
} // namespace Screens

#define REGISTER_DIALOG(Class) [[maybe_unused]] static const bool registered##Class = Screens::AddDialog<Class>(#Class)
