#pragma once
#include "engine/object/Component.h"
#include "game/script/fwd.h"

namespace ScriptEngine {

// Holds the state of one area for the commands. It sits on the engine's object and is reached by Engine::GetManager.
class AbstractManager : public engine::Component {
public:
  void Initialize(const engine::Ref<ScriptEngine::Engine>& engine) {
    _engine = engine;
    OnInitialize();
  }
  void Clear() { OnClear(); }
  ScriptEngine::Engine& Engine() const { return *_engine; }

protected:
  virtual void OnInitialize() {}
  virtual void OnClear() {}

private:
  engine::Ref<ScriptEngine::Engine> _engine;
  FIELDS()
};

// A manager of an engine of that class; with another engine Engine() throws.
template <class T>
class AbstractManagerOf : public AbstractManager {
public:
  T& Engine() const { return dynamic_cast<T&>(AbstractManager::Engine()); }
};

}  // namespace ScriptEngine
