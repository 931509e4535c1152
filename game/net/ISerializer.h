#pragma once
#include <string>
#include <string_view>

#include "engine/files/Json.h"
#include "game/net/FormData.h"

namespace Corvane::Framework {

// Turns records into the bodies that travel and back. Bodies that cannot be read throw.
class ISerializer {
public:
  virtual ~ISerializer() = default;

  virtual std::string BodyToJson(std::string_view response) const = 0;
  virtual std::string JsonToBody(std::string json) const = 0;

  template <class T>
  T Deserialize(std::string_view response) const {
    return engine::Json::Read<T>(BodyToJson(response));
  }
  // Members that the text lacks stay as they are.
  template <class T>
  void Deserialize(std::string_view response, T& overwriteObject) const {
    engine::Json::ReadInto(overwriteObject, BodyToJson(response));
  }
  template <class T>
  std::string ToJson(const T& request) const {
    return JsonToBody(engine::Json::Write(request));
  }
  template <class T>
  FormData ToForm(const T& request) const {
    return MakeForm(engine::Json::Write(request));
  }

private:
  // A list of plain values has a field for each: "Name[0]".
  static FormData MakeForm(std::string_view json);
};

}  // namespace Corvane::Framework
