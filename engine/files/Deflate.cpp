/*
 * Packs and unpacks raw DEFLATE data with libdeflate, which works on whole buffers. Deflate can
 * ask for an upper bound of its output; Inflate has to try growing buffers up to the caller's
 * limit.
 */
#include "engine/files/Deflate.h"

#include <libdeflate.h>

#include <algorithm>
#include <memory>
#include <new>

#include "engine/files/ParseError.h"

namespace engine {

namespace {

constexpr int DefaultLevel = 6;

using Compressor = std::unique_ptr<libdeflate_compressor, decltype(&libdeflate_free_compressor)>;
using Decompressor = std::unique_ptr<libdeflate_decompressor, decltype(&libdeflate_free_decompressor)>;

}  // namespace

std::string Deflate(std::string_view bytes) {
  // A compressor must not serve two threads at once, so each thread keeps its own and reuses it
  // between calls.
  thread_local Compressor compressor(libdeflate_alloc_compressor(DefaultLevel), &libdeflate_free_compressor);
  if (!compressor) throw std::bad_alloc();
  std::string packed(libdeflate_deflate_compress_bound(compressor.get(), bytes.size()), '\0');
  // The bound covers the worst case; the call returns the size really used.
  packed.resize(
      libdeflate_deflate_compress(compressor.get(), bytes.data(), bytes.size(), packed.data(), packed.size()));
  return packed;
}

std::string Inflate(std::string_view bytes, size_t limit) {
  thread_local Decompressor decompressor(libdeflate_alloc_decompressor(), &libdeflate_free_decompressor);
  if (!decompressor) throw std::bad_alloc();
  // The size is not in the data: long lists shrink to a twentieth, and what needs more room is unpacked again.
  size_t room = std::min(std::max<size_t>(bytes.size() * 24, 4096), limit);
  // Every round starts again from the first byte. With 100 packed bytes and a high limit the rooms
  // are 4096, 16384, 65536 and so on.
  while (true) {
    std::string text(room, '\0');
    size_t size = 0;
    auto result =
        libdeflate_deflate_decompress(decompressor.get(), bytes.data(), bytes.size(), text.data(), room, &size);
    if (result == LIBDEFLATE_SUCCESS) {
      text.resize(size);
      return text;
    }
    if (result != LIBDEFLATE_INSUFFICIENT_SPACE) throw ParseError("no deflated data");
    // The last try has exactly the limit as its room, so a text of just that size still succeeds.
    if (room == limit) throw ParseError("the unpacked data are too large");
    room = std::min(room * 4, limit);
  }
}

}  // namespace engine
