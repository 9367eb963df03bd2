#pragma once

#include "engine/ui/Image.h"
#include "level/engine/tables/CF2_1.h"
#include "level/engine/tables/LevelType.h"
#include "ui/binding/Binder.h"

#include <array>

// The colours of a level popup.
struct ZQ_Com_PopupBackgroundColorConfig
{
    struct HSV
    {
        int h = 0, s = 50, v = 50; // degrees, and percent
    };
    std::array<std::string_view, 4> bgcolor; // from the paper to the frame's outer edge
    std::string_view btnclose;
    HSV titleColor, limitColor;
};

// The frame of a level popup, in the colours of a normal, a hard or a pink level (widgets/background.prefab).
class ZQ_Com_PopupBackground final : public Component, public ZQUIObject
{
public:
    using ColorConfig = ZQ_Com_PopupBackgroundColorConfig;

    void Init() { BindNodeAndEvent(*this, GetNode()); }
    // The popup's own plates that follow the theme; each may be null.
    void SetImage(Image* title, Image* limit, Image* pre);
    // The dining car and the season keep the colours of their templates.
    void OnUpdateUI(const CF2_1& levelCfg, LevelType levelType);
    void OnChangeColor(const ColorConfig& config);

    void Bind(Binder& b) override;

private:
    static void OnChangeColorHex(Image* image, std::string_view hex);
    static void OnChangeColorHSV(Image* image, ColorConfig::HSV hsv);

    std::array<Ref<Image>, 4> m_bg_images;
    Ref<Image> m_calm; // hides the paper's scribbles behind words
    Ref<Image> m_bg_image_tag, m_title_bg, m_limits_bg, m_pre_bg;
};
