/*
 * Splits the text forms of sound, asset and effect files into their fields, filling in parts the
 * script left out.
 */
#include "game/episode/commands/FileParameters.h"

#include "engine/math/Numbers.h"
#include "game/core/StringExtensions.h"

namespace Corvane::EpisodeEngine {
namespace {

// The first two that are not empty; where the second is missing the first serves for both.
std::pair<std::string, std::string> TwoPieces(std::string_view text, std::string_view separator) {
  std::vector<std::string> pieces;
  while (!text.empty()) {
    std::string_view piece = text.substr(0, text.find(separator));
    if (!piece.empty()) pieces.emplace_back(piece);
    // min keeps the last piece, which no separator follows, from removing more than is left.
    text.remove_prefix(std::min(piece.size() + separator.size(), text.size()));
  }
  if (pieces.empty()) return {};
  // The comparison is the index: 0 for one piece, 1 for more.
  return {pieces[0], pieces[pieces.size() > 1]};
}

}  // namespace

void ReadFileText(const std::string& text, SoundFile& file) {
  std::vector<std::string> pieces = StringExtensions::Split(text, '@');
  if (pieces.size() == 1) pieces.push_back(text);
  // Adds an empty delay where none was given and drops pieces past the third.
  pieces.resize(3);
  file = {pieces[0], pieces[1], engine::ParseFloat(pieces[2]).value_or(0)};
}

void ReadFileText(const std::string& text, AssetFile& file) {
  std::tie(file.AssetBundleName, file.AssetName) = TwoPieces(text, "::");
}

void ReadFileText(const std::string& text, EffectFile& file) {
  auto [name, delay] = TwoPieces(text, "@");
  // Without a separator delay repeats the name, and an asset called "12" would otherwise get a
  // delay of 12.
  file = {name, name == text ? 0 : engine::ParseFloat(delay).value_or(0)};
}

}  // namespace Corvane::EpisodeEngine
