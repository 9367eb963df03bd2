#pragma once

#include <string>
#include <string_view>
#include <vector>

// Splits a line of a story at its spaces. "Several words" in quotes are one, # starts a comment, and a word that starts
// with a brace runs to the end of the line, so that JSON needs no quoting.
std::vector<std::string> SplitWords(std::string_view line);

// Throws DriverLine::Mistake unless a command with this usage (see DriverCommand) takes that many arguments.
void CheckUsage(std::string_view command, std::string_view usage, std::size_t count);
