#pragma once

#include "engine/assets/Face.h"
#include "engine/base/Geometry.h"
#include "engine/scene/FieldValue.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

class AtlasPage;
class Texture;

// A picture: a part of an atlas page. Sprites live as long as the program, so a plain pointer to one never dangles; their
// textures come and go with their pages.
class Sprite
{
public:
    // While it lives, a short name is looked up in the feature folder of this template first; the closest one counts.
    class NameScope
    {
    public:
        explicit NameScope(std::string_view templateAddress);
        ~NameScope();
        NameScope(const NameScope&) = delete;
        NameScope& operator=(const NameScope&) = delete;

    private:
        std::string_view m_outer;
    };

    // By address, "Assets/Duviriz/UI_Pub/Sprites/icon/key.png", or by its short name, "key", in the kit (UI_Pub). None,
    // and one line in the log, when it is missing or ambiguous.
    static const Sprite* Load(std::string_view address);
    static bool Exists(std::string_view address);
    // A sprite made at run time, such as a screenshot. The caller owns it.
    static std::unique_ptr<Sprite> Make(std::string name, std::shared_ptr<Texture> texture);

    const std::string& Name() const { return m_name; }
    const std::string& Address() const { return m_address; }
    Vec2 Size() const { return m_size; } // in design pixels

    // Ask for it in each frame that draws it. None when its file is missing or broken.
    const Texture* GetTexture() const;
    Rect Uv() const { return m_uv; } // its place in the texture, from 0 to 1

    // The nine-slice borders: how much of each side isn't stretched.
    struct Borders
    {
        float left = 0, top = 0, right = 0, bottom = 0;
        bool IsEmpty() const { return left + top + right + bottom == 0; }
    };
    const Borders& GetBorders() const { return m_borders; }
    const std::vector<Face>& Faces() const { return m_faces; } // those that blink

private:
    struct Library;

    std::string m_name, m_address;
    Vec2 m_size;
    Rect m_uv{{0, 0}, {1, 1}};
    Borders m_borders;
    std::shared_ptr<AtlasPage> m_page;
    std::vector<Face> m_faces;
};

template <>
struct FieldValue<const Sprite*> : PlainValue<const Sprite*>
{
    static constexpr std::string_view Expected = "the address or the name of a sprite";
    static bool Read(std::string_view text, const Sprite*& value, const Node&)
    {
        value = text.empty() ? nullptr : Sprite::Load(text);
        return value || text.empty();
    }
    static std::string Write(const Sprite* value) { return value ? value->Name() : ""; }
};
