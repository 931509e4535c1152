/*
 * Passes a body through unchanged in both directions, for answers and files that are JSON already.
 */
#pragma once
#include "game/net/ISerializer.h"

namespace Corvane::Framework {

// Bodies as plain JSON.
class JsonSerializer : public ISerializer {
public:
  std::string BodyToJson(std::string_view response) const override { return std::string(response); }
  std::string JsonToBody(std::string json) const override { return json; }
};

}  // namespace Corvane::Framework
