/*
 * Runs a loaded script as a coroutine over its list of commands. LoadScript parses and prepares
 * the commands, Play starts Execute, and RunCommand executes one command and waits if it left a
 * routine. CurrentIndex carries the position between them, so Jump works by changing it. _turn
 * tells an old loop that it was ended or that a newer one has taken over.
 */
#include "game/script/Engine.h"

#include "engine/files/Log.h"
#include "engine/math/Numbers.h"
#include "game/framework/Common.h"
#include "game/script/command/AbstractCommand.h"
#include "game/script/command/CommandSetting.h"
#include "game/script/tween/Tween.h"
#include "game/stage/CameraManager.h"

namespace ScriptEngine {
namespace {

constexpr int MostCommandsInFrame = 10000;

}  // namespace

REGISTER_AS(Engine, "ScriptEngine.Engine");

Engine::Engine() : _tween(std::make_unique<ScriptEngine::Tween>()) {}

// Defined here because the unique_ptr can only delete a Tween whose full type is known.
Engine::~Engine() = default;

void Engine::OnUpdate() { _tween->Ticker().Tick(); }

void Engine::OnRemove() { _commands.reset(); }  // a routine that a command still holds pins this component

void Engine::LoadScript(std::string_view script) {
  if (IsPlaying) return engine::Log::Error("Engine is playing. Script could not be loaded");
  _commands = Parser().Parse(script);
  _hasToldOfCircling = false;
  PreExecute();
  OnLoad();
}

CommandPtr Engine::GetCommand(int index) const {
  return index >= 0 && index < CommandCount() ? (*_commands)[index] : nullptr;
}

void Engine::PreExecute() {
  if (!IsLoaded()) return;
  // The member itself does the counting, so that a command finds its own index there while it
  // prepares.
  for (CurrentIndex = 0; CurrentIndex < CommandCount(); CurrentIndex++) {
    if (CommandPtr command = GetCommand(CurrentIndex); !command->IsInvalid()) command->PreExecute();
  }
  CurrentIndex = 0;
}

void Engine::Play() {
  if (!IsLoaded()) return engine::Log::Error("Script is not loaded");
  EndLoop();
  IsPlaying = true;
  Common::Camera().DeleteCamera("main_camera");
  OnPlay();
  // Execute looks at IsSkip only between commands; this watch catches a skip while one still
  // waits.
  _skipDisposable.Subscribe(engine::EveryFrame().Where([this] { return IsSkip; }).First(), *this,
                            [this] { StopForSkip(); });
  int turn = _turn;
  engine::Run loop = engine::Start(*this, Execute(turn));
  // A command may have called Play inside Start; _loop then already holds the newer run and must
  // keep it.
  if (turn == _turn) _loop = loop;
}

engine::Routine Engine::Execute(int turn) {
  while (CurrentIndex < CommandCount()) {
    co_await RunCommand(GetCommand(CurrentIndex));
    if (turn != _turn) co_return;
    // Leaves before the increment, so CurrentIndex stays on this command.
    if (!IsPlaying || IsSkip) break;
    if (++CurrentIndex < CommandCount()) continue;
    End();
    if (turn != _turn) co_return;
    break;  // who heard of the end may have loaded the next script, and plays it when it likes
  }
  if (IsSkip) _isSkipSubject.Next(true);  // the command that waited has ended before StopForSkip
  _skipDisposable.Clear();
}

engine::Routine Engine::RunCommand(CommandPtr command) {
  if (CountCommand()) {
    co_await engine::NextFrame();
    if (!IsPlaying) co_return;
  }
  if (!command || command->IsInvalid()) co_return;
  try {
    command->Execute();
    // Taken out of the command, so that running it again does not meet the old routine.
    engine::Routine routine = std::exchange(command->ExecutionRoutine, {});
    _executionRoutine = engine::Run(routine.Body());
    if (routine.Body()) co_await routine;
  } catch (...) {
    engine::detail::ReportException(this);
  }
}

bool Engine::CountCommand() {
  if (std::exchange(_countedFrame, engine::Time::FrameCount()) != engine::Time::FrameCount()) _commandsInFrame = 0;
  // Command 10001 of a frame makes RunCommand wait for the next frame, where the count begins
  // anew.
  if (++_commandsInFrame <= MostCommandsInFrame) return false;
  if (!std::exchange(_hasToldOfCircling, true)) {
    engine::Log::Error("The script has not waited for " + std::to_string(MostCommandsInFrame) +
                       " commands. index : " + std::to_string(CurrentIndex));
  }
  return true;
}

void Engine::EndLoop() {
  _turn++;
  _loop.Stop();
  _skipDisposable.Clear();
}

void Engine::StopForSkip() {
  _isSkipSubject.Next(true);
  EndLoop();
}

void Engine::Stop() {
  IsPlaying = false;
  _executionRoutine.Stop();
  OnStop();
}

void Engine::Jump(int index) {
  if (index < 0 || index >= CommandCount()) {
    index = engine::Clamp(index, 0, CommandCount());
    engine::Log::Error("Jump index out of range. index : " + std::to_string(index));
  }
  // One less, as the loop adds one after the command: Jump(5) stores 4. With 10 commands, Jump(12)
  // is cut to 10 and stores 9, so the script ends after the present command.
  CurrentIndex = index - 1;
}

void Engine::End() {
  if (IsPlaying) Stop();
  _onScriptEnd.Next();
}

void Engine::OnClear() {
  _expression.RemoveAllVariables();
  _tween->StopAll();
  // A fresh subject takes its place before the old one is disposed, so that later listeners
  // subscribe to a live one.
  std::exchange(_onScriptEnd, {}).Dispose();
  _commands.reset();
  CurrentIndex = 0;
  IsPlaying = IsSkip = false;
  // One that is cleared may ask for another.
  for (size_t i = 0; i < _managers.size(); i++) {
    if (_managers[i]) _managers[i]->Clear();
  }
  _managers.clear();
}

AbstractManager& Engine::TakeManager(engine::Ref<AbstractManager> manager, const engine::ClassInfo& type) {
  // After Clear, a manager that is still on the object is passed in again and initialised anew,
  // without a second one being added.
  if (!manager) {
    engine::Log::Warning("Manager that has not been attached to the engine has been called: " + type.Name);
    manager = static_cast<AbstractManager&>(SceneObject()->AddComponent(type));
  }
  _managers.push_back(manager);  // first: managers ask for each other while they initialise
  manager->Initialize(this);
  return *manager;
}

}  // namespace ScriptEngine
