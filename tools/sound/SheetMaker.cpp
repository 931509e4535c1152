/*
 * Turns tunes into a sheet: one line of JSON, then the samples of all cues in a row. SplitCues
 * cuts the text, ReadTune and RenderLayers make stereo layers of each cue, RecordOf notes where
 * they begin, and AppendWithMargins puts them there. These last two must agree on margin and
 * stride. The joined samples are then encoded, or kept as plain 16-bit values if they are few.
 */
#include "tools/sound/SheetMaker.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <numbers>
#include <sstream>

#include "tools/sound/Synthesizer.h"
#include "tools/sound/VorbisWriter.h"

namespace content {
namespace {

// Shorter sheets stay plain: they are small, and ready without decoding.
constexpr size_t FewestCompressedMoments = SoundRate / 2;
// What stands before and after a loop: the same that the player hears there, so that the encoder meets no edge.
constexpr size_t MarginMoments = 2048;

// Margins and loopStart count moments, the vectors two values for each. The caller keeps loopStart
// + margin within the samples, or the copy at the end would read past them.
void AppendWithMargins(std::vector<float>& all, const std::vector<float>& samples, size_t margin, size_t loopStart) {
  // A loop that starts later is entered from silence. One that starts at 0 has its own end before
  // it.
  if (loopStart > 0) {
    all.resize(all.size() + 2 * margin);
  } else {
    all.insert(all.end(), samples.end() - 2 * margin, samples.end());
  }
  all.insert(all.end(), samples.begin(), samples.end());
  all.insert(all.end(), samples.begin() + 2 * loopStart, samples.begin() + 2 * (loopStart + margin));
}

// A mouth is one source, which the mixer plays on both sides, each half as strong.
std::vector<float> Middle(const std::vector<float>& samples) {
  std::vector<float> middle(samples.size() / 2);
  for (size_t i = 0; i < middle.size(); i++) {
    // Two equal sides of 0.5 become 0.707, which at half the power on each side is 0.5 again.
    middle[i] = static_cast<float>((samples[2 * i] + samples[2 * i + 1]) / std::numbers::sqrt2);
  }
  return middle;
}

std::string PlainBytesOf(const std::vector<float>& samples) {
  std::string bytes;
  for (float sample : samples) {
    // Clamped before it is rounded, since louder samples would not fit into 16 bits. The low byte
    // goes first: 258 becomes 2, 1.
    auto value = static_cast<int16_t>(std::lround(std::clamp(sample, -1.0f, 1.0f) * 32767));
    bytes += static_cast<char>(value & 255);
    bytes += static_cast<char>(value >> 8);
  }
  return bytes;
}

// A cue may be named after what it says.
std::string Quoted(const std::string& text) {
  std::string quoted = "\"";
  for (char sign : text) {
    // A line break must be escaped, because the first real one ends the header.
    if (sign == '"' || sign == '\\') quoted += '\\';
    sign == '\n' ? quoted += "\\n" : quoted += sign;
  }
  return quoted + '"';
}

// As engine/audio/CueSheetFile.h reads it. It begins at the moment `start`, and a layer every `stride` after it.
std::string RecordOf(const std::string& name, const Tune& tune, size_t start, size_t moments, size_t stride) {
  std::ostringstream header;
  // The usual six digits would round 123.456789 seconds to 123.457, many samples off.
  header.precision(9);
  double length = static_cast<double>(moments) / SoundRate;
  header << R"({"Name":)" << Quoted(name) << R"(,"Start":)" << start << R"(,"Length":)" << length;
  if (tune.IsLoop) header << R"(,"LoopStart":)" << LoopStartOf(tune) << R"(,"LoopEnd":)" << length;
  auto writeTimes = [&](const char* key, const std::vector<double>& times) {
    header << ",\"" << key << "\":[";
    for (size_t i = 0; i < times.size(); i++) header << (i > 0 ? "," : "") << std::min(times[i], length);
    header << ']';
  };
  writeTimes("Blocks", tune.Blocks);
  writeTimes("Entries", tune.Entries);
  header << R"(,"Layers":[)";
  for (size_t i = 0; i < tune.Layers.size(); i++) {
    const Layer& layer = tune.Layers[i];
    // The record itself points to the base layer, so the first named layer lies one stride after
    // it.
    header << (i > 0 ? "," : "") << R"({"Start":)" << start + (i + 1) * stride << R"(,"Selector":")" << layer.Selector
           << R"(","Label":")" << layer.Label << R"(","Control":")" << layer.Control << R"("})";
  }
  header << "]}";
  return header.str();
}

}  // namespace

// What stands before the first cue line is put in front of each cue. "tempo 60", "cue a", "box 1 0
// a4", "cue b", "tick 1 0 a4" gives two texts of two lines, both with the tempo.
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

SheetFiles MakeSheet(const std::string& name, const std::string& text) {
  std::vector<Cue> cues;
  for (const CueText& cue : SplitCues(name, text)) cues.push_back({cue.Name, ReadTune(cue.Text)});
  return MakeSheet(cues);
}

SheetFiles MakeSheet(const std::vector<Cue>& cues) {
  std::string records;
  std::vector<float> samples;
  for (const auto& [name, tune] : cues) {
    std::vector<std::vector<float>> layers = RenderLayers(tune);
    // A loop shorter than the usual margin lends no more than it has from its start to its end.
    size_t moments = layers.front().size() / 2,
           loopStart = tune.IsLoop ? std::llround(LoopStartOf(tune) * SoundRate) : 0,
           margin = tune.IsLoop ? std::min(MarginMoments, moments - loopStart) : 0;
    if (!records.empty()) records += ',';
    // Taken before the layers are appended, while the size still tells where they will begin. In
    // an empty sheet, 10000 moments with margins of 2048 start at 2048, and the next layer 14096
    // later, at 16144.
    records += RecordOf(name, tune, samples.size() / 2 + margin, moments, moments + 2 * margin);
    for (auto& layer : layers) AppendWithMargins(samples, layer, margin, loopStart);
  }
  // The last cue decides for the whole sheet whether it is a voice and is shipped. The list must
  // not be empty; SplitCues gives at least one cue.
  const Tune& last = cues.back().Tune;
  const int channels = last.IsVoice ? 1 : 2;
  // Counted while there are still two values for each moment. After Middle the same division would
  // give half the length.
  const bool isVorbis = samples.size() / 2 >= FewestCompressedMoments;
  if (last.IsVoice) samples = Middle(samples);
  std::string bytes = isVorbis ? EncodeVorbis(samples, SoundRate, channels) : PlainBytesOf(samples);
  std::string header = R"({"Cues":[)" + records + R"(],"Rate":)" + std::to_string(SoundRate) + R"(,"Channels":)" +
                       std::to_string(channels) + R"(,"IsVorbis":)" + (isVorbis ? "true" : "false") + "}\n";
  if (last.IsVoice) return {header, bytes, last.IsShipped};
  return {header + bytes, "", last.IsShipped};
}

}  // namespace content
