#pragma once
#include <string>
#include <string_view>

#include "engine/files/JsonValue.h"
#include "engine/files/ParseError.h"
#include "engine/reflect/Fields.h"

namespace engine {

enum class Absent { Defaults, LeaveOut };

namespace detail {

std::string WriteJson(const TypeInfo& type, const void* value, Absent absent);
void ReadJson(const TypeInfo& type, void* value, std::string_view text);

}  // namespace detail

// Records as JSON, by their field lists; also lists, single values and JsonValue. Callable on any thread.
namespace Json {

// Members in declaration order without blanks; enumerators are numbers, a DateTime is "yyyy-MM-dd HH:mm:ss". An absent
// record is written as an object of defaults, or not at all with LeaveOut. Vectors, colours and references to engine
// objects have no place in JSON: such members are left out.
template <class T>
std::string Write(const T& value, Absent absent = Absent::Defaults) {
  return detail::WriteJson(TypeOf<T>(), &value, absent);
}

// Sets what the text holds, by exact member name, and keeps the rest. Unknown members are skipped, a value of the wrong
// kind or size for its member is too. A list is replaced, a record is filled further, and `null` empties a text, a list
// and a Rec. Throws ParseError for malformed text: what was read until then stays.
template <class T>
void ReadInto(T& value, std::string_view text) {
  detail::ReadJson(TypeOf<T>(), &value, text);
}

template <class T>
T Read(std::string_view text) {
  T value{};
  ReadInto(value, text);
  return value;
}

}  // namespace Json
}  // namespace engine
