/*
 * Decodes an MP4 movie, from a path or from bytes in memory, into RGBA pictures by time and one
 * stereo sound clip. FFmpeg reads through callbacks on a C++ stream. Each Read decodes forward to
 * the last frame that is due and keeps the one after it for the next call; it seeks only when time
 * runs backwards or leaps ahead. Pictures and sound share one file position and one Frame, so
 * reading the sound ends with a rewind.
 */
#include "engine/video/MovieDecoder.h"

extern "C" {
#include <libavcodec/avcodec.h>
#include <libavformat/avformat.h>
#include <libswresample/swresample.h>
#include <libswscale/swscale.h>
}

#include <cmath>
#include <fstream>
#include <sstream>

#include "engine/audio/Voice.h"
#include "engine/files/LateLibrary.h"
#include "engine/files/ParseError.h"

namespace engine::detail {

namespace {

// They bring a hundred others along: the game's first picture would wait for those.
const LateLibrary formats("libavformat.so." AV_STRINGIFY(LIBAVFORMAT_VERSION_MAJOR));  // with the codecs
// The name carries the major version of the headers, because FFmpeg's structures may differ
// between major versions.
const LateLibrary scaling("libswscale.so." AV_STRINGIFY(LIBSWSCALE_VERSION_MAJOR));
LATE_FUNCTION(formats, av_find_best_stream)
LATE_FUNCTION(formats, av_find_input_format)
LATE_FUNCTION(formats, av_frame_alloc)
LATE_FUNCTION(formats, av_frame_free)
LATE_FUNCTION(formats, av_frame_move_ref)
LATE_FUNCTION(formats, av_frame_unref)
LATE_FUNCTION(formats, av_freep)
LATE_FUNCTION(formats, av_log_set_level)
LATE_FUNCTION(formats, av_malloc)
LATE_FUNCTION(formats, av_packet_alloc)
LATE_FUNCTION(formats, av_packet_free)
LATE_FUNCTION(formats, av_packet_unref)
LATE_FUNCTION(formats, av_read_frame)
LATE_FUNCTION(formats, av_seek_frame)
LATE_FUNCTION(formats, avcodec_alloc_context3)
LATE_FUNCTION(formats, avcodec_find_decoder)
LATE_FUNCTION(formats, avcodec_flush_buffers)
LATE_FUNCTION(formats, avcodec_free_context)
LATE_FUNCTION(formats, avcodec_open2)
LATE_FUNCTION(formats, avcodec_parameters_to_context)
LATE_FUNCTION(formats, avcodec_receive_frame)
LATE_FUNCTION(formats, avcodec_send_packet)
LATE_FUNCTION(formats, avformat_alloc_context)
LATE_FUNCTION(formats, avformat_close_input)
LATE_FUNCTION(formats, avformat_open_input)
LATE_FUNCTION(formats, avio_alloc_context)
LATE_FUNCTION(formats, avio_context_free)
LATE_FUNCTION(formats, swr_alloc_set_opts2)
LATE_FUNCTION(formats, swr_convert)
LATE_FUNCTION(formats, swr_free)
LATE_FUNCTION(formats, swr_get_out_samples)
LATE_FUNCTION(formats, swr_init)
LATE_FUNCTION(scaling, sws_freeContext)
LATE_FUNCTION(scaling, sws_getCachedContext)
LATE_FUNCTION(scaling, sws_scale)

constexpr int LargestSide = 4096;  // pixels

// A read that met the end leaves the stream in a failed state, in which later reads and seeks
// would do nothing, hence the clear. A short read returns its count; no bytes at all must be
// reported as AVERROR_EOF, not as 0.
int ReadBytes(void* source, uint8_t* buffer, int size) {
  auto& stream = *static_cast<std::istream*>(source);
  stream.clear();
  stream.read(reinterpret_cast<char*>(buffer), size);
  return stream.gcount() > 0 ? static_cast<int>(stream.gcount()) : AVERROR_EOF;
}

int64_t Seek(void* source, int64_t place, int from) {
  auto& stream = *static_cast<std::istream*>(source);
  stream.clear();
  std::streamoff now = stream.tellg();
  // FFmpeg asks for the length this way and expects the position to stay, so it is put back.
  if (from == AVSEEK_SIZE) {
    std::streamoff size = stream.seekg(0, std::ios::end).tellg();
    stream.seekg(now);
    return size;
  }
  stream.seekg(place, from == SEEK_SET ? std::ios::beg : from == SEEK_CUR ? std::ios::cur : std::ios::end);
  return stream.tellg();
}

}  // namespace

struct MovieDecoder::State {
  std::unique_ptr<std::istream> Source;
  AVIOContext* Input = nullptr;
  AVFormatContext* File = nullptr;
  AVCodecContext* Video = nullptr;
  AVPacket* Packet = av_packet_alloc();
  AVFrame* Frame = av_frame_alloc();
  AVFrame* Latest = av_frame_alloc();  // of those that are due
  SwsContext* Scaler = nullptr;
  int VideoTrack = -1, AudioTrack = -1;
  double Shown = -1;        // the time of the picture that was read last
  bool HasPending = false;  // the frame that comes after it is decoded

  // The file is closed before the Input it reads through. avio_context_free leaves the buffer
  // alone, so that is freed first, and through Input, since FFmpeg may have replaced the one it
  // was given.
  ~State() {
    sws_freeContext(Scaler);
    avcodec_free_context(&Video);
    av_frame_free(&Frame);
    av_frame_free(&Latest);
    av_packet_free(&Packet);
    avformat_close_input(&File);
    if (Input) av_freep(&Input->buffer);
    avio_context_free(&Input);
  }

  // Source must be set before, as its raw pointer goes to the callbacks. If this throws, the State
  // already exists and its destructor frees what was opened so far.
  void Open() {
    constexpr int bufferSize = 1 << 16;
    av_log_set_level(AV_LOG_QUIET);
    Input = avio_alloc_context(static_cast<uint8_t*>(av_malloc(bufferSize)), bufferSize, 0, Source.get(), ReadBytes,
                               nullptr, Seek);
    File = avformat_alloc_context();
    File->pb = Input;
    // No other format: some name further files.
    if (avformat_open_input(&File, nullptr, av_find_input_format("mp4"), nullptr) < 0) throw ParseError("no movie");
    VideoTrack = av_find_best_stream(File, AVMEDIA_TYPE_VIDEO, -1, -1, nullptr, 0);
    AudioTrack = av_find_best_stream(File, AVMEDIA_TYPE_AUDIO, -1, -1, nullptr, 0);
    if (VideoTrack < 0) throw ParseError("a movie without pictures");
    Video = OpenCodec(VideoTrack);
    if (!Video) throw ParseError("pictures of an unknown kind");
  }

  // The caller owns the result. A failed open also ends in null, because avcodec_free_context
  // clears the pointer.
  AVCodecContext* OpenCodec(int track) {
    const AVCodecParameters* parameters = File->streams[track]->codecpar;
    const AVCodec* codec = avcodec_find_decoder(parameters->codec_id);
    AVCodecContext* context = codec ? avcodec_alloc_context3(codec) : nullptr;
    if (!context) return nullptr;
    context->thread_count = 2;
    if (avcodec_parameters_to_context(context, parameters) < 0 || avcodec_open2(context, codec, nullptr) < 0) {
      avcodec_free_context(&context);
    }
    return context;
  }

  // The next frame of the track; false at the end.
  bool Decode(AVCodecContext* codec, int track) {
    // A frame may need several packets and a packet may give several frames, so the codec is asked
    // for output before it is fed again.
    while (avcodec_receive_frame(codec, Frame) < 0) {
      int status = av_read_frame(File, Packet);
      if (status >= 0 && Packet->stream_index != track) {
        av_packet_unref(Packet);
        continue;
      }
      // After the last packet the codec gives what it still holds.
      int taken = avcodec_send_packet(codec, status < 0 ? nullptr : Packet);
      av_packet_unref(Packet);
      // The first null packet makes the codec drain; once it is empty, the next one is refused
      // with AVERROR_EOF and ends the loop.
      if (taken == AVERROR_EOF) return false;
    }
    return true;
  }

  // A timestamp of 6400 at a time base of 1/12800 is 0.5 seconds. Ask before Frame is moved into
  // Latest, which resets it.
  double TimeOfFrame() const { return Frame->best_effort_timestamp * av_q2d(File->streams[VideoTrack]->time_base); }

  // Lands on a key frame at or before the time, from which Read decodes forward. Without the flush
  // the codec could still give frames from the old place.
  void Rewind(double time) {
    av_seek_frame(File, VideoTrack, std::llround(time / av_q2d(File->streams[VideoTrack]->time_base)),
                  AVSEEK_FLAG_BACKWARD);
    avcodec_flush_buffers(Video);
    HasPending = false;
    Shown = -1;
  }

  std::optional<Picture> Convert() {
    // An empty Latest has no width, so this is also how Read returns nothing when no new frame is
    // due.
    if (Latest->width <= 0 || Latest->height <= 0 || std::max(Latest->width, Latest->height) > LargestSide) return {};
    Scaler =
        sws_getCachedContext(Scaler, Latest->width, Latest->height, static_cast<AVPixelFormat>(Latest->format),
                             Latest->width, Latest->height, AV_PIX_FMT_RGBA, SWS_BILINEAR, nullptr, nullptr, nullptr);
    if (!Scaler) return {};
    Picture picture(Latest->width, Latest->height);
    uint8_t* pixels[] = {picture.Data.data()};
    int stride[] = {4 * Latest->width};
    sws_scale(Scaler, Latest->data, Latest->linesize, 0, Latest->height, pixels, stride);
    return picture;
  }
};

MovieDecoder::MovieDecoder(std::string file, bool isPath) : _state(std::make_unique<State>()) {
  if (isPath) {
    _state->Source = std::make_unique<std::ifstream>(file, std::ios::binary);
  } else {
    _state->Source = std::make_unique<std::istringstream>(std::move(file));
  }
  _state->Open();
}

MovieDecoder::~MovieDecoder() = default;

std::optional<Picture> MovieDecoder::Read(double time) {
  constexpr double farAhead = 3;  // seconds
  State& s = *_state;
  if (time < s.Shown || time > s.Shown + farAhead) s.Rewind(time);
  av_frame_unref(s.Latest);
  while (s.HasPending || s.Decode(s.Video, s.VideoTrack)) {
    // After a rewind Shown is -1, and the first frame is taken even if it lies later than the time
    // asked for.
    s.HasPending = s.Shown >= 0 && s.TimeOfFrame() > time;
    if (s.HasPending) break;
    s.Shown = s.TimeOfFrame();
    av_frame_unref(s.Latest);
    av_frame_move_ref(s.Latest, s.Frame);
  }
  return s.Convert();
}

// Decoding starts where the file stands, so call it before any picture is read to get the track
// from its beginning. Video packets are dropped on the way.
std::shared_ptr<const SoundClip> MovieDecoder::ReadSound() {
  State& s = *_state;
  AVCodecContext* codec = s.AudioTrack < 0 ? nullptr : s.OpenCodec(s.AudioTrack);
  if (!codec) return {};
  constexpr int rate = 44100;
  auto samples = std::make_shared<SoundSamples>(SoundSamples{rate, 2, {}});
  AVChannelLayout stereo = AV_CHANNEL_LAYOUT_STEREO;
  SwrContext* converter = nullptr;
  while (s.Decode(codec, s.AudioTrack)) {
    // Set up from the first decoded frame, which tells the real format, layout and rate.
    if (!converter) {
      swr_alloc_set_opts2(&converter, &stereo, AV_SAMPLE_FMT_S16, rate, &s.Frame->ch_layout,
                          static_cast<AVSampleFormat>(s.Frame->format), s.Frame->sample_rate, 0, nullptr);
      if (!converter || swr_init(converter) < 0) break;
    }
    // An upper bound, in samples per channel: 1024 samples at 48000 Hz become about 941 at 44100.
    // The vector grows by twice that for stereo and is then cut to what was written.
    int room = swr_get_out_samples(converter, s.Frame->nb_samples);
    size_t from = samples->Values.size();
    samples->Values.resize(from + 2u * std::max(room, 0));
    // Taken after the resize, which may move the values.
    auto* target = reinterpret_cast<uint8_t*>(samples->Values.data() + from);
    int count =
        swr_convert(converter, &target, room, const_cast<const uint8_t**>(s.Frame->extended_data), s.Frame->nb_samples);
    samples->Values.resize(from + 2u * std::max(count, 0));
  }
  swr_free(&converter);
  avcodec_free_context(&codec);
  // The loop has run through the file and overwritten Frame, so a pending picture would be lost;
  // this clears that state too.
  s.Rewind(0);
  if (samples->Values.empty()) return {};
  SoundClip clip;
  // Two values make one stereo sample: 88200 values last one second.
  clip.Length = samples->Values.size() / 2.0 / rate;
  clip.Samples = samples;
  return std::make_shared<const SoundClip>(std::move(clip));
}

}  // namespace engine::detail
