/*
 * Turns the text fields of a table into the typed members of a record. The constructor of
 * CorvaneMasterReader resolves each header to a field once; Read then walks a row by column number
 * and lets ConvertValue write through the field's type description. The two must see the same
 * column order, since the position in _fields is the only link between them.
 */
#include "game/core/CorvaneMasterBase.h"

#include <algorithm>
#include <cstring>

#include "engine/files/DateTime.h"
#include "engine/math/Numbers.h"
#include "game/core/LogUtility.h"

namespace Corvane::Framework {

namespace {

char Lower(char c) { return c >= 'A' && c <= 'Z' ? static_cast<char>(c + 32) : c; }
char Upper(char c) { return c >= 'a' && c <= 'z' ? static_cast<char>(c - 32) : c; }
bool IsLower(char c) { return c != Upper(c); }
// The four-iterator std::equal also compares lengths, so a name that merely begins with the other
// does not match.
bool IsSameName(std::string_view a, std::string_view b) {
  return std::equal(a.begin(), a.end(), b.begin(), b.end(), [](char x, char y) { return Lower(x) == Lower(y); });
}

// "card_id" → "CardId"; words in capitals stay so.
std::string ToUpperCamelCase(std::string_view source) {
  std::string text;
  for (size_t start = 0; start < source.size();) {
    // Without a further underscore, find gives npos and substr stops at the end of the text.
    std::string word(source.substr(start, source.find('_', start) - start));
    start += word.size() + 1;
    bool isMixed = std::any_of(word.begin(), word.end(), IsLower);
    for (size_t i = 0; i < word.size(); i++) text += i == 0 ? Upper(word[i]) : isMixed ? Lower(word[i]) : word[i];
  }
  return text;
}

// Null when there is none.
const engine::FieldInfo* FindField(const engine::RecordInfo& record, const std::string& header) {
  std::string pascal = ToUpperCamelCase(header);
  // An earlier spelling wins whatever the order of the fields. "SKILL2_id" gives the pascal form
  // "SKILL2Id" and meets _skill2Id at the third try.
  for (const std::string& name : {header, "_" + header, "_" + pascal, pascal}) {
    auto matches = [&](const engine::FieldInfo& field) { return IsSameName(field.Name, name); };
    auto found = std::find_if(record.Fields.begin(), record.Fields.end(), matches);
    // Points into the record's own list, which must outlive the reader that keeps the pointer.
    if (found != record.Fields.end()) return &*found;
  }
  return nullptr;
}

// Only the word counts: " TRUE " is true, while "1" and an empty field are false.
bool ParseBool(std::string_view text) {
  auto isSpace = [](char c) { return c == ' ' || (c >= '\t' && c <= '\r'); };
  while (!text.empty() && isSpace(text.front())) text.remove_prefix(1);
  while (!text.empty() && isSpace(text.back())) text.remove_suffix(1);
  return IsSameName(text, "true");
}

// Thousands may be set off by commas.
float ParseNumber(std::string text) {
  // "1,234.5" becomes "1234.5"; commas go wherever they stand.
  std::erase(text, ',');
  return engine::ParseFloat(text).value_or(0);
}

// A type that no column can hold becomes empty.
void ConvertValue(const engine::TypeInfo& type, const std::string& text, void* value) {
  using engine::ValueKind;
  // Enums and integers of another size must not be written through an int pointer, so they fall to
  // the branches for emptying.
  bool isInt = type.Kind == ValueKind::Int && type.Size == sizeof(int) && !type.Enum;
  if (type.Kind == ValueKind::Text) {
    *static_cast<std::string*>(value) = text;
  } else if (isInt) {
    *static_cast<int*>(value) = engine::ParseInt(text).value_or(0);
  } else if (type.Kind == ValueKind::Float) {
    *static_cast<float*>(value) = ParseNumber(text);
  } else if (type.Kind == ValueKind::Bool) {
    *static_cast<bool*>(value) = ParseBool(text);
  } else if (type.Kind == ValueKind::DateTime) {
    *static_cast<engine::DateTime*>(value) = engine::DateTime::Parse(text).value_or(engine::DateTime::Min);
  } else if (type.Clear) {
    type.Clear(value);
  } else if (type.Reset) {
    type.Reset(value);
  } else if (type.IsPlain) {
    // Zero bytes are written only over plain types, as they would wreck an object that owns
    // memory.
    std::memset(value, 0, type.Size);
  }
}

}  // namespace

CorvaneMasterReader::CorvaneMasterReader(const engine::RecordInfo& record, const std::vector<std::string>& headers,
                                         const std::string& keyHeader) {
  for (const std::string& header : headers) {
    // Null is pushed too, so that an index stays equal to the column number.
    _fields.push_back(FindField(record, header));
    if (_fields.back() || header == keyHeader) continue;
    LogUtility::LogWarning("FieldInfo is null: type=" + std::string(record.Name) + ", header=" + header +
                           " pascal=" + ToUpperCamelCase(header));
  }
}

void CorvaneMasterReader::Read(const std::vector<std::string>& row, void* record) const {
  for (size_t i = 0; i < row.size(); i++) {
    // at() throws on the first surplus field, when the fields before it are already written.
    const engine::FieldInfo* field = _fields.at(i);
    if (field) ConvertValue(*field->Type, row[i], field->In(record));
  }
}

}  // namespace Corvane::Framework
