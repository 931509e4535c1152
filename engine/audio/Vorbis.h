#pragma once
#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <string_view>

struct OggVorbis_File;

namespace engine {

// Decodes an Ogg Vorbis stream piece by piece. Each call throws ParseError for one that is broken.
class VorbisReader {
public:
  // The stream must outlive the reader, and have as many channels.
  VorbisReader(std::string_view stream, int channels);
  ~VorbisReader();
  VorbisReader(const VorbisReader&) = delete;

  // In moments, each with a sample for every channel.
  void Seek(int64_t moment);
  // How many samples have come; fewer than there is room for only at the end.
  size_t Read(std::span<int16_t> samples);

private:
  std::string_view _stream;
  size_t _place = 0;
  int _channels;
  std::unique_ptr<OggVorbis_File> _file;
  friend struct VorbisBytes;
};

}  // namespace engine
