/*
 * Turns interleaved floats into an Ogg Vorbis stream held in a string. EncodeVorbis hands the
 * samples to an Encoder in pieces; libvorbis makes packets of them, and libogg gathers those into
 * pages that are appended to Bytes. The headers must come first, so the constructor writes them,
 * and an empty Add comes last.
 */
#include "tools/sound/VorbisWriter.h"

#include <vorbis/vorbisenc.h>

#include <algorithm>
#include <stdexcept>

namespace content {
namespace {

class Encoder {
public:
  Encoder(int rate, int channels) : _channels(channels) {
    constexpr float quality = 0.3f;
    vorbis_info_init(&_info);
    if (vorbis_encode_init_vbr(&_info, channels, rate, quality) != 0)
      throw std::runtime_error("its rate cannot be encoded");
    vorbis_analysis_init(&_state, &_info);
    vorbis_block_init(&_state, &_block);
    // The serial number is fixed, since a random one would make equal samples give different
    // bytes.
    ogg_stream_init(&_stream, 1);
    WriteHeaders();
  }
  Encoder(const Encoder&) = delete;
  ~Encoder() {
    ogg_stream_clear(&_stream);
    vorbis_block_clear(&_block);
    vorbis_dsp_clear(&_state);
    vorbis_info_clear(&_info);
  }

  // No samples end the stream.
  void Add(std::span<const float> samples) {
    const int moments = static_cast<int>(samples.size()) / _channels;
    float** sides = vorbis_analysis_buffer(&_state, moments);
    // Sorts the channels apart: with two of them, sample 5 goes to side 1 at moment 2.
    for (size_t i = 0; i < samples.size(); i++) sides[i % _channels][i / _channels] = samples[i];
    vorbis_analysis_wrote(&_state, moments);
    while (vorbis_analysis_blockout(&_state, &_block) == 1) {
      vorbis_analysis(&_block, nullptr);
      vorbis_bitrate_addblock(&_block);
      for (ogg_packet packet; vorbis_bitrate_flushpacket(&_state, &packet);) ogg_stream_packetin(&_stream, &packet);
      // Holds back a page that is not yet full; the packet that ends the stream forces out the
      // rest.
      WritePages(ogg_stream_pageout);
    }
  }

  std::string Bytes;

private:
  void WriteHeaders() {
    vorbis_comment comment;
    vorbis_comment_init(&comment);
    ogg_packet headers[3];
    vorbis_analysis_headerout(&_state, &comment, &headers[0], &headers[1], &headers[2]);
    for (ogg_packet& header : headers) ogg_stream_packetin(&_stream, &header);
    vorbis_comment_clear(&comment);
    // Vorbis wants its sound to begin on a fresh page, hence a flush here.
    WritePages(ogg_stream_flush);
  }

  void WritePages(int (*take)(ogg_stream_state*, ogg_page*)) {
    for (ogg_page page; take(&_stream, &page);) {
      Bytes.append(page.header, page.header + page.header_len).append(page.body, page.body + page.body_len);
    }
  }

  const int _channels;
  vorbis_info _info;
  vorbis_dsp_state _state;
  vorbis_block _block;
  ogg_stream_state _stream;
};

}  // namespace

std::string EncodeVorbis(std::span<const float> samples, int rate, int channels) {
  // The channel count must divide this, or a moment would be split between two pieces.
  constexpr size_t pieceSize = 8192;
  Encoder encoder(rate, channels);
  for (size_t at = 0; at < samples.size(); at += pieceSize) {
    encoder.Add(samples.subspan(at, std::min(pieceSize, samples.size() - at)));
  }
  encoder.Add({});
  return std::move(encoder.Bytes);
}

}  // namespace content
