/*
 * Puts files into one string of bytes and takes them out again, refusing bytes whose lengths or
 * names do not fit. WritePack writes the whole table of lengths and names before the first
 * content. ReadPack goes through the bytes once with a Reader whose view shrinks from the front:
 * it sets the content lengths aside while it checks the names, then cuts the contents in the same
 * order. They remain views, so the bytes must outlive the files.
 */
#include "engine/assets/AssetPack.h"

#include <cstdint>
#include <set>

#include "engine/files/ParseError.h"

namespace engine {

namespace {

constexpr uint32_t MagicWord = 0x4b434150;  // "PACK"
constexpr uint32_t Version = 1;

// Takes the number apart from its low end: 258 becomes the bytes 2, 1, 0, 0.
void Append(std::string& bytes, size_t number) {
  for (int shift = 0; shift < 32; shift += 8) bytes += static_cast<char>(number >> shift & 0xff);
}

class Reader {
public:
  explicit Reader(std::string_view bytes) : _bytes(bytes) {}

  std::string_view Take(size_t length) {
    // Must come first: substr would quietly give fewer bytes, and remove_prefix may not go past
    // the end.
    if (length > _bytes.size()) throw ParseError("a pack that ends too early");
    std::string_view taken = _bytes.substr(0, length);
    _bytes.remove_prefix(length);
    return taken;
  }
  uint32_t TakeNumber() {
    uint32_t number = 0;
    int shift = 0;
    // As unsigned char a byte from 0x80 up stays positive; a negative one would set all the higher
    // bits.
    for (unsigned char byte : Take(4)) {
      number |= uint32_t{byte} << shift;
      shift += 8;
    }
    return number;
  }
  size_t Left() const { return _bytes.size(); }

private:
  std::string_view _bytes;
};

bool IsInside(std::string_view name) {
  if (name.empty() || name.front() == '/' || name.back() == '/') return false;
  // The length is given because the second character is a zero, which would otherwise end the set.
  if (name.find_first_of(std::string_view("\\\0", 2)) != name.npos) return false;
  // With a slash at both ends one search finds a folder at the start, in the middle or at the end:
  // "../x" becomes "/../x/". A name such as "a..b" still passes.
  std::string path = "/" + std::string(name) + "/";
  return path.find("/../") == path.npos && path.find("/./") == path.npos && path.find("//") == path.npos;
}

}  // namespace

std::string WritePack(const std::vector<PackedFile>& files) {
  std::string bytes;
  Append(bytes, MagicWord);
  Append(bytes, Version);
  Append(bytes, files.size());
  for (const PackedFile& file : files) {
    Append(bytes, file.Name.size());
    Append(bytes, file.Content.size());
    bytes += file.Name;
  }
  for (const PackedFile& file : files) bytes += file.Content;
  return bytes;
}

std::vector<PackedFile> ReadPack(std::string_view bytes) {
  Reader reader(bytes);
  if (reader.TakeNumber() != MagicWord) throw ParseError("no pack");
  if (reader.TakeNumber() != Version) throw ParseError("a pack of another version");
  uint32_t count = reader.TakeNumber();
  constexpr size_t leastBytes = 9;  // two lengths and a name of one letter
  // Checked before the vectors take their size from it, so that a false count cannot ask for more
  // memory than the pack accounts for. With 20 bytes left, two files are the most.
  if (count > reader.Left() / leastBytes) throw ParseError("a pack with too many files");
  std::vector<PackedFile> files(count);
  std::vector<uint32_t> lengths(count);
  std::set<std::string_view> names;
  for (uint32_t i = 0; i < count; i++) {
    uint32_t nameLength = reader.TakeNumber();
    lengths[i] = reader.TakeNumber();
    std::string_view name = reader.Take(nameLength);
    if (!IsInside(name)) throw ParseError("a pack with a name that leads out of it");
    if (!names.insert(name).second) throw ParseError("a pack with two files of one name");
    files[i].Name = name;
  }
  // Waits until all names are known, because the file "a" may come after "a/b". For "a/b/c" it
  // looks up "a" and "a/b".
  for (std::string_view name : names) {
    for (size_t slash = name.find('/'); slash != name.npos; slash = name.find('/', slash + 1)) {
      if (names.contains(name.substr(0, slash))) throw ParseError("a pack with a file that is a folder too");
    }
  }
  for (uint32_t i = 0; i < count; i++) files[i].Content = reader.Take(lengths[i]);
  if (reader.Left() > 0) throw ParseError("a pack that goes on after its end");
  return files;
}

}  // namespace engine
