#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

class BackgroundSpriteLoader;
class SpriteBgScaleInitializer;

// The stage behind the deck view, with a camera and a light of its own and a place for each unit's character.
class DeckWorld : public CorvaneBehaviour {
public:
  void OnInitialization() override;
  void OnRemove() override;

  const std::vector<engine::Ref<engine::Transform>>& CharacterRootList() const { return _characterRootList; }
  const engine::Ref<engine::WorldSprite>& Background() const { return _questBackground; }

  // A stage's picture in place of the usual backdrop, and back.
  DeckWorld& SetBackgroundSprite(const engine::Ref<engine::Sprite>& sprite);
  DeckWorld& SetDeckBackground();
  DeckWorld& SetBackgroundPosition(engine::Vec3 position);
  // In a tall window the characters follow these places of their units and stand on top of them.
  void SetUnitPlaces(const std::vector<engine::Ref<engine::RectTransform>>& places) { _unitPlaces = places; }

private:
  void FitCamera();
  void FollowUnits();
  void StandOn(const engine::RectTransform& unit, engine::Transform& character, engine::Transform& floor);

  std::vector<engine::Ref<engine::Transform>> _characterRootList;
  engine::Ref<engine::WorldSprite> _questBackground, _floor;
  std::vector<engine::Ref<engine::WorldSprite>> _tallFloorList;  // for each character
  engine::Ref<BackgroundSpriteLoader> _deckBackground;
  std::string _deckBackgroundAssetName;
  std::vector<engine::Ref<SpriteBgScaleInitializer>> _backgroundFitters;
  engine::Ref<engine::Camera> _camera;
  float _fieldOfView = 14;  // degrees, over the height of the layouts

  struct Place {
    engine::Vec3 Position, Scale;
  };
  std::vector<Place> _usualPlaces;
  std::vector<engine::Ref<engine::RectTransform>> _unitPlaces;
  bool _followsUnits = false;
  FIELDS_ON(CorvaneBehaviour, _characterRootList, _questBackground, _floor, _tallFloorList, _deckBackground,
            _deckBackgroundAssetName, _backgroundFitters, _camera, _fieldOfView)
};
