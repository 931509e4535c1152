#pragma once
#include "game/framework/window/ScreenBase.h"

// Holds the toasts. Each field names a template until the screen has made the toast from it.
class ToastScreen : public ScreenBase {
public:
  engine::Ref<Toast> MissionToast;
  engine::Ref<Toast> EpisodeToast;
  engine::Ref<Toast> InfoToast;
  engine::Ref<Toast> WarningToast;

  void Initialization() override;
  FIELDS_ON(ScreenBase, MissionToast, EpisodeToast, InfoToast, WarningToast)
};
