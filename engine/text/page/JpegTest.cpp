#include "engine/text/page/Jpeg.h"

#include <gtest/gtest.h>

#include <cstdio>

#include <jpeglib.h>
#include "engine/testing/ExpectedErrors.h"

namespace engine::detail {
namespace {

std::string RedPicture(unsigned width, unsigned height) {
  jpeg_compress_struct encoder{};
  jpeg_error_mgr errors{};
  encoder.err = jpeg_std_error(&errors);
  jpeg_create_compress(&encoder);
  unsigned char* bytes = nullptr;
  unsigned long size = 0;
  jpeg_mem_dest(&encoder, &bytes, &size);
  encoder.image_width = width;
  encoder.image_height = height;
  encoder.input_components = 4;
  encoder.in_color_space = JCS_EXT_RGBA;
  jpeg_set_defaults(&encoder);
  jpeg_start_compress(&encoder, true);
  std::vector<unsigned char> row(width * 4);
  for (size_t i = 0; i < row.size(); i += 4) row[i] = 255;
  for (unsigned char* start = row.data(); encoder.next_scanline < height;) jpeg_write_scanlines(&encoder, &start, 1);
  jpeg_finish_compress(&encoder);
  jpeg_destroy_compress(&encoder);
  std::string picture(reinterpret_cast<char*>(bytes), size);
  std::free(bytes);
  return picture;
}

TEST(Jpeg, ReadsPicturesAndRefusesTheRest) {
  for (auto text : {"head: ", "empty: ", "wide: "}) ExpectError(text);
  std::string picture = RedPicture(20, 10);
  std::optional<Pixels> pixels = DecodeJpeg(picture, "red");
  ASSERT_TRUE(pixels);
  EXPECT_EQ(pixels->Width, 20);
  EXPECT_EQ(pixels->Height, 10);
  ASSERT_EQ(pixels->Data.size(), 20 * 10 * 4u);
  EXPECT_GT(pixels->Data[0], 250);
  EXPECT_LT(pixels->Data[1], 5);
  EXPECT_EQ(pixels->Data[3], 255);

  EXPECT_TRUE(DecodeJpeg(picture.substr(0, picture.size() - 4), "cut off"));  // what has arrived is shown
  EXPECT_FALSE(DecodeJpeg(picture.substr(0, 10), "head"));
  EXPECT_FALSE(DecodeJpeg("", "empty"));
  EXPECT_FALSE(DecodeJpeg(RedPicture(5000, 1), "wide"));
}

}  // namespace
}  // namespace engine::detail
