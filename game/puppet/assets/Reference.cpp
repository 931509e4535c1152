/*
 * Makes the shared objects on demand and keeps them in function statics, so that all callers meet
 * the same ones. Asking for the dresser also makes the container that carries it.
 */
#include "game/puppet/assets/Reference.h"

#include "game/puppet/assets/DelvoObserver.h"
#include "game/puppet/assets/Dresser.h"

namespace Corvane::Core3d {

Reference::Templates::Template Reference::Templates::Load(const std::string& kind) {
  return engine::Resources::Load<engine::SceneObject>("3dCore/Prefab/Puppet/" + kind + "_puppet");
}

Dresser& Reference::Dresser() {
  static engine::Ref<Core3d::Dresser> dresser;
  if (!dresser) dresser = RackContainer()->Add<Core3d::Dresser>();
  return *dresser;
}

engine::Ref<engine::SceneObject> Reference::RackContainer() {
  constexpr const char* name = "RackContainer";
  static engine::Ref<engine::SceneObject> container;
  // One that already exists under this name is taken over before a new one is made.
  if (!container) container = engine::Find(name);
  if (!container) {
    container = engine::SceneObject::New(name);
    engine::KeepAcrossScenes(container);
  }
  return container;
}

DelvoObserver& Reference::Delvo() {
  static std::unique_ptr<DelvoObserver> observer;
  // Without this the observer would outlive the app and be carried into its next start.
  static const engine::App::OnShutdown reset([] { observer.reset(); });
  if (!observer) observer = std::make_unique<DelvoObserver>();
  return *observer;
}

}  // namespace Corvane::Core3d
