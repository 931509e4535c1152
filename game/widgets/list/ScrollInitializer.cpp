/*
 * Sets wheel speed and clamped movement on the scroll view of the same object, which has to be
 * there when this initializes.
 */
#include "game/widgets/list/ScrollInitializer.h"

#include "engine/ui/ScrollView.h"
#include "game/core/define/Ui.h"

void ScrollInitializer::OnInitialization() {
  auto scrollRect = SceneObject()->Get<engine::ScrollView>();
  scrollRect->SetWheelSensitivity(Define::Scroll::ScrollSensitivity);
  scrollRect->SetMovement(engine::ScrollMovement::Clamped);
}

REGISTER(ScrollInitializer);
