#include "engine/layout/ValueText.h"

#include <charconv>
#include <cmath>
#include <cstring>

#include "engine/files/DateTime.h"
#include "engine/math/Curve.h"
#include "engine/math/Gradient.h"

namespace engine::detail {

namespace {

constinit std::optional<Color> (*findColor)(std::string_view) = ParseColor;

std::string_view Trim(std::string_view text) {
  size_t from = text.find_first_not_of(" \t\n\r");
  return from == text.npos ? "" : text.substr(from, text.find_last_not_of(" \t\n\r") - from + 1);
}

template <class N>
bool ParseNumber(std::string_view text, N& number) {
  text = Trim(text);
  if (text.starts_with('+')) text.remove_prefix(1);
  N read{};
  auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), read);
  // Infinity stays: as a slope it makes a step of a curve.
  if (error != std::errc() || end != text.data() + text.size() || std::isnan(read)) return false;
  number = read;
  return true;
}

bool WriteInt(const TypeInfo& type, void* value, std::string_view text) {
  int64_t number = 0;
  if (auto named = type.Enum ? type.Enum->Parse(Trim(text)) : std::nullopt) {
    number = *named;
  } else if (!ParseNumber(text, number)) {
    return false;
  }
  int unused = 64 - static_cast<int>(type.Size) * 8;
  int64_t kept = type.IsSigned ? number << unused >> unused
                               : static_cast<int64_t>(static_cast<uint64_t>(number) << unused >> unused);
  if (kept != number) return false;
  std::memcpy(value, &number, type.Size);  // little-endian
  return true;
}

std::string Unescape(std::string_view text) {
  std::string plain;
  for (size_t i = 0; i < text.size(); i++) {
    bool isEscape = text[i] == '\\' && i + 1 < text.size() && (text[i + 1] == 'n' || text[i + 1] == '\\');
    plain += !isEscape ? text[i] : text[++i] == 'n' ? '\n' : '\\';
  }
  return plain;
}

// Calls take(entry) for each "a b c" between semicolons until one is refused.
template <class F>
bool ForEachEntry(std::string_view text, F take) {
  while (!text.empty()) {
    size_t end = std::min(text.find(';'), text.size());
    std::string_view entry = Trim(text.substr(0, end));
    if (!entry.empty() && !take(entry)) return false;
    text.remove_prefix(std::min(end + 1, text.size()));
  }
  return true;
}

// "time value [in out]; …"; without slopes the curve is smooth there.
bool ReadCurve(Curve& curve, std::string_view text) {
  curve = {};
  return ForEachEntry(text, [&](std::string_view entry) {
    std::vector<float> key = ParseNumbers(entry);
    if (key.size() == 2) curve.AddKey(key[0], key[1]);
    if (key.size() == 4) curve.AddKey({key[0], key[1], key[2], key[3]});
    return key.size() == 2 || key.size() == 4;
  });
}

// "time colour; …"
bool ReadGradient(Gradient& gradient, std::string_view text) {
  std::vector<Gradient::Key> keys;
  bool isGood = ForEachEntry(text, [&](std::string_view entry) {
    size_t blank = std::min(entry.find(' '), entry.size());
    Gradient::Key& key = keys.emplace_back();
    auto color = findColor(Trim(entry.substr(blank)));
    if (color) key.Color = *color;
    return color && ParseNumber(entry.substr(0, blank), key.Time);
  });
  if (isGood) gradient = Gradient(keys);
  return isGood;
}

template <class V, size_t N>
bool WriteNumbers(void* value, std::string_view text) {
  std::vector<float> numbers = ParseNumbers(text);
  static_assert(sizeof(V) == N * sizeof(float));
  if (numbers.size() != N) return false;
  std::memcpy(value, numbers.data(), sizeof(V));
  return true;
}

}  // namespace

ColorFinder::ColorFinder(std::optional<Color> (*find)(std::string_view)) { findColor = find; }

std::vector<float> ParseNumbers(std::string_view text) {
  std::vector<float> numbers;
  while (true) {
    size_t from = text.find_first_not_of(" ,\t\n\r");
    if (from == text.npos) return numbers;
    size_t to = std::min(text.find_first_of(" ,\t\n\r", from), text.size());
    float number;
    if (!ParseNumber(text.substr(from, to - from), number)) return {};
    numbers.push_back(number);
    text.remove_prefix(to);
  }
}

bool ParseValue(const TypeInfo& type, void* value, std::string_view text) {
  if (type.FromText) return type.FromText(value, text);
  switch (type.Kind) {
    case ValueKind::Bool: {
      std::string_view word = Trim(text);
      bool isTrue = word == "true" || word == "1";
      *static_cast<bool*>(value) = isTrue;
      return isTrue || word == "false" || word == "0";
    }
    case ValueKind::Int:
      return WriteInt(type, value, text);
    case ValueKind::Float:
      return ParseNumber(text, *static_cast<float*>(value));
    case ValueKind::Double:
      return ParseNumber(text, *static_cast<double*>(value));
    case ValueKind::Text:
      *static_cast<std::string*>(value) = Unescape(text);
      return true;
    case ValueKind::Vec2:
      return WriteNumbers<Vec2, 2>(value, text);
    case ValueKind::Vec3:
      return WriteNumbers<Vec3, 3>(value, text);
    case ValueKind::Vec4:
      return WriteNumbers<Vec4, 4>(value, text);
    case ValueKind::Rect:
      return WriteNumbers<Rect, 4>(value, text);
    case ValueKind::Quat: {
      std::vector<float> degrees = ParseNumbers(text);
      if (degrees.size() != 3) return false;
      *static_cast<Quat*>(value) = Quat::FromEuler(degrees[0], degrees[1], degrees[2]);
      return true;
    }
    case ValueKind::Color: {
      auto color = findColor(Trim(text));
      if (color) *static_cast<Color*>(value) = *color;
      return color.has_value();
    }
    case ValueKind::Curve:
      return ReadCurve(*static_cast<Curve*>(value), text);
    case ValueKind::Gradient:
      return ReadGradient(*static_cast<Gradient*>(value), text);
    case ValueKind::DateTime: {
      auto time = DateTime::Parse(text);
      if (time) *static_cast<DateTime*>(value) = *time;
      return time.has_value();
    }
    case ValueKind::Optional:
    case ValueKind::Reactive:
      return ParseValue(type.Element(), type.Edit(value), text);
    default:
      return false;
  }
}

}  // namespace engine::detail
