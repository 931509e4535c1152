/*
 * Declares the panel that plays the outcome of an attempt, with PlayAllSequence as its way in. The
 * private steps read _resultKind, which that routine fills from the answer, so they have a meaning
 * only once it has begun. The panel keeps no record of the runes themselves; they are passed in
 * for each show.
 */
#pragma once
#include "game/framework/transition/TransitionFadePanelBase.h"
#include "game/net/records/Runes.h"
#include "game/rune/fwd.h"

class SabbathFirstEffect;

// The show after an attempt: the new value rolls and settles, then the result is named.
class RuneCraftMainEnhanceAnimationPanel : public TransitionFadePanelBase {
public:
  // Handed to _successMoveTextAnimation by name, so both names must match its clips to the letter,
  // spelling included.
  static constexpr const char* SuccessAniamtionClipName = "rune_craft@effect_value_move_success";
  static constexpr const char* FailedAniamtionClipName = "rune_craft@effect_value_move_failed";

  void OnInitialization() override;

  // Comes in, plays and leaves.
  engine::Routine PlayAllSequence(RuneRecord baseRune,
                                  engine::Rec<CorvaneServer::RuneCraftEnhanceMainResponse> resultData);

private:
  // True for a great success as well; the plain kind alone is IsSuccess() && !IsGreat().
  bool IsSuccess() const { return _resultKind != CorvaneServer::RuneCraftResultKind::Failure; }
  bool IsGreat() const { return _resultKind == CorvaneServer::RuneCraftResultKind::GreatSuccess; }
  engine::Color ResultColor() const;

  void SetText(const CorvaneServer::RuneEffectResponse& before, const CorvaneServer::RuneEffectResponse& after);
  void SetAfterValue(const std::string& text);
  // Takes the value on which the digits settle, which after a failure is the old one.
  engine::Routine AnimationSequence(int value);
  engine::Routine PlayEffectValueCountAnimation(int value);
  void PlayResultKindTextScaleAnimation();
  void PlayWhiteFlash();
  engine::Routine PlayFlashAnimationsAfterGreatSuccess();

  engine::Ref<RuneInfoPanel> _currentRunePanel;
  // The percent sign has a text of its own, so the rolling digits can be replaced without it.
  engine::Ref<engine::TextGraphic> _currentValueText, _afterValueText, _afterValueEffectText, _afterValuePercentText;
  engine::Ref<engine::ClipPlayer> _afterValueScaleAnimation;
  engine::Ref<engine::ClipPlayer> _successMoveTextAnimation;  // its default clip puts back what the other two change
  engine::Ref<engine::TextGraphic> _resultKindText, _finalResultEffectText;
  // Used in two ways: as the colour of whole texts through ResultColor(), and as hex inside the
  // tag of the final effect text.
  engine::Color _greatSuccessColor;
  engine::Ref<GraphicAlphaFader> _whiteFade;
  engine::Ref<SabbathFirstEffect> _greatSuccessEffect;
  engine::Ref<engine::Transform> _greatSuccessEffectRoot;
  engine::Ref<engine::Transform> _greatSuccessAfterFlashRoot1, _greatSuccessAfterFlashRoot2,
      _greatSuccessAfterFlashRoot3;
  // Belongs to one show; each PlayAllSequence overwrites it before it sets any text.
  CorvaneServer::RuneCraftResultKind _resultKind{};
  FIELDS_ON(TransitionFadePanelBase, _currentRunePanel, _currentValueText, _afterValueText, _afterValueEffectText,
            _afterValuePercentText, _afterValueScaleAnimation, _successMoveTextAnimation, _resultKindText,
            _finalResultEffectText, _greatSuccessColor, _whiteFade, _greatSuccessEffect, _greatSuccessEffectRoot,
            _greatSuccessAfterFlashRoot1, _greatSuccessAfterFlashRoot2, _greatSuccessAfterFlashRoot3)
};
