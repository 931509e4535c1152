#pragma once
#include "game/core/define/Window.h"
#include "game/stage/picture/BackgroundLoaderBase.h"

// The picture behind a menu, on the image of its object. "Prefab/parts/background" is one that fills the screen.
class BackgroundImageLoader : public BackgroundLoaderBase {
public:
  static constexpr const char* MainImage = "_MainImage";

  void OnCreate() override;
  void OnRemove() override;

  // True once that picture is shown, false when its download has failed and the last one stays. It never ends, and says
  // nothing when another load overtakes it.
  engine::Stream<bool> LoadAsObservable(Define::Window::WindowKind windowKind);
  // Shows nothing until the next load.
  void Clear();

private:
  void Put(const std::string& assetName, const engine::Ref<engine::Sprite>& sprite) override;
  void Unload();

  engine::Ref<engine::Material> _material;
  engine::Ref<engine::Texture> _clearTexture;
  engine::Ref<engine::Texture> _picture;
  std::string _assetName;  // of that picture
  FIELDS_ON(BackgroundLoaderBase)
};
