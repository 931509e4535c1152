#pragma once
#include <optional>

#include "engine/object/SceneObject.h"
#include "engine/stream/Routine.h"
#include "game/script/AbstractManager.h"
#include "game/script/Parser.h"
#include "game/script/expression/Expression.h"

namespace ScriptEngine {

// Plays one script: command after command, within one frame until one of them sets a routine.
class Engine : public engine::Component {
public:
  Engine();
  ~Engine() override;
  void OnUpdate() override;
  void OnRemove() override;

  CommandSetting& Setting() const { return *commandSetting; }
  ScriptEngine::Parser Parser() { return ScriptEngine::Parser(*this); }
  ScriptEngine::Expression& Expression() { return _expression; }
  ScriptEngine::Tween& Tween() { return *_tween; }
  // Initialised at the first call, and again after Clear.
  template <class T>
  T& GetManager() {
    for (const engine::Ref<AbstractManager>& manager : _managers) {
      if (T* found = dynamic_cast<T*>(manager.Get())) return *found;
    }
    return static_cast<T&>(TakeManager(SceneObject()->Get<T>(), engine::ClassOf<T>()));
  }

  engine::Stream<> OnScriptEnd() const { return _onScriptEnd; }
  // Speaks in the frame after IsSkip was set, before the command that waits is stopped.
  engine::Stream<bool> IsSkipObservable() const { return _isSkipSubject; }

  void LoadScript(std::string_view script);
  bool IsLoaded() const { return _commands.has_value(); }
  int CommandCount() const { return _commands ? static_cast<int>(_commands->size()) : 0; }
  // None outside of the script.
  CommandPtr GetCommand(int index) const;

  void PreExecute();
  // From CurrentIndex on; runs to the first command that waits inside the call.
  void Play();
  void Stop();
  // That command is the next.
  void Jump(int index);
  void Skip(bool isSkip) { IsSkip = isSkip; }
  void End();
  void Clear() { OnClear(); }

  engine::Ref<CommandSetting> commandSetting;
  int CurrentIndex = 0;  // of the command that is being prepared or run
  bool IsPlaying = false;
  bool IsSkip = false;  // the loop ends at the present command; the host goes on from there

protected:
  virtual void OnLoad() {}
  virtual void OnPlay() {}
  virtual void OnStop() {}
  virtual void OnClear();

  // Executes a valid command and waits for its routine. What either throws is logged, and the script goes on.
  engine::Routine RunCommand(CommandPtr command);
  // Those that were asked for.
  const std::vector<engine::Ref<AbstractManager>>& Managers() const { return _managers; }

private:
  engine::Routine Execute(int turn);
  void EndLoop();
  void StopForSkip();
  // True when so many commands have run in this frame that the script may be going round in circles.
  bool CountCommand();
  AbstractManager& TakeManager(engine::Ref<AbstractManager> attached, const engine::ClassInfo& type);

  ScriptEngine::Expression _expression;
  std::unique_ptr<ScriptEngine::Tween> _tween;
  std::optional<std::vector<CommandPtr>> _commands;
  std::vector<engine::Ref<AbstractManager>> _managers;
  engine::Subject<> _onScriptEnd;
  engine::Subject<bool> _isSkipSubject;
  engine::SubscriptionSlot _skipDisposable;
  engine::Run _loop, _executionRoutine;
  int _turn = 0;  // counts the loops: a command may start a new one from inside the old
  int64_t _countedFrame = -1;
  int _commandsInFrame = 0;
  bool _hasToldOfCircling = false;
  FIELDS(commandSetting)
};

}  // namespace ScriptEngine
