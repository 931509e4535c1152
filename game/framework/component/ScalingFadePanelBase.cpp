/*
 * Plays scale and alpha together, inwards and outwards. Each routine starts the animation, which
 * runs by its own subscription, and then waits for the same length of time.
 */
#include "game/framework/component/ScalingFadePanelBase.h"

#include "engine/stream/Routine.h"

namespace Corvane::Framework {

void ScalingFadePanelBase::Initialization() {
  if (Initialized) return;
  FadePanelBase::Initialization();
  Transform()->SetLocalScale({_defaultScale, _defaultScale, 1});
}

engine::Routine ScalingFadePanelBase::PlaySequence() {
  engine::Routine animation = FirstAnimation();
  co_await animation;
}

engine::Routine ScalingFadePanelBase::FirstAnimation() {
  Scale(_defaultScale, 1, 0, 1, [this] {
    // Sets the exact end state, whatever progress the last frame reached.
    Transform()->SetLocalScale({1, 1, 1});
    SetAlpha(1);
  });
  co_await engine::Seconds(AnimationTime());
}

engine::Routine ScalingFadePanelBase::FinishAnimation() {
  // Starts at the present scale, so a panel stopped at 0.8 shrinks from there.
  Scale(Transform()->LocalScale().x, _defaultScale, 1, 0, [this] { Close(); });
  co_await engine::Seconds(AnimationTime());
}

void ScalingFadePanelBase::Scale(float from, float to, float fromAlpha, float toAlpha, engine::Action end) {
  auto step = [=, this](float progress) {
    // Coming in from 0.5, a curve that is half way gives scale 0.75 and alpha 0.5.
    float scale = Ease(from, to, progress);
    Transform()->SetLocalScale({scale, scale, 1});
    SetAlpha(Ease(fromAlpha, toAlpha, progress));
  };
  Play(step, std::move(end));
}

}  // namespace Corvane::Framework
