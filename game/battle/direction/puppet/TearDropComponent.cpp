/*
 * Drops a tear from a place to the floor and reports when it is done. Play picks the landing point
 * from the current settings, so the drop range and the floor must be set before it. It ends an
 * earlier fall and starts Fall, which moves the tear, lets ApplyVisible start the shadow's fade on
 * landing, waits out the life time and then signals. The time rate scales the fall and the
 * shadow's fade, but not the life time.
 */
#include "game/battle/direction/puppet/TearDropComponent.h"

#include "engine/math/Random.h"
#include "engine/render/Camera.h"
#include "engine/render/Particles.h"
#include "engine/render/WorldSprite.h"
#include "game/battle/direction/puppet/BattleBillBoardComponent.h"
#include "game/battle/flow/BattleUtility.h"

REGISTER(TearDropComponent);

void TearDropComponent::OnInitialization() {
  _tearDrop->Initialization();
  ApplyVisible(/*visibleTear=*/false, /*visibleShadow=*/false);
}

void TearDropComponent::OnClose() {
  Stop();
  // Stop ends only the fall; the shadow's fade is a routine of its own.
  _shadowFade.Stop();
  _tearDrop->Close();
}

TearDropComponent& TearDropComponent::SetRandomDrop(float dropRange) {
  _isRandomDrop = true;
  _dropRange = dropRange;
  return *this;
}

TearDropComponent& TearDropComponent::SetDuration(float duration) {
  _duration = duration;
  return *this;
}

TearDropComponent& TearDropComponent::SetLifeTime(float lifeTime) {
  _visibleTime = lifeTime;
  return *this;
}

TearDropComponent& TearDropComponent::SetTimeRate(float timeRate) {
  _timeRate = timeRate;
  return *this;
}

TearDropComponent& TearDropComponent::SetFloorPosY(float floorPosY) {
  _floorPosY = floorPosY;
  return *this;
}

TearDropComponent& TearDropComponent::SetCurrentCamera(const engine::Ref<engine::Camera>& camera) {
  _currentCamera = camera;
  return *this;
}

TearDropComponent& TearDropComponent::SetScaleSize(float scale) {
  Transform()->SetLocalScale({scale, scale, scale});
  return *this;
}

engine::Stream<engine::Ref<TearDropComponent>> TearDropComponent::Play(engine::Vec3 position) {
  auto stray = [this] { return _isRandomDrop ? std::pow(engine::Random::Float(-_dropRange, _dropRange), 2.0f) : 0; };
  engine::Vec3 destination{position.x + stray(), _floorPosY, position.z + stray()};
  engine::Subject<engine::Ref<TearDropComponent>> finished;
  Stop();
  _fall = engine::Start(*this, Fall(position, destination, finished));
  return finished.First();
}

engine::Routine TearDropComponent::Fall(engine::Vec3 from, engine::Vec3 to,
                                        engine::Subject<engine::Ref<TearDropComponent>> finished) {
  Transform()->SetPosition(from);
  _isPlaying = true;
  ApplyVisible(/*visibleTear=*/true, /*visibleShadow=*/false);
  for (float left = _duration;;) {
    // Waiting comes first, so even with a duration of 0 the end comes after Play has returned its
    // stream.
    co_await engine::NextFrame();
    left -= engine::Time::Delta() * _timeRate;
    if (left <= 0) break;
    engine::Vec3 place = engine::Lerp(from, to, BattleUtility::GetEasingValue(_moveEasing, _duration, left, 0, 1));
    // Height has an easing of its own: by default the tear bounces in y while x and z move evenly.
    place.y = BattleUtility::GetEasingValue(_bumpEasing, _duration, left, from.y, to.y);
    Transform()->SetPosition(place);
  }
  // The loop ends before it places the tear for the last time, so the exact end is set here.
  Transform()->SetPosition(to);
  ApplyVisible(/*visibleTear=*/true, /*visibleShadow=*/true);
  // With a life time of 0 the tear and its shadow stay, and the end is signalled on landing.
  if (_visibleTime > 0) {
    co_await engine::Seconds(_visibleTime);
    ApplyVisible(/*visibleTear=*/false, /*visibleShadow=*/false);
  }
  _isPlaying = false;
  finished.Next(*this);
  _onAnimationCompleted.Next(true);
}

TearDropComponent& TearDropComponent::ApplyVisible(bool visibleTear, bool visibleShadow) {
  _isTearVisible = visibleTear;
  _isShadowVisible = visibleShadow;
  _twinkleParticle->SceneObject()->SetActive(visibleTear);
  visibleTear ? _twinkleParticle->Play() : _twinkleParticle->Stop();
  _tearDrop->SetVisible(visibleTear);
  visibleTear&& _currentCamera ? _tearDrop->Play(_currentCamera->Transform()) : _tearDrop->Stop();
  // A fade still running would overwrite the alpha of 0 in its next frame.
  _shadowFade.Stop();
  SetShadowAlpha(0);
  if (visibleShadow) _shadowFade = engine::Start(*this, FadeShadowIn());
  return *this;
}

engine::Routine TearDropComponent::FadeShadowIn() {
  for (float left = _shadowFadeDuration; left > 0; left -= engine::Time::Delta() * _timeRate) {
    SetShadowAlpha(BattleUtility::GetEasingValue(_shadowFadeEasing, _shadowFadeDuration, left, 0, 1));
    co_await engine::NextFrame();
  }
  SetShadowAlpha(1);
}

void TearDropComponent::SetShadowAlpha(float alpha) {
  engine::Color color = _shadow->Color();
  color.A = alpha;
  _shadow->SetColor(color);
}
