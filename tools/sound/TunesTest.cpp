#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>

#include "engine/assets/AssetIndex.h"
#include "engine/audio/SheetContent.h"
#include "engine/audio/Vorbis.h"
#include "engine/files/Files.h"
#include "engine/files/Paths.h"
#include "tools/sound/Instruments.h"
#include "tools/sound/Loudness.h"

namespace content {
namespace {

constexpr double MusicLoudness = -24;  // LUFS

// What a meter shows for a decoded cue.
struct Meter {
  Loudness Heard;
  double Peak = 0;
  double SeamStep = 0;   // from the last sample to the first
  double UsualStep = 0;  // the largest in the hundredth of a second before and after it

  explicit Meter(const std::vector<float>& samples) : Heard(samples) {
    constexpr size_t nearby = 2 * SoundRate / 100;
    for (float sample : samples) Peak = std::max<double>(Peak, std::abs(sample));
    auto stepAt = [&](size_t i) -> double { return std::abs(samples[i] - samples[(i + 2) % samples.size()]); };
    for (size_t side : {0, 1}) {
      size_t last = samples.size() - 2 + side;
      SeamStep = std::max(SeamStep, stepAt(last));
      for (size_t i = 2; i < nearby; i += 2) UsualStep = std::max({UsualStep, stepAt(last - i), stepAt(side + i)});
    }
  }
};

std::vector<float> SamplesOf(const engine::detail::SoundClip& clip) {
  std::vector<int16_t> values;
  if (clip.Stream) {
    engine::VorbisReader reader(clip.Stream->Bytes, 2);
    reader.Seek(clip.Stream->Start);
    values.resize(2 * std::llround(clip.Length * SoundRate));
    values.resize(reader.Read(values));
  } else {
    values = clip.Samples->Values;
  }
  std::vector<float> samples(values.begin(), values.end());
  for (float& sample : samples) sample /= 32767;
  return samples;
}

TEST(Tunes, AllKeepToTheLimits) {
  const std::string folder = engine::Paths::BuiltContent() + "/Assets/";
  const auto index = engine::AssetIndex::Read(*engine::ReadText(folder + "index.csv"));
  int pieces = 0;
  for (const engine::AssetEntry& entry : index.Entries()) {
    if (!entry.Name.ends_with(".acb")) continue;
    const std::string name = entry.Name.substr(0, entry.Name.size() - 4),
                      sheet = *engine::ReadBytes(folder + entry.Address);
    auto* stream = index.Find(engine::AssetKind::Resource, name + ".awb");
    const engine::detail::SheetContent decoded(
        engine::ReadCueSheetHeader(sheet),
        stream ? *engine::ReadBytes(folder + stream->Address) : sheet.substr(sheet.find('\n') + 1));
    for (auto& [cue, clip] : decoded.Clips) {
      SCOPED_TRACE(name + ": " + cue);
      const Meter meter(SamplesOf(*clip));
      EXPECT_LT(meter.Peak, 0.6);
      if (clip->LoopEnd > 0) {
        constexpr double hidden = 0.004;  // compression is that rough, which music covers
        EXPECT_LT(meter.SeamStep, meter.UsualStep + hidden) << "a click at the seam";
        // The other loops are those of the developers' samples.
        if (!name.starts_with("sound_")) continue;
        pieces++;
        EXPECT_NEAR(meter.Heard.Mean, MusicLoudness, 0.5);
      } else if (name != "mouse_hover") {  // which is meant to be faint
        EXPECT_GT(meter.Heard.Loudest, MusicLoudness + 6);
        EXPECT_LT(meter.Heard.Loudest, MusicLoudness + 12);
      }
    }
  }
  EXPECT_GT(pieces, 0);
}

}  // namespace
}  // namespace content
