/*
 * Plays the outcome of one enhancement attempt. PlayAllSequence notes the result kind first,
 * because texts, colours and clips depend on it, then sets the texts and awaits the entrance, the
 * main sequence and the exit in turn. The rolling digits and the late flashes run as routines of
 * their own beside the main sequence, which waits fixed times for them, so a change to one
 * duration has to be weighed against the others.
 */
#include "game/rune/craft/RuneCraftMainEnhanceAnimationPanel.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/math/Random.h"
#include "game/arena/SabbathFirstEffect.h"
#include "game/card/parts/OptionalParts.h"
#include "game/core/ObservableUtility.h"
#include "game/core/define/Basics.h"
#include "game/core/define/Card.h"
#include "game/net/records/Common.h"
#include "game/rune/info/RuneInfoPanel.h"
#include "game/widgets/fit/FollowScreen.h"
#include "game/widgets/item/CommonFlash.h"
#include "game/widgets/picture/GraphicAlphaFader.h"

REGISTER(RuneCraftMainEnhanceAnimationPanel);

void RuneCraftMainEnhanceAnimationPanel::OnInitialization() { InitializationUis({_currentRunePanel, _whiteFade}); }

engine::Color RuneCraftMainEnhanceAnimationPanel::ResultColor() const {
  // A plain success and a failure are both white; only a great success is tinted.
  return IsGreat() ? _greatSuccessColor : engine::Color{1, 1, 1, 1};
}

engine::Routine RuneCraftMainEnhanceAnimationPanel::PlayAllSequence(
    RuneRecord baseRune, engine::Rec<CorvaneServer::RuneCraftEnhanceMainResponse> resultData) {
  _resultKind = resultData->ResultKind;
  // A failed attempt is shown with the old effect, so the digits then settle on the value the rune
  // already had.
  const auto& after = (IsSuccess() ? resultData->Rune->RuneDetail : baseRune)->MainEffect;
  _currentRunePanel->SetRuneData(baseRune);
  SetText(*baseRune->MainEffect, *after);
  // Played before the entrance, so that the panel comes in with its texts at their starting places
  // and not where the last clip left them.
  _successMoveTextAnimation->Play();
  co_await FirstAnimation();
  co_await AnimationSequence(after->Value);
  co_await HideAnimation();
}

void RuneCraftMainEnhanceAnimationPanel::SetText(const CorvaneServer::RuneEffectResponse& before,
                                                 const CorvaneServer::RuneEffectResponse& after) {
  bool isPercent = !Define::Card::IsAdditionalRuneEffect(after.EffectKind);
  _currentValueText->SetText(before.ValueText);
  // Empty until the digits start to roll, so that the number of the last attempt does not show.
  SetAfterValue("");
  _afterValueText->SetColor({1, 1, 1, 1});
  OptionalParts::SetActive(_afterValuePercentText, isPercent);

  std::string value = std::to_string(after.Value);
  // The tag enlarges the number alone: for 120 the digits get size 58, while the parameter name,
  // the plus and the percent sign keep the 50 set below.
  if (IsGreat()) value = "<size=58><color=#" + engine::ColorHex(_greatSuccessColor) + ">" + value + "</color></size>";
  _finalResultEffectText->SetText(std::string(Define::Card::GetParameterString(after.ParameterKind)) + Define::Space +
                                  "+" + value + (isPercent ? Define::Percent : ""));
  _finalResultEffectText->SetFontSize(IsSuccess() ? 50 : 26);
  OptionalParts::SetActive(_finalResultEffectText, false);

  // A failure gets an empty text, so the label can be switched on later without a check.
  _resultKindText->SetText(IsGreat() ? "強化大成功" : IsSuccess() ? "強化成功" : "");
  _resultKindText->SetColor(ResultColor());
  OptionalParts::SetActive(_resultKindText, false);
}

void RuneCraftMainEnhanceAnimationPanel::SetAfterValue(const std::string& text) {
  _afterValueText->SetText(text);
  _afterValueEffectText->SetText(text);
}

engine::Routine RuneCraftMainEnhanceAnimationPanel::AnimationSequence(int value) {
  // Not awaited. The roll lasts about 1.3 seconds and the wait of 2 covers it, which leaves some
  // 0.7 seconds on the settled value before the clip moves it; a longer roll would still be
  // changing digits then.
  engine::Start(*this, PlayEffectValueCountAnimation(value));
  co_await engine::Seconds(2);

  _successMoveTextAnimation->Play(IsSuccess() ? SuccessAniamtionClipName : FailedAniamtionClipName);
  if (IsGreat()) AddCorvaneBehaviour(_greatSuccessEffect, _greatSuccessEffectRoot)->Show();
  co_await engine::Seconds(0.3f);

  OptionalParts::SetActive(_finalResultEffectText, true);
  // A great success has its own effect above and its own flashes below, so this one is for the
  // plain kind.
  if (IsSuccess() && !IsGreat()) CommonFlash::PlayMiddle(*this, _finalResultEffectText->Transform(), 110);
  if (IsSuccess()) PlayWhiteFlash();
  co_await engine::Seconds(0.2f);

  PlayResultKindTextScaleAnimation();
  co_await engine::Seconds(0.2f);

  // Runs beside the last wait: its flashes start after about 0, 0.18 and 0.36 seconds, well within
  // the 1.8 that remain.
  if (IsGreat()) engine::Start(*this, PlayFlashAnimationsAfterGreatSuccess());
  co_await engine::Seconds(IsSuccess() ? 1.8f : 1);
}

// Numbers with as many digits as the value.
engine::Routine RuneCraftMainEnhanceAnimationPanel::PlayEffectValueCountAnimation(int value) {
  _afterValueScaleAnimation->Play();
  // Grows to the power of ten with as many digits as the value: 250 gives 1, 10, 100, and the
  // bounds of the roll are 100 and 999. A value below 10 keeps 1, with the bounds 1 and 9.
  int lowest = 1;
  while (lowest <= value / 10) lowest *= 10;
  for (float rest = 1.3f; rest > 0; rest -= engine::Time::Delta()) {
    SetAfterValue(std::to_string(engine::Random::Int(lowest, lowest * 10 - 1)));
    co_await engine::NextFrame();
  }
  // The last random number gives way to the true one. The colour comes only now, as it would tell
  // of a great success too early.
  SetAfterValue(std::to_string(value));
  _afterValueText->SetColor(ResultColor());
}

void RuneCraftMainEnhanceAnimationPanel::PlayResultKindTextScaleAnimation() {
  constexpr float Duration = 0.06f;
  // A great success grows from 1 to 1.3, the others from 0.8 to 1; halfway, at 0.03 seconds, a
  // great success stands at 1.15.
  float from = IsGreat() ? 1 : 0.8f, to = IsGreat() ? 1.3f : 1;
  auto step = [=, this](float elapsed) {
    float scale = from + (to - from) * elapsed / Duration;
    _resultKindText->Transform()->SetLocalScale({scale, scale, 1});
  };
  // Puts the text at its starting scale before it becomes active, so it does not appear at the
  // size of the last show.
  step(0);
  SetMagnification(*_resultKindText->SceneObject(), to);
  OptionalParts::SetActive(_resultKindText, true);
  // On completion the step runs once more with the full duration, so the scale ends exactly on its
  // target whatever time the last tick had.
  ObservableUtility::StopWatch(Duration).Subscribe(*this, step, {}, [=] { step(Duration); });
}

void RuneCraftMainEnhanceAnimationPanel::PlayWhiteFlash() {
  constexpr float Peak = 0.55f;
  // The second fade starts from the callback of the first, so the two do not work on the same
  // graphic at once.
  _whiteFade->PlayFade(true, 0, Peak, {*this, [this] { _whiteFade->PlayFade(false, 0, Peak); }});
}

engine::Routine RuneCraftMainEnhanceAnimationPanel::PlayFlashAnimationsAfterGreatSuccess() {
  CommonFlash::PlayMiddle(*this, _greatSuccessAfterFlashRoot1, 110);
  co_await engine::Seconds(0.18f);
  CommonFlash::PlayMiddle(*this, _greatSuccessAfterFlashRoot2, 90);
  co_await engine::Seconds(0.18f);
  CommonFlash::PlayMiddle(*this, _greatSuccessAfterFlashRoot3, 80);
}
