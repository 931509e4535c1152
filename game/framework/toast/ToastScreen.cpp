/*
 * Queues a task for each of the four toasts, which overwrites the template in the field with the
 * toast made from it.
 */
#include "game/framework/toast/ToastScreen.h"

#include "game/framework/toast/Toast.h"

REGISTER(ToastScreen);

void ToastScreen::Initialization() {
  if (Initialized) return;
  ScreenBase::Initialization();
  for (auto* toast : {&MissionToast, &EpisodeToast, &InfoToast, &WarningToast}) {
    AddTask({*this, [this, toast] { *toast = AddCorvaneBehaviour(*toast, Transform()); }});
  }
}
