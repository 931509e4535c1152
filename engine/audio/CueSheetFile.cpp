/*
 * Writes a sheet as a header line followed by samples, and reads the header back.
 * ReadCueSheetHeader lets a header through only when its format and the times of all its cues fit
 * together, so that players need not check them again.
 */
#include "engine/audio/CueSheetFile.h"

#include "engine/files/Json.h"

namespace engine {

namespace {

constexpr size_t MostLayers = 16;

bool IsSound(const CueRecord& cue) {
  if (cue.Start < 0 || cue.Layers.size() > MostLayers) return false;
  for (const CueLayer& layer : cue.Layers) {
    if (layer.Start < 0) return false;
  }
  bool hasLoop = cue.LoopEnd != 0;
  // Written as "not within" so that NaN is refused too: every comparison with it is false.
  if (!(cue.Length >= 0 && cue.Length < 1e6f)) return false;
  if (hasLoop && !(cue.LoopStart >= 0 && cue.LoopStart < cue.LoopEnd && cue.LoopEnd <= cue.Length)) return false;
  for (float entry : cue.Entries) {
    // An entry must leave something to play, so it may not lie at the very end, whereas a block
    // may.
    if (!(entry >= 0 && entry < cue.Length)) return false;
  }
  for (size_t i = 0; i < cue.Blocks.size(); i++) {
    // Blocks may not go backwards: 0, 4, 4 passes, 0, 4, 3 does not.
    float from = i == 0 ? 0 : cue.Blocks[i - 1];
    if (!(cue.Blocks[i] >= from && cue.Blocks[i] <= cue.Length)) return false;
  }
  return true;
}

}  // namespace

std::string WriteCueSheet(const CueSheetHeader& header, std::string_view samples) {
  // Reading cuts at the first line break, so the JSON itself must contain none.
  return Json::Write(header).append("\n").append(samples);
}

CueSheetHeader ReadCueSheetHeader(std::string_view file) {
  // Without a line break, find gives npos and substr takes everything, so a header line alone
  // works too.
  auto header = Json::Read<CueSheetHeader>(file.substr(0, file.find('\n')));
  if (header.Rate < 0 || header.Rate > 192000 || header.Channels < 1 || header.Channels > 2) {
    throw ParseError("its samples are of no known kind");
  }
  for (const CueRecord& cue : header.Cues) {
    if (!IsSound(cue)) throw ParseError("the cue \"" + cue.Name + "\" has impossible times");
  }
  return header;
}

}  // namespace engine
