/*
 * Hands each call to one NamedRegistry, which tries the cameras given before, then the scene, then
 * the store's templates. Showing or hiding a camera may therefore make it first, while
 * ExistCamera() only looks.
 */
#include "game/stage/CameraManager.h"

#include "engine/render/Camera.h"
#include "game/core/define/Name.h"
#include "game/stage/CameraStore.h"

REGISTER(CameraManager);

CameraManager::CameraManager() : _cameras(Define::Name::Camera::CameraStore, &CameraStore::CameraStoreList) {}

void CameraManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  Initialization();
}

engine::Ref<engine::Camera> CameraManager::GetCamera(const std::string& cameraName) { return _cameras.Get(cameraName); }
void CameraManager::ShowCamera(const std::string& cameraName) { _cameras.SetActive(cameraName, true); }
void CameraManager::HideCamera(const std::string& cameraName) { _cameras.SetActive(cameraName, false); }
bool CameraManager::ExistCamera(const std::string& cameraName) { return _cameras.FindInScene(cameraName) != nullptr; }

void CameraManager::DeleteCamera(const std::string& cameraName) {
  // Without the check GetCamera() would copy a template just to destroy it.
  if (ExistCamera(cameraName)) DeleteCamera(GetCamera(cameraName));
}

void CameraManager::DeleteCamera(const engine::Ref<engine::Camera>& camera) { _cameras.Delete(camera); }
