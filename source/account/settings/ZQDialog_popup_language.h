/*
 * Takes its size from ZQLanguageManager::Languages, so that the images and texts have one slot per
 * language.
 */
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/dialogs/ZQ47UIDialog.h"
#include "ui/language/ZQLanguageManager.h"

#include <array>

// The language picker: one button for each language. All open screens switch at once.
class ZQDialog_popup_language final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/setting/popup_language.prefab";
    static void Show();

    void Bind(Binder& b) override;
    void OnShow() override;

private:
    // A language added to the list enlarges both arrays; the prefab then needs a button with the
    // name that Bind builds.
    static constexpr std::size_t Count = std::size(ZQLanguageManager::Languages);

    void OnBtn_Language(std::string_view lan);
    void OnBtn_Close() { OnClose(); }
    // Takes its own string because a coroutine can outlive the caller's text.
    Task<> OnChangeLanguage(std::string lan);
    void Highlight(std::string_view lan);

    std::array<Ref<Image>, Count> m_BtnImageList;
    std::array<Ref<Text>, Count> m_BtnTextList;
};
