/*
 * Declares the generation screen, which holds the parts of the show and fills them from one server
 * response. The parts are public because code outside the screen moves and plays them; the
 * background alone is private.
 */
#pragma once
#include "game/framework/fwd.h"
#include "game/framework/window/ScreenBase.h"
#include "game/quest/QuestPart.h"
#include "game/widgets/fwd.h"

class RuneEventGeneratePanel;
class RuneEventGenerateResultPanel;
class RuneEventMitsuawabiPanel;
class RuneEventWindow;

// The generator with its panel; the direction moves its parts. Ready when the creature has come or failed.
class RuneEventGenerateScreen : public QuestPart<ScreenBase, RuneEventWindow> {
public:
  engine::Ref<RuneEventGeneratePanel> GeneratePanel;
  engine::Ref<RuneEventMitsuawabiPanel> MitsuawabiPanel;
  engine::Ref<RuneEventGenerateResultPanel> ResultPanel;
  engine::Ref<TransitionFadePanelBase> BlackFadePanel, FrontFadePanel;
  engine::Ref<ImageLoader> GeneratorFrontImage;

  void OnInitialization() override;
  void OnShow() override;
  // Static, as it needs nothing of the screen: other code can bring the header back without having
  // the object.
  static void ShowEdge();

private:
  void SetData(const engine::Rec<CorvaneServer::RuneEventGetRuneGenerateInfoResponse>& info);

  engine::Ref<ImageLoader> _bgImage;

  FIELDS_ON(ScreenBase, GeneratePanel, MitsuawabiPanel, ResultPanel, BlackFadePanel, FrontFadePanel,
            GeneratorFrontImage, _bgImage)
};
