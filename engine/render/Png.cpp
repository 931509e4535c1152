#include "engine/render/Png.h"

#include <png.h>

#include "engine/files/Log.h"

namespace engine::detail {

namespace {

constexpr uint32_t LargestSide = 16384;

png_image Head() {
  png_image image{};
  image.version = PNG_IMAGE_VERSION;
  return image;
}

std::optional<Pixels> Refuse(const std::string& file, std::string_view reason) {
  Log::Error(file + ": " + std::string(reason));
  return {};
}

// A begin that failed has left its reason.
std::optional<Pixels> Read(png_image& image, const std::string& name, int whiteRows = 0) {
  if (PNG_IMAGE_FAILED(image)) return Refuse(name, image.message);
  if (image.width > LargestSide || image.height > LargestSide) {
    png_image_free(&image);
    return Refuse(name, "the picture is too large");
  }
  image.format = PNG_FORMAT_RGBA;
  Pixels pixels{static_cast<int>(image.width), static_cast<int>(image.height) + whiteRows, {}};
  size_t size = PNG_IMAGE_SIZE(image);
  pixels.Data.resize(size + static_cast<size_t>(whiteRows) * image.width * 4);
  std::fill(pixels.Data.begin() + static_cast<ptrdiff_t>(size), pixels.Data.end(), 255);
  if (!png_image_finish_read(&image, nullptr, pixels.Data.data(), 0, nullptr)) return Refuse(name, image.message);
  return pixels;
}

}  // namespace

std::optional<Pixels> ReadPng(const std::string& file, int whiteRows) {
  png_image image = Head();
  png_image_begin_read_from_file(&image, file.c_str());
  return Read(image, file, whiteRows);
}

std::optional<Pixels> DecodePng(std::string_view bytes, const std::string& name) {
  png_image image = Head();
  png_image_begin_read_from_memory(&image, bytes.data(), bytes.size());
  return Read(image, name);
}

bool WritePng(const std::string& file, const Pixels& pixels) {
  std::vector<uint8_t> opaque(static_cast<size_t>(pixels.Width) * pixels.Height * 3);
  for (size_t i = 0; i < opaque.size() / 3; i++) {
    for (int c = 0; c < 3; c++) opaque[i * 3 + c] = pixels.Data[i * 4 + c];
  }
  png_image image = Head();
  image.width = static_cast<uint32_t>(pixels.Width);
  image.height = static_cast<uint32_t>(pixels.Height);
  image.format = PNG_FORMAT_RGB;
  image.flags = PNG_IMAGE_FLAG_FAST;
  if (png_image_write_to_file(&image, file.c_str(), 0, opaque.data(), 0, nullptr)) return true;
  Log::Error(file + ": " + image.message);
  return false;
}

}  // namespace engine::detail
