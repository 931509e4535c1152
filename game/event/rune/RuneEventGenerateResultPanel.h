#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/framework/fwd.h"
#include "game/quest/QuestPart.h"
#include "game/widgets/fwd.h"

class RuneEventWindow;
class RuneInfoPanel;

// The new rune comes out of a white flash, then its name and its effects; after that a tap leads on.
class RuneEventGenerateResultPanel : public QuestPart<SimplePanel, RuneEventWindow> {
public:
  void OnInitialization() override;
  engine::Routine PlayResult();

private:
  static constexpr float ThumbnailStartScale = 0.4f;

  void SetThumbnailScale(float scale);
  void ShowPrompt();

  engine::Ref<RuneInfoPanel> _resultRunePanel;
  engine::Ref<SimpleButton> _clickToNextButton;
  engine::Ref<GraphicAlphaFader> _clickText;
  engine::Ref<engine::TextGraphic> _clickToNextText;
  engine::Ref<engine::Transform> _runeThumbnailTransform;
  engine::Ref<TransitionFadePanelBase> _whiteFlash, _parameterPanel, _runeEffectPanel;
  engine::Vec2 _defaultRunePanelPosition;

  FIELDS_ON(SimplePanel, _resultRunePanel, _clickToNextButton, _clickText, _clickToNextText, _runeThumbnailTransform,
            _whiteFlash, _parameterPanel, _runeEffectPanel)
};
