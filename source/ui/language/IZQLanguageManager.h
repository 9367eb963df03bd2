#pragma once

#include "engine/base/Ref.h"

#include <string>

// What texts on the screen ask: how something is said, and in which letters.
class IZQLanguageManager : public Object
{
public:
    virtual std::string GetLanString(int id) const = 0;
    virtual std::string GetLanFont() const = 0; // a family of fonts; none: whatever the text has
    virtual bool IsChinese() const = 0;
    virtual const std::string& CurrentLan() const = 0;
};
