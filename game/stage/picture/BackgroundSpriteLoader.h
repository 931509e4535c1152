#pragma once
#include "game/stage/picture/BackgroundLoaderBase.h"

// The picture behind the characters of a small world, on the sprite of its object.
class BackgroundSpriteLoader : public BackgroundLoaderBase {
public:
  // True once it is shown, false when its download has failed.
  engine::Stream<bool> LoadAsObservable(const std::string& assetName) { return Download(assetName); }

private:
  void Put(const std::string& assetName, const engine::Ref<engine::Sprite>& sprite) override;
  FIELDS_ON(BackgroundLoaderBase)
};
