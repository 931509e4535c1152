#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

// Downloads one picture at a time and tells how that ended.
class BackgroundLoaderBase : public CorvaneBehaviour {
protected:
  // Begins at once, in place of the running one. True after Put, false after a failure; the stream never ends.
  engine::Stream<bool> Download(const std::string& assetName);
  void CancelDownload() { _disposable.Clear(); }
  virtual void Put(const std::string& assetName, const engine::Ref<engine::Sprite>& sprite) = 0;

private:
  engine::SubscriptionSlot _disposable;
  FIELDS_ON(CorvaneBehaviour)
};
