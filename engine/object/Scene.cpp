/*
 * Loads, switches, unloads and looks up scenes. The calls that load or release queue their work
 * with detail::Arrive and return a Load at once. The queued function works on copies, and copies
 * of a Load share one state, so the caller sees the result once it has run. The lookups ask World
 * directly.
 */
#include "engine/object/Scene.h"

#include "engine/app/Frame.h"
#include "engine/files/Log.h"
#include "engine/files/Resources.h"
#include "engine/layout/LayoutFile.h"
#include "engine/object/Cloner.h"
#include "engine/object/World.h"
#include "engine/render/PictureFile.h"

namespace engine {

using detail::World;

namespace {

Ref<Scene> Enter(const std::string& name) {
  const detail::LayoutFile* layout = detail::LoadSceneLayout(name);
  if (!layout || !layout->Root) {
    Log::Error("no scene " + name);
    return {};
  }
  Ref<Scene> scene = World::Get().MakeScene(name);
  detail::Cloner cloner;  // one for all roots: they may refer to each other
  std::vector<SceneObject*> roots;
  for (Transform* root : layout->Root->TransformPointer()->Children()) {
    roots.push_back(&cloner.Add(*root->SceneObject(), nullptr, false));
    World::Get().MoveToScene(*roots.back(), *scene);
  }
  // References between the roots are settled before the first root enters the world, so nothing
  // that runs there meets a half-linked tree.
  cloner.Finish();
  for (SceneObject* root : roots) World::Get().Enter(*root);
  detail::SceneWasLoaded();
  return scene;
}

}  // namespace

Load<Scene> AddScene(std::string name) {
  Load<Scene> load;
  detail::Arrive([=] { load.Finish(Enter(name)); });
  return load;
}

Load<Scene> SwitchScene(std::string name) {
  Load<Scene> load;
  detail::Arrive([=] {
    World& world = World::Get();
    while (!world.Scenes().empty()) world.RemoveScene(*world.Scenes().back());
    // The old scenes are gone by now, so an unknown name leaves the Load done but without a
    // result.
    load.Finish(Enter(name));
  });
  return load;
}

Load<Scene> UnloadScene(const Ref<Scene>& scene) {
  Load<Scene> load;
  detail::Arrive([=] {
    // The scene may have gone between the call and the arrival; the Load is finished either way.
    if (scene) World::Get().RemoveScene(*scene);
    load.Finish({});
  });
  return load;
}

Load<Object> ReleaseUnreferenced() {
  Load<Object> load;
  detail::Arrive([=] {
    detail::ReleaseUnusedAssets();
    detail::ReleaseUndrawnPictures();
    load.Finish({});
  });
  return load;
}

Ref<Scene> FindScene(std::string_view name) {
  auto& scenes = World::Get().Scenes();
  // Walks from the end so that the latest of two equal names wins. The test comes before the
  // decrement, which suits an unsigned index and an empty list.
  for (size_t i = scenes.size(); i-- > 0;) {
    if (scenes[i]->Name() == name) return scenes[i].get();
  }
  return {};
}

bool IsSceneLoaded(std::string_view name) { return FindScene(name) != nullptr; }

void ActivateScene(const Ref<Scene>& scene) {
  if (scene) World::Get().SetActive(*scene);
}

Ref<Scene> ActiveScene() { return World::Get().Active(); }
std::string ActiveSceneName() { return World::Get().Active().Name(); }

std::vector<Ref<SceneObject>> Roots(const Ref<Scene>& scene) {
  if (!scene) return {};
  auto& roots = World::Get().RootsOf(*scene);
  return {roots.begin(), roots.end()};
}

}  // namespace engine
