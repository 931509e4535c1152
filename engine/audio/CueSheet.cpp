#include "engine/audio/CueSheet.h"

#include <cmath>
#include <cstring>

#include "engine/audio/SheetContent.h"

namespace engine {

namespace {

std::shared_ptr<const detail::SoundSamples> SamplesOf(const CueRecord& cue, const CueSheetHeader& header,
                                                      std::string_view samples) {
  size_t moment = sizeof(int16_t) * header.Channels;
  size_t all = samples.size() / moment, from = cue.Start;
  if (header.Rate == 0 || from >= all) return {};
  auto result = std::make_shared<detail::SoundSamples>(detail::SoundSamples{header.Rate, header.Channels, {}});
  size_t count = std::min<size_t>(all - from, std::llround(double{cue.Length} * header.Rate));
  result->Values.resize(count * header.Channels);
  std::memcpy(result->Values.data(), samples.data() + from * moment, count * moment);
  return result;
}

}  // namespace

detail::SheetContent::SheetContent(const CueSheetHeader& header, std::string_view samples) {
  for (const CueRecord& cue : header.Cues) {
    SoundClip clip{cue.Length, cue.LoopStart, cue.LoopEnd, {cue.Blocks.begin(), cue.Blocks.end()}, {}, {}};
    clip.Samples = SamplesOf(cue, header, samples);
    Clips.Set(cue.Name, std::make_shared<const SoundClip>(std::move(clip)));
  }
}

std::vector<std::string> CueSheet::Cues() const {
  std::vector<std::string> names;
  if (!_content) return names;
  for (auto& [name, clip] : _content->Clips) names.push_back(name);
  return names;
}

std::optional<CueInfo> CueSheet::Cue(std::string_view name) const {
  auto clip = Clip(name);
  if (!clip) return {};
  return CueInfo{static_cast<int>(clip->Blocks.size()), static_cast<float>(clip->Length)};
}

std::shared_ptr<const detail::SoundClip> CueSheet::Clip(std::string_view cue) const {
  auto* clip = _content ? _content->Clips.Find(std::string(cue)) : nullptr;
  return clip ? *clip : nullptr;
}

void CueSheet::Finish(std::shared_ptr<const detail::SheetContent> content) {
  _content = std::move(content);
  _isLoading = false;
}

}  // namespace engine
