#pragma once
#include <cstddef>
#include <string>
#include <string_view>

namespace engine {

inline constexpr size_t InflateLimit = 64 << 20;

// Without header or checksum (RFC 1951).
std::string Deflate(std::string_view bytes);
// Throws ParseError for what is no such data and for more than `limit` bytes.
std::string Inflate(std::string_view bytes, size_t limit = InflateLimit);

}  // namespace engine
