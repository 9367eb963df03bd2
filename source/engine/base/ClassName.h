#pragma once

#include <string>
#include <typeinfo>

// The name of a class as the source writes it, without its namespaces: for logs and registries.
std::string ClassName(const std::type_info& type);
