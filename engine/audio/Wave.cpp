/*
 * Reads wave files into clips, for the .wav loader or from bytes in memory. Read walks the chunks:
 * the format must come before the data, as its bytes per second give the length. Samples are
 * decoded only when the output needs them, and asking it requires a started app. A kind that
 * Decode refuses keeps its length but has no samples.
 */
#include "engine/audio/Wave.h"

#include <algorithm>
#include <cstring>

#include "engine/audio/Voice.h"
#include "engine/files/Files.h"
#include "engine/files/Log.h"
#include "engine/files/ParseError.h"
#include "engine/files/Resources.h"

namespace engine {

namespace {

Ref<Asset> Load(const std::string&, const std::string& file) {
  try {
    return Wave::Read(ReadBytes(file).value_or(""));
  } catch (const ParseError& error) {
    Log::Error(file + ": " + error.what());
    return {};
  }
}
detail::LoaderEntry waveLoader = detail::RegisterLoader<Wave>(".wav", Load);

uint32_t NumberAt(std::string_view bytes, size_t place) {
  uint32_t number;
  // Copied, as the place need not be aligned; the caller makes sure that 4 bytes are there.
  std::memcpy(&number, bytes.data() + place, sizeof(number));
  return number;
}

// None for kinds that the mixer does not play.
std::shared_ptr<const detail::SoundSamples> Decode(std::string_view format, std::string_view data) {
  auto channels = static_cast<uint8_t>(format[2]), bits = static_cast<uint8_t>(format[14]);
  uint32_t rate = NumberAt(format, 4);
  bool isPlain = format[0] == 1 && format[1] == 0;
  if (!isPlain || (channels != 1 && channels != 2) || (bits != 8 && bits != 16) || rate > 192000) return {};
  auto samples = std::make_shared<detail::SoundSamples>(detail::SoundSamples{static_cast<int>(rate), channels, {}});
  std::vector<int16_t>& values = samples->Values;
  values.resize(data.size() * 8 / bits);
  if (bits == 16) {
    std::memcpy(values.data(), data.data(), values.size() * sizeof(int16_t));
  } else {
    // Samples of 8 bits have their zero at 128: 0 becomes −32768 and 255 becomes 32512.
    std::transform(data.begin(), data.end(), values.begin(), [](uint8_t value) { return (value - 128) * 256; });
  }
  // Drops a moment that is cut off: 5 values of 2 channels become 4.
  values.resize(values.size() / channels * channels);
  return samples;
}

}  // namespace

Ref<Wave> Wave::Read(std::string_view file) {
  if (file.size() < 12 || !file.starts_with("RIFF") || file.substr(8, 4) != "WAVE") throw ParseError("no wave file");
  uint32_t bytesPerSecond = 0;
  std::string_view format;
  file.remove_prefix(12);
  while (file.size() >= 8) {
    std::string_view kind = file.substr(0, 4);
    uint32_t size = NumberAt(file, 4);
    file.remove_prefix(8);
    if (kind == "fmt " && size >= 16 && file.size() >= 16) {
      format = file.substr(0, 16);
      bytesPerSecond = NumberAt(format, 8);
    }
    if (kind == "data" && bytesPerSecond > 0) {
      detail::SoundClip clip;
      // A size beyond the end of the file is cut to what is there, and the length follows from
      // that.
      std::string_view data = file.substr(0, size);
      clip.Length = static_cast<double>(data.size()) / bytesPerSecond;
      if (detail::Output().NeedsSamples()) clip.Samples = Decode(format, data);
      return new Wave(std::make_shared<const detail::SoundClip>(std::move(clip)));
    }
    // 1ull makes the sum 64 bits wide, so that the largest odd size does not wrap to 0.
    file.remove_prefix(std::min<size_t>(size + (size & 1ull), file.size()));  // chunks begin at even places
  }
  throw ParseError("a wave file without sound");
}

float Wave::Length() const { return static_cast<float>(_clip->Length); }

}  // namespace engine
