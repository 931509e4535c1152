#pragma once
#include "game/core/define/Window.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/framework/Common.h"

// Knows the picture behind each kind of window and fetches it, as a sprite or a texture.
class Background2dDownloader {
public:
  static std::string GetBackgroundAssetName(Define::Window::WindowKind windowKind);
  // Of the present window.
  static std::string GetBackgroundAssetName();

  template <class T>
  static engine::Stream<engine::Ref<T>> Download(const std::string& assetName = GetBackgroundAssetName()) {
    return Common::Delvo().LoadAsset<T>(assetName, assetName).First();
  }
  template <class T>
  static engine::Stream<engine::Ref<T>> Download(Define::Window::WindowKind windowKind) {
    return Download<T>(GetBackgroundAssetName(windowKind));
  }
};
