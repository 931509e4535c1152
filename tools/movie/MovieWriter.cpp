/*
 * Encodes pictures and sound into one MP4 with the FFmpeg libraries, H.264 for the pictures and
 * AAC for the sound. The constructor takes the whole sound and sets up the encoders, the streams
 * and the file's header; each added picture is converted, encoded and followed by the sound up to
 * its end, so both tracks grow together. Finish drains the encoders and writes the trailer. It
 * must come once, after the last picture, as the destructor only frees.
 */
#include "tools/movie/MovieWriter.h"

extern "C" {
#include <libavcodec/avcodec.h>
#include <libavformat/avformat.h>
#include <libavutil/opt.h>
#include <libswscale/swscale.h>
}

#include <stdexcept>
#include <string>

namespace content {

namespace {

int Check(int status, const char* what) {
  if (status < 0) throw std::runtime_error(std::string("the movie cannot be written: ") + what);
  return status;
}

}  // namespace

struct MovieWriter::State {
  struct Track {
    AVStream* Stream = nullptr;
    AVCodecContext* Encoder = nullptr;
    AVFrame* Frame = av_frame_alloc();
    int64_t Time = 0;
    ~Track() {
      av_frame_free(&Frame);
      avcodec_free_context(&Encoder);
    }
  };

  AVFormatContext* File = nullptr;
  AVPacket* Packet = av_packet_alloc();
  SwsContext* Scaler = nullptr;
  Track Video, Audio;
  std::vector<float> Sound;

  // Also runs when the constructor throws, since _state exists by then, so members may still be
  // null. The output is closed before its context is freed.
  ~State() {
    av_packet_free(&Packet);
    sws_freeContext(Scaler);
    if (File) avio_closep(&File->pb);
    avformat_free_context(File);
  }

  // The track comes with a bare context that holds only the chosen settings. A context is bound to
  // its codec when it is allocated, so a new one is made and they are copied over.
  void Open(Track& track, AVCodecID kind, const char* speed) {
    const AVCodec* codec = avcodec_find_encoder(kind);
    if (!codec) throw std::runtime_error("the movie cannot be written: a codec is missing");
    AVCodecContext* set = track.Encoder;  // what has been chosen so far
    track.Encoder = avcodec_alloc_context3(codec);
    track.Encoder->width = set->width;
    track.Encoder->height = set->height;
    track.Encoder->time_base = set->time_base;
    track.Encoder->sample_rate = set->sample_rate;
    avcodec_free_context(&set);
    if (codec->type == AVMEDIA_TYPE_VIDEO) {
      track.Encoder->pix_fmt = AV_PIX_FMT_YUV420P;
      track.Encoder->gop_size = 2 * FrameRate;
      av_opt_set(track.Encoder->priv_data, "preset", speed, 0);
      av_opt_set(track.Encoder->priv_data, "crf", "20", 0);
    } else {
      track.Encoder->sample_fmt = AV_SAMPLE_FMT_FLTP;
      track.Encoder->bit_rate = 160000;
      av_channel_layout_default(&track.Encoder->ch_layout, 2);
    }
    // MP4 keeps the codec's parameters in the header of the file. They are complete once the codec
    // is open, so the stream gets its copy after that.
    track.Encoder->flags |= AV_CODEC_FLAG_GLOBAL_HEADER;
    Check(avcodec_open2(track.Encoder, codec, nullptr), "the codec does not start");
    track.Stream = avformat_new_stream(File, nullptr);
    track.Stream->time_base = track.Encoder->time_base;
    Check(avcodec_parameters_from_context(track.Stream->codecpar, track.Encoder), "its parameters");
  }

  // Without a frame what the encoder still holds.
  void Encode(Track& track, AVFrame* frame) {
    Check(avcodec_send_frame(track.Encoder, frame), "a frame is refused");
    while (avcodec_receive_packet(track.Encoder, Packet) >= 0) {
      // Writing the header may have changed the stream's time base, so the times are converted for
      // each packet.
      av_packet_rescale_ts(Packet, track.Encoder->time_base, track.Stream->time_base);
      Packet->stream_index = track.Stream->index;
      Check(av_interleaved_write_frame(File, Packet), "the disk");
    }
  }

  // Time counts samples per channel, and Sound holds two floats for each. With 32000 a second and
  // frames of 1024, the first picture ends at sample 1333, so the frames at 0 and 1024 are sent.
  // Only whole frames go out.
  void AddSound(double until) {
    if (!Audio.Encoder) return;
    size_t size = Audio.Encoder->frame_size;
    while (2 * (Audio.Time + size) <= Sound.size() && Audio.Time < until * Audio.Encoder->sample_rate) {
      // The encoder may still hold the last buffer; then this gives the frame a new one.
      Check(av_frame_make_writable(Audio.Frame), "the memory");
      for (size_t i = 0; i < 2 * size; i++) {
        reinterpret_cast<float*>(Audio.Frame->data[i % 2])[i / 2] = Sound[2 * Audio.Time + i];
      }
      Audio.Frame->pts = Audio.Time;
      Audio.Time += size;
      Encode(Audio, Audio.Frame);
    }
  }
};

MovieWriter::MovieWriter(const std::filesystem::path& file, int width, int height, std::vector<float> sound,
                         int soundRate)
    : _state(std::make_unique<State>()) {
  State& s = *_state;
  av_log_set_level(AV_LOG_ERROR);
  Check(avformat_alloc_output_context2(&s.File, nullptr, "mp4", file.c_str()), "the format");
  s.Video.Encoder = avcodec_alloc_context3(nullptr);
  s.Video.Encoder->width = width;
  s.Video.Encoder->height = height;
  s.Video.Encoder->time_base = {1, FrameRate};
  s.Open(s.Video, AV_CODEC_ID_H264, "fast");
  s.Video.Frame->format = AV_PIX_FMT_YUV420P;
  s.Video.Frame->width = width;
  s.Video.Frame->height = height;
  Check(av_frame_get_buffer(s.Video.Frame, 0), "the memory");
  s.Scaler = sws_getContext(width, height, AV_PIX_FMT_RGBA, width, height, AV_PIX_FMT_YUV420P, SWS_BILINEAR, nullptr,
                            nullptr, nullptr);
  if (!sound.empty()) {
    s.Sound = std::move(sound);
    s.Audio.Encoder = avcodec_alloc_context3(nullptr);
    s.Audio.Encoder->sample_rate = soundRate;
    s.Audio.Encoder->time_base = {1, soundRate};
    s.Open(s.Audio, AV_CODEC_ID_AAC, "");
    s.Audio.Frame->format = AV_SAMPLE_FMT_FLTP;
    // Known only now that the encoder is open.
    s.Audio.Frame->nb_samples = s.Audio.Encoder->frame_size;
    av_channel_layout_default(&s.Audio.Frame->ch_layout, 2);
    Check(av_frame_get_buffer(s.Audio.Frame, 0), "the memory");
  }
  // Opened after the codecs, so that one that fails to start leaves an existing file as it was.
  Check(avio_open(&s.File->pb, file.c_str(), AVIO_FLAG_WRITE), "the file");
  Check(avformat_write_header(s.File, nullptr), "its header");
}

MovieWriter::~MovieWriter() = default;

void MovieWriter::Add(const Picture& frame) {
  State& s = *_state;
  Check(av_frame_make_writable(s.Video.Frame), "the memory");
  const uint8_t* pixels[] = {frame.Data.data()};
  int stride[] = {4 * frame.Width};
  sws_scale(s.Scaler, pixels, stride, 0, frame.Height, s.Video.Frame->data, s.Video.Frame->linesize);
  s.Video.Frame->pts = s.Video.Time++;
  s.Encode(s.Video, s.Video.Frame);
  // Time is already one further, so this is the end of the picture just added.
  s.AddSound(double(s.Video.Time) / FrameRate);
}

void MovieWriter::Finish() {
  State& s = *_state;
  s.Encode(s.Video, nullptr);
  if (s.Audio.Encoder) s.Encode(s.Audio, nullptr);
  Check(av_write_trailer(s.File), "its end");
}

}  // namespace content
