#pragma once
#include "engine/stream/Routine.h"
#include "game/puppet/assets/fwd.h"
#include "game/script/command/Parameters.h"

namespace ScriptEngine {

// The name=value pairs of a command, in the script's order.
using ParameterDataList = std::vector<std::pair<std::string, ParameterData>>;

// One command of a script. Its parameters are its members: FloatParameter Time = Required("Time", "待機する時間").
class AbstractCommand {
public:
  AbstractCommand() = default;
  AbstractCommand(const AbstractCommand&) = delete;
  virtual ~AbstractCommand() = default;

  // Binds the parameters. `className` is for the log.
  void Initialize(ScriptEngine::Engine& engine, std::string_view className, const ParameterDataList& dataList);
  const std::vector<AbstractParameter*>& Parameters() const { return _parameters; }
  ScriptEngine::Engine& Engine() const { return *_engine; }
  // A required parameter is missing.
  bool IsInvalid() const { return _isInvalid; }

  // Once, after loading; the engine's index is then this command's.
  virtual void PreExecute() {}
  virtual void Execute() {}
  // In place of both, as part of a motion script.
  virtual void ExecuteForRoom(ClientFacialPuppet&) {}

  // Set while executing, it holds the script until it has ended. Whoever runs it takes it out and keeps the command
  // alive meanwhile: a static routine with the engine as its first parameter may take the command by reference.
  engine::Routine ExecutionRoutine;

protected:
  ParameterAttribute Required(std::string_view name, std::string_view description = {}) {
    return {this, true, name, description, {}};
  }
  ParameterAttribute Optional(std::string_view name, std::string_view description = {},
                              std::string_view defaultValue = {}) {
    return {this, false, name, description, defaultValue};
  }

private:
  friend class AbstractParameter;

  std::vector<AbstractParameter*> _parameters;
  engine::Ref<ScriptEngine::Engine> _engine;
  bool _isInvalid = false;
};

// A command of an engine of that class; with another engine Engine() throws.
template <class T>
class AbstractCommandOf : public AbstractCommand {
public:
  T& Engine() const { return dynamic_cast<T&>(AbstractCommand::Engine()); }
};

}  // namespace ScriptEngine
