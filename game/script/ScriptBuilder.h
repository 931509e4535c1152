#pragma once
#include "engine/reflect/ClassInfo.h"
#include "game/script/fwd.h"

namespace ScriptEngine {

struct CommandBuilder {
  // An empty name or value adds nothing. Values carry their own escapes.
  CommandBuilder& AddParameter(const std::string& name, const std::string& value);

  std::string Name;
  std::vector<std::string> ParameterNames, ParameterValues;
};

// Writes a script from code, a command to a line.
class ScriptBuilder {
public:
  using Command = std::shared_ptr<CommandBuilder>;

  explicit ScriptBuilder(Engine& engine) : _engine(engine) {}

  static Command CreateCommand(const std::string& name);
  // None for a class that the engine has no keyword for.
  template <class T>
  Command CreateCommand() const {
    return CreateCommandOfClass(engine::SimpleName<T>());
  }
  Command AddCommand(Command command);
  Command AddCommand(const std::string& name) { return AddCommand(CreateCommand(name)); }
  template <class T>
  Command AddCommand() {
    return AddCommand(CreateCommand<T>());
  }

  std::string ToScriptString() const;

private:
  Command CreateCommandOfClass(const std::string& className) const;

  Engine& _engine;
  std::vector<Command> _commands;
};

}  // namespace ScriptEngine
