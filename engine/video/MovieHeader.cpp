/*
 * Finds the length, frame count and frame rate of an MP4 file by walking its nested boxes.
 * Top-level boxes are reached through `read`, 16 bytes a head, until the movie box turns up; that
 * one is copied into memory and the rest works on views into the copy. Damaged sizes end a search
 * instead of throwing, and numbers behind the end read as 0, so ParseError comes from just two
 * places: no movie box, or no usable length.
 */
#include "engine/video/MovieHeader.h"

#include <optional>
#include <string_view>

#include "engine/files/ParseError.h"

namespace engine::detail {

namespace {

constexpr uint64_t LargestHeader = 64 << 20;
constexpr int MostTopBoxes = 10000;
constexpr double LongestMovie = 24 * 3600;

// Big-endian; 0 behind the end.
uint64_t NumberAt(std::string_view bytes, size_t place, int size) {
  if (place + size > bytes.size()) return 0;
  uint64_t number = 0;
  for (int i = 0; i < size; i++) number = number << 8 | static_cast<uint8_t>(bytes[place + i]);
  return number;
}

struct BoxHead {
  uint64_t Size;  // with this head
  size_t HeadSize;
  std::string Type;
};

// A size of 1 means that the real one follows as 8 bytes, which makes the head 16 bytes long.
// Sizes below the head are refused, so callers can subtract HeadSize without wrapping and move
// forward with each box.
std::optional<BoxHead> ReadHead(std::string_view bytes, uint64_t rest) {
  if (bytes.size() < 8) return {};
  BoxHead head{NumberAt(bytes, 0, 4), 8, std::string(bytes.substr(4, 4))};
  if (head.Size == 1) {
    head.Size = NumberAt(bytes, 8, 8);
    head.HeadSize = 16;
  } else if (head.Size == 0) {
    head.Size = rest;  // the last box
  }
  if (head.Size < head.HeadSize || head.Size > rest) return {};
  return head;
}

// The contents of the next box of that type, none when there is no more. `bytes` goes on behind it.
std::optional<std::string_view> NextBox(std::string_view& bytes, std::string_view type) {
  while (auto head = ReadHead(bytes, bytes.size())) {
    std::string_view content = bytes.substr(head->HeadSize, head->Size - head->HeadSize);
    bytes.remove_prefix(head->Size);
    if (head->Type == type) return content;
  }
  return {};
}

std::string_view Box(std::string_view bytes, std::string_view type) { return NextBox(bytes, type).value_or(""); }

std::string FindMovieBox(const ReadAt& read) {
  uint64_t place = 0;
  for (int i = 0; i < MostTopBoxes; i++) {
    // The limit keeps `place += head->Size` from overflowing.
    auto head = ReadHead(read(place, 16), UINT64_MAX - place);
    if (!head) break;
    if (head->Type == "moov") {
      return read(place + head->HeadSize, std::min(head->Size - head->HeadSize, LargestHeader));
    }
    place += head->Size;
  }
  throw ParseError("no movie file");
}

// Of a box that begins as "mvhd" and "mdhd" do: version, two dates, units a second, length.
double LengthIn(std::string_view box) {
  // Version 1 has 8-byte dates: 4 + 8 + 8 puts the units at 20. Otherwise it is 4 + 4 + 4 = 12.
  bool isLong = NumberAt(box, 0, 1) == 1;
  uint64_t unitsPerSecond = NumberAt(box, isLong ? 20 : 12, 4);
  uint64_t units = NumberAt(box, isLong ? 24 : 16, isLong ? 8 : 4);
  return unitsPerSecond == 0 ? 0 : static_cast<double>(units) / unitsPerSecond;
}

bool IsVideo(std::string_view handler) { return handler.size() >= 12 && handler.substr(8, 4) == "vide"; }

}  // namespace

MovieHeader ReadMovieHeader(const ReadAt& read) {
  std::string movie = FindMovieBox(read);
  MovieHeader header;
  header.Length = LengthIn(Box(movie, "mvhd"));
  // A missing "mvhd" ends here too, as its numbers read as 0.
  if (!(header.Length > 0 && header.Length <= LongestMovie)) throw ParseError("a movie without length");
  std::string_view rest = movie;
  while (auto track = NextBox(rest, "trak")) {
    std::string_view media = Box(*track, "mdia");
    if (!IsVideo(Box(media, "hdlr"))) continue;
    double length = LengthIn(Box(media, "mdhd"));
    header.FrameCount = NumberAt(Box(Box(Box(media, "minf"), "stbl"), "stsz"), 8, 4);
    // 60 frames in 2 seconds give 30. Only the first video track counts.
    if (length > 0) header.FrameRate = static_cast<float>(header.FrameCount / length);
    break;
  }
  return header;
}

}  // namespace engine::detail
