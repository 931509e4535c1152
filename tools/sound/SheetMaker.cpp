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

// As engine/audio/CueSheetFile.h reads it. It begins at the moment `start`, and each layer has that many.
std::string RecordOf(const std::string& name, const Tune& tune, size_t start, size_t moments) {
  std::ostringstream header;
  header.precision(9);
  double length = static_cast<double>(moments) / SoundRate;
  header << R"({"Name":")" << name << R"(","Start":)" << start << R"(,"Length":)" << length;
  if (tune.IsLoop) header << R"(,"LoopStart":0,"LoopEnd":)" << length;
  header << R"(,"Blocks":[)";
  for (size_t i = 0; i < tune.Blocks.size(); i++) header << (i > 0 ? "," : "") << std::min(tune.Blocks[i], length);
  header << R"(],"Layers":[)";
  for (size_t i = 0; i < tune.Layers.size(); i++) {
    const Layer& layer = tune.Layers[i];
    header << (i > 0 ? "," : "") << R"({"Start":)" << start + (i + 1) * moments << R"(,"Selector":")" << layer.Selector
           << R"(","Label":")" << layer.Label << R"(","Control":")" << layer.Control << R"("})";
  }
  header << "]}";
  return header.str();
}

struct CueText {
  std::string Name, Text;
};

std::vector<CueText> SplitCues(const std::string& name, const std::string& text) {
  constexpr std::string_view mark = "cue ";
  std::string shared;
  std::vector<CueText> cues;
  std::istringstream lines(text);
  for (std::string line; std::getline(lines, line);) {
    if (line.starts_with(mark)) {
      cues.push_back({line.substr(mark.size()), shared});
    } else {
      (cues.empty() ? shared : cues.back().Text) += line + '\n';
    }
  }
  if (cues.empty()) cues.push_back({name, text});
  return cues;
}

}  // namespace

SheetFiles MakeSheet(const std::string& name, const std::string& text) {
  constexpr size_t momentSize = 4;  // bytes
  std::string records, bytes;
  Tune tune;
  for (const CueText& cue : SplitCues(name, text)) {
    tune = ReadTune(cue.Text);
    std::vector<std::vector<float>> layers = RenderLayers(tune);
    records +=
        (records.empty() ? "" : ",") + RecordOf(cue.Name, tune, bytes.size() / momentSize, layers.front().size() / 2);
    for (auto& layer : layers) Append(bytes, layer);
  }
  std::string header =
      R"({"Cues":[)" + records + R"(],"Rate":)" + std::to_string(SoundRate) + R"(,"Channels":2})" + '\n';
  if (tune.IsVoice) return {header, bytes, tune.IsShipped};
  return {header + bytes, "", tune.IsShipped};
}

}  // namespace content
