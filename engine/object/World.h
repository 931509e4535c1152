#pragma once
#include <deque>
#include <memory>
#include <unordered_map>
#include <vector>

#include "engine/object/Scene.h"
#include "engine/stream/Subject.h"

namespace engine::detail {

// All living scene objects, and the parts of the frame that call their hooks. Engine code only.
class World {
public:
  static World& Get();

  // Scenes. Objects kept across scenes lie in one of their own.
  Ref<Scene> MakeScene(std::string name);
  void RemoveScene(Scene& scene);
  Scene& Active();
  void SetActive(Scene& scene) { _active = &scene; }
  const std::vector<std::unique_ptr<Scene>>& Scenes() const { return _scenes; }
  Scene& Kept();
  void MoveToScene(SceneObject& root, Scene& scene);
  const std::vector<SceneObject*>& RootsOf(const Scene& scene) const { return scene._roots; }

  // Objects.
  SceneObject& MakeObject(std::string name, bool isRect, Transform* parent, bool isTemplate = false);
  // Puts a finished tree into its scene, or under its parent, and runs the hooks of creation.
  void Enter(SceneObject& object);
  void CreateComponents(SceneObject& object);
  void RefreshActive(SceneObject& object);
  void RefreshLive(Component& component);
  void Detach(SceneObject& object);
  void MoveRoot(SceneObject& root, int index);
  void Moved(SceneObject& object);

  // Removal.
  void Destroy(Object& object);
  void RemoveNow(Object& object);
  void RemoveDestroyed();
  void RemoveAll();
  // Prototypes lie outside of all scenes; they end with the app.
  void DeleteTemplates();

  // The frame.
  void StartComponents();
  void UpdateComponents();
  void LateUpdateComponents();
  void ReportFocus(bool hasFocus);
  void ReportPause(bool isPaused);

  struct Watchers {
    Subject<> Removed, Activated, Deactivated;
  };
  Watchers& Watch(const Object& object) { return _watchers[object.InstanceId()]; }

private:
  static bool IsToBeActive(const SceneObject& object);
  static void MarkActive(SceneObject& object);
  void MarkDestroyed(SceneObject& object, bool isDestroyed);
  void RemoveObject(SceneObject& object);
  void RemoveComponent(Component& component);
  void EndComponent(Component& component);
  void FreeRemoved();
  void Notify(const Object& object, Subject<> Watchers::*event);
  void Drop(std::vector<Component*>& list, Component& component);
  void Walk(std::vector<Component*>& list, void (Component::*hook)());
  void CallHook(Component& component, void (Component::*hook)());

  std::vector<std::unique_ptr<Scene>> _scenes;
  std::unique_ptr<Scene> _kept;
  Scene* _active = nullptr;
  std::vector<Component*> _toStart;
  std::vector<Component*> _updating;  // in the order of their creation
  std::vector<Component*> _updatingLate;
  std::vector<SceneObject*> _templates;  // the roots
  std::deque<Ref<Object>> _destroyed;
  std::vector<std::unique_ptr<SceneObject>> _removedObjects;  // memory that waits for the end of the frame
  std::vector<std::unique_ptr<Component>> _removedComponents;
  std::unordered_map<int, Watchers> _watchers;
  bool _hasGaps = false;
  int _walking = 0;
};

}  // namespace engine::detail
