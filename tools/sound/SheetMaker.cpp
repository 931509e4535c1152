#include "tools/sound/SheetMaker.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <sstream>

#include "tools/sound/Synthesizer.h"

namespace content {
namespace {

void Append(std::string& bytes, const std::vector<float>& samples) {
  for (float sample : samples) {
    auto value = static_cast<int16_t>(std::lround(std::clamp(sample, -1.0f, 1.0f) * 32767));
    bytes += static_cast<char>(value & 255);
    bytes += static_cast<char>(value >> 8);
  }
}

// As engine/audio/CueSheetFile.h reads it. Each layer has that many moments.
std::string HeaderOf(const std::string& name, const Tune& tune, size_t moments) {
  std::ostringstream header;
  header.precision(9);
  double length = static_cast<double>(moments) / SoundRate;
  header << R"({"Cues":[{"Name":")" << name << R"(","Length":)" << length;
  if (tune.IsLoop) header << R"(,"LoopStart":0,"LoopEnd":)" << length;
  header << R"(,"Blocks":[)";
  for (size_t i = 0; i < tune.Blocks.size(); i++) header << (i > 0 ? "," : "") << std::min(tune.Blocks[i], length);
  header << R"(],"Layers":[)";
  for (size_t i = 0; i < tune.Layers.size(); i++) {
    const Layer& layer = tune.Layers[i];
    header << (i > 0 ? "," : "") << R"({"Start":)" << (i + 1) * moments << R"(,"Selector":")" << layer.Selector
           << R"(","Label":")" << layer.Label << R"(","Control":")" << layer.Control << R"("})";
  }
  header << R"(]}],"Rate":)" << SoundRate << R"(,"Channels":2})" << '\n';
  return header.str();
}

}  // namespace

SheetFiles MakeSheet(const std::string& name, const std::string& text) {
  Tune tune = ReadTune(text);
  std::vector<std::vector<float>> layers = RenderLayers(tune);
  std::string header = HeaderOf(name, tune, layers.front().size() / 2), bytes;
  for (auto& layer : layers) Append(bytes, layer);
  if (tune.IsVoice) return {header, bytes, tune.IsShipped};
  return {header + bytes, "", tune.IsShipped};
}

}  // namespace content
