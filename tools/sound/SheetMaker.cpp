#include "tools/sound/SheetMaker.h"

#include <cmath>
#include <cstdint>
#include <sstream>

#include "tools/sound/Synthesizer.h"

namespace content {

SheetFiles MakeSheet(const std::string& name, const std::string& text) {
  Tune tune = ReadTune(text);
  std::vector<float> samples = Render(tune);
  std::string bytes(samples.size() * sizeof(int16_t), '\0');
  for (size_t i = 0; i < samples.size(); i++) {
    auto value = static_cast<int16_t>(std::lround(samples[i] * 32767));
    bytes[2 * i] = static_cast<char>(value & 255);
    bytes[2 * i + 1] = static_cast<char>(value >> 8);
  }
  std::ostringstream sheet;
  sheet.precision(9);
  double length = samples.size() / 2.0 / SoundRate;
  sheet << R"({"Cues":[{"Name":")" << name << R"(","Length":)" << length;
  if (tune.IsLoop) sheet << R"(,"LoopStart":0,"LoopEnd":)" << length;
  sheet << R"(}],"Rate":)" << SoundRate << R"(,"Channels":2})" << '\n';
  if (tune.IsVoice) return {sheet.str(), bytes, tune.IsShipped};
  return {sheet.str() + bytes, "", tune.IsShipped};
}

}  // namespace content
