/*
 * Turns the header and samples of a sheet into clips by cue name and looks them up for CueSheet.
 * SheetContent either keeps the compressed stream for decoding during play, or decodes everything
 * first and copies out the part of each cue and layer. A CueSheet has no content until Finish
 * hands it over, and its lookups find nothing until then.
 */
#include "engine/audio/CueSheet.h"

#include <cmath>
#include <cstring>
#include <span>

#include "engine/audio/SheetContent.h"
#include "engine/audio/Vorbis.h"

namespace engine {

namespace {

constexpr float LongestDecoded = 15;  // seconds

// Music that plays from one end to the other is decoded while it plays.
bool IsStreamed(const CueSheetHeader& header) {
  // A lone cue of 20 seconds without layers and blocks is streamed; one of exactly 15 seconds is
  // decoded at once.
  if (!header.IsVorbis || header.Cues.size() != 1) return false;
  const CueRecord& cue = header.Cues[0];
  return cue.Length > LongestDecoded && cue.Layers.empty() && cue.Blocks.empty();
}

detail::SoundClip ClipOf(const CueRecord& cue) {
  return {cue.Length,
          cue.LoopStart,
          cue.LoopEnd,
          {cue.Blocks.begin(), cue.Blocks.end()},
          {cue.Entries.begin(), cue.Entries.end()}};
}

std::vector<int16_t> Decode(std::string_view stream, int channels) {
  VorbisReader reader(stream, channels);
  std::vector<int16_t> samples;
  constexpr size_t piece = 1 << 16;
  // A piece that is not filled marks the end. Of 100,000 values the first round reads 65,536 and
  // the second 34,464, which ends the loop; the last resize cuts off the unused rest.
  for (size_t count = piece; count == piece;) {
    size_t had = samples.size();
    samples.resize(had + piece);
    count = reader.Read(std::span(samples).subspan(had));
    samples.resize(had + count);
  }
  return samples;
}

// With the samples from that moment on.
detail::SoundClip ClipOf(const CueRecord& cue, size_t from, const CueSheetHeader& header, std::string_view samples) {
  detail::SoundClip clip = ClipOf(cue);
  // One moment is a value for each channel, so 4 bytes in stereo. Start counts moments, not bytes
  // or single values.
  size_t moment = sizeof(int16_t) * header.Channels, all = samples.size() / moment;
  // Without samples, or with a start behind their end, the clip keeps its times but has no sound.
  if (header.Rate == 0 || from >= all) return clip;
  auto own = std::make_shared<detail::SoundSamples>(detail::SoundSamples{header.Rate, header.Channels, {}});
  // Never more than is there: 2 seconds at 48,000 a second are 96,000 moments, but from moment
  // 10,000 of 100,000 only 90,000 are left.
  size_t count = std::min<size_t>(all - from, std::llround(double{cue.Length} * header.Rate));
  own->Values.resize(count * header.Channels);
  // Copied as bytes, since a view of characters need not be aligned for 16-bit values.
  std::memcpy(own->Values.data(), samples.data() + from * moment, count * moment);
  clip.Samples = own;
  return clip;
}

}  // namespace

detail::SheetContent::SheetContent(const CueSheetHeader& header, std::string_view samples) {
  if (IsStreamed(header) && !samples.empty()) {
    VorbisReader check(samples, header.Channels);
    const CueRecord& cue = header.Cues[0];
    SoundClip clip = ClipOf(cue);
    // The stream takes its own copy of the bytes, because the caller's may be gone when it plays.
    clip.Stream =
        std::make_shared<SoundStream>(SoundStream{header.Rate, header.Channels, cue.Start, std::string(samples)});
    Clips.Set(cue.Name, std::make_shared<const SoundClip>(std::move(clip)));
    return;
  }
  // Declared outside the condition because `samples` then points into it and is read until the
  // last cue is done.
  std::vector<int16_t> decoded;
  if (header.IsVorbis && !samples.empty()) {
    decoded = Decode(samples, header.Channels);
    samples = {reinterpret_cast<const char*>(decoded.data()), decoded.size() * sizeof(int16_t)};
  }
  for (const CueRecord& cue : header.Cues) {
    SoundClip clip = ClipOf(cue, cue.Start, header, samples);
    for (const CueLayer& layer : cue.Layers) {
      // A layer has the length and loop of its cue and differs only in where its samples begin,
      // which keeps the two in step.
      auto part = std::make_shared<const SoundClip>(ClipOf(cue, layer.Start, header, samples));
      clip.Layers.push_back({layer.Selector, layer.Label, layer.Control, part});
    }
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
  // Gives shared ownership, so a clip that plays lasts even when the sheet is gone.
  return clip ? *clip : nullptr;
}

void CueSheet::Finish(std::shared_ptr<const detail::SheetContent> content) {
  // Null content ends the loading as well; HasData then stays false.
  _content = std::move(content);
  _isLoading = false;
}

}  // namespace engine
