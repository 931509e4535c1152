#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <numeric>

#include "engine/assets/AssetIndex.h"
#include "engine/audio/SheetContent.h"
#include "engine/files/Files.h"
#include "engine/files/Paths.h"
#include "tools/sound/Synthesizer.h"

namespace content {
namespace {

constexpr double MusicLoudness = -24;

// A second-order filter.
struct Biquad {
  double B0, B1, B2, A1, A2;
  double Z1 = 0, Z2 = 0;

  double Next(double in) {
    double out = B0 * in + Z1;
    Z1 = B1 * in - A1 * out + Z2;
    Z2 = B2 * in - A2 * out;
    return out;
  }
};

// What a meter shows for a decoded cue. Loudness is in LUFS: weighted as ears do (ITU-R BS.1770), without a gate.
struct Meter {
  double Peak = 0;
  double Mean = 0;
  double Loudest = 0;    // of any tenth of a second
  double SeamStep = 0;   // from the last sample to the first
  double UsualStep = 0;  // the largest in the hundredth of a second before and after it

  explicit Meter(const std::vector<int16_t>& values) {
    constexpr size_t perSlice = 2 * SoundRate / 100, perTenth = 10;
    auto loudnessOf = [](double energy, size_t count) { return -0.691 + 10 * std::log10(2 * energy / count); };
    std::vector<double> slices(values.size() / perSlice + perTenth);
    for (size_t side : {0, 1}) {
      Biquad head{1.530841, -2.650980, 1.169079, -1.663655, 0.712595}, lowCut{1, -2, 1, -1.989170, 0.989199};
      auto stepAt = [&](size_t i) { return std::abs(values[i] - values[(i + 2) % values.size()]) / 32767.0; };
      for (size_t i = side; i < values.size(); i += 2) {
        double sample = values[i] / 32767.0, weighted = lowCut.Next(head.Next(sample));
        Peak = std::max(Peak, std::abs(sample));
        slices[i / perSlice] += weighted * weighted;
      }
      size_t last = values.size() - 2 + side;
      SeamStep = std::max(SeamStep, stepAt(last));
      for (size_t i = 2; i < perSlice; i += 2) UsualStep = std::max({UsualStep, stepAt(last - i), stepAt(side + i)});
    }
    Mean = loudnessOf(std::reduce(slices.begin(), slices.end()), values.size());
    double most = 0;
    for (auto from = slices.begin(); from + perTenth < slices.end(); ++from) {
      most = std::max(most, std::reduce(from, from + perTenth));
    }
    Loudest = loudnessOf(most, perTenth * perSlice);
  }
};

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
      const Meter meter(clip->Samples->Values);
      EXPECT_LT(meter.Peak, 0.6);
      if (clip->LoopEnd > 0) {
        EXPECT_LT(meter.SeamStep, meter.UsualStep) << "a click at the seam";
        // The other loops are those of the developers' samples.
        if (!name.starts_with("sound_")) continue;
        pieces++;
        EXPECT_NEAR(meter.Mean, MusicLoudness, 0.5);
      } else if (name != "mouse_hover") {  // which is meant to be faint
        EXPECT_GT(meter.Loudest, MusicLoudness + 6);
        EXPECT_LT(meter.Loudest, MusicLoudness + 12);
      }
    }
  }
  EXPECT_GT(pieces, 0);
}

}  // namespace
}  // namespace content
