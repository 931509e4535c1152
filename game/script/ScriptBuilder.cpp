/*
 * Gathers commands as names with parameter lists and writes them in the bracketed form that the
 * parser reads. Commands are shared with the caller, so parameters added after AddCommand still
 * show in the text, which is made at each call.
 */
#include "game/script/ScriptBuilder.h"

#include "game/script/Engine.h"
#include "game/script/command/CommandSetting.h"

namespace ScriptEngine {

CommandBuilder& CommandBuilder::AddParameter(const std::string& name, const std::string& value) {
  // Refusing both together keeps the two lists equally long, as CreateCommandString needs.
  if (name.empty() || value.empty()) return *this;
  ParameterNames.push_back(name);
  ParameterValues.push_back(value);
  return *this;
}

ScriptBuilder::Command ScriptBuilder::CreateCommand(const std::string& name) {
  return std::make_shared<CommandBuilder>(CommandBuilder{name});
}

ScriptBuilder::Command ScriptBuilder::CreateCommandOfClass(const std::string& className) const {
  for (const CommandInfo& command : _engine.Setting().Commands()) {
    // The first keyword wins when a class has several.
    if (command.TypeString == className) return CreateCommand(command.Name);
  }
  return nullptr;
}

ScriptBuilder::Command ScriptBuilder::AddCommand(Command command) {
  if (command) _commands.push_back(command);
  return command;
}

std::string ScriptBuilder::ToScriptString() const {
  std::string script;
  for (const Command& command : _commands) {
    if (!script.empty()) script += '\n';
    script += Parser::CreateCommandString(command->Name, command->ParameterNames, command->ParameterValues);
  }
  return script;
}

}  // namespace ScriptEngine
