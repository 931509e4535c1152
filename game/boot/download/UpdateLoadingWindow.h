#pragma once
#include "game/framework/window/WindowBase.h"

class UpdateLoadingScreen;

// Profiles of the cast to leaf through while effects and figures are downloaded. Who opens it starts the download.
class UpdateLoadingWindow : public WindowBase {
public:
  using WindowBase::Show;
  void OnInitialization() override;
  void OnShow() override;
  void OnClose() override;

  engine::Ref<::UpdateLoadingScreen> UpdateLoadingScreen();
  FIELDS_ON(WindowBase)
};
