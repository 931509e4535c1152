#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

// The cover of the first screen, once a run. Nobody shows it: the title brings its own picture, which this one would
// hide until a tap.
class FirstTransition : public CorvaneBehaviour {
public:
  using CorvaneBehaviour::Hide;
  using CorvaneBehaviour::Show;
  void OnInitialization() override;
  void Show() override;
  void Hide() override;

  void FadeOut(engine::Callback callback);
  void ForceHide();
  // It is never shown in this run.
  void Disable();
  // Whether the pointer is.
  bool IsClickInsideScreen() const;

private:
  engine::Ref<engine::Image> _transitionImage;
  static inline bool _shown = false;  // or disabled
  static const engine::App::OnShutdown _reset;
  FIELDS_ON(CorvaneBehaviour, _transitionImage)
};
