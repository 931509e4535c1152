#pragma once
#include "engine/text/RichText.h"
#include "engine/ui/Canvas.h"
#include "game/battle/result/frame/ResultController.h"
#include "game/framework/transition/TransitionComponentBase.h"
#include "game/framework/transition/TransitionFadePanelBase.h"
#include "game/widgets/item/ClientMoukoCell.h"

// One step of a result. Its sequence holds the result for as long as it runs.
class BattleResultPanelBase : public TransitionFadePanelBase {
public:
  using EasingKind = EasingUtility::EasingKind;
  using Target = engine::Component&;
  using Items = std::vector<engine::Rec<CorvaneServer::CommonItemResponse>>;
  using Slides = std::vector<engine::Ref<TransitionComponentBase>>;

  std::string Caption;
  float TimeRate = 1;  // of its tweens and timed waits

  void OnInitialization() override;
  // Has it show the result.
  void SetController(ResultController& resultController);
  void OnClick() override;

  // These return at once. They take at least a moment, and end on their last value.
  engine::Subscription PlayTween(Target target, float duration, EasingKind easingKind,
                                 std::function<void(float progress)> show, engine::Action end = {});
  engine::Subscription PlayScaleAnimation(Target target, float duration, float startScale, float endScale,
                                          EasingKind easingKind = EasingKind::EaseOutQuad);
  // The target has a canvas group.
  void PlayScaleFadeAnimation(Target target, float duration, float startScale, float endScale, float startAlpha,
                              float endAlpha, EasingKind easingKind = EasingKind::EaseOutQuad);
  void PlayColorFadeAnimation(engine::RichText& label, float duration, engine::Color startColor,
                              engine::Color endColor);
  // The widths are in units.
  void PlayOutlineColorFadeAnimation(engine::RichText& label, float duration, engine::Color endColor, float startWidth,
                                     float endWidth, bool disableOnFinally);
  void PlayMove(float duration, engine::Vec2 moveValue, Target target);
  void PlayCountUpAnimation(engine::TextGraphic& text, int from, int to, float duration,
                            const std::string& prefix = "");
  void PlayGlowFadeAnimation(engine::RichText& text, float duration, float startValue, float endValue,
                             engine::Color glowColor, bool keepsGlow = false);

protected:
  // Builds what it shows, before it is played.
  virtual void SetData() {}

  ResultController& Controller() const { return *_resultController; }
  const CorvaneServer::BattleResultResponse& Response() const { return *Controller().ResultData(); }
  const StageData& Stage() const { return Controller().StageData; }

  // Both end at once after a tap and on auto quest.
  engine::Routine WaitForSecondsByTimeRate(float waitTime);
  engine::Routine WaitForClick();
  // For a new tap.
  engine::Routine ClickWait();
  void ClickReset();

  // Shows it and lets it slide in.
  static void SlideIn(TransitionComponentBase& part);
  // Its containers, one after another.
  engine::Routine PlayTransitionConteiners();
  engine::Ref<ClientMoukoCell> AddCoveredCell(const engine::Ref<ClientMoukoCell>& cellTemplate, Target parent,
                                              const Items::value_type& item);
  // A flash is drawn from the next frame on, and what it greets is not seen before.
  void ShowWithFlash(const engine::Ref<engine::Transform>& place, engine::Action show);
  void Uncover(ClientMoukoCell& cell);
  // It stays when the panel has gone.
  void LeaveOnScreen(Target part);
  static void PlayDrumRoll(bool isLong = true);
  // 0 without a whole.
  static float ShareOf(int part, int whole) { return whole > 0 ? static_cast<float>(part) / whole : 0; }

private:
  float _upTimeRate = 6;
  Slides _transitionContainers;
  engine::Ref<ResultController> _resultController;
  bool _wasHurried = false;
  FIELDS_ON(TransitionFadePanelBase, _upTimeRate, _transitionContainers)
};
