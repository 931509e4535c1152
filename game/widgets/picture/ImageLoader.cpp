/*
 * A Load notes the bundle name, drops what was running and goes to Start, by way of FadeIn if the
 * picture is to turn white gradually. Start subscribes to Fetch; on arrival or failure the sprite
 * is set, and Finish takes the white away and calls back. _loadingAssetBundleName decides whether
 * an arriving sprite may still be shown, while _loadingAssetBundleNames records what has to be
 * unloaded. OnCreate has to come before any of this, since the white is drawn with the material
 * made there.
 */
#include "game/widgets/picture/ImageLoader.h"

#include "engine/app/App.h"
#include "engine/render/Material.h"
#include "engine/ui/Image.h"
#include "game/core/ObservableUtility.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/framework/Common.h"
#include "game/widgets/button/SimpleButtonImage.h"
#include "game/widgets/button/ToggleButtonImage.h"

void ImageLoader::OnCreate() {
  // Kept before any load can replace it; SetSpriteDefault puts it back.
  _defaultSprite = Image()->Sprite();
  _material = engine::Material::New(engine::FindShader(_maskTexture ? WhiteoutWithMaskShader : WhiteoutShader));
  if (_maskTexture) _material->SetTexture(MaskTexture, _maskTexture);
  SetWhiteness(0);
}

void ImageLoader::OnStart() {
  Initialization();
  ComponentUiBase::OnStart();
}

void ImageLoader::OnRemove() {
  // A bundle that arrived twice is listed twice and unloaded twice, one for each load.
  for (auto& name : _loadingAssetBundleNames) Unload(name);
  _disposables.Clear();
}

const engine::Ref<engine::Image>& ImageLoader::Image() {
  if (!_image) _image = SceneObject()->Get<engine::Image>();
  return _image;
}

engine::Ref<::SimpleButtonImage> ImageLoader::SimpleButtonImage() const {
  return SceneObject()->Get<::SimpleButtonImage>();
}

engine::Ref<::ToggleButtonImage> ImageLoader::ToggleButtonImage() const {
  return SceneObject()->Get<::ToggleButtonImage>();
}

ImageLoader& ImageLoader::SetAnimation(bool isAnimation) {
  _isAnimation = isAnimation;
  return *this;
}

ImageLoader& ImageLoader::SetIsFadeIn(bool isFadeIn) {
  _isFadeIn = isFadeIn;
  return *this;
}

ImageLoader& ImageLoader::SetForceAnimation(bool forceAnimation) {
  _forceAnimation = forceAnimation;
  return *this;
}

ImageLoader& ImageLoader::SetWhiteout(bool whiteout) {
  _isWhiteout = whiteout;
  // White at once, without waiting for a Load. Passing false doesn't take the white away; that is
  // left to the next Finish.
  if (whiteout) SetWhiteness(1);
  return *this;
}

void ImageLoader::Load(const std::string& assetName, engine::Callback callback, engine::Callback errorCallback) {
  Load(assetName, assetName, std::move(callback), std::move(errorCallback));
}

void ImageLoader::Load(const std::string& assetBundleName, const std::string& assetName, engine::Callback callback,
                       engine::Callback errorCallback) {
  if (assetBundleName.empty()) return;
  // If the bundle is still loading, this callback runs before the picture is there, and the
  // running load goes on with its own callbacks.
  if (assetBundleName == _loadingAssetBundleName && !_forceAnimation) return callback();
  // Has to come before FadeIn or Start, which add the new subscriptions to the same collection.
  _disposables.Clear();
  _loadingAssetBundleName = assetBundleName;
  if (_isWhiteout) SetWhiteness(1);
  Request request{assetBundleName, assetName, std::move(callback), std::move(errorCallback)};
  if (_isAnimation && _isFadeIn) {
    FadeIn(request);
  } else {
    Start(request);
  }
}

void ImageLoader::Replace(const std::string& assetName) {
  // The comparison must come before Load, which overwrites the name. An empty name differs from a
  // loaded one too: the default sprite comes back and Load then does nothing.
  if (assetName != _loadingAssetBundleName) SetSpriteDefault();
  Load(assetName);
}

void ImageLoader::Start(const Request& request) {
  auto arrive = [=, this](const engine::Ref<engine::Sprite>& sprite) {
    if (!Image()) return;
    // Noted even if the sprite is not shown, because the bundle is loaded all the same and
    // OnRemove has to give it back.
    _loadingAssetBundleNames.push_back(request.Bundle);
    // SetSpriteDefault may have cleared the name while the load ran; its sprite must not cover the
    // default one then. The callback still runs.
    if (request.Bundle == _loadingAssetBundleName) Image()->SetSprite(sprite);
    Finish(request);
  };
  auto fail = [=, this](std::exception_ptr) {
    if (!Image()) return;
    // This also clears the name, so that the same bundle can be asked for again instead of
    // counting as already there.
    if (request.Bundle == _loadingAssetBundleName) SetSpriteDefault();
    // Runs Done, which therefore comes before Failed.
    Finish(request);
    request.Failed();
  };
  _disposables.Add(Fetch(request.Bundle, request.Asset).Subscribe(*this, arrive, fail));
}

void ImageLoader::Finish(const Request& request) {
  // With animation the white fades from 1 even if the image was not white before; without it, it
  // goes at once.
  if (_isAnimation) {
    FadeOut();
  } else {
    SetWhiteness(0);
  }
  request.Done();
}

void ImageLoader::FadeIn(const Request& request) {
  // The download begins only when the image is fully white, so a quick arrival can't cut the fade
  // short. After 0.15 s of the 0.3 s the whiteness is 0.5.
  _disposables.Add(
      ObservableUtility::StopWatch(FadeInTime, true)
          .Subscribe(
              *this, [this](float elapsed) { SetWhiteness(elapsed / FadeInTime); }, {}, [=, this] { Start(request); }));
}

void ImageLoader::FadeOut() {
  SetWhiteness(1);  // the fade's own first step comes a frame later
  // The last step sets exactly 0, as only that value lets SetWhiteness take the material off.
  _disposables.Add(ObservableUtility::StopWatch(FadeOutTime, true)
                       .Subscribe(
                           *this, [this](float elapsed) { SetWhiteness(1 - elapsed / FadeOutTime); }, {},
                           [this] { SetWhiteness(0); }));
}

void ImageLoader::SetWhiteness(float whiteness) {
  _material->SetFloat(Whiteout, whiteness);
  // An image without a material of its own is drawn at one go with others.
  bool isPlain = whiteness == 0 && !_maskTexture;
  // With a mask texture the material stays on at 0 as well, since the mask is drawn by it.
  Image()->SetMaterial(isPlain ? engine::Ref<engine::Material>() : _material);
}

void ImageLoader::LoadSimpleButtonImage(const std::string& assetName, engine::Callback callback) {
  // Done runs after the sprite is set, so the button's part is updated when the new picture is in
  // the image. After a failure it is the default sprite.
  Load(assetName, {*this, [=, this] {
                     auto element = SimpleButtonImage();
                     if (!element) return;
                     element->ApplyAllPalletSprite();
                     callback();
                   }});
}

void ImageLoader::LoadSimpleButtonImage(const std::string& assetBundleName, const std::string& assetName,
                                        engine::Callback callback) {
  Load(assetBundleName, assetName, {*this, [=, this] {
                                      if (auto element = SimpleButtonImage()) element->ApplyAllPalletSprite();
                                      callback();
                                    }});
}

void ImageLoader::LoadToggleButtonImage(const std::string& assetName, engine::Callback callback) {
  Load(assetName, {*this, [=, this] {
                     auto element = ToggleButtonImage();
                     if (!element) return;
                     element->ApplyAllPalletSprite();
                     callback();
                   }});
}

void ImageLoader::SetSpriteDefault() {
  Image()->SetSprite(_defaultSprite);
  _loadingAssetBundleName.clear();
}

void ImageLoader::SetSpriteBlank() { Image()->SetSprite({}); }

void ImageLoader::ChangeColor(engine::Color color) { Image()->SetColor(color); }

engine::Stream<engine::Ref<engine::Sprite>> ImageLoader::Fetch(const std::string& assetBundleName,
                                                               const std::string& assetName) {
  return Common::Delvo().LoadAsset<engine::Sprite>(assetBundleName, assetName);
}

void ImageLoader::Unload(const std::string& assetBundleName) {
  // While the application quits, nothing is handed back to the connection manager.
  if (!engine::App::IsQuitting()) Common::Delvo().UnloadAsset(assetBundleName);
}

REGISTER(ImageLoader);
