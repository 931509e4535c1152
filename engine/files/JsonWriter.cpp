/*
 * Turns a described value into JSON text in one pass. WriteJson empties the thread's buffer, and a
 * JsonWriter walks the JsonType tree and the value's memory together, calling itself for what lies
 * inside; free values take a second set of Write overloads through Visit. The buffer's Put methods
 * do not check for room, so Reserve has to come before them. Records, lists and maps put a comma
 * before each element and turn the first one into the opening bracket at the end.
 */
#include <simdjson.h>

#include <algorithm>
#include <charconv>
#include <cmath>
#include <cstring>
#include <memory>
#include <stdexcept>

#include "engine/files/DateTime.h"
#include "engine/files/Hex.h"
#include "engine/files/Json.h"
#include "engine/files/JsonType.h"
#include "engine/text/Utf16.h"

namespace engine {

namespace {

using detail::JsonKind;
using detail::JsonMember;
using detail::JsonType;

// Grows by itself and stays for the next text of the thread.
class JsonBuffer {
public:
  // Must be asked before writing: makes room for that many bytes, and for a number or eight escaped signs behind them.
  void Reserve(size_t count) {
    // The extra 64 bytes let callers put short things after Reserve(0). Eight escaped signs take
    // at most 8 * 6 = 48. An empty buffer has null for both pointers, which counts as no room.
    if (static_cast<size_t>(_limit - _end) < count + BlockSize) Grow(count + BlockSize);
  }
  void Put(char sign) { *_end++ = sign; }
  void Put(std::string_view text) {
    std::memcpy(_end, text.data(), text.size());
    _end += text.size();
  }
  void PutText(std::string_view text);
  template <class T>
  void PutNumber(T value) {
    // Gives the shortest digits that read back as the same value, whatever the locale. It writes
    // no closing zero.
    _end = std::to_chars(_end, _limit, value).ptr;
  }

  size_t Size() const { return _end - _start.get(); }
  char& operator[](size_t place) { return _start[place]; }
  std::string_view Text() const { return {_start.get(), Size()}; }
  void Clear() { _end = _start.get(); }
  void DropIfLarge() {
    // One huge text would otherwise hold its memory as long as the thread lives.
    constexpr ptrdiff_t MostKept = 4 << 20;
    if (_limit - _start.get() > MostKept) *this = JsonBuffer();
  }

private:
  static constexpr size_t BlockSize = 64;

  void Grow(size_t count) {
    // Doubling keeps the copying small over many calls. The first Reserve(0) asks for 128 bytes
    // and gets 4096.
    size_t size = Size(), capacity = std::max<size_t>((size + count) * 2, 4096);
    auto larger = std::make_unique_for_overwrite<char[]>(capacity);
    if (size > 0) std::memcpy(larger.get(), _start.get(), size);
    _start = std::move(larger);
    _end = _start.get() + size;
    _limit = _start.get() + capacity;
  }
  void PutEscaped(char sign);

  std::unique_ptr<char[]> _start;
  char* _end = nullptr;
  char* _limit = nullptr;
};

// Whether one of eight signs is a control sign, a quote or a backslash.
bool NeedsEscape(uint64_t signs) {
  // Tests eight bytes at once: a top bit stays set where a byte was below the limit. 0x0A - 0x20
  // gives 0xEA, which is found; bytes from 0x80 up are masked out by ~signs, so UTF-8 passes. The
  // XOR makes a searched sign zero, and only zero is below one.
  constexpr uint64_t Ones = 0x0101010101010101, Tops = Ones << 7;
  uint64_t quotes = signs ^ Ones * '"', backslashes = signs ^ Ones * '\\';
  return ((signs - Ones * 0x20) & ~signs & Tops) || ((quotes - Ones) & ~quotes & Tops) ||
         ((backslashes - Ones) & ~backslashes & Tops);
}

void JsonBuffer::PutText(std::string_view text) {
  // Holds at the head of each round too: room for the rest of the text, both quotes and the 64
  // bytes. When the text is done, at least 64 bytes are still free.
  Reserve(text.size() + 2);
  Put('"');
  const char* sign = text.data();
  const char* end = sign + text.size();
  while (true) {
    uint64_t signs;
    // Copies blocks of eight while nothing needs escaping. A text of 20 plain signs goes as two
    // blocks and four single signs.
    for (; end - sign >= 8; sign += 8, _end += 8) {
      std::memcpy(&signs, sign, 8);
      if (NeedsEscape(signs)) break;
      std::memcpy(_end, &signs, 8);
    }
    if (sign == end) break;
    // Up to the next block, or the rest of the text.
    for (const char* stop = sign + std::min<size_t>(end - sign, 8); sign < stop; sign++) PutEscaped(*sign);
    // Escapes have eaten from the spare room, so it is filled up again before the next blocks.
    Reserve(end - sign + 2);
  }
  Put('"');
}

void JsonBuffer::PutEscaped(char sign) {
  constexpr std::string_view Short = "\b\t\n\f\r\"\\", Letters = "btnfr\"\\";
  auto code = static_cast<unsigned char>(sign);
  if (code >= 0x20 && sign != '"' && sign != '\\') return Put(sign);
  if (size_t place = Short.find(sign); place != Short.npos) {
    Put('\\');
    return Put(Letters[place]);
  }
  Put("\\u00");
  Put(HexDigits[code >> 4]);
  Put(HexDigits[code & 15]);
}

// What is no UTF-8 would make the whole text unreadable. It stands inside of texts only.
std::string WithoutWrongBytes(std::string_view json) {
  std::string text;
  for (size_t place = 0; place < json.size();) detail::AppendSign(text, detail::NextSign(json, place));
  return text;
}

// Made for one text: a throw leaves its level count raised, so it cannot be used again after that.
class JsonWriter {
public:
  JsonWriter(JsonBuffer& out, Absent absent) : _out(out), _absent(absent) {}

  // The value must be an object of exactly that type, since it is read through casts and offsets.
  // The Reserve covers the constants and numbers below.
  void Write(const JsonType& type, const void* value) {
    _out.Reserve(0);
    switch (type.Kind) {
      case JsonKind::None:
        return _out.Put("null");
      case JsonKind::Bool:
        return _out.Put(As<bool>(value) ? "true" : "false");
      case JsonKind::Whole:
        return WriteWhole(*type.Info, value);
      case JsonKind::Float:
        return WriteFraction(As<float>(value));
      case JsonKind::Double:
        return WriteFraction(As<double>(value));
      case JsonKind::Text:
        return _out.PutText(As<std::string>(value));
      case JsonKind::DateTime:
        // Whole seconds in local time; the text names no zone.
        return _out.PutText(As<DateTime>(value).ToLocal().Format("yyyy-MM-dd HH:mm:ss"));
      case JsonKind::Free:
        return WriteFree(As<JsonValue>(value));
      case JsonKind::Record:
        return WriteRecord(type, value);
      case JsonKind::Holder:
        return WriteHeld(type, value);
      case JsonKind::Reactive:
        return Write(*type.Element, type.Info->Read(value));
      case JsonKind::List:
        return WriteList(type, value);
      case JsonKind::Map:
        return WriteMap(type, value);
    }
  }

private:
  template <class T>
  static const T& As(const void* value) {
    return *static_cast<const T*>(value);
  }

  void WriteWhole(const TypeInfo& type, const void* value) {
    // The value's bytes fill the low end of bits on a little-endian machine. For a signed byte of
    // -2, bits is 0xFE and free is 56; shifting up and back down spreads the sign and gives -2.
    // Unsigned, the same byte gives 254.
    uint64_t bits = 0;
    std::memcpy(&bits, value, type.Size);
    int free = 64 - 8 * type.Size;
    if (type.IsSigned) {
      _out.PutNumber(static_cast<int64_t>(bits << free) >> free);
    } else {
      _out.PutNumber(bits);
    }
  }

  template <class T>
  void WriteFraction(T value) {
    // A float stays a float here, so 0.1f is written as 0.1 and not with the digits of its double.
    _out.PutNumber(std::isfinite(value) ? value : 0);  // JSON knows no others
  }

  void WriteRecord(const JsonType& type, const void* record) {
    size_t start = Open();
    for (const JsonMember& member : type.Members) {
      const void* value = static_cast<const char*>(record) + member.Offset;
      // Only a record can skip what has no place in JSON; in a list it becomes null, which keeps
      // the count.
      if (member.Type->Kind == JsonKind::None || IsLeftOut(*member.Type, value)) continue;
      _out.Reserve(member.Lead.size());
      _out.Put(member.Lead);
      Write(*member.Type, value);
    }
    Close(start, '{', '}');
  }

  bool IsLeftOut(const JsonType& type, const void* value) const {
    return _absent == Absent::LeaveOut && type.Kind == JsonKind::Holder && !type.Info->Read(value);
  }

  // Returns a place and not a pointer, because the buffer may move while the elements are written.
  size_t Open() {
    // Records that hold each other would be written for ever.
    if (++_levels > detail::MostJsonLevels) throw std::length_error("JSON of too many levels");
    return _out.Size();
  }
  // Every element was written with a comma before it; the first one becomes the bracket.
  void Close(size_t start, char open, char close) {
    _levels--;
    _out.Reserve(2);
    // Nothing was written in between, so there is no comma to replace. Otherwise ,"a":1,"b":2
    // becomes {"a":1,"b":2}.
    if (_out.Size() == start) _out.Put(open);
    _out[start] = open;
    _out.Put(close);
  }

  // An absent record is written with its default values. If a record holds its own type as Next,
  // an absent Next gives {"Next":{"Next":null}}: the second time the type is already in _defaults.
  // With LeaveOut, null is still needed where nothing can be skipped, as in a list.
  void WriteHeld(const JsonType& type, const void* holder) {
    if (const void* value = type.Info->Read(holder)) return Write(*type.Element, value);
    bool isInside = std::find(_defaults.begin(), _defaults.end(), &type) != _defaults.end();  // its defaults never end
    if (!type.Info->Empty || _absent == Absent::LeaveOut || isInside) return _out.Put("null");
    _defaults.push_back(&type);
    Write(*type.Element, type.Info->Empty());
    _defaults.pop_back();
  }

  void WriteList(const JsonType& type, const void* list) {
    size_t start = Open(), count = type.Info->Count(list);
    for (size_t i = 0; i < count; i++) {
      WriteComma();
      Write(*type.Element, type.Info->At(const_cast<void*>(list), i));
    }
    Close(start, '[', ']');
  }

  void WriteMap(const JsonType& type, const void* map) {
    // ForEach takes a plain function, which cannot capture, so the writer and the element type
    // travel through the pointer.
    struct Context {
      JsonWriter& Writer;
      const JsonType& Element;
    } context{*this, *type.Element};
    size_t start = Open();
    type.Info->ForEach(map, &context, [](void* c, const std::string& key, const void* value) {
      auto& [writer, element] = *static_cast<Context*>(c);
      writer.WriteKey(key);
      writer.Write(element, value);
    });
    Close(start, '{', '}');
  }

  void WriteKey(std::string_view key) {
    WriteComma();
    _out.PutText(key);
    // PutText has left room for it.
    _out.Put(':');
  }

  // One overload for each alternative of JsonValue. WriteFree reserves the room for the short
  // ones.
  void Write(std::monostate) { _out.Put("null"); }
  void Write(bool value) { _out.Put(value ? "true" : "false"); }
  void Write(int64_t value) { _out.PutNumber(value); }
  void Write(double value) { WriteFraction(value); }
  void Write(const std::string& text) { _out.PutText(text); }
  void Write(const std::vector<JsonValue>& items) {
    size_t start = Open();
    for (const JsonValue& item : items) {
      WriteComma();
      WriteFree(item);
    }
    Close(start, '[', ']');
  }
  void Write(const std::vector<JsonValue::Member>& members) {
    size_t start = Open();
    for (auto& [name, value] : members) {
      WriteKey(name);
      WriteFree(value);
    }
    Close(start, '{', '}');
  }
  // Absent has no say here: null members of a free value are written.
  void WriteFree(const JsonValue& value) {
    _out.Reserve(0);
    value.Visit([this](const auto& content) { Write(content); });
  }

  void WriteComma() {
    _out.Reserve(1);
    _out.Put(',');
  }

  JsonBuffer& _out;
  Absent _absent;
  // Brackets that are open now, of records, lists and maps alike.
  int _levels = 0;
  std::vector<const JsonType*> _defaults;  // of absent records that are being written
};

}  // namespace

std::string detail::WriteJson(const TypeInfo& type, const void* value, Absent absent) {
  thread_local JsonBuffer buffer;
  // An exception may have left half a text from the last call.
  buffer.Clear();
  JsonWriter(buffer, absent).Write(JsonTypeOf(type), value);
  // Copied out first, since DropIfLarge may free what the view points to.
  std::string text(buffer.Text());
  buffer.DropIfLarge();
  if (!simdjson::validate_utf8(text)) text = WithoutWrongBytes(text);
  return text;
}

}  // namespace engine
