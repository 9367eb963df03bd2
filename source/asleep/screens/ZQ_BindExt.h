#pragma once

#include "ui/binding/ZQUIButton.h"
#include "ui/binding/ZQUIObject.h"

// The binding calls with the node first, for components that bind their own subtree.
namespace ZQ_BindExt
{
inline void Bind(Node& mono, ZQUIObject& target) { BindNodeAndEvent(target, mono); }
inline void BindObj(Node& mono, ZQUIObject& target) { ZQUIObject::BindNode(target, mono); }
inline void BindEvent(Node& mono, ZQUIObject& target) { ZQUIButton::BindEvents(target, mono); }
} // namespace ZQ_BindExt
