#pragma once
#include "game/framework/component/AnimationUiBase.h"
#include "game/widgets/fwd.h"

// Fades the graphic beside it in or out, or lets it pulse between two alphas. Only the alpha changes.
class GraphicAlphaFader : public AnimationUiBase {
public:
  using AnimationUiBase::Close;
  using AnimationUiBase::ShowAnimation;
  void Initialization() override;
  void Close() override;

  engine::Graphic& Graphic();
  // Seconds of one way.
  float AnimationTime() const { return _animationTime; }
  GraphicAlphaFader& SetAnimationTime(float seconds);
  GraphicAlphaFader& SetBounceLoop(bool isBounceLoop);
  GraphicAlphaFader& SetColor(engine::Color color);
  GraphicAlphaFader& ChangeAlpha(float alpha);

  // Switched off, it still ends the way it is on.
  void SetFadeBounce(bool isEnabled, int startAlpha, float minAlpha, float maxAlpha);
  // Up after a fade in was asked for, else down. While it bounces there is no callback.
  void StartFade(float minAlpha, float maxAlpha, engine::Callback callback = {});
  // In goes from the start to the end, out the other way.
  GraphicAlphaFader& PlayFade(bool isFadeIn, float startAlpha, float endAlpha, engine::Callback callback = {});
  GraphicAlphaFader& StopFade(float alpha);
  void ShowAnimation(float time, engine::Callback callback);

private:
  float _animationTime = 0.8f;
  engine::Ref<engine::Graphic> _graphic;
  engine::SubscriptionSlot _tweenDisposable;
  bool _isBounceLoop = false;
  int _startAlpha = 0;  // 0 or 1
  bool _isFadeIn = false;
  engine::Color _color;
  FIELDS_ON(AnimationUiBase, _animationTime, _graphic, _startAlpha)
};
