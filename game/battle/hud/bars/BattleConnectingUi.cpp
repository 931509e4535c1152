/*
 * Switches the touch block within the call and the sign after a delay. Both directions share one
 * timer slot, so an answer within the delay replaces the pending show and the sign never appears.
 */
#include "game/battle/hud/bars/BattleConnectingUi.h"

#include "engine/ui/Canvas.h"
#include "game/battle/hud/panels/BattlePanelBase.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(BattleConnectingUi);

void BattleConnectingUi::SetVisible(bool isConnecting) {
  Initialization();
  SceneObject()->SetActive(true);
  Raycaster->SetEnabled(isConnecting && !ForceInteraction);
  // Holds for one call only: the line above has used it, and the next request blocks touches
  // again.
  ForceInteraction = false;
  _disposable.Subscribe(engine::Timer(_delay, engine::Clock::Unscaled), *this, [=, this] {
    if (isConnecting) FindPlace();
    PreloadImage->SetActive(isConnecting);
  });
}

// Where no text of the battle or its result stands.
void BattleConnectingUi::FindPlace() {
  const bool isSpecialBattle = engine::FindFirst<BattlePanelBase>() != nullptr;
  // A tall window decides first, whether or not the battle has panels.
  const float bottom = IsTallWindow() ? _aboveTallTimes : isSpecialBattle ? _abovePanels : _aboveFooter;
  engine::RectTransform& sign = *PreloadImage->RectTransform();
  sign.SetAnchoredPosition({sign.AnchoredPosition().x, bottom});
}
