#pragma once
#include "engine/stream/Routine.h"
#include "game/framework/component/Hold.h"
#include "game/framework/window/ScreenBase.h"
#include "game/gacha/fwd.h"

// Leads from the answer of a draw through the performance to the result popup.
class GachaPerformanceScreen : public ScreenBase {
public:
  void OnInitialization() override;

private:
  engine::Routine Perform(engine::Rec<CorvaneServer::GachaExecuteGachaResponse> drawn);
  // The hold keeps the light of the viewers off the stage.
  Hold SetUpBeforePerformance();
  void SetUpAfterPerformance();

  engine::Ref<SimpleButton> _skipButton;
  engine::Ref<engine::SceneObject> _bgObject;  // covers the stage while it is built
  engine::Ref<GachaDirectionController> _gachaDirectionController;
  FIELDS_ON(ScreenBase, _skipButton, _bgObject)
};
