#pragma once
#include <string>

#include "game/core/TextManager.h"
#include "game/core/define/Name.h"
#include "game/core/define/Text.h"

inline constexpr const char* EpisodeConditionText = "条件を満たしていません";

// A text of the table "episode", by one of Define::Episode::TextKey.
inline std::string EpisodeText(std::string_view key) {
  return Corvane::Framework::TextManager::Get(Define::Name::Master::EpisodeText, key).value_or("");
}
