/*
 * Turns values of enumerations into texts and back by means of one table for each enumeration and
 * kind of text. ENUM_NAMES defines an overload of DescribeEnum and ENUM_LABELS one of
 * DescribeLabels, and each holds its table in a static made at the first call. The templates below
 * pass a value of the enumeration, so the compiler finds the overload in the enumeration's own
 * namespace.
 */
#pragma once
#include <cstdint>
#include <initializer_list>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine {

struct EnumInfo {
  struct Entry {
    // One integer type for all enumerations, so that EnumInfo needs no template; the typed
    // functions cast back.
    int64_t Value;
    std::string Name;
  };
  std::vector<Entry> Entries;

  const std::string& NameOf(int64_t value) const;  // "" for an unknown value
  std::optional<int64_t> Parse(std::string_view name) const;
};

namespace detail {

// The names arrive as the single text that the macro made of its arguments, in the same order as
// the values.
EnumInfo MakeEnum(std::string_view names, const std::vector<int64_t>& values);

template <class E>
EnumInfo MakeEnum(std::string_view names, std::initializer_list<E> values) {
  std::vector<int64_t> numbers;
  for (E value : values) numbers.push_back(static_cast<int64_t>(value));
  return MakeEnum(names, numbers);
}

template <class E>
EnumInfo MakeLabels(std::initializer_list<std::pair<E, const char*>> labels) {
  EnumInfo info;
  for (auto& [value, text] : labels) info.Entries.push_back({static_cast<int64_t>(value), text});
  return info;
}

// Holds only for enumerations with ENUM_NAMES; labels alone do not count. FillType attaches the
// names to a type by it.
template <class E>
concept HasNames = requires(E e) {
  DescribeEnum(e);
};

}  // namespace detail

// ENUM_NAMES(Kind, A, B, …) stands in the namespace of the enumeration, behind it.
#define ENUM_NAMES(KIND, ...)                                                                             \
  inline const ::engine::EnumInfo& DescribeEnum(KIND) {                                                   \
    using enum KIND;                                                                                      \
    static const ::engine::EnumInfo info = ::engine::detail::MakeEnum<KIND>(#__VA_ARGS__, {__VA_ARGS__}); \
    return info;                                                                                          \
  }
// ENUM_LABELS(Kind, {A, "text"}, …): texts other than the names.
#define ENUM_LABELS(KIND, ...)                                                                \
  inline const ::engine::EnumInfo& DescribeLabels(KIND) {                                     \
    using enum KIND;                                                                          \
    static const ::engine::EnumInfo info = ::engine::detail::MakeLabels<KIND>({__VA_ARGS__}); \
    return info;                                                                              \
  }

template <class E>
const std::string& NameOf(E value) {
  return DescribeEnum(value).NameOf(static_cast<int64_t>(value));
}

// E{} merely selects the overload, which ignores its parameter, so the enumeration needs no entry
// for zero. An unknown name gives an empty result instead of some default value.
template <class E>
std::optional<E> ParseEnum(std::string_view name) {
  auto value = DescribeEnum(E{}).Parse(name);
  return value ? std::optional<E>(static_cast<E>(*value)) : std::nullopt;
}

// Follows the order of the table; values that the macro does not list are missing.
template <class E>
std::vector<E> EnumValues() {
  std::vector<E> values;
  for (auto& entry : DescribeEnum(E{}).Entries) values.push_back(static_cast<E>(entry.Value));
  return values;
}

template <class E>
const std::string& LabelOf(E value) {
  return DescribeLabels(value).NameOf(static_cast<int64_t>(value));
}

template <class E>
std::optional<E> ParseLabel(std::string_view label) {
  auto value = DescribeLabels(E{}).Parse(label);
  return value ? std::optional<E>(static_cast<E>(*value)) : std::nullopt;
}

}  // namespace engine
