#pragma once
#include <string>
#include <string_view>

// Small values that the device keeps between runs. They reach the disk within a second of a change, when the app is
// hidden and when it ends; the file is the player's own and never half written.
namespace engine::Prefs {

// The fallback for a missing key and for a value of another kind.
int GetInt(std::string_view key, int fallback = 0);
float GetFloat(std::string_view key, float fallback = 0);
std::string GetText(std::string_view key, std::string_view fallback = "");
void SetInt(std::string_view key, int value);
void SetFloat(std::string_view key, float value);
void SetText(std::string_view key, std::string_view value);

bool Has(std::string_view key);
void Delete(std::string_view key);
void DeleteAll();
// At once, for what must not be lost.
void Save();

}  // namespace engine::Prefs
