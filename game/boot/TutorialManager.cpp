#include "game/boot/TutorialManager.h"

#include "game/core/LogUtility.h"
#include "game/framework/TransitionCode.h"

REGISTER(TutorialManager);

void TutorialManager::Execute(const TransitionCode& transitionCode) {
  LogUtility::LogWarning("there is no tutorial yet: " + transitionCode.Raw(), "stand-in");
}
