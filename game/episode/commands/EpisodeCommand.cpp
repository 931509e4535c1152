/*
 * Turns raw script parameters into values commands can use: text with real line breaks, bounded
 * whole numbers and random picks from a range.
 */
#include "game/episode/commands/EpisodeCommand.h"

#include "engine/math/Random.h"
#include "game/core/StringExtensions.h"

namespace Corvane::EpisodeEngine {

std::string EpisodeCommand::LinesOf(const StringParameter& text) {
  return StringExtensions::Replace(text.GetValue(), "\\n", "\n");
}

int EpisodeCommand::WholeOf(const FloatParameter& number, float defaultValue) {
  constexpr float most = 1e9f;
  float value = number.GetValue(defaultValue);
  // clamp lets NaN through and casting it to int is undefined, hence the 0; 2.7 gives 2, -2.7
  // gives -2.
  return std::isnan(value) ? 0 : static_cast<int>(std::clamp(value, -most, most));
}

float EpisodeCommand::Between(const FloatParameter& min, const FloatParameter& max) {
  return engine::Random::Float(min.GetValue(), max.GetValue(min.GetValue()));
}

}  // namespace Corvane::EpisodeEngine
