/*
 * Lets the vorbisfile library decode a stream that lies in memory. The library gets the reader
 * itself as its source and calls back into VorbisBytes, which copies from _stream and moves
 * _place. So the reader must stay where it is while the file is open, and Seek must keep _place
 * within the stream, as substr throws beyond its end.
 */
#include "engine/audio/Vorbis.h"

#define OV_EXCLUDE_STATIC_CALLBACKS
#include <vorbis/vorbisfile.h>

#include "engine/files/Json.h"

namespace engine {

// The stream as the library reads it.
struct VorbisBytes {
  static size_t Read(void* target, size_t size, size_t count, void* source) {
    auto& reader = *static_cast<VorbisReader*>(source);
    size_t taken = reader._stream.substr(reader._place).copy(static_cast<char*>(target), size * count);
    reader._place += taken;
    return taken / size;
  }
  static int Seek(void* source, ogg_int64_t offset, int from) {
    auto& reader = *static_cast<VorbisReader*>(source);
    int64_t start = from == SEEK_SET ? 0 : from == SEEK_CUR ? reader._place : reader._stream.size();
    if (start + offset < 0 || start + offset > static_cast<int64_t>(reader._stream.size())) return -1;
    reader._place = start + offset;
    return 0;
  }
  static long Tell(void* source) { return static_cast<long>(static_cast<VorbisReader*>(source)->_place); }
};

VorbisReader::VorbisReader(std::string_view stream, int channels)
    : _stream(stream), _channels(channels), _file(std::make_unique<OggVorbis_File>()) {
  // There is no close function, since the bytes belong to the caller.
  const ov_callbacks callbacks{
      .read_func = VorbisBytes::Read, .seek_func = VorbisBytes::Seek, .tell_func = VorbisBytes::Tell};
  if (ov_open_callbacks(this, _file.get(), nullptr, 0, callbacks) != 0) {
    throw ParseError("its samples are no Vorbis stream");
  }
}

VorbisReader::~VorbisReader() { ov_clear(_file.get()); }

void VorbisReader::Seek(int64_t moment) {
  if (ov_pcm_seek(_file.get(), moment) != 0) throw ParseError("its samples end too early");
}

size_t VorbisReader::Read(std::span<int16_t> samples) {
  constexpr int isBigEndian = 0, sampleSize = sizeof(int16_t), isSigned = 1;
  size_t count = 0;
  // ov_read may give less than there is room for long before the end, so only 0 counts as the end.
  while (count < samples.size()) {
    auto* target = reinterpret_cast<char*>(samples.data() + count);
    long size = ov_read(_file.get(), target, static_cast<int>((samples.size() - count) * sampleSize), isBigEndian,
                        sampleSize, isSigned, nullptr);
    if (size == 0) break;
    // Linked streams may differ in their channels, so each piece is checked against the count that
    // the caller expects.
    if (size < 0 || ov_info(_file.get(), -1)->channels != _channels) throw ParseError("its samples are broken");
    count += size / sampleSize;
  }
  return count;
}

}  // namespace engine
