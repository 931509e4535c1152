/*
 * Declares the screen of the battle's upper bar. Apart from the overrides for its life cycle, the
 * public methods return the screen itself, so that calls can be chained. Callbacks are optional,
 * and the tags, timings and places that the effects use are fields listed in FIELDS_ON.
 */
#pragma once
#include "game/battle/hud/bars/BattleScreenBase.h"
#include "game/core/define/Battle.h"
#include "game/widgets/fwd.h"

// The top of the battle: the wave, which element beats which, the label of a trial, and the arena's offer of a draw.
class BattleHeaderScreen : public BattleScreenBase {
public:
  // The place of the trial's label in one kind of battle. If a kind is listed twice, the first
  // entry counts.
  struct RightHeaderLabelLayout {
    Define::Battle::BattleKind BattleKind{};
    engine::Vec2 AnchoredPosition;
    FIELDS(BattleKind, AnchoredPosition)
  };

  void OnInitialization() override;
  void OnShow() override;
  void OnClose() override;

  BattleHeaderScreen& SetCurrentWaveCount(int currentWave);
  BattleHeaderScreen& SetFinalWaveCount(int finalWave);
  // The arena has no waves: there only the callback remains.
  BattleHeaderScreen& PlayWaveInfoAnimation(Define::Battle::BattleKind kind, bool isShow,
                                            engine::Callback callBack = {});
  // The callback belongs to the right half's slide. When hiding, that half goes first, so the
  // callback doesn't wait for the left one.
  BattleHeaderScreen& PlayElementDiagramAnimation(bool isShow, engine::Callback callBack = {});
  BattleHeaderScreen& PlayDemoBattleTextAnimation(float delay, const std::string& label);
  BattleHeaderScreen& StopDemoBattleTextAnimation();
  BattleHeaderScreen& PlayDrawToastAnimation(bool isShow, engine::Callback callBack = {});
  // May be called repeatedly with true: once the button is usable, further calls change nothing.
  BattleHeaderScreen& SetAvailableDrawButton(bool available);

private:
  void PlayDiagramHalf(const std::string& tag, bool isShow, engine::Callback slid, engine::Action bumped);
  void PlayBumpAnimation(const UiAnimation& entry, engine::Action callBack);
  void AskForDraw();

  engine::Ref<engine::RichText> _currentWaveCountText, _finalWaveCountText;
  engine::Ref<engine::RectTransform> _waveInfoRectTransform;
  std::string _waveInfoTag, _waveTextTag, _progressTextTag, _drawToastTag;
  engine::Ref<SimpleButton> _drawButton;
  engine::Ref<engine::Animator> _animator;  // of the diagram
  std::string _elementDiagramLeftTag, _elementDiagramRightTag;
  EasingUtility::EasingKind _elementDiagramScaleEasing{};
  // With both at 1 the width stays at 1 all the way and no bump is seen.
  float _elementDiagramScaleStart = 1, _elementDiagramScaleEnd = 1;
  float _elementDiagramDelay = 0;  // seconds between its halves
  engine::Ref<engine::Animator> _demoBattleTextAnimator;
  engine::Ref<engine::RichText> _demoBattleTextLabel;
  std::vector<RightHeaderLabelLayout> _rightHeaderLabelLayouts;
  FIELDS_ON(BattleScreenBase, _currentWaveCountText, _finalWaveCountText, _waveInfoRectTransform, _waveInfoTag,
            _waveTextTag, _progressTextTag, _drawToastTag, _drawButton, _animator, _elementDiagramLeftTag,
            _elementDiagramRightTag, _elementDiagramScaleEasing, _elementDiagramScaleStart, _elementDiagramScaleEnd,
            _elementDiagramDelay, _demoBattleTextAnimator, _demoBattleTextLabel, _rightHeaderLabelLayouts)
};
