#pragma once
#include "game/episode/managers/EpisodeManager.h"
#include "game/episode/ui/UiImageContainer.h"

namespace Corvane::EpisodeEngine {

// The still pictures: one background, and images with an id on three layers.
class ImageManager : public EpisodeManager {
public:
  enum class TargetLayer { Main, Front, Ui };

  // In place of the image of that id. With `resize` it is as large as the screen, else as its texture.
  UiImageContainer& AddImage(const std::string& id, const engine::Ref<engine::Texture>& texture, TargetLayer layer,
                             bool resize, engine::Color color);
  engine::Ref<UiImageContainer> GetImage(const std::string& id) const;
  // Unknown ids are passed over.
  void RemoveImage(const std::string& id);
  void RemoveImages(const std::vector<std::string>& ids);
  void ShowImages(const std::vector<std::string>& ids) { SetActive(ids, true); }
  void HideImages(const std::vector<std::string>& ids) { SetActive(ids, false); }

  UiBackgroundImageContainer& BackgroundImageContainer();
  void SetBackgroundImage(const engine::Ref<engine::Texture>& texture);
  void ResetBackgroundImage(bool isRemove);
  void ChangeDefaultBackgroundColor(engine::Color color) { DefaultBackgroundImage->SetColor(color); }

protected:
  void OnClear() override;

private:
  void SetActive(const std::vector<std::string>& ids, bool isActive);

  engine::Ref<UiBackgroundImageContainer> BackgroundImageContainerTemplate, _backgroundImageContainer;
  engine::Ref<UiImageContainer> ImageContainerTemplate;
  engine::Ref<engine::Image> DefaultBackgroundImage;
  std::map<std::string, engine::Ref<UiImageContainer>> _images;
  FIELDS_ON(EpisodeManager, BackgroundImageContainerTemplate, ImageContainerTemplate, DefaultBackgroundImage)
};
ENUM_NAMES(ImageManager::TargetLayer, Main, Front, Ui)

}  // namespace Corvane::EpisodeEngine
