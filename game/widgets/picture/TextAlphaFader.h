#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

// Fades several texts together, once or to and fro.
class TextAlphaFader : public ComponentUiBase {
public:
  using ComponentUiBase::Close;
  void Initialization() override;
  void Close() override;

  // Seconds of one way.
  float AnimationTime() const { return _animationTime; }
  float StartAlpha() const { return _startAlpha; }
  float EndAlpha() const { return _endAlpha; }
  bool IsLoop() const { return _isLoop; }
  TextAlphaFader& SetFade(bool isLoop, bool isFadein, float animationTime, float startAlpha, float endAlpha);
  void Play();
  // The texts can be fully seen then.
  void Stop();

private:
  void SetAlpha(float alpha);

  float _animationTime = 0.6f;
  float _startAlpha = 0.6f;
  float _endAlpha = 1;
  std::vector<engine::Ref<engine::TextGraphic>> _components;
  engine::SubscriptionSlot _disposable;
  bool _isFadeIn = false;
  bool _isLoop = false;
  FIELDS_ON(ComponentUiBase, _animationTime, _startAlpha, _endAlpha, _components, _isFadeIn, _isLoop)
};
