/*
 * Swaps the room and a loaded picture while a fade sprite covers the view: fade to 1, swap, fade
 * to 0. ShowRoom does the swap and first releases the last picture, whose name is kept in
 * _spriteAssetName.
 */
#include "game/home/room/RoomBackgroundController.h"

#include "engine/render/WorldSprite.h"
#include "game/core/EaseOver.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/framework/Common.h"
#include "game/home/room/RoomBackground.h"
#include "game/stage/picture/BackgroundSpriteLoader.h"
#include "game/stage/picture/SpriteBgScaleInitializer.h"

REGISTER(RoomBackgroundController);

void RoomBackgroundController::OnInitialization() {
  _spriteBackGroundLoader->Initialization();
  _roomBackground->Initialization();
  _spriteBgScaleInitializer->Initialization();
}

void RoomBackgroundController::OnClose() { UnloadSprite(); }

engine::Routine RoomBackgroundController::SetNormalBackGround(std::string colorCode) {
  co_await PlayFade(1);
  ShowRoom(true);
  _roomBackground->SetThemeColor(engine::ParseColor("#" + colorCode).value_or(engine::Color{1, 0, 1, 1}));
  co_await PlayFade(0);
}

// The name is taken by value, because it is still needed after the first wait.
engine::Routine RoomBackgroundController::SetSprite(std::string assetName) {
  co_await PlayFade(1);
  ShowRoom(false);
  // Noted before loading, so that a change stopped midway can still be unloaded.
  _spriteAssetName = assetName;
  co_await _spriteBackGroundLoader->LoadAsObservable(assetName).First();
  co_await PlayFade(0);
}

engine::Routine RoomBackgroundController::PlayFade(float endAlpha) {
  engine::Color color = _fadeSprite->Color();
  // A fade starts from the present alpha: one stopped at 0.4 goes on from 0.4, and one already at
  // its end takes no time.
  if (color.A == endAlpha) co_return;
  _fadeSprite->SetEnabled(true);
  co_await EaseOver(*this, _fadeTime, EasingUtility::GetEasingFunc(_easingKind), [=, this](float share) {
    _fadeSprite->SetColor(color.WithAlpha(std::lerp(color.A, endAlpha, share)));
  });
  _fadeSprite->SetEnabled(endAlpha > 0);
}

void RoomBackgroundController::ShowRoom(bool isRoom) {
  UnloadSprite();
  _spriteBackGroundLoader->SetVisible(!isRoom);
  _roomBackground->SetVisible(isRoom);
  _roomParticle->SceneObject()->SetActive(isRoom);
}

void RoomBackgroundController::UnloadSprite() {
  if (_spriteAssetName.empty()) return;
  // The sprite lets go of the picture before the asset is unloaded.
  _spriteBackGroundLoader->SceneObject()->Get<engine::WorldSprite>()->SetSprite({});
  // The exchange empties the name, so a second call does nothing.
  Common::Delvo().UnloadAsset(std::exchange(_spriteAssetName, {}));
}
