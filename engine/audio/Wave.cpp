#include "engine/audio/Wave.h"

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
detail::LoaderEntry loader = detail::RegisterLoader<Wave>(".wav", Load);

uint32_t NumberAt(std::string_view bytes, size_t place) {
  uint32_t number;
  std::memcpy(&number, bytes.data() + place, sizeof(number));
  return number;
}

}  // namespace

Ref<Wave> Wave::Read(std::string_view file) {
  if (file.size() < 12 || !file.starts_with("RIFF") || file.substr(8, 4) != "WAVE") throw ParseError("no wave file");
  uint32_t bytesPerSecond = 0;
  file.remove_prefix(12);
  while (file.size() >= 8) {
    std::string_view kind = file.substr(0, 4);
    uint32_t size = NumberAt(file, 4);
    file.remove_prefix(8);
    if (kind == "fmt " && size >= 16 && file.size() >= 16) bytesPerSecond = NumberAt(file, 8);
    if (kind == "data" && bytesPerSecond > 0) {
      detail::SoundClip clip;
      clip.Length = static_cast<double>(std::min<size_t>(size, file.size())) / bytesPerSecond;
      return new Wave(std::make_shared<const detail::SoundClip>(std::move(clip)));
    }
    file.remove_prefix(std::min<size_t>(size + (size & 1ull), file.size()));  // chunks begin at even places
  }
  throw ParseError("a wave file without sound");
}

float Wave::Length() const { return static_cast<float>(_clip->Length); }

}  // namespace engine
