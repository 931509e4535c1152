#pragma once
#include "engine/animation/ClipPlayer.h"
#include "engine/text/TextGraphic.h"
#include "game/core/define/Battle.h"
#include "game/framework/component/ControllerBase.h"
#include "game/framework/transition/TransitionFadePanelBase.h"
#include "game/framework/window/ScreenBase.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/GraphicAlphaFader.h"

// The word above a result, and the light behind it.
class ResultAnimationController : public ControllerBase {
public:
  void PlayQuestResult(Define::Result::QuestResultKind result);
  void PlayGvgResult(Define::Result::GvgResultKind result);
  // For battles that count the damage, whoever stands at their end.
  void PlayPlainResult() { Play(_plain, true); }

private:
  void Play(const engine::Ref<engine::SceneObject>& word, bool isPositive);

  engine::Ref<engine::ClipPlayer> _animator;
  engine::Ref<engine::SceneObject> _questSucceeded, _questFailed, _gvgWin, _gvgLose, _gvgDraw, _plain;
  engine::Ref<engine::SceneObject> _positiveFlash, _negativeFlash;
  FIELDS_ON(ControllerBase, _animator, _questSucceeded, _questFailed, _gvgWin, _gvgLose, _gvgDraw, _plain,
            _positiveFlash, _negativeFlash)
};

// The ground of the panels: it darkens the stage and takes the taps.
class ResultScreenBase : public ScreenBase {
public:
  void OnInitialization() override;
  void OnShow() override;

  ResultAnimationController& Animation() const { return *_controller; }
  engine::Routine StartClickToNext() { return _clickToNextPanel->FirstAnimation(); }
  engine::Routine FinishClickToNext() { return _clickToNextPanel->FinishAnimation(); }
  // From now on taps go to the current panel.
  void SetTouchArea();
  // As if the touch area had been clicked.
  void Click(const engine::PointerEvent* event) { _touchArea->OnPointerClick(event); }

private:
  engine::Ref<ResultAnimationController> _controllerTemplate, _controller;
  engine::Ref<SimpleButton> _touchArea;
  engine::Ref<TransitionFadePanelBase> _clickToNextPanel;
  engine::Ref<engine::TextGraphic> _clickToNextText;
  engine::Ref<GraphicAlphaFader> _bgBlack;
  FIELDS_ON(ScreenBase, _controllerTemplate, _touchArea, _clickToNextPanel, _clickToNextText, _bgBlack)
};

class QuestResultScreen : public ResultScreenBase {
  FIELDS_ON(ResultScreenBase)
};

class SabbathResultScreen : public ResultScreenBase {
  FIELDS_ON(ResultScreenBase)
};
