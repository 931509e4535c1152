#pragma once
#include <set>

#include "game/episode/managers/EpisodeManager.h"

namespace Corvane::EpisodeEngine {

enum class FadeTarget { Background, Main, Ui, Front };
ENUM_NAMES(FadeTarget, Background, Main, Ui, Front)

// Particle effects by their id, and the fades of the four covers.
class EpisodeEffectManager : public EpisodeManager {
public:
  struct CoverLook {
    FadeTarget Target = FadeTarget::Main;
    engine::Color Color = engine::Color::Black();
    engine::Ref<engine::Texture> RuleTexture;  // none = a plain fade
    bool IsReversed = false;
    float Strength = 0;
  };

  void OnCreate() override;

  // In place of the effect of that id, among the actors and in their metres, or on a skeleton and in its pixels.
  void PlayEffect(const std::string& effectId, const engine::Ref<engine::SceneObject>& effectTemplate,
                  engine::Vec3 position, const engine::Ref<engine::SceneObject>& target = {});
  void PlayEffectFollow(const std::string& effectId, const engine::Ref<engine::SceneObject>& effectTemplate,
                        engine::SkeletonGraphic2D& skeleton, const std::string& boneName);
  void StopEffect(const std::string& effectId);
  void StopEffectAll();

  // They give the playing tween, in place of that cover's last one, and cancel a reserved fade. 1 is covered.
  ScriptEngine::TweenPtr Fade(const CoverLook& look, float fromRatio, float toRatio, float duration);
  // None when that cover is faded out already.
  ScriptEngine::TweenPtr FadeOut(const CoverLook& look, float duration);
  ScriptEngine::TweenPtr FadeIn(const CoverLook& look, float duration);
  void ReserveFadeOut(float reserveTime, const CoverLook& look, float duration);

protected:
  void OnInitialize() override;
  void OnClear() override;

private:
  UiTransitionImage& CoverOf(FadeTarget target);

  engine::Ref<engine::SceneObject> _container;
  std::map<std::string, engine::Ref<engine::SceneObject>> _effects;
  std::set<FadeTarget> _fadedOut;
  std::map<FadeTarget, ScriptEngine::TweenPtr> _fades;
  engine::SubscriptionSlot _fadeReserveDisposable, _skipWatch;
  FIELDS_ON(EpisodeManager)
};

}  // namespace Corvane::EpisodeEngine
