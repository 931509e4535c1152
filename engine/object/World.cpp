/*
 * Owns the scenes and leads scene objects and their components through creation, activation,
 * start, updates and removal. MakeObject builds an object, Enter puts it in place and runs the
 * creation hooks, StartComponents and the update walks serve it from then on, and Destroy queues
 * it for RemoveDestroyed. Removal ends a thing at once but only sets its memory aside until
 * FreeRemoved, because code further up the stack may still use it. Hooks can change the tree and
 * the lists in the middle of a walk, so much of the code goes by index, works on copies or leaves
 * gaps.
 */
#include "engine/object/World.h"

#include <exception>

#include "engine/app/App.h"

namespace engine::detail {

World& World::Get() {
  static World* world = new World();  // outlives every static object
  return *world;
}

// --- Scenes

Ref<Scene> World::MakeScene(std::string name) {
  _scenes.emplace_back(new Scene(std::move(name)));
  if (!_active) _active = _scenes.back().get();
  return _scenes.back().get();
}

Scene& World::Active() {
  // MakeScene makes the new scene active when there is none, so the dereference below holds.
  if (!_active) MakeScene("");
  return *_active;
}

Scene& World::Kept() {
  // Lies outside of _scenes, so the loop over the scenes in RemoveAll doesn't reach it.
  if (!_kept) _kept.reset(new Scene("kept"));
  return *_kept;
}

void World::RemoveScene(Scene& scene) {
  // Goes over a copy, as each removal takes the root out of scene._roots through Detach.
  for (SceneObject* root : std::vector(scene._roots)) RemoveNow(*root);
  if (_active == &scene) _active = nullptr;
  std::erase_if(_scenes, [&](auto& owned) { return owned.get() == &scene; });
  if (!_active && !_scenes.empty()) _active = _scenes.back().get();
}

void World::MoveToScene(SceneObject& root, Scene& scene) {
  if (root._scene == &scene || root._isTemplate) return;
  if (root._scene) std::erase(root._scene->_roots, &root);
  root._scene = &scene;
  scene._roots.push_back(&root);
}

void World::MoveRoot(SceneObject& root, int index) {
  if (!root._scene) return;
  auto& roots = root._scene->_roots;
  std::erase(roots, &root);
  roots.insert(roots.begin() + std::clamp(index, 0, static_cast<int>(roots.size())), &root);
}

// Takes the object out of its parent's children or its scene's roots.
void World::Detach(SceneObject& object) {
  Transform* transform = object._transform;
  if (transform->_parent) {
    transform->_parent->_object->MarkChanged();
    std::erase(transform->_parent->_children, transform);
    // The cached matrix is left as it is; SetParent calls Attach next, which marks it out of date.
    transform->_parent = nullptr;
  } else if (object._scene) {
    std::erase(object._scene->_roots, &object);
    object._scene = nullptr;
  }
}

// --- Objects

SceneObject& World::MakeObject(std::string name, bool isRect, Transform* parent, bool isTemplate) {
  auto* object = new SceneObject();
  object->_name = std::move(name);
  object->_isTemplate = isTemplate;
  const ClassInfo& type = isRect ? ClassOf<RectTransform>() : ClassOf<Transform>();
  auto* transform = isRect ? new RectTransform() : new Transform();
  transform->_class = &type;
  transform->_object = object;
  object->_transform = transform;
  if (isRect) object->_rectTransform = static_cast<RectTransform*>(transform);
  // The transform is the first component: it is created before the others, and removal from the
  // back reaches it last.
  object->_components.emplace_back(transform);
  if (parent) transform->Attach(parent, 1 << 30);
  // Only roots are listed; DeleteTemplates finds the rest through their children.
  if (isTemplate && !parent) _templates.push_back(object);
  return *object;
}

void World::Enter(SceneObject& object) {
  if (!object._transform->_parent) {
    if (!object._scene) MoveToScene(object, Active());
  } else if (object._transform->_parent->_object->_isDestroyed) {
    // Whatever is put below a destroyed parent shares its end and never gets a start.
    MarkDestroyed(object, true);
  }
  MarkActive(object);
  CreateComponents(object);
}

bool World::IsToBeActive(const SceneObject& object) {
  const Transform* parent = object._transform->_parent;
  // One step up is enough, because the parent's _isActive already includes everything above it.
  // Parents must therefore be brought up to date before their children.
  return !object._isTemplate && object._isActiveSelf && (!parent || parent->_object->_isActive);
}

// Before any hook runs: one may put something below a child whose turn has not come yet.
void World::MarkActive(SceneObject& object) {
  object._isActive = IsToBeActive(object);
  for (Transform* child : object._transform->_children) MarkActive(*child->_object);
}

// Parents before children; a component that a hook adds is created inside that hook.
void World::CreateComponents(SceneObject& object) {
  // Worked out again, since a hook that ran after MarkActive may have switched this object or a
  // parent.
  object._isActive = IsToBeActive(object);
  // The size is read anew each time because a hook may add components. The reference below
  // survives that, as the vector holds pointers.
  for (size_t i = 0; i < object._components.size(); i++) {
    Component& component = *object._components[i];
    if (component._isCreated) continue;
    // Set before the hook, so that a creation walk started inside it doesn't create this component
    // twice.
    component._isCreated = true;
    if (component._class->HasUpdate) _updating.push_back(&component);
    if (component._class->HasLate) _updatingLate.push_back(&component);
    CallHook(component, &Component::OnCreate);
    RefreshLive(component);
  }
  auto& children = object._transform->_children;
  for (size_t i = 0; i < children.size(); i++) {
    SceneObject& child = *children[i]->_object;
    // A hook may already have had this child created, for instance by moving it here.
    if (!child._transform->_isCreated) CreateComponents(child);
  }
}

void World::CallHook(Component& component, void (Component::*hook)()) {
  try {
    (component.*hook)();
  } catch (...) {
    // An exception ends only this one hook; the walk goes on with the next component.
    ReportException(&component);
  }
}

void World::RefreshActive(SceneObject& object) {
  bool isActive = IsToBeActive(object);
  if (isActive == object._isActive) return;
  object._isActive = isActive;
  Ref<SceneObject> self = object;
  for (size_t i = 0; i < object._components.size(); i++) RefreshLive(*object._components[i]);
  auto& children = object._transform->_children;
  // If a hook switches the object back, the nested call has already dealt with the children, so
  // this loop stops.
  for (size_t i = 0; i < children.size() && object._isActive == isActive; i++) RefreshActive(*children[i]->_object);
  Notify(object, isActive ? &Watchers::Activated : &Watchers::Deactivated);
}

void World::RefreshLive(Component& component) {
  bool isLive = component._isCreated && component._enabled && component._object && component._object->_isActive;
  if (isLive == component._isActivated) return;
  // Set before the hook, so that a call that leads back here finds nothing to change.
  component._isActivated = isLive;
  // Switched off and on again before its start, a component is listed twice; StartComponents
  // passes over the second entry.
  if (isLive && !component._isStarted) _toStart.push_back(&component);
  CallHook(component, isLive ? &Component::OnActivate : &Component::OnDeactivate);
}

void World::Notify(const Object& object, Subject<> Watchers::*event) {
  if (_watchers.empty()) return;
  auto found = _watchers.find(object.InstanceId());
  if (found == _watchers.end()) return;
  // A copy, because a subscriber may cause the entry in _watchers to be erased during the call.
  Subject<> subject = found->second.*event;
  subject.Next();
}

// --- Removal

void World::Destroy(Object& object) {
  if (auto* asset = dynamic_cast<Asset*>(&object)) return RemoveNow(*asset);
  if (auto* sceneObject = dynamic_cast<SceneObject*>(&object)) {
    if (sceneObject->_isDestroyed || sceneObject->_isTemplate) return;
    MarkDestroyed(*sceneObject, true);
  } else if (auto* component = dynamic_cast<Component*>(&object)) {
    if (component->_isDestroyed || component->_object->_isTemplate) return;
    component->_isDestroyed = true;
  }
  _destroyed.push_back(object);
}

// From now on nothing of the tree gets a start or an update.
void World::MarkDestroyed(SceneObject& object, bool isDestroyed) {
  object._isDestroyed = isDestroyed;
  for (Transform* child : object._transform->_children) MarkDestroyed(*child->_object, isDestroyed);
}

void World::RemoveNow(Object& object) {
  if (dynamic_cast<Asset*>(&object)) {
    HandleOf(&object)->IsRemoved = true;  // the memory goes with its last holder
  } else if (auto* sceneObject = dynamic_cast<SceneObject*>(&object)) {
    if (!sceneObject->_isTemplate) RemoveObject(*sceneObject);
  } else if (auto* component = dynamic_cast<Component*>(&object)) {
    // An object can't be without its transform, which goes only when the whole object is removed.
    if (component == component->_object->_transform) return;
    // Kept here because EndComponent clears the component's _object.
    SceneObject* owner = component->_object;
    RemoveComponent(*component);
    owner->MarkChanged();
  }
}

void World::RemoveObject(SceneObject& object) {
  MarkDestroyed(object, true);
  // Switches the whole tree off first, so that OnDeactivate runs while parents, children and
  // components are all still in place.
  object._isActiveSelf = false;
  RefreshActive(object);
  if (HandleOf(&object)->IsRemoved) return;  // by a hook
  while (!object._transform->_children.empty()) RemoveObject(*object._transform->_children.back()->_object);
  while (!object._components.empty()) RemoveComponent(*object._components.back());
  // By now the children are gone, and the transform, the last component to go, has taken the
  // object out of its parent or scene.
  HandleOf(&object)->IsRemoved = true;
  Notify(object, &Watchers::Removed);
  _watchers.erase(object.InstanceId());
  _removedObjects.emplace_back(&object);
}

void World::RemoveComponent(Component& component) {
  SceneObject& object = *component._object;
  component._isDestroyed = true;
  if (component._isActivated) {
    component._isActivated = false;
    CallHook(component, &Component::OnDeactivate);
  }
  // OnRemove answers OnCreate, so a component that was never created doesn't get it.
  if (component._isCreated) CallHook(component, &Component::OnRemove);
  // Looked up only after the hooks, which may have changed the list.
  auto place = std::find_if(object._components.begin(), object._components.end(),
                            [&](auto& owned) { return owned.get() == &component; });
  if (place == object._components.end()) return;  // removed by its own hook
  if (&component == object._transform) {
    Detach(object);
  }
  // The component stays valid for EndComponent below and for hooks still running, as only its
  // owner changes.
  _removedComponents.push_back(std::move(*place));
  object._components.erase(place);
  EndComponent(component);
}

void World::EndComponent(Component& component) {
  HandleOf(&component)->IsRemoved = true;
  component._object = nullptr;
  if (!component._isStarted) std::erase(_toStart, &component);
  if (component._class->HasUpdate) Drop(_updating, component);
  if (component._class->HasLate) Drop(_updatingLate, component);
  // The list is taken out first, so that a link that changes _bound while it is disposed doesn't
  // disturb the loop.
  for (auto bound = std::exchange(component._bound, {}); auto& weak : bound) {
    if (auto link = weak.lock()) link->Dispose();
  }
  Notify(component, &Watchers::Removed);
  _watchers.erase(component.InstanceId());
}

void World::Drop(std::vector<Component*>& list, Component& component) {
  auto place = std::find(list.begin(), list.end(), &component);
  if (place == list.end()) return;
  // Erasing would shift the list under a running Walk: if A in A, B, C removes itself at index 0,
  // B slides to 0 and index 1 is C, so B would miss its turn.
  if (_walking > 0) {
    *place = nullptr;
    _hasGaps = true;
  } else {
    list.erase(place);
  }
}

// Who is taken out of a destroyed parent lives on, who is put into one goes with it.
void World::Moved(SceneObject& object) {
  Transform* parent = object._transform->_parent;
  // The flag alone can't tell whether the object was destroyed itself or only along with its old
  // parent; the queue can.
  bool isQueued = std::find(_destroyed.begin(), _destroyed.end(), Ref<SceneObject>(object)) != _destroyed.end();
  bool isDestroyed = isQueued || (parent && parent->_object->_isDestroyed);
  if (isDestroyed != object._isDestroyed) MarkDestroyed(object, isDestroyed);
  // Moved by a hook of creation to where the walk has already been.
  if (!object._isTemplate && !object._transform->_isCreated && parent && parent->_isCreated) CreateComponents(object);
  RefreshActive(object);
}

void World::RemoveDestroyed() {
  // Runs until the queue is empty, since hooks of removal may destroy more. An entry that has
  // already gone with its parent is passed over.
  while (!_destroyed.empty()) {
    Ref<Object> object = _destroyed.front();
    _destroyed.pop_front();
    if (object) RemoveNow(*object);
  }
  FreeRemoved();
}

void World::FreeRemoved() {
  // Both the list and its owners are taken out, so that a destructor can't change what the loop
  // goes over.
  for (auto components = std::exchange(_removedComponents, {}); auto& component : components) {
    if (component->_pins > 0) component.release()->_isReleased = true;  // its last coroutine deletes it
  }
  _removedObjects.clear();
}

void World::DeleteTemplates() {
  std::vector<SceneObject*> objects = std::exchange(_templates, {});
  // The list grows as it is walked, which puts parents before children: R with children A and B,
  // and C below A, gives R, A, B, C. Deleting from the back then takes C first and R last.
  for (size_t i = 0; i < objects.size(); i++) {
    for (Transform* child : objects[i]->_transform->_children) objects.push_back(child->_object);
  }
  for (size_t i = objects.size(); i-- > 0;) delete objects[i];
}

void World::RemoveAll() {
  while (!_scenes.empty()) RemoveScene(*_scenes.back());
  while (_kept && !_kept->_roots.empty()) RemoveNow(*_kept->_roots.back());  // the app's owner, the first, ends last
  // The loops above only set memory aside; this frees it, together with what was still queued.
  RemoveDestroyed();
  _watchers.clear();
  _kept.reset();
  _active = nullptr;
}

// --- The frame

void World::StartComponents() {
  // The limit keeps components that make new ones in OnStart from holding up the frame forever;
  // what is left stays in _toStart for the next call.
  constexpr int mostRounds = 100;  // each round starts what the one before has made
  for (int round = 0; round < mostRounds && !_toStart.empty(); round++) {
    std::vector<Ref<Component>> waiting;
    // The list is swapped out, so whatever a hook activates lands in a fresh one and waits for the
    // next round.
    for (Component* component : std::exchange(_toStart, {})) {
      waiting.push_back(component);
    }
    std::stable_sort(waiting.begin(), waiting.end());
    for (auto& component : waiting) {
      if (!component || component->_isStarted || component->_isDestroyed || component->_object->_isDestroyed) continue;
      if (!component->_isActivated) continue;  // listed again with its next activation
      component->_isStarted = true;
      CallHook(*component, &Component::OnStart);
    }
  }
}

void World::Walk(std::vector<Component*>& list, void (Component::*hook)()) {
  _walking++;
  // The count is fixed, so components added by a hook wait for the next walk. It stays within the
  // list because Drop leaves gaps instead of erasing while _walking is above zero.
  for (size_t i = 0, count = list.size(); i < count; i++) {
    Component* c = list[i];
    bool isLive = c && c->_isStarted && c->_isActivated && !c->_isDestroyed && !c->_object->_isDestroyed;
    if (isLive) CallHook(*c, hook);
  }
  // Walks can nest, so only the outermost closes the gaps, and it does so in both lists because a
  // hook may have removed from either.
  if (--_walking == 0 && std::exchange(_hasGaps, false)) {
    std::erase(_updating, nullptr);
    std::erase(_updatingLate, nullptr);
  }
}

void World::UpdateComponents() { Walk(_updating, &Component::OnUpdate); }
void World::LateUpdateComponents() { Walk(_updatingLate, &Component::OnLate); }

namespace {

template <class F>
void ForAllActive(F call) {
  for (auto& component : FindAll<Component>()) {
    // Checked just before each call, since an earlier one may have removed or switched off this
    // component.
    if (!component || !component->IsLive()) continue;
    try {
      call(*component);
    } catch (...) {
      ReportException(component.Get());
    }
  }
}

}  // namespace

void World::ReportFocus(bool hasFocus) {
  ForAllActive([=](Component& component) { component.OnFocus(hasFocus); });
}
void World::ReportPause(bool isPaused) {
  ForAllActive([=](Component& component) { component.OnPause(isPaused); });
}

std::vector<SceneObject*> AllRoots() {
  World& world = World::Get();
  // A copy, with the kept roots first and then those of each scene in the order of _scenes.
  // Templates are in none of these lists.
  std::vector<SceneObject*> roots = world.RootsOf(world.Kept());
  for (auto& scene : world.Scenes()) {
    auto& own = world.RootsOf(*scene);
    roots.insert(roots.end(), own.begin(), own.end());
  }
  return roots;
}

std::vector<SceneObject*> ActiveRoots() {
  std::vector<SceneObject*> roots = AllRoots();
  std::erase_if(roots, [](SceneObject* root) { return !root->IsActive(); });
  return roots;
}

}  // namespace engine::detail
