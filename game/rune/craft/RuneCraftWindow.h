#pragma once
#include "game/rune/RuneWindowBase.h"

class RuneCraftController;
class RuneCraftPopupScreen;

// The workshop, where the main effect of a rune is raised.
class RuneCraftWindow : public RuneWindowBase {
public:
  // That in which the part stands.
  static RuneCraftWindow& Of(const CorvaneBehaviour& part);

  void OnShow() override;

  engine::Ref<::RuneCraftController> RuneCraftController();
  engine::Ref<::RuneCraftData> RuneCraftData();
  engine::Ref<::RuneCraftPopupScreen> RuneCraftPopupScreen();
  engine::Ref<IRuneListData> RuneListData() override;

private:
  ApiCall<CorvaneServer::RuneGetUserRuneListResponse> FetchRunes() override;

  FIELDS_ON(RuneWindowBase)
};
