/*
 * Places the characters of a deck in the world behind the interface and switches its background.
 * In a wide window they stand where the scene put them; in a tall one they are moved each frame to
 * the place of their unit on the canvas. The usual places are recorded at initialization, before
 * the first move, and serve both as the way back and as the base of the scale.
 */
#include "game/card/deck/DeckWorld.h"

#include "engine/render/Camera.h"
#include "engine/render/WorldSprite.h"
#include "engine/stream/Sources.h"
#include "game/framework/Common.h"
#include "game/framework/window/MainCanvas.h"
#include "game/stage/picture/BackgroundSpriteLoader.h"
#include "game/stage/picture/SpriteBgScaleInitializer.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(DeckWorld);

void DeckWorld::OnInitialization() {
  FollowScreen(*this, [this] { FitCamera(); });  // before the pictures, which are fitted to it
  for (auto& root : _characterRootList) _usualPlaces.push_back({root->LocalPosition(), root->LocalScale()});
  engine::EveryFrame().Subscribe(*this, [this] { FollowUnits(); });
  for (auto& fitter : _backgroundFitters) fitter->Initialization();
  _deckBackground->Initialization();
  _deckBackground->LoadAsObservable(_deckBackgroundAssetName).Subscribe(*this, [] {});
}

void DeckWorld::OnRemove() {
  if (_questBackground) _questBackground->SetSprite({});
}

// Each character stands above her unit, also in a tall window.
void DeckWorld::FitCamera() { _camera->SetFieldOfView(WidthKeepingFieldOfView(_fieldOfView)); }

void DeckWorld::FollowUnits() {
  // All places must be known, one for each character. A single missing one keeps the whole row at
  // the usual places.
  bool follows = IsTallWindow() && _unitPlaces.size() == _characterRootList.size() &&
                 std::ranges::all_of(_unitPlaces, [](const auto& place) { return place != nullptr; });
  // The floors and places are only reset when the state changes, not each frame. When following
  // begins, the reset places are overwritten by the loop below in the same call.
  if (std::exchange(_followsUnits, follows) != follows) {
    _floor->SceneObject()->SetActive(!follows);
    for (auto& floor : _tallFloorList) floor->SceneObject()->SetActive(follows);
    for (size_t i = 0; i < _usualPlaces.size(); i++) {
      _characterRootList[i]->SetLocalPosition(_usualPlaces[i].Position);
      _characterRootList[i]->SetLocalScale(_usualPlaces[i].Scale);
    }
  }
  if (!follows) return;
  for (size_t i = 0; i < _unitPlaces.size(); i++)
    StandOn(*_unitPlaces[i], *_characterRootList[i], *_tallFloorList[i]->Transform());
}

void DeckWorld::StandOn(const engine::RectTransform& unit, engine::Transform& character, engine::Transform& floor) {
  constexpr float distance = 16.3f, unitsPerMetre = 160, feet = 8;
  engine::Ref<engine::Camera> canvasCamera = Common::MainCanvas().UiCamera();
  // Takes a point of the unit's box through the canvas camera to the screen, and from there
  // through the world camera to the given distance ahead.
  auto seen = [&](engine::Vec2 point, float ahead) {
    return _camera->ScreenToWorld(canvasCamera->WorldToScreen(unit.ToWorld(engine::Vec3(point))).XY(), ahead);
  };
  engine::Rect box = unit.Rect();
  engine::Vec2 middle{box.Center().x, box.Top() + feet};
  // The width that the box covers in the world, relative to its own: a box 320 units wide that
  // spans 2 metres at this distance gives 2 * 160 / 320 = 1.
  float growth = Distance(seen(box.Min(), distance), seen({box.Right(), box.Y}, distance)) * unitsPerMetre / box.Width;
  character.SetPosition(seen(middle, distance));
  // The scale starts from the recorded one and not from the current one, or it would shrink or
  // grow with each frame. That of the first character serves for all.
  character.SetLocalScale(_usualPlaces.front().Scale * (growth * 0.9f));  // below the next row
  // The same point on the screen but a tenth further away, which puts the floor behind the
  // character.
  floor.SetPosition(seen(middle, distance * 1.1f));
  floor.SetLocalScale(engine::Vec3{0.0022f, 0.004f, 1} * growth);
}

DeckWorld& DeckWorld::SetBackgroundSprite(const engine::Ref<engine::Sprite>& sprite) {
  // The two backgrounds exclude each other: this one shows the quest's picture and switches the
  // deck's off, and SetDeckBackground does the reverse.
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
  // Moves only the quest's picture, relative to its parent; the deck's own background stays where
  // it is.
  _questBackground->Transform()->SetLocalPosition(position);
  return *this;
}
