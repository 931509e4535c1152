#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/SceneObject.h"

namespace engine {

// The result of something asynchronous; it is there with a frame's arrivals, never inside the call.
template <class T>
class Load {
public:
  struct State {
    bool IsDone = false;
    Ref<T> Result;
  };
  Load() : _state(std::make_shared<State>()) {}
  bool IsDone() const { return _state->IsDone; }
  Ref<T> Result() const { return _state->Result; }
  void Finish(const Ref<T>& result) const {
    _state->Result = result;
    _state->IsDone = true;
  }

private:
  std::shared_ptr<State> _state;
};

class Scene : public Object {
public:
  const std::string& Name() const { return _name; }

private:
  friend class detail::World;
  explicit Scene(std::string name) : _name(std::move(name)) {}
  std::string _name;
  std::vector<SceneObject*> _roots;
};

// All of these are done with the arrivals. Two scenes of one name can be loaded, so a scene is unloaded by its handle.
Load<Scene> AddScene(std::string name);
// Replaces all but kept objects.
Load<Scene> SwitchScene(std::string name);
Load<Scene> UnloadScene(const Ref<Scene>& scene);
Load<Object> ReleaseUnreferenced();

bool IsSceneLoaded(std::string_view name);
// The last loaded of that name.
Ref<Scene> FindScene(std::string_view name);
// New root objects go there.
void ActivateScene(const Ref<Scene>& scene);
Ref<Scene> ActiveScene();
std::string ActiveSceneName();
// In file order.
std::vector<Ref<SceneObject>> Roots(const Ref<Scene>& scene);

}  // namespace engine
