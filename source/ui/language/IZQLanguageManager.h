#pragma once

#include "engine/base/Ref.h"

#include <string>

// What the text components need of the language manager: strings and fonts.
class IZQLanguageManager : public Object
{
public:
    virtual std::string GetLanString(int id) const = 0;
    virtual std::string GetLanFont() const = 0; // a font family; empty: the text keeps its own
    virtual bool IsChinese() const = 0;
    virtual const std::string& CurrentLan() const = 0;
};
