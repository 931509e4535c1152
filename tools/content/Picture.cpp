#include "tools/content/Picture.h"

#include <png.h>

#include <algorithm>
#include <cstring>
#include <stdexcept>

namespace content {

Picture ReadPng(const std::filesystem::path& path) {
  png_image image{};
  image.version = PNG_IMAGE_VERSION;
  if (!png_image_begin_read_from_file(&image, path.c_str())) throw std::runtime_error(image.message);
  image.format = PNG_FORMAT_RGBA;
  Picture picture(static_cast<int>(image.width), static_cast<int>(image.height));
  if (!png_image_finish_read(&image, nullptr, picture.Pixels.data(), 0, nullptr)) {
    throw std::runtime_error(image.message);
  }
  return picture;
}

static void WritePng(const std::filesystem::path& path, const Picture& picture, png_uint_32 flags) {
  png_image image{};
  image.flags = flags;
  image.version = PNG_IMAGE_VERSION;
  image.width = picture.Width;
  image.height = picture.Height;
  image.format = PNG_FORMAT_RGBA;
  if (!png_image_write_to_file(&image, path.c_str(), 0, picture.Pixels.data(), 0, nullptr)) {
    throw std::runtime_error(path.string() + ": " + image.message);
  }
}

void WritePng(const std::filesystem::path& path, const Picture& picture) { WritePng(path, picture, 0); }
void WriteQuickPng(const std::filesystem::path& path, const Picture& picture) {
  WritePng(path, picture, PNG_IMAGE_FLAG_FAST);
}

std::pair<int, int> SizeOfPng(const std::filesystem::path& path) {
  png_image image{};
  image.version = PNG_IMAGE_VERSION;
  if (!png_image_begin_read_from_file(&image, path.c_str())) throw std::runtime_error(image.message);
  std::pair<int, int> size(image.width, image.height);
  png_image_free(&image);
  return size;
}

void SpreadColors(Picture& picture) {
  constexpr int reach = 4;  // pixels; the smallest scale on screen mixes no more
  std::vector<uint8_t> isColored(size_t(picture.Width) * picture.Height);
  for (size_t i = 0; i < isColored.size(); i++) isColored[i] = picture.Pixels[4 * i + 3] > 0;
  for (int step = 0; step < reach; step++) {
    std::vector<uint8_t> before = isColored;
    for (int y = 0; y < picture.Height; y++) {
      for (int x = 0; x < picture.Width; x++) {
        if (before[size_t(y) * picture.Width + x]) continue;
        int sum[3] = {}, count = 0;
        for (int v = std::max(0, y - 1); v <= std::min(picture.Height - 1, y + 1); v++) {
          for (int u = std::max(0, x - 1); u <= std::min(picture.Width - 1, x + 1); u++) {
            if (!before[size_t(v) * picture.Width + u]) continue;
            for (int c = 0; c < 3; c++) sum[c] += picture.At(u, v)[c];
            count++;
          }
        }
        if (count == 0) continue;
        for (int c = 0; c < 3; c++) picture.At(x, y)[c] = static_cast<uint8_t>(sum[c] / count);
        isColored[size_t(y) * picture.Width + x] = 1;
      }
    }
  }
}

void Place(const Picture& picture, Picture& page, int x, int y, int padding) {
  for (int row = -padding; row < picture.Height + padding; row++) {
    for (int column = -padding; column < picture.Width + padding; column++) {
      const uint8_t* source =
          picture.At(std::clamp(column, 0, picture.Width - 1), std::clamp(row, 0, picture.Height - 1));
      std::memcpy(page.At(x + column, y + row), source, 4);
    }
  }
}

}  // namespace content
