/*
 * Turns a JPEG in memory into RGBA pixels with libjpeg. DecodeJpeg sets up the decoder and frees
 * it, Read makes the calls that can fail, and Fail leaves the library by a jump back into Read.
 * The exception is thrown only after that, from C++ code, so it does not have to pass through the
 * frames of the library.
 */
#include "engine/text/page/Jpeg.h"

#include <csetjmp>
#include <cstdio>

#include <jpeglib.h>

#include <stdexcept>

namespace engine::detail {

namespace {

constexpr unsigned LargestSide = 4096;

// The library reports an error by a call that may not return.
struct Reader {
  jpeg_decompress_struct Decoder{};
  jpeg_error_mgr Errors{};
  std::jmp_buf Failed;
  char Message[JMSG_LENGTH_MAX] = "";
};

// The library expects this not to return. The message is written into the Reader first, as it must
// outlive the decoder.
void Fail(j_common_ptr decoder) {
  auto* reader = static_cast<Reader*>(decoder->client_data);
  decoder->err->format_message(decoder, reader->Message);
  std::longjmp(reader->Failed, 1);
}

// No object with a destructor may live in here.
bool Read(Reader& reader, std::string_view bytes, Picture& picture) {
  jpeg_decompress_struct& decoder = reader.Decoder;
  // The jump from Fail comes back here with 1, so every later error in this function ends as
  // false.
  if (setjmp(reader.Failed)) return false;
  jpeg_mem_src(&decoder, reinterpret_cast<const unsigned char*>(bytes.data()), bytes.size());
  jpeg_read_header(&decoder, true);
  // Checked before the pixels get their memory: 4096 x 4096 at four bytes is already 64 MB.
  if (decoder.image_width > LargestSide || decoder.image_height > LargestSide) {
    std::snprintf(reader.Message, sizeof(reader.Message), "the picture is too large");
    return false;
  }
  decoder.out_color_space = JCS_EXT_RGBA;
  jpeg_start_decompress(&decoder);
  picture.Width = static_cast<int>(decoder.output_width);
  picture.Height = static_cast<int>(decoder.output_height);
  picture.Data.resize(static_cast<size_t>(picture.Width) * picture.Height * 4);
  while (decoder.output_scanline < decoder.output_height) {
    unsigned char* row = &picture.Data[static_cast<size_t>(decoder.output_scanline) * picture.Width * 4];
    jpeg_read_scanlines(&decoder, &row, 1);
  }
  return true;
}

}  // namespace

Picture DecodeJpeg(std::string_view bytes) {
  Reader reader;
  // The error handler has to be in place before the decoder is created, because creating it can
  // report errors too.
  reader.Decoder.err = jpeg_std_error(&reader.Errors);
  reader.Errors.error_exit = Fail;
  reader.Errors.output_message = [](j_common_ptr) {};
  jpeg_create_decompress(&reader.Decoder);
  reader.Decoder.client_data = &reader;
  Picture picture;
  bool isRead = Read(reader, bytes, picture);
  jpeg_destroy_decompress(&reader.Decoder);
  if (!isRead) throw std::runtime_error(reader.Message);
  return picture;
}

}  // namespace engine::detail
