/*
 * Checks the decoder against pictures that the test encodes itself, so no files are needed. One
 * good picture is read back, then cut short by a little, and the rest of the inputs must throw.
 */
#include "engine/text/page/Jpeg.h"

#include <gtest/gtest.h>

#include <cstdio>

#include <jpeglib.h>
#include "engine/testing/ExpectedErrors.h"

namespace engine::detail {
namespace {

// With `bytes` null at the start the library allocates the buffer itself and leaves it to the
// caller, hence the copy and the free.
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
  std::string file = RedPicture(20, 10);
  Picture picture = DecodeJpeg(file);
  EXPECT_EQ(picture.Width, 20);
  EXPECT_EQ(picture.Height, 10);
  ASSERT_EQ(picture.Data.size(), 20 * 10 * 4u);
  // The format is lossy, so red is compared with some room.
  EXPECT_GT(picture.Data[0], 250);
  EXPECT_LT(picture.Data[1], 5);
  // The encoder was given an alpha of 0, but JPEG stores none, and the decoder fills in 255.
  EXPECT_EQ(picture.Data[3], 255);

  EXPECT_EQ(DecodeJpeg(file.substr(0, file.size() - 4)).Width, 20);  // what has arrived is shown
  // Ten bytes end within the header, the empty string has none, and a width of 5000 is over the
  // limit of 4096 for a side.
  for (const std::string& bad : {file.substr(0, 10), std::string(), RedPicture(5000, 1)}) {
    EXPECT_THROW(DecodeJpeg(bad), std::runtime_error);
  }
}

}  // namespace
}  // namespace engine::detail
