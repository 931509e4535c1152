#include "game/battle/hud/bars/BattleConnectingUi.h"

#include "engine/ui/Canvas.h"

REGISTER(BattleConnectingUi);

void BattleConnectingUi::SetVisible(bool isConnecting) {
  Initialization();
  SceneObject()->SetActive(true);
  Raycaster->SetEnabled(isConnecting && !ForceInteraction);
  ForceInteraction = false;
  _disposable.Subscribe(engine::Timer(_delay, engine::Clock::Unscaled), *this,
                        [=, this] { PreloadImage->SetActive(isConnecting); });
}
