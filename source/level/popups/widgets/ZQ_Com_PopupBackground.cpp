/*
 * Paints a level popup's frame and the plates its owner hands over. The level's type and
 * difficulty choose one of three palettes, and OnChangeColor spreads it over the images. The owner
 * calls Init, then SetImage, then OnUpdateUI: plates set later stay unpainted until the next
 * update.
 */
#include "level/popups/widgets/ZQ_Com_PopupBackground.h"

#include "engine/scene/ComponentClass.h"

#include <cmath>

namespace
{
constexpr ZQ_Com_PopupBackgroundColorConfig NormalColors{
    {"#fff2da", "#f8dca8", "#d9a45e", "#834712"}, "#AC6220", {0, 50, 50}, {0, 50, 50}},
    HardColors{{"#f8e1ff", "#cd7fff", "#a75be7", "#742ab3"}, "#FFFFFF", {237, 39, 45}, {248, 50, 50}},
    PinkColors{{"#ffebf3", "#ff7f9d", "#e05888", "#b63160"}, "#FFFFFF", {306, 35, 52}, {329, 50, 50}};
} // namespace

REGISTER_COMPONENT(ZQ_Com_PopupBackground);

void ZQ_Com_PopupBackground::Bind(Binder& b)
{
    // The layers are the nodes "1" to "4", in the same order as the entries of bgcolor.
    for (int layer = 1; Ref<Image> & image : m_bg_images) b.Node(std::to_string(layer++), image);
    b.Node("calm", m_calm);
    b.Node("btntag", m_bg_image_tag);
}

void ZQ_Com_PopupBackground::SetImage(Image* title, Image* limit, Image* pre)
{
    m_title_bg = title;
    m_limits_bg = limit;
    m_pre_bg = pre;
}

void ZQ_Com_PopupBackground::OnUpdateUI(const CF2_1& levelCfg, LevelType levelType)
{
    switch (levelType)
    {
    // Only a main level looks at its difficulty; the other types have a fixed palette.
    case LevelType::Main: return OnChangeColor(levelCfg.lt == Enum_CF2_1_lt::MainHard ? HardColors : NormalColors);
    case LevelType::Pink: return OnChangeColor(PinkColors);
    case LevelType::Yacht:
    case LevelType::StarChefShow: return OnChangeColor(NormalColors);
    default: return;
    }
}

void ZQ_Com_PopupBackground::OnChangeColor(const ColorConfig& config)
{
    for (std::size_t layer = 0; layer < m_bg_images.size(); layer++)
        OnChangeColorHex(m_bg_images[layer], config.bgcolor[layer]);
    // The calm patch takes the paper's colour so that it blends in with it, and the tag takes that
    // of the second layer.
    OnChangeColorHex(m_calm, config.bgcolor[0]);
    OnChangeColorHex(m_bg_image_tag, config.bgcolor[1]);
    OnChangeColorHex(m_pre_bg, config.btnclose);
    OnChangeColorHSV(m_title_bg, config.titleColor);
    OnChangeColorHSV(m_limits_bg, config.limitColor);
}

void ZQ_Com_PopupBackground::OnChangeColorHex(Image* image, std::string_view hex)
{
    // A null image or a text that doesn't parse leaves the colour as it was.
    if (Color color; image && Color::Parse(hex, color)) image->SetColor(color);
}

void ZQ_Com_PopupBackground::OnChangeColorHSV(Image* image, ColorConfig::HSV hsv)
{
    const float saturation = static_cast<float>(hsv.s) / 100, value = static_cast<float>(hsv.v) / 100;
    const auto channel = [&](float sector) {
        // Turns the hue into a position on a six-part circle, shifted for each channel; the
        // distance from that channel's peak then decides how much saturation is taken off. For {0,
        // 50, 50}, red has k = 5 and keeps the full 0.5, while green (k = 3) and blue (k = 1) both
        // drop to 0.25.
        const float k = std::fmod(sector + static_cast<float>(hsv.h) / 60, 6.0f);
        return value * (1 - saturation * Clamp01(std::min(k, 4 - k)));
    };
    if (image) image->SetColor({channel(5), channel(3), channel(1)});
}
