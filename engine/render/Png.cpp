/*
 * Reads and writes PNG files as rows of four bytes a pixel. DecodePng first tries QuickReader,
 * which finds the parts of the file, unpacks them with libdeflate and undoes the line filters;
 * whenever that gives nothing, libpng reads the same bytes from the start and throws with its
 * reason if it fails too. White rows asked for by the caller are added below the picture on both
 * ways. The three writers share Write and differ in format and speed.
 */
#include "engine/render/Png.h"

#include <libdeflate.h>
#include <png.h>

#include <algorithm>
#include <cstring>
#include <memory>
#include <optional>
#include <stdexcept>

#include "engine/files/Files.h"

namespace engine::detail {

namespace {

// Holds the pixels of a file to 4 · 16384 · 16384 bytes, 1 GiB, before a header's numbers lead to
// an allocation.
constexpr uint32_t LargestSide = 16384;

png_image Head() {
  png_image image{};
  image.version = PNG_IMAGE_VERSION;
  return image;
}

// A begin that failed has left its reason.
void RequireSound(png_image& image) {
  if (PNG_IMAGE_FAILED(image)) throw std::runtime_error(image.message);
  if (image.width <= LargestSide && image.height <= LargestSide) return;
  // A begin that went well leaves the library holding memory until a finish or a free, and no
  // finish follows here.
  png_image_free(&image);
  throw std::runtime_error("the picture is too large");
}

void Write(const std::string& file, const Picture& picture, const std::vector<uint8_t>& data, png_uint_32 format,
           png_uint_32 flags) {
  png_image image = Head();
  image.width = static_cast<uint32_t>(picture.Width);
  image.height = static_cast<uint32_t>(picture.Height);
  image.format = format;
  image.flags = flags;
  if (!png_image_write_to_file(&image, file.c_str(), 0, data.data(), 0, nullptr)) {
    throw std::runtime_error(file + ": " + image.message);
  }
}

// Height must already count the white rows. The resize also cuts what QuickReader needed beyond
// the pixels: 3 lines of 2 pixels unpack to 27 bytes, of which 24 stay.
void FillWhite(Picture& picture, int rows) {
  size_t row = size_t{4} * picture.Width;
  picture.Data.resize(row * picture.Height);
  std::fill(picture.Data.end() - static_cast<ptrdiff_t>(row * rows), picture.Data.end(), 255);
}

// Pictures of the usual form, several times as quick as the library, which takes all others and those with a fault.
class QuickReader {
public:
  // Nothing when it is not one for this reader.
  static std::optional<Picture> Read(std::string_view bytes, int whiteRows) {
    QuickReader reader;
    if (!reader.FindParts(bytes)) return {};
    // The lines, each with a byte for its filter before it, are restored in their own place: fresh memory costs more
    // time than all else here.
    size_t row = size_t{4} * reader._width, size = (row + 1) * reader._height;
    Picture picture{static_cast<int>(reader._width), static_cast<int>(reader._height) + whiteRows, {}};
    picture.Data.resize(std::max(size, row * picture.Height));
    std::unique_ptr<libdeflate_decompressor, void (*)(libdeflate_decompressor*)> inflater(
        libdeflate_alloc_decompressor(), libdeflate_free_decompressor);
    std::string_view packed = reader._packed;
    // Without a place for the real length, libdeflate accepts only data that unpacks to exactly
    // `size`, so each line below has its bytes.
    if (!inflater || libdeflate_zlib_decompress(inflater.get(), packed.data(), packed.size(), picture.Data.data(), size,
                                                nullptr) != LIBDEFLATE_SUCCESS) {
      return {};
    }
    const std::vector<uint8_t> nothing(row);
    const uint8_t* above = nothing.data();
    for (uint32_t y = 0; y < reader._height; y++) {
      const uint8_t* line = &picture.Data[y * (row + 1)];
      uint8_t* to = &picture.Data[y * row];
      if (!Restore(*line, line + 1, above, to, row)) return {};
      above = to;
    }
    FillWhite(picture, whiteRows);
    return picture;
  }

private:
  static uint32_t NumberAt(std::string_view bytes, size_t place) {
    uint32_t number = 0;
    for (size_t i = 0; i < 4; i++) number = number << 8 | static_cast<uint8_t>(bytes[place + i]);
    return number;
  }

  bool FindParts(std::string_view bytes) {
    constexpr std::string_view start("\x89PNG\r\n\x1a\n\0\0\0\rIHDR", 16), form("\x08\x06\0\0\0", 5);
    constexpr size_t afterHead = 33, frame = 12;  // bytes; around the content of each part
    // The length is tested before `substr`, which throws when it begins past the end.
    if (!bytes.starts_with(start) || bytes.size() < afterHead || bytes.substr(24, 5) != form) return false;
    _width = NumberAt(bytes, 16);
    _height = NumberAt(bytes, 20);
    if (_width < 1 || _height < 1 || _width > LargestSide || _height > LargestSide) return false;
    int count = 0;
    bool isPlain = false, hasColors = false;  // in the usual colours; in some that are described
    for (size_t place = afterHead; place + frame <= bytes.size();) {
      size_t length = NumberAt(bytes, place);
      std::string_view kind = bytes.substr(place + 4, 4);
      // Compared by subtraction, which the loop's condition keeps from going below 0; the part
      // then ends within the bytes.
      if (length > bytes.size() - place - frame) return false;
      // Colours described by gAMA or iCCP without sRGB are left to the library, as this reader
      // does not convert them.
      if (kind == "IEND") return count > 0 && (isPlain || !hasColors);
      if (kind == "sRGB") isPlain = true;
      if (kind == "gAMA" || kind == "iCCP") hasColors = true;
      if (kind == "IDAT") {
        std::string_view content = bytes.substr(place + 8, length);
        // A single part is used where it lies, without a copy. From the second on they are joined:
        // A, then A + B, then A + B + C. The view is taken anew each time, because the string may
        // move as it grows.
        if (count++ > 0) {
          if (count == 2) _joined = _packed;
          _joined += content;
        }
        _packed = count > 1 ? std::string_view(_joined) : content;
      }
      place += frame + length;
    }
    return false;
  }

  // The four channels of a pixel.
  using Channels = int16_t __attribute__((vector_size(8)));
  using Bytes = uint8_t __attribute__((vector_size(4)));

  // `guess` tells a pixel from its neighbours on the left, above, and above on the left. Lines hold the rest.
  template <class F>
  static void Restore(const uint8_t* from, const uint8_t* above, uint8_t* to, size_t size, F guess) {
    auto load = [](const uint8_t* pixel) {
      Bytes bytes;
      std::memcpy(&bytes, pixel, sizeof(bytes));
      return __builtin_convertvector(bytes, Channels);
    };
    Channels left{}, corner{};
    for (size_t i = 0; i < size; i += 4) {
      Channels up = load(above + i);
      // Filters count modulo 256: 200 + 100 = 300 becomes 44.
      left = (load(from + i) + guess(left, up, corner)) & 255;
      corner = up;
      auto bytes = __builtin_convertvector(left, Bytes);
      std::memcpy(to + i, &bytes, sizeof(bytes));
    }
  }

  // The Paeth choice of PNG, for four channels at once: the neighbour nearest to left + up -
  // corner, with ties going to left, then up. For left 10, up 20 and corner 12 the aim is 18; the
  // distances are 8, 2 and 6, so up is taken.
  static Channels Nearest(Channels left, Channels up, Channels corner) {
    auto size = [](Channels x) { return x < 0 ? -x : x; };
    Channels toLeft = size(up - corner), toUp = size(left - corner), toCorner = size(left + up - corner - corner);
    Channels upOrCorner = toUp <= toCorner ? up : corner;
    return ((toLeft <= toUp) & (toLeft <= toCorner)) ? left : upOrCorner;
  }

  static bool Restore(int filter, const uint8_t* from, const uint8_t* above, uint8_t* to, size_t size) {
    switch (filter) {
      case 0:
        // Source and target overlap, which `memcpy` does not allow.
        std::memmove(to, from, size);
        return true;
      case 1:
        Restore(from, above, to, size, [](Channels left, Channels, Channels) { return left; });
        return true;
      case 2:
        for (size_t i = 0; i < size; i++) to[i] = static_cast<uint8_t>(from[i] + above[i]);
        return true;
      case 3:
        // The sum can reach 510, which the 16-bit channels hold; in bytes it would wrap before it
        // is halved.
        Restore(from, above, to, size, [](Channels left, Channels up, Channels) { return (left + up) >> 1; });
        return true;
      case 4:
        Restore(from, above, to, size, Nearest);
        return true;
      default:
        return false;
    }
  }

  uint32_t _width = 0, _height = 0;
  std::string_view _packed;
  std::string _joined;  // of several parts
};

}  // namespace

Picture ReadPng(const std::string& file, int whiteRows) {
  std::optional<std::string> bytes = ReadBytes(file);
  if (!bytes) throw std::runtime_error("cannot be read");
  return DecodePng(*bytes, whiteRows);
}

std::pair<int, int> SizeOfPng(const std::string& file) {
  png_image image = Head();
  png_image_begin_read_from_file(&image, file.c_str());
  RequireSound(image);
  std::pair<int, int> size(image.width, image.height);
  png_image_free(&image);
  return size;
}

Picture DecodePng(std::string_view bytes, int whiteRows) {
  if (std::optional<Picture> picture = QuickReader::Read(bytes, whiteRows)) return std::move(*picture);
  png_image image = Head();
  png_image_begin_read_from_memory(&image, bytes.data(), bytes.size());
  RequireSound(image);
  image.format = PNG_FORMAT_RGBA;
  Picture picture{static_cast<int>(image.width), static_cast<int>(image.height) + whiteRows, {}};
  // Gives the buffer its full size before the library writes into it; the white rows lie behind
  // the part it fills.
  FillWhite(picture, whiteRows);
  if (!png_image_finish_read(&image, nullptr, picture.Data.data(), 0, nullptr)) throw std::runtime_error(image.message);
  return picture;
}

void WritePng(const std::string& file, const Picture& picture) {
  Write(file, picture, picture.Data, PNG_FORMAT_RGBA, 0);
}

void WriteQuickPng(const std::string& file, const Picture& picture) {
  Write(file, picture, picture.Data, PNG_FORMAT_RGBA, PNG_IMAGE_FLAG_FAST);
}

void WriteOpaquePng(const std::string& file, const Picture& picture) {
  // Alpha is dropped, not blended: a clear pixel shows whatever colour it holds.
  std::vector<uint8_t> opaque(static_cast<size_t>(picture.Width) * picture.Height * 3);
  for (size_t i = 0; i < opaque.size() / 3; i++) {
    for (int c = 0; c < 3; c++) opaque[i * 3 + c] = picture.Data[i * 4 + c];
  }
  Write(file, picture, opaque, PNG_FORMAT_RGB, PNG_IMAGE_FLAG_FAST);
}

}  // namespace engine::detail
