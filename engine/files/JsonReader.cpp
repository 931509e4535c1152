/*
 * Reads JSON with simdjson's on-demand parser straight into a value in memory, guided by JsonType
 * tables. ReadJson puts the text in brackets and hands its one item to JsonReader::Read, which
 * picks a method by kind; records, lists and maps come back to Read for what they hold. The parser
 * checks a value only when it is asked for, so what finds no place goes through Skip. Malformed
 * text throws ParseError, while a good value of the wrong kind is passed over. Places are written
 * as the reading goes, so after a throw the value may be half changed.
 */
#include <simdjson.h>

#include <bit>
#include <charconv>
#include <cmath>
#include <cstring>
#include <limits>
#include <memory>

#include "engine/files/DateTime.h"
#include "engine/files/Json.h"
#include "engine/files/JsonType.h"

namespace engine {

namespace {

using detail::JsonKind;
using detail::JsonMember;
using detail::JsonType;
using simdjson::ondemand::json_type;
using Value = simdjson::ondemand::value;

[[noreturn]] void Refuse() { throw ParseError("malformed JSON"); }

// Takes the result of the library, whose errors here mean that the text is malformed.
template <class T>
T Good(simdjson::simdjson_result<T> result) {
  T value;
  if (std::move(result).get(value)) Refuse();
  return value;
}

// The same without moving it.
template <class T>
T& InPlace(simdjson::simdjson_result<T>& result) {
  // The reference handed back points into the result, so the result has to outlive it; being an
  // lvalue parameter, it cannot be a temporary.
  if (result.error()) Refuse();
  T&& value = std::move(result).value_unsafe();
  return value;
}

// Follows the grammar of JSON numbers by taking pieces off the front, with no regard to size:
// 1e400 passes. 01 fails because the zero is taken alone and the 1 is left over.
bool IsNumber(std::string_view token) {
  auto skipDigits = [&] {
    // When digits fill the rest of the token the search gives npos, which min turns into the whole
    // length.
    size_t digits = std::min(token.find_first_not_of("0123456789"), token.size());
    token.remove_prefix(digits);
    return digits > 0;
  };
  auto skip = [&](std::string_view signs) {
    bool isThere = !token.empty() && signs.find(token[0]) != signs.npos;
    if (isThere) token.remove_prefix(1);
    return isThere;
  };
  skip("-");
  if (!skip("0") && !skipDigits()) return false;
  if (skip(".") && !skipDigits()) return false;
  if (skip("eE")) {
    skip("+-");
    if (!skipDigits()) return false;
  }
  // A raw token runs up to the next one, so blanks may follow the number. Anything else, like the
  // x of 1x, is refused.
  return token.find_first_not_of(" \t\r\n") == token.npos;
}

class JsonReader {
public:
  // The casts go by Kind alone, so the place must hold an object of the very type that the table
  // describes. A reactive value has no form of its own in the text: what it wraps is read through
  // Edit.
  void Read(Value& value, const JsonType& type, void* place) {
    switch (type.Kind) {
      case JsonKind::None:
        return ReadAxes(value, *type.Info, place);
      case JsonKind::Bool:
        return ReadBool(value, *static_cast<bool*>(place));
      case JsonKind::Whole:
        return ReadWhole(value, *type.Info, place);
      case JsonKind::Float:
        return ReadFloat(value, *static_cast<float*>(place));
      case JsonKind::Double:
        return ReadDouble(value, *static_cast<double*>(place));
      case JsonKind::Text:
        return ReadText(value, *static_cast<std::string*>(place));
      case JsonKind::DateTime:
        return ReadDateTime(value, *static_cast<DateTime*>(place));
      case JsonKind::Free:
        return ReadFree(value, *static_cast<JsonValue*>(place));
      case JsonKind::Record:
        return ReadRecord(value, type, place);
      case JsonKind::Holder:
        return ReadHeld(value, type, place);
      case JsonKind::Reactive:
        return Read(value, *type.Element, type.Info->Edit(place));
      case JsonKind::List:
        return ReadList(value, type, place);
      case JsonKind::Map:
        return ReadMap(value, type, place);
    }
  }

private:
  // Counts the levels that the text is inside of.
  class Level {
  public:
    explicit Level(JsonReader& reader) : _reader(reader) {
      // When this throws, the destructor does not run and the count stays raised. ReadJson makes a
      // new reader for each text, so the next one starts at zero.
      if (++_reader._levels > detail::MostJsonLevels) throw ParseError("JSON of too many levels");
    }
    ~Level() { _reader._levels--; }

  private:
    JsonReader& _reader;
  };

  // The library does not look at what nobody asks for, but half a text must not pass for a whole one.
  void Skip(Value& value) {
    // The type is told from the first character, so scalars are read in full afterwards: nul
    // counts as null here and is refused below. Arrays and objects go through the ForEach methods,
    // which makes skipped nesting count against the limit too.
    switch (Good(value.type())) {
      case json_type::array:
        return ForEachItem(value, [this](Value& item) { Skip(item); });
      case json_type::object:
        return ForEachMember(value, [this](auto& field, Value& member) {
          Good(field.unescaped_key());
          Skip(member);
        });
      case json_type::string:
        Good(value.get_string());
        return;
      case json_type::boolean:
        Good(value.get_bool());
        return;
      case json_type::null:
        if (!Good(value.is_null())) Refuse();
        return;
      case json_type::number:
        // What no number type holds is a good number all the same.
        if (value.get_double().error() && !IsNumber(value.raw_json_token())) Refuse();
    }
  }

  bool SkipNull(Value& value) {
    // An error counts as no null. The value is then still unread, and the next method to read it
    // can judge it.
    bool isNull = false;
    return !value.is_null().get(isNull) && isNull;
  }

  void ReadBool(Value& value, bool& place) {
    // A failed get leaves the value unread, so Skip can start at its beginning. The other methods
    // that try one type after another rely on the same.
    if (value.get_bool().get(place)) Skip(value);
  }

  // Tries the exact types before double, because a double would lose the last digits of large
  // whole numbers. 2.9 fails the first two and is cut to 2.
  void ReadWhole(Value& value, const TypeInfo& type, void* place) {
    int64_t number;
    uint64_t large;
    double fraction;
    if (!value.get_int64().get(number)) {
      StoreWhole(number, type, place);
    } else if (!value.get_uint64().get(large)) {
      // Only numbers from 2^63 on get here, and only an unsigned type of eight bytes has room for
      // them. Copying into a narrower one would write past its end.
      if (type.Size == sizeof large && !type.IsSigned) std::memcpy(place, &large, sizeof large);
    } else if (!value.get_double().get(fraction)) {
      constexpr double Limit = 1ull << 63;
      // Casting a double that int64 cannot hold is undefined, so the size is checked first; 1e99
      // is dropped here.
      if (std::fabs(fraction) < Limit) StoreWhole(static_cast<int64_t>(fraction), type, place);
    } else {
      Skip(value);
    }
  }

  static void StoreWhole(int64_t number, const TypeInfo& type, void* place) {
    // The value bits of the type: 7 for int8_t, 8 for uint8_t. The cap of 63 is for uint64_t,
    // since shifting by 64 is undefined.
    int bits = std::min<int>(type.Size * 8 - type.IsSigned, 63);
    int64_t above = number >> bits;  // what the type has no room for
    // What is left above must be nothing, or only sign bits in a signed type. For int8_t, 127
    // leaves 0 and -1 leaves -1, so both are stored; 300 leaves 2 and is not.
    if (above != 0 && !(above == -1 && type.IsSigned)) return;
    static_assert(std::endian::native == std::endian::little);
    // The lowest bytes come first in little-endian order, so copying Size bytes takes the part
    // that was just found to fit.
    std::memcpy(place, &number, type.Size);
  }

  void ReadDouble(Value& value, double& place) {
    if (value.get_double().get(place)) Skip(value);
  }

  void ReadFloat(Value& value, float& place) {
    // Kept because from_chars below needs the digits themselves, some of which the double may have
    // rounded away.
    std::string_view token = value.raw_json_token();
    double number;
    if (value.get_double().get(number)) return Skip(value);
    float rounded = static_cast<float>(number);
    // A number that is rounded twice ends on the wrong side when the first rounding led it exactly between two floats.
    constexpr uint64_t Rest = (1 << 29) - 1, Middle = 1 << 28;
    // A double has 29 more fraction bits than a float; when only the highest of them is set, it
    // lies halfway between two floats. 1.00000005960464477539062500001 becomes the double 1 +
    // 2^-24, which would round down to 1, while its digits round up to 1 + 2^-23.
    if ((std::bit_cast<uint64_t>(number) & Rest) == Middle) {
      std::from_chars(token.data(), token.data() + token.size(), rounded);
    }
    // 1e99 is a good double but infinite as a float, so the place keeps its number.
    if (std::isfinite(rounded)) place = rounded;
  }

  // Vectors and colours are rows of floats, each with a letter for its name.
  void ReadAxes(Value& value, const TypeInfo& type, void* place) {
    bool isVector = type.Kind == ValueKind::Vec2 || type.Kind == ValueKind::Vec3 || type.Kind == ValueKind::Vec4;
    if ((!isVector && type.Kind != ValueKind::Color) || Good(value.type()) != json_type::object) return Skip(value);
    // The length cuts the letters to the axes that the type has: 12 bytes make "xyz".
    std::string_view letters(isVector ? "xyzw" : "rgba", type.Size / sizeof(float));
    ForEachMember(value, [&](auto& field, Value& member) {
      std::string_view name = Good(field.unescaped_key());
      // The size is checked because find would also give 0 for an empty name and for "xy".
      size_t axis = name.size() == 1 ? letters.find(name) : letters.npos;
      axis == letters.npos ? Skip(member) : ReadFloat(member, static_cast<float*>(place)[axis]);
    });
  }

  void ReadText(Value& value, std::string& place) {
    std::string_view text;
    auto error = value.get_string().get(text);
    // INCORRECT_TYPE means that the value is no string and may be tried as null. Other errors come
    // from within a string, so the text is malformed.
    if (!error) {
      place.assign(text);
    } else if (error != simdjson::INCORRECT_TYPE) {
      Refuse();  // a wrong escape
    } else if (SkipNull(value)) {
      place.clear();
    } else {
      Skip(value);
    }
  }

  void ReadDateTime(Value& value, DateTime& place) {
    std::string text;
    ReadText(value, text);
    // A text that is no time, such as "never", leaves the old time in place.
    place = DateTime::Parse(text).value_or(place);
  }

  void ReadFree(Value& value, JsonValue& place) {
    int64_t whole;
    double fraction;
    switch (Good(value.type())) {
      case json_type::array: {
        std::vector<JsonValue> items;
        // The reference from emplace_back holds while the item is read, since deeper lists fill
        // vectors of their own.
        ForEachItem(value, [&](Value& item) { ReadFree(item, items.emplace_back()); });
        place = JsonValue::List(std::move(items));
        return;
      }
      case json_type::object: {
        std::vector<JsonValue::Member> members;
        ForEachMember(value, [&](auto field, Value& member) {
          std::string name(Good(field.unescaped_key()));
          ReadFree(member, members.emplace_back(std::move(name), JsonValue()).second);
        });
        place = JsonValue::Object(std::move(members));
        return;
      }
      case json_type::string:
        place = std::string(Good(value.get_string()));
        return;
      case json_type::boolean:
        place = Good(value.get_bool());
        return;
      case json_type::number:
        // Whole numbers stay whole as far as int64_t goes: 9223372036854775808 is one too large
        // and becomes a double. What fits neither, such as 1e400, leaves the place alone.
        if (!value.get_int64().get(whole)) {
          place = whole;
        } else if (!value.get_double().get(fraction)) {
          place = fraction;
        } else {
          Skip(value);
        }
        return;
      case json_type::null:
        Skip(value);
        place = JsonValue();
    }
  }

  void ReadRecord(Value& value, const JsonType& type, void* record) {
    const JsonMember* expected = type.Members.data();
    const JsonMember* end = expected + type.Members.size();
    if (Good(value.type()) != json_type::object) return Skip(value);
    ForEachMember(value, [&](auto& field, Value& member) {
      // Members usually come in the order of their declaration.
      const JsonMember* found = expected;
      bool isExpected = expected != end && field.key().unsafe_is_equal(expected->Name);
      if (!isExpected) found = type.Find(Good(field.unescaped_key()));
      if (!found) return Skip(member);
      // Goes on from the member found, not from the one expected, so a gap in the text costs one
      // search. This may be the end, which is tested before the next use.
      expected = found + 1;
      Read(member, *found->Type, static_cast<char*>(record) + found->Offset);
    });
  }

  void ReadHeld(Value& value, const JsonType& type, void* holder) {
    // Null takes the held value away; a record that is already there is otherwise read over, not
    // replaced.
    if (SkipNull(value)) return type.Info->Reset(holder);
    // Asked before Edit makes the record: it stays absent beside a value of the wrong kind.
    if (type.Element->Kind == JsonKind::Record && Good(value.type()) != json_type::object) return Skip(value);
    Read(value, *type.Element, type.Info->Edit(holder));
  }

  void ReadList(Value& value, const JsonType& type, void* list) {
    json_type kind = Good(value.type());
    // Cleared before reading, so the new items replace the old ones. Other kinds leave the list
    // whole.
    if (kind == json_type::array || kind == json_type::null) type.Info->Clear(list);
    if (kind != json_type::array) return Skip(value);
    ForEachItem(value, [&](Value& item) { Read(item, *type.Element, type.Info->Append(list)); });
  }

  void ReadMap(Value& value, const JsonType& type, void* map) {
    json_type kind = Good(value.type());
    if (kind == json_type::object || kind == json_type::null) type.Info->Clear(map);
    if (kind != json_type::object) return Skip(value);
    ForEachMember(value, [&](auto& field, Value& member) {
      std::string key(Good(field.unescaped_key()));
      Read(member, *type.Element, type.Info->AppendKey(map, std::move(key)));
    });
  }

  // Each item must be read or skipped by f: the iterator would step over an unread one without
  // checking it.
  template <class F>
  void ForEachItem(Value& value, F f) {
    Level level(*this);
    for (auto item : Good(value.get_array())) f(InPlace(item));
  }

  template <class F>
  void ForEachMember(Value& value, F f) {
    Level level(*this);
    for (auto item : Good(value.get_object())) {
      auto& field = InPlace(item);
      f(field, field.value());
    }
  }

  // The brackets that Enclose adds are not counted, because ReadJson walks that outer array
  // itself.
  int _levels = 0;
};

// What the library works in.
struct Workplace {
  // The document points into the parser and the text, so both have to stay unchanged until the
  // reading is over.
  simdjson::ondemand::parser Parser;
  std::unique_ptr<char[]> Text;
  // Counts the padding too, not only the text.
  size_t Capacity = 0;
};

// In brackets every text is a list with one value: single values need no way of their own.
simdjson::padded_string_view Enclose(std::string_view text, Workplace& place) {
  size_t size = text.size() + 2, needed = size + simdjson::SIMDJSON_PADDING;
  // The buffer only grows, so a thread's later texts of the same size or less need no allocation.
  if (place.Capacity < needed) {
    place.Text = std::make_unique_for_overwrite<char[]>(needed);
    place.Capacity = needed;
  }
  char* start = place.Text.get();
  start[0] = '[';
  std::memcpy(start + 1, text.data(), text.size());
  start[size - 1] = ']';
  // simdjson may read this far past the end, so the bytes there must exist; zeroing them also
  // removes what an earlier text left.
  std::memset(start + size, 0, simdjson::SIMDJSON_PADDING);
  return simdjson::padded_string_view(start, size, place.Capacity);
}

}  // namespace

void detail::ReadJson(const TypeInfo& type, void* value, std::string_view text) {
  // 4 MiB. A longer text gets a workplace of its own, freed on return, so that one large text does
  // not hold its memory for the life of the thread.
  constexpr size_t MostKept = 4 << 20;
  thread_local Workplace kept;  // for the next text of the thread
  Workplace once;
  Workplace& place = text.size() > MostKept ? once : kept;

  simdjson::ondemand::document document;
  // This step finds the tokens and already refuses wrong UTF-8 and unclosed strings.
  if (place.Parser.iterate(Enclose(text, place)).get(document)) Refuse();
  JsonReader reader;
  int count = 0;
  for (auto item : Good(document.get_array())) {
    // The text 1,2 has become [1,2], whose second item gives it away.
    if (++count > 1) Refuse();
    reader.Read(InPlace(item), JsonTypeOf(type), value);
  }
  // An empty text has become [] and has no item. A text such as 1],[2 closes the added bracket
  // early, which shows in the parser not standing at the end.
  if (count == 0 || document.current_location().error() != simdjson::OUT_OF_BOUNDS) Refuse();
}

}  // namespace engine
