/*
 * Plays particle effects under an id and fades four screen covers with tweens. An effect is a
 * clone kept in a map until its id is used again or stopped. Each cover has at most one running
 * tween, and _fadedOut notes which covers FadeOut has closed, until FadeIn opens them. A reserved
 * fade-out is a timer that the next Fade or a skip cancels.
 */
#include "game/episode/managers/EpisodeEffectManager.h"

#include "engine/render/Particles.h"
#include "engine/skeleton/BoneFollower2D.h"
#include "engine/skeleton/SkeletonGraphic2D.h"
#include "game/core/SceneObjectExtension.h"
#include "game/episode/actors/ActorManager.h"
#include "game/episode/managers/UiManager.h"
#include "game/episode/ui/UiTransitionImage.h"
#include "game/script/tween/Tween.h"

namespace Corvane::EpisodeEngine {

REGISTER(EpisodeEffectManager);

void EpisodeEffectManager::OnCreate() {
  _container = engine::SceneObject::New("Effect");
  _container->Transform()->SetParent(Transform(), false);
}

void EpisodeEffectManager::OnInitialize() {
  _fadedOut.clear();
  _skipWatch.Subscribe(Engine().IsSkipObservable(), *this, [this] { _fadeReserveDisposable.Clear(); });
}

void EpisodeEffectManager::OnClear() {
  StopEffectAll();
  _fadedOut.clear();
}

void EpisodeEffectManager::PlayEffect(const std::string& effectId,
                                      const engine::Ref<engine::SceneObject>& effectTemplate, engine::Vec3 position,
                                      const engine::Ref<engine::SceneObject>& target) {
  engine::Ref<engine::SceneObject> effect = engine::Clone(effectTemplate, (target ? target : _container)->Transform());
  auto particles = effect->GetBelow<engine::Particles>();
  if (particles.empty()) return engine::Destroy(effect);
  SceneObjectExtension::SetLayer(effect, (target ? target : Engine().Actor().ActorLayerObject())->Layer());
  effect->Transform()->SetLocalPosition(position);
  particles[0]->Play();
  // Only now, after the new effect has proved to have particles, does the old one go: a template
  // without any leaves it playing.
  StopEffect(effectId);
  _effects[effectId] = effect;
}

void EpisodeEffectManager::PlayEffectFollow(const std::string& effectId,
                                            const engine::Ref<engine::SceneObject>& effectTemplate,
                                            engine::SkeletonGraphic2D& skeleton, const std::string& boneName) {
  // A new object that follows the bone becomes the effect's parent, so the zero position below is
  // on the bone itself. It needs the skeleton's layer because PlayEffect copies the layer from its
  // target.
  auto bone = engine::SceneObject::New(boneName);
  bone->Transform()->SetParent(skeleton.Transform(), false);
  bone->SetLayer(skeleton.SceneObject()->Layer());
  auto& follower = bone->Add<engine::BoneFollower2D>();
  follower.Skeleton = engine::Ref(&skeleton);
  follower.Bone = boneName;
  PlayEffect(effectId, effectTemplate, {}, bone);
}

void EpisodeEffectManager::StopEffect(const std::string& effectId) {
  // An unknown id extracts nothing and is passed over.
  if (auto effect = _effects.extract(effectId)) engine::Destroy(effect.mapped());
}

void EpisodeEffectManager::StopEffectAll() {
  for (const auto& [id, effect] : std::exchange(_effects, {})) engine::Destroy(effect);
}

UiTransitionImage& EpisodeEffectManager::CoverOf(FadeTarget target) {
  UiManager& ui = Engine().Ui();
  if (target == FadeTarget::Background) return ui.BackgroundCover();
  if (target == FadeTarget::Main) return ui.MainCover();
  return target == FadeTarget::Ui ? ui.UiCover() : ui.FrontCover();
}

ScriptEngine::TweenPtr EpisodeEffectManager::Fade(const CoverLook& look, float fromRatio, float toRatio,
                                                  float duration) {
  _fadeReserveDisposable.Clear();
  // Copies the look, since the tween goes on calling this after Fade has returned.
  auto show = [this, look](float ratio) {
    CoverOf(look.Target).SetColor(look.Color);
    CoverOf(look.Target).SetTransition(look.RuleTexture, look.IsReversed, look.Strength, ratio);
  };
  // A reference into the map, so storing the new tween below replaces this cover's entry; fades on
  // other covers run on.
  ScriptEngine::TweenPtr& fade = _fades[look.Target];
  if (fade) fade->Stop();
  fade = Engine().Tween().To<float>(fromRatio, toRatio, duration, {*this, show});
  return fade->Play();
}

ScriptEngine::TweenPtr EpisodeEffectManager::FadeOut(const CoverLook& look, float duration) {
  // A second FadeOut of Main without a FadeIn between finds it in the set and gives nullptr,
  // leaving the first tween alone. Calling Fade directly does not touch the set.
  return _fadedOut.insert(look.Target).second ? Fade(look, 0, 1, duration) : nullptr;
}

ScriptEngine::TweenPtr EpisodeEffectManager::FadeIn(const CoverLook& look, float duration) {
  _fadedOut.erase(look.Target);
  return Fade(look, 1, 0, duration);
}

void EpisodeEffectManager::ReserveFadeOut(float reserveTime, const CoverLook& look, float duration) {
  _fadeReserveDisposable.Subscribe(engine::Timer(reserveTime), *this, [=, this] { FadeOut(look, duration); });
}

}  // namespace Corvane::EpisodeEngine
