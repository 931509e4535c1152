#pragma once
#include <string>

// A row of the text table "team". What takes the place of {0} shows as it is written, tags too.
std::string TeamText(const char* key, const std::string& value = "");
