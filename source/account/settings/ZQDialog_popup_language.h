#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/dialogs/ZQ47UIDialog.h"

#include <array>

// One button for each language of the game. All that is open changes at once.
class ZQDialog_popup_language final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/setting/popup_language.prefab";
    static void Show();

    void Bind(Binder& b) override;
    void OnShow() override;

private:
    static constexpr std::size_t Count = 10;

    template <std::size_t Index>
    void OnBtn_Language();
    template <std::size_t... Index>
    void BindLanguages(Binder& b, std::index_sequence<Index...>);
    void OnBtn_Close() { OnClose(); }
    Task<> OnChangeLanguage(std::string lan);
    void Mark(std::string_view lan);

    std::array<Ref<Image>, Count> m_BtnImageList;
    std::array<Ref<Text>, Count> m_BtnTextList;
};
