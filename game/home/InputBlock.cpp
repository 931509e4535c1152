/*
 * Switches the event system off and returns a hold that switches it on again, provided the system
 * still exists by then.
 */
#include "game/home/InputBlock.h"

#include "engine/ui/EventSystem.h"
#include "game/framework/window/UiManager.h"

Hold BlockInput() {
  engine::Ref<engine::EventSystem> events = UiManager::EventSystem();
  events->SetEnabled(false);
  return Hold([events] {
    if (events) events->SetEnabled(true);
  });
}
