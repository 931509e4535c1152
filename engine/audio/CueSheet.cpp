#include "engine/audio/CueSheet.h"

#include "engine/audio/SheetContent.h"

namespace engine {

detail::SheetContent::SheetContent(const CueSheetHeader& header) {
  for (const CueRecord& cue : header.Cues) {
    SoundClip clip{cue.Length, cue.LoopStart, cue.LoopEnd, {cue.Blocks.begin(), cue.Blocks.end()}};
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
