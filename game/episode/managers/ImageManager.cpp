/*
 * Puts images into the layers of the UI and keeps them by id, and creates the single background
 * container when it is first asked for. Containers are clones of templates; this class destroys
 * them when they are replaced, removed or cleared.
 */
#include "game/episode/managers/ImageManager.h"

#include "game/core/define/Ui.h"
#include "game/episode/managers/UiManager.h"

namespace Corvane::EpisodeEngine {

REGISTER(ImageManager);

UiImageContainer& ImageManager::AddImage(const std::string& id, const engine::Ref<engine::Texture>& texture,
                                         TargetLayer layer, bool resize, engine::Color color) {
  // The old object must be destroyed first: the assignment below overwrites its entry in the map,
  // and nothing here would find it again.
  RemoveImage(id);
  engine::Ref<UiImageContainer> container = _images[id] = engine::Clone(ImageContainerTemplate);
  container->SceneObject()->SetName(id);
  container->SetId(id);
  container->Image->SetTexture(texture);
  container->Image->SetColor(color);
  // Both sizes are worked out whatever `resize` says, so a texture is needed in either case.
  engine::Vec2 screen(Define::Ui::CorvaneWidth, Define::Ui::CorvaneHeight), own(texture->Width(), texture->Height());
  container->Image->SetSize(resize ? screen : own);
  container->Image->SetActive(true);
  UiManager& ui = Engine().Ui();
  (layer == TargetLayer::Main    ? ui.MainLayer()
   : layer == TargetLayer::Front ? ui.FrontLayer()
                                 : ui.UiBackLayer())
      .AddChild(container);
  return *container;
}

engine::Ref<UiImageContainer> ImageManager::GetImage(const std::string& id) const {
  auto found = _images.find(id);
  return found == _images.end() ? nullptr : found->second;
}

void ImageManager::RemoveImage(const std::string& id) {
  if (auto image = GetImage(id)) engine::Destroy(image->SceneObject());
  _images.erase(id);
}

void ImageManager::RemoveImages(const std::vector<std::string>& ids) {
  for (const std::string& id : ids) RemoveImage(id);
}

void ImageManager::SetActive(const std::vector<std::string>& ids, bool isActive) {
  for (const std::string& id : ids) {
    if (auto image = GetImage(id)) image->SetActive(isActive);
  }
}

UiBackgroundImageContainer& ImageManager::BackgroundImageContainer() {
  if (!_backgroundImageContainer) {
    _backgroundImageContainer =
        Engine().Ui().BackgroundLayer().AddChild(engine::Clone(BackgroundImageContainerTemplate));
    // Ahead of the layer's other children, including those added before this late creation.
    _backgroundImageContainer->Transform()->MoveFirst();
  }
  return *_backgroundImageContainer;
}

void ImageManager::SetBackgroundImage(const engine::Ref<engine::Texture>& texture) {
  BackgroundImageContainer().Image->SetTexture(texture);
  BackgroundImageContainer().Image->SetActive(true);
}

void ImageManager::ResetBackgroundImage(bool isRemove) {
  if (!_backgroundImageContainer) return;
  // Done in both cases: with isRemove false the emptied container stays and SetBackgroundImage
  // uses it again.
  _backgroundImageContainer->Image->SetTexture({});
  _backgroundImageContainer->Image->SetActive(false);
  // The member is emptied too, so the next access clones a new container.
  if (isRemove) engine::Destroy(std::exchange(_backgroundImageContainer, {})->SceneObject());
}

void ImageManager::OnClear() {
  ResetBackgroundImage(true);
  for (const auto& [id, image] : std::exchange(_images, {})) engine::Destroy(image->SceneObject());
}

}  // namespace Corvane::EpisodeEngine
