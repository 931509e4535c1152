/*
 * Flattens the JSON of a record into form fields: Ids with the items 7 and 8 becomes "Ids[0]" and
 * "Ids[1]", while a nested record stays one field of JSON.
 */
#include "game/net/ISerializer.h"

#include <algorithm>

namespace Corvane::Framework {

namespace {

using engine::JsonValue;

// Text goes in without the quotes that JSON would put around it.
std::string TextOf(const JsonValue& value) { return value.IsText() ? value.AsText() : engine::Json::Write(value); }

bool IsListOfPlainValues(const JsonValue& value) {
  auto isPlain = [](const JsonValue& item) { return item.IsText() || item.IsNumber(); };
  // all_of is true for an empty list, so such a list counts as plain and leaves no field.
  return value.IsList() && std::all_of(value.Items().begin(), value.Items().end(), isPlain);
}

}  // namespace

FormData ISerializer::MakeForm(std::string_view json) {
  FormData form;
  JsonValue record = engine::Json::Read<JsonValue>(json);
  for (auto& [name, value] : record.Members()) {
    if (!IsListOfPlainValues(value)) {
      form.Set(name, TextOf(value));
      continue;
    }
    for (size_t i = 0; i < value.Items().size(); i++) {
      form.Set(name + "[" + std::to_string(i) + "]", TextOf(value.Items()[i]));
    }
  }
  return form;
}

}  // namespace Corvane::Framework
