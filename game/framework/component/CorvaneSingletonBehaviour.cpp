/*
 * Keeps one manager per class name in a shared table and makes it on demand. Provide returns the
 * living one, else clones a template, else adds the bare component to a new object. The new
 * component puts itself into the table through Enter, so Provide reads its result from there.
 * Enter destroys the object of a latecomer, whose Initialization then does nothing.
 */
#include "game/framework/component/CorvaneSingletonBehaviour.h"

#include <map>

#include "engine/app/App.h"

namespace {

// By class name. A manager that was closed stays until the end of the frame.
std::map<std::string, engine::Ref<SingletonBehaviour>>& Instances() {
  // Built on first use, so it is ready however early a manager enters itself.
  static std::map<std::string, engine::Ref<SingletonBehaviour>> instances;
  return instances;
}

std::string TemplateOf(const std::string& className) {
  // A class "Sound" is looked for at "Managers/Sound".
  return className == "UiManager" ? "UiManager/ui_manager" : "Managers/" + className;
}

}  // namespace

void SingletonBehaviour::Initialization() {
  if (!_isDuplicate) CorvaneBehaviour::Initialization();
}

// The path counts only together with a name, and no slash is put between them: "Ui/" and "menu"
// load "Ui/menu".
engine::Ref<engine::Component> SingletonBehaviour::Provide(const std::string& className, const std::string& path,
                                                           const std::string& name) {
  if (engine::Ref<SingletonBehaviour> living = Find(className)) return living;
  // Nothing new is made while the application shuts down, so callers can get null here.
  if (engine::App::IsQuitting()) return {};
  // Both ways the new component enters itself when it is created.
  std::string source = name.empty() ? TemplateOf(className) : path + name;
  if (auto prototype = engine::Resources::Load<engine::SceneObject>(source)) {
    engine::Clone(prototype)->SetName(prototype->Name());
  }
  // Still missing when there was no template, or when its copy did not enter a component under
  // this name.
  if (!Find(className)) {
    const engine::ClassInfo* type = engine::FindClass(className);
    if (!type) throw engine::NullReference("there is no manager " + className);
    engine::SceneObject::New(className)->AddComponent(*type);
  }
  return Find(className);
}

engine::Ref<SingletonBehaviour> SingletonBehaviour::Find(const std::string& className) {
  auto found = Instances().find(className);
  return found == Instances().end() ? engine::Ref<SingletonBehaviour>() : found->second;
}

void SingletonBehaviour::Enter(const std::string& className) {
  // Managers have no owner to drive them, so OnStart has to initialise and show them.
  ShowOnStart = true;
  // A name seen for the first time gets an empty entry here, which the next line fills.
  engine::Ref<SingletonBehaviour>& instance = Instances()[className];
  if (!instance) instance = *this;
  _isDuplicate = instance != this;
  if (_isDuplicate) {
    // Removes the whole object, not just this component.
    engine::Destroy(SceneObject());
  } else if (_isDontDestroyOnLoad) {
    engine::KeepAcrossScenes(SceneObject());
  }
}
