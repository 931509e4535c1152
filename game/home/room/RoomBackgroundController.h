#pragma once
#include "game/core/EasingUtility.h"
#include "game/framework/component/ControllerBase.h"

class BackgroundSpriteLoader;
class RoomBackground;
class SpriteBgScaleInitializer;

// Changes between the room and a picture behind a fade. Who starts a change stops the one before.
class RoomBackgroundController : public ControllerBase {
public:
  void OnInitialization() override;
  void OnClose() override;

  // Hexadecimal, without "#"; what is no colour shows as magenta.
  engine::Routine SetNormalBackGround(std::string colorCode);
  // Also ends when the picture cannot be loaded.
  engine::Routine SetSprite(std::string assetName);
  const engine::Ref<RoomBackground>& BackgroundList() const { return _roomBackground; }

private:
  engine::Routine PlayFade(float endAlpha);
  void ShowRoom(bool isRoom);
  void UnloadSprite();

  engine::Ref<RoomBackground> _roomBackground;
  engine::Ref<engine::Transform> _roomParticle;
  engine::Ref<BackgroundSpriteLoader> _spriteBackGroundLoader;
  engine::Ref<SpriteBgScaleInitializer> _spriteBgScaleInitializer;
  engine::Ref<engine::WorldSprite> _fadeSprite;
  float _fadeTime = 1;
  EasingUtility::EasingKind _easingKind = EasingUtility::EasingKind::EaseInOutQuad;
  std::string _spriteAssetName;  // the one that is loaded

  FIELDS_ON(ControllerBase, _roomBackground, _roomParticle, _spriteBackGroundLoader, _spriteBgScaleInitializer,
            _fadeSprite, _fadeTime, _easingKind)
};
