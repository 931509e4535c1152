#include "game/card/deck/DeckWorld.h"

#include "engine/render/Camera.h"
#include "engine/render/WorldSprite.h"
#include "game/stage/picture/BackgroundSpriteLoader.h"
#include "game/stage/picture/SpriteBgScaleInitializer.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(DeckWorld);

void DeckWorld::OnInitialization() {
  FollowScreen(*this, [this] { FitCamera(); });  // before the pictures, which are fitted to it
  for (auto& fitter : _backgroundFitters) fitter->Initialization();
  _deckBackground->Initialization();
  _deckBackground->LoadAsObservable(_deckBackgroundAssetName).Subscribe(*this, [] {});
}

void DeckWorld::OnRemove() {
  if (_questBackground) _questBackground->SetSprite({});
}

// Each character stands above her unit, also in a tall window.
void DeckWorld::FitCamera() { _camera->SetFieldOfView(WidthKeepingFieldOfView(_fieldOfView)); }

DeckWorld& DeckWorld::SetBackgroundSprite(const engine::Ref<engine::Sprite>& sprite) {
  _questBackground->SetSprite(sprite);
  _deckBackground->SceneObject()->SetActive(false);
  return *this;
}

DeckWorld& DeckWorld::SetDeckBackground() {
  _questBackground->SetSprite({});
  _deckBackground->SceneObject()->SetActive(true);
  return *this;
}

DeckWorld& DeckWorld::SetBackgroundPosition(engine::Vec3 position) {
  _questBackground->Transform()->SetLocalPosition(position);
  return *this;
}
