/*
 * Runs a sprite download and reports its outcome as true or false. On arrival the subclass's Put
 * takes the sprite; a failure is logged under the object's name, and Put is not called.
 */
#include "game/stage/picture/BackgroundLoaderBase.h"

#include "engine/render/Texture.h"
#include "game/stage/picture/Background2dDownloader.h"

engine::Stream<bool> BackgroundLoaderBase::Download(const std::string& assetName) {
  // It replays: a picture that lies at hand is there before the caller has subscribed.
  engine::BehaviourSubject<std::optional<bool>> result;
  auto arrive = [=, this](const engine::Ref<engine::Sprite>& sprite) mutable {
    // Put comes first, so a subscriber that hears true finds the picture in place.
    Put(assetName, sprite);
    result.Next(true);
  };
  auto fail = [=, this](std::exception_ptr error) mutable {
    LogUtility::LogError(engine::ErrorText(error), SceneObject()->Name());
    result.Next(false);
  };
  _disposable.Subscribe(Background2dDownloader::Download<engine::Sprite>(assetName), *this, arrive, fail);
  return result.Where([](std::optional<bool> isShown) { return isShown.has_value(); })
      .Select([](std::optional<bool> isShown) { return *isShown; });
}
