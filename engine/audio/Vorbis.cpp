#include "engine/audio/Vorbis.h"

#define OV_EXCLUDE_STATIC_CALLBACKS
#include <vorbis/vorbisfile.h>

#include <memory>

#include "engine/files/Json.h"

namespace engine {

namespace {

size_t TakeBytes(void* target, size_t size, size_t count, void* source) {
  auto& rest = *static_cast<std::string_view*>(source);
  size_t taken = rest.copy(static_cast<char*>(target), size * count);
  rest.remove_prefix(taken);
  return taken / size;
}

}  // namespace

std::string DecodeVorbis(std::string_view stream, int channels) {
  OggVorbis_File file;
  if (ov_open_callbacks(&stream, &file, nullptr, 0, {.read_func = TakeBytes}) != 0) {
    throw ParseError("its samples are no Vorbis stream");
  }
  std::unique_ptr<OggVorbis_File, decltype(&ov_clear)> closer(&file, ov_clear);
  std::string samples;
  char piece[16384];
  constexpr int isBigEndian = 0, sampleSize = 2, isSigned = 1;
  while (long size = ov_read(&file, piece, sizeof piece, isBigEndian, sampleSize, isSigned, nullptr)) {
    if (size < 0 || ov_info(&file, -1)->channels != channels) throw ParseError("its samples are broken");
    samples.append(piece, size);
  }
  return samples;
}

}  // namespace engine
