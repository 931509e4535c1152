#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "game/script/fwd.h"

namespace ScriptEngine {

class EscapedScript;

// Makes the commands of a script for an engine, which must outlive it. README.md has the syntax.
class Parser {
public:
  explicit Parser(Engine& engine) : _engine(engine) {}

  // Refuses no text: an unknown command is logged and left out.
  std::vector<CommandPtr> Parse(std::string_view script) const;
  // Nothing is escaped.
  static std::string CreateCommandString(const std::string& commandName, const std::vector<std::string>& parameterNames,
                                         const std::vector<std::string>& parameterValues);

private:
  std::u32string CommandTextOf(const EscapedScript& script, std::u32string_view unit) const;
  CommandPtr ParseCommand(const EscapedScript& script, std::u32string_view unit) const;

  Engine& _engine;
};

}  // namespace ScriptEngine
