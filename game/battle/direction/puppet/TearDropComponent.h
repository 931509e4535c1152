#pragma once
#include "game/core/EasingUtility.h"
#include "game/framework/component/Component3DBase.h"

class BattleBillBoardComponent;

// The tear that a beaten nymph leaves: it falls, lands on its shadow and sparkles. The template is
// "Prefab/battle/tear_drop".
class TearDropComponent : public Component3DBase {
public:
  // For the HUD, which takes it over from there.
  engine::Ref<engine::Sprite> Sprite;
  engine::Vec2 Size2D;

  void OnInitialization() override;
  void OnShow() override { ApplyVisible(/*visibleTear=*/true, /*visibleShadow=*/false); }
  void OnHide() override { ApplyVisible(/*visibleTear=*/false, /*visibleShadow=*/false); }
  void OnClose() override;

  TearDropComponent& SetRandomDrop(float dropRange);
  TearDropComponent& SetDuration(float duration);
  // How long it stays after landing; 0: for good.
  TearDropComponent& SetLifeTime(float lifeTime);
  TearDropComponent& SetTimeRate(float timeRate);
  TearDropComponent& SetFloorPosY(float floorPosY);
  TearDropComponent& SetCurrentCamera(const engine::Ref<engine::Camera>& camera);
  TearDropComponent& SetScaleSize(float scale);

  // One value at the end; none after Stop.
  engine::Stream<engine::Ref<TearDropComponent>> Play(engine::Vec3 position);
  void Stop() { _fall.Stop(); }
  TearDropComponent& ApplyVisible(bool visibleTear, bool visibleShadow);
  bool IsAnimationPlaying() const { return _isPlaying || _isTearVisible || _isShadowVisible; }
  engine::Stream<bool> OnAnimationCompleted() const { return _onAnimationCompleted; }

private:
  using Easing = EasingUtility::EasingKind;

  engine::Routine Fall(engine::Vec3 from, engine::Vec3 to, engine::Subject<engine::Ref<TearDropComponent>> finished);
  engine::Routine FadeShadowIn();
  void SetShadowAlpha(float alpha);

  engine::Ref<engine::WorldSprite> _shadow;
  Easing _shadowFadeEasing = Easing::Linear;
  float _shadowFadeDuration = 0.2f;
  engine::Ref<BattleBillBoardComponent> _tearDrop;
  engine::Ref<engine::Particles> _twinkleParticle;
  bool _isRandomDrop = false;
  float _dropRange = 0;
  Easing _moveEasing = Easing::Linear, _bumpEasing = Easing::EaseOutBounce;
  float _duration = 1;
  float _visibleTime = 0;
  float _floorPosY = 0;
  float _timeRate = 1;

  engine::Run _fall, _shadowFade;
  engine::Subject<bool> _onAnimationCompleted;
  bool _isPlaying = false, _isTearVisible = false, _isShadowVisible = false;
  engine::Ref<engine::Camera> _currentCamera;
  FIELDS_ON(Component3DBase, Sprite, Size2D, _shadow, _shadowFadeEasing, _shadowFadeDuration, _tearDrop,
            _twinkleParticle, _isRandomDrop, _dropRange, _moveEasing, _bumpEasing, _duration, _visibleTime, _floorPosY,
            _timeRate)
};
