/*
 * Gives the panels of a battle result their timing, their tweens and their way of revealing
 * rewards. SetController stores the controller and has the panel build its contents, so they are
 * ready before its sequence is played. Click and TimeRate are the shared state: a tap cuts the
 * waits short and speeds up the tweens, and ClickReset returns both to normal. The tween helpers
 * all run through PlayTween, which reads TimeRate as it goes.
 */
#include "game/battle/result/frame/BattleResultPanelBase.h"

#include "engine/app/Time.h"
#include "engine/render/Material.h"
#include "engine/stream/Sources.h"
#include "game/audio/SoundManager.h"
#include "game/battle/hud/HudTween.h"
#include "game/core/define/Mouko.h"
#include "game/core/define/Sound.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/widgets/item/CommonFlash.h"

void BattleResultPanelBase::OnInitialization() {
  for (const auto& container : _transitionContainers) container->Initialization();
}

// The controller must be stored first, because Controller(), Response() and Stage() go through it
// and SetData overrides use them.
void BattleResultPanelBase::SetController(ResultController& resultController) {
  _resultController = resultController;
  SetData();
}

void BattleResultPanelBase::OnClick() {
  TransitionFadePanelBase::OnClick();
  // Speeds the panel up once in its life. A tap that leaves Click unset doesn't use up that one
  // time, since the exchange is then not reached.
  if (Click && !std::exchange(_wasHurried, true)) TimeRate = _upTimeRate;
}

// Makes the waits hold again at normal speed. _wasHurried stays set, so a later tap still ends
// waits but no longer raises TimeRate.
void BattleResultPanelBase::ClickReset() {
  Click = false;
  TimeRate = 1;
}

engine::Routine BattleResultPanelBase::WaitForSecondsByTimeRate(float waitTime) {
  // Counts scaled time, so at a TimeRate of 6 a wait of 0.3 seconds lasts about 0.05. A wait of 0
  // or less passes without a frame.
  for (float waited = 0; waited < waitTime && !Click && !Common::Data().IsAutoQuest();
       waited += engine::Time::Delta() * TimeRate) {
    co_await engine::NextFrame();
  }
}

engine::Routine BattleResultPanelBase::WaitForClick() {
  while (!Click && !Common::Data().IsAutoQuest()) co_await engine::NextFrame();
}

engine::Routine BattleResultPanelBase::ClickWait() {
  EnableClick = true;
  // Forgets the earlier tap, or the one that cut the animation short would also end this wait.
  // TimeRate is left as it is, unlike in ClickReset.
  Click = false;
  co_await WaitForClick();
}

void BattleResultPanelBase::SlideIn(TransitionComponentBase& part) {
  part.Initialization();
  part.Show();
  // Started on the part and not awaited, so the caller goes on while it slides.
  engine::Start(part, part.PlaySequence());
}

engine::Routine BattleResultPanelBase::PlayTransitionConteiners() {
  for (const auto& container : _transitionContainers) {
    SlideIn(*container);
    // Staggers the starts. After a tap or on auto quest the wait falls through and the remaining
    // containers start together. The routine ends after the last start, not after the last slide.
    co_await WaitForSecondsByTimeRate(0.05f);
  }
}

engine::Ref<ClientMoukoCell> BattleResultPanelBase::AddCoveredCell(const engine::Ref<ClientMoukoCell>& cellTemplate,
                                                                   Target parent, const Items::value_type& item) {
  engine::Ref<ClientMoukoCell> cell = AddCorvaneBehaviour(cellTemplate, parent.Transform());
  // Must be secret before it is shown, or the item would be visible ahead of its reveal. Uncover
  // lifts this later.
  cell->SetSecret(true).SetMouko(Define::ToMouko(item));
  cell->Show();
  return cell;
}

void BattleResultPanelBase::ShowWithFlash(const engine::Ref<engine::Transform>& place, engine::Action show) {
  // Subscribed on the place itself and not on the panel, since the place is what the action
  // changes.
  engine::NextFrame().Subscribe(*place, std::move(show));
  CommonFlash::PlayMiddle(*this, place);
}

void BattleResultPanelBase::Uncover(ClientMoukoCell& cell) {
  ShowWithFlash(cell.Transform(), [&cell] {
    cell.SetSecret(false).Show();
    // The name is written only at the reveal, so the label can't give away a covered item. Cells
    // without such a label are left alone.
    if (auto name = cell.Transform()->Find("reward_name")) {
      name->SceneObject()->Get<engine::RichText>()->SetText(cell.Mouko.Name);
    }
  });
}

// The part becomes a sibling of the panel, so hiding the panel no longer hides it.
void BattleResultPanelBase::LeaveOnScreen(Target part) { part.Transform()->SetParent(Transform()->Parent(), false); }

void BattleResultPanelBase::PlayDrumRoll(bool isLong) {
  namespace Nymph = Define::Se::Battle::Nymph;
  Common::Sound().PlaySe(isLong ? Nymph::DrumRollLong : Nymph::DrumRollShort, false);
}

// Tweens

engine::Subscription BattleResultPanelBase::PlayTween(Target target, float duration, EasingKind easingKind,
                                                      std::function<void(float)> show, engine::Action end) {
  // A zero or negative duration becomes a tenth of a second, so there is a positive length to
  // divide the progress by.
  if (duration <= 0) duration = 0.1f;
  // What stays on the screen comes to its end with the panel.
  auto pace = [=, panel = engine::Ref(this)] { return panel ? engine::Time::Delta() * panel->TimeRate : duration; };
  // Sets the starting look right away, so the target isn't seen in its old state until the first
  // step.
  show(0);
  // The pace is a function, so a change of TimeRate also reaches tweens under way: at 6, one of
  // 0.6 seconds needs about 0.1. Without the panel a single step is worth the whole duration.
  return HudTween{.Duration = duration, .Easing = easingKind, .Pace = pace}.Play(target, std::move(show),
                                                                                 std::move(end));
}

engine::Subscription BattleResultPanelBase::PlayScaleAnimation(Target target, float duration, float startScale,
                                                               float endScale, EasingKind easingKind) {
  // The target is held by reference and must outlive the tween, which is why the tween is played
  // on the target itself.
  return PlayTween(target, duration, easingKind, [=, &target](float t) {
    float scale = std::lerp(startScale, endScale, t);
    target.Transform()->SetLocalScale({scale, scale, 1});
  });
}

void BattleResultPanelBase::PlayScaleFadeAnimation(Target target, float duration, float startScale, float endScale,
                                                   float startAlpha, float endAlpha, EasingKind easingKind) {
  auto group = target.SceneObject()->Get<engine::CanvasGroup>();
  // Without a canvas group nothing is played, not even the scaling.
  if (!group) return;
  PlayScaleAnimation(target, duration, startScale, endScale, easingKind);
  // The chosen easing shapes only the scale; the alpha always eases out.
  PlayTween(target, duration, EasingKind::EaseOutQuad,
            [=](float t) { group->SetAlpha(std::lerp(startAlpha, endAlpha, t)); });
}

void BattleResultPanelBase::PlayColorFadeAnimation(engine::RichText& label, float duration, engine::Color startColor,
                                                   engine::Color endColor) {
  PlayTween(label, duration, EasingKind::EaseOutQuad,
            [=, &label](float t) { label.SetFaceColor(engine::Lerp(startColor, endColor, t)); });
}

void BattleResultPanelBase::PlayOutlineColorFadeAnimation(engine::RichText& label, float duration,
                                                          engine::Color endColor, float startWidth, float endWidth,
                                                          bool disableOnFinally) {
  // At a font size of 32 the unit is 0.25, so a width of 2 is set as 0.5.
  const float unit = 8.0f / static_cast<float>(label.FontSize());  // a label's outline counts in eighths of its letters
  // The start colour is read once, at the call. Read inside the tween, it would be the colour the
  // previous step had just set.
  auto show = [=, &label, startColor = label.OutlineColor()](float t) {
    label.SetOutlineColor(engine::Lerp(startColor, endColor, t));
    label.SetOutlineWidth(std::lerp(startWidth, endWidth, t) * unit);
  };
  PlayTween(label, duration, EasingKind::EaseOutQuad, show,
            [=, &label] { label.SetOutlineWidth(disableOnFinally ? 0 : endWidth * unit); });
}

void BattleResultPanelBase::PlayMove(float duration, engine::Vec2 moveValue, Target target) {
  engine::Ref<engine::RectTransform> place = target.RectTransform();
  // moveValue is an offset, not a destination. From x 10 with a move of 100, a progress of 0.5
  // gives 60.
  PlayTween(target, duration, EasingKind::EaseOutQuart,
            [=, start = place->AnchoredPosition()](float t) { place->SetAnchoredPosition(start + moveValue * t); });
}

void BattleResultPanelBase::PlayCountUpAnimation(engine::TextGraphic& text, int from, int to, float duration,
                                                 const std::string& prefix) {
  // Doubles hold every int exactly, which floats don't above 16,777,216, so large totals end on
  // the right number. Fractions are cut off: from 0 to 5, halfway shows 2.
  PlayTween(text, duration, EasingKind::Linear, [=, &text](float t) {
    text.SetText(prefix + std::to_string(static_cast<int>(std::lerp(double(from), double(to), double(t)))));
  });
}

void BattleResultPanelBase::PlayGlowFadeAnimation(engine::RichText& text, float duration, float startValue,
                                                  float endValue, engine::Color glowColor, bool keepsGlow) {
  engine::Ref<engine::Material> material = text.OwnMaterial();
  material->SetColor("_GlowColor", glowColor);
  material->SetColor("_OutlineColor", glowColor);
  material->SetFloat("_OutlineWidth", 0.02f);
  auto show = [=](float t) { material->SetFloat("_GlowPower", std::lerp(startValue, endValue, t)); };
  // With keepsGlow the text stays at endValue with its thin outline. Otherwise both go to 0,
  // whatever endValue was.
  PlayTween(text, duration, EasingKind::EaseOutQuad, show, [=] {
    if (keepsGlow) return;
    material->SetFloat("_GlowPower", 0);
    material->SetFloat("_OutlineWidth", 0);
  });
}
