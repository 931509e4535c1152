#include "game/stage/CameraManager.h"

#include "engine/object/Scene.h"
#include "engine/render/Camera.h"
#include "game/core/GenericUtility.h"
#include "game/core/define/Name.h"
#include "game/stage/CameraStore.h"

REGISTER(CameraManager);

namespace {

bool IsCalled(const engine::Ref<engine::Camera>& camera, const std::string& name) {
  if (!camera || camera->SceneObject()->Name() != name) return false;
  return camera->SceneObject()->Scene() == engine::ActiveScene() || engine::IsKeptAcrossScenes(camera->SceneObject());
}

engine::Ref<engine::Camera> FindIn(const std::vector<engine::Ref<engine::Camera>>& cameras, const std::string& name) {
  auto found = std::find_if(cameras.begin(), cameras.end(), [&](auto& camera) { return IsCalled(camera, name); });
  return found == cameras.end() ? engine::Ref<engine::Camera>() : *found;
}

}  // namespace

void CameraManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  Initialization();
}

engine::Ref<engine::Camera> CameraManager::GetCamera(const std::string& cameraName) {
  std::erase(_cameraList, nullptr);
  engine::Ref<engine::Camera> camera = FindIn(_cameraList, cameraName);
  if (!camera) camera = FindInScene(cameraName);
  return camera ? camera : Make(cameraName);
}

engine::Ref<engine::Camera> CameraManager::FindInScene(const std::string& cameraName) {
  engine::Ref<engine::Camera> camera = FindIn(engine::FindAll<engine::Camera>(), cameraName);
  if (camera) GenericUtility::AddUnique(_cameraList, camera);
  return camera;
}

engine::Ref<engine::Camera> CameraManager::Make(const std::string& cameraName) {
  if (!_cameraStore) _cameraStore = engine::Resources::Load<CameraStore>(Define::Name::Camera::CameraStore);
  if (!_cameraStore) return {};
  for (auto& source : _cameraStore->CameraStoreList) {
    if (!source || source->SceneObject()->Name() != cameraName) continue;
    engine::Ref<engine::Camera> camera = engine::Clone(source);
    camera->SceneObject()->SetName(cameraName);
    _cameraList.push_back(camera);
    return camera;
  }
  return {};
}

void CameraManager::ShowCamera(const std::string& cameraName) {
  if (auto camera = GetCamera(cameraName)) camera->SceneObject()->SetActive(true);
}

void CameraManager::HideCamera(const std::string& cameraName) {
  if (auto camera = GetCamera(cameraName)) camera->SceneObject()->SetActive(false);
}

bool CameraManager::ExistCamera(const std::string& cameraName) { return FindInScene(cameraName) != nullptr; }

void CameraManager::DeleteCamera(const std::string& cameraName) {
  if (ExistCamera(cameraName)) DeleteCamera(GetCamera(cameraName));
}

void CameraManager::DeleteCamera(const engine::Ref<engine::Camera>& camera) {
  if (!camera) return;
  std::erase(_cameraList, camera);
  engine::DestroyNow(camera->SceneObject());
}
