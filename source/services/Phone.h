#pragma once

#include <string>
#include <string_view>

// The phone that this machine plays.
namespace Phone
{
// Answers come as a text for a node of the scene, which has a method for them.
void SendMessage(std::string_view node, std::string_view method, const std::string& text);
} // namespace Phone
