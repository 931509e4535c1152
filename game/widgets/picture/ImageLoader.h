#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

// Puts a downloaded picture into the image beside it and hides the change behind white. The latest request wins; an
// older one that still runs is dropped with its callbacks. What it has loaded is unloaded when it goes.
class ImageLoader : public ComponentUiBase {
public:
  static constexpr const char* Whiteout = "_Whiteout";
  static constexpr const char* MaskTexture = "_MaskTex";
  static constexpr const char* WhiteoutShader = "Corvane/Ui/Whiteout";
  static constexpr const char* WhiteoutWithMaskShader = "Corvane/Ui/WhiteoutWithMask";

  void OnCreate() override;
  // Initialises itself when its owner has not: a picture needs nobody to be seen.
  void OnStart() override;
  void OnRemove() override;

  const engine::Ref<engine::Image>& Image();
  // The button's part beside it, if any.
  engine::Ref<::SimpleButtonImage> SimpleButtonImage() const;
  engine::Ref<::ToggleButtonImage> ToggleButtonImage() const;

  ImageLoader& SetAnimation(bool isAnimation);
  // Turns white gradually before it loads.
  ImageLoader& SetIsFadeIn(bool isFadeIn);
  // Loads again what it shows already.
  ImageLoader& SetForceAnimation(bool forceAnimation);
  // Is white while it loads.
  ImageLoader& SetWhiteout(bool whiteout);

  // The bundle of that name and the asset of the same name in it. Nothing happens without a name. The bundle that it
  // has or loads already calls back at once. After an error the image that the layout gave it is back, and both
  // callbacks run.
  void Load(const std::string& assetName, engine::Callback callback = {}, engine::Callback errorCallback = {});
  void Load(const std::string& assetBundleName, const std::string& assetName, engine::Callback callback = {},
            engine::Callback errorCallback = {});
  // The same, but another picture goes at once: beside the new name it would be that of somebody else.
  void Replace(const std::string& assetName);
  // Into all states of the button's part beside it. Without one the forms with a single name don't call back.
  void LoadSimpleButtonImage(const std::string& assetName, engine::Callback callback = {});
  void LoadSimpleButtonImage(const std::string& assetBundleName, const std::string& assetName,
                             engine::Callback callback = {});
  void LoadToggleButtonImage(const std::string& assetName, engine::Callback callback = {});

  void SetSpriteDefault();
  void SetSpriteBlank();
  void ChangeColor(engine::Color color);

protected:
  virtual engine::Stream<engine::Ref<engine::Sprite>> Fetch(const std::string& assetBundleName,
                                                            const std::string& assetName);
  virtual void Unload(const std::string& assetBundleName);

private:
  static constexpr float FadeInTime = 0.3f;
  static constexpr float FadeOutTime = 0.3f;
  struct Request {
    std::string Bundle;
    std::string Asset;
    engine::Callback Done;
    engine::Callback Failed;
  };

  void SetWhiteness(float whiteness);
  void Start(const Request& request);
  void Finish(const Request& request);
  void FadeIn(const Request& request);
  void FadeOut();

  engine::Ref<engine::Texture> _maskTexture;
  engine::Subscriptions _disposables;  // the running load and fade
  bool _isFadeIn = false;
  bool _isAnimation = true;
  bool _isWhiteout = true;
  bool _forceAnimation = false;
  engine::Ref<engine::Image> _image;
  engine::Ref<engine::Material> _material;
  engine::Ref<engine::Sprite> _defaultSprite;
  std::string _loadingAssetBundleName;                // the one asked for last
  std::vector<std::string> _loadingAssetBundleNames;  // one for each load that has arrived
  FIELDS_ON(ComponentUiBase, _maskTexture, _isFadeIn, _isAnimation, _isWhiteout, _forceAnimation)
};
