#pragma once
#include <cstdint>
#include <cstring>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/files/ParseError.h"

// Files that the tools write for the engine: a magic word, a version, then values and counted lists. Numbers lie in
// them as in memory, the lowest byte first.
namespace engine::detail {

struct BinaryFormat {
  const char* Noun;  // for the faults
  std::string_view Magic;
  uint32_t Version;
};

class BinaryWriter {
public:
  explicit BinaryWriter(const BinaryFormat& format) : _bytes(format.Magic) { Value(format.Version); }

  template <class T>
  requires std::is_trivially_copyable_v<T>
  void Value(const T& value) { _bytes.append(reinterpret_cast<const char*>(&value), sizeof(T)); }
  void Count(size_t count) { Value(static_cast<uint32_t>(count)); }
  void Text(const std::string& text) {
    Count(text.size());
    _bytes += text;
  }
  template <class T>
  requires std::is_trivially_copyable_v<T>
  void List(const std::vector<T>& list) {
    Count(list.size());
    _bytes.append(reinterpret_cast<const char*>(list.data()), list.size() * sizeof(T));
  }
  std::string Take() { return std::move(_bytes); }

private:
  std::string _bytes;
};

// Throws ParseError for a file of another kind or version, and where it ends too early or too late.
class BinaryReader {
public:
  BinaryReader(const BinaryFormat& format, std::string_view bytes) : _noun(format.Noun), _rest(bytes) {
    if (Bytes(format.Magic.size()) != format.Magic) throw ParseError("no " + _noun);
    if (uint32_t version = Value<uint32_t>(); version != format.Version) {
      throw ParseError("a " + _noun + " of the unknown version " + std::to_string(version));
    }
  }

  template <class T>
  T Value() {
    T value;
    std::memcpy(&value, Bytes(sizeof(T)).data(), sizeof(T));
    return value;
  }
  // No more than there can be in what is left, so that a wrong count reserves nothing.
  size_t Count(size_t smallest) {
    size_t count = Value<uint32_t>();
    if (count > _rest.size() / smallest) CutOff();
    return count;
  }
  std::string Text() { return std::string(Bytes(Count(1))); }
  template <class T>
  void List(std::vector<T>& list) {
    size_t count = Count(sizeof(T));
    std::string_view bytes = Bytes(count * sizeof(T));
    list.resize(count);
    if (count > 0) std::memcpy(static_cast<void*>(list.data()), bytes.data(), bytes.size());
  }
  void End() const {
    if (!_rest.empty()) throw ParseError("more than a " + _noun);
  }

private:
  [[noreturn]] void CutOff() const { throw ParseError("the " + _noun + " is cut off"); }
  std::string_view Bytes(size_t count) {
    if (count > _rest.size()) CutOff();
    std::string_view bytes = _rest.substr(0, count);
    _rest.remove_prefix(count);
    return bytes;
  }

  std::string _noun;
  std::string_view _rest;
};

}  // namespace engine::detail
