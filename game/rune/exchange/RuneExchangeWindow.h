#pragma once
#include "game/rune/RuneWindowBase.h"

class RuneExchangePopupScreen;

// Where runes are dismantled for stones.
class RuneExchangeWindow : public RuneWindowBase {
public:
  // That in which the part stands.
  static RuneExchangeWindow& Of(const CorvaneBehaviour& part);

  void OnShow() override;

  engine::Ref<::RuneController> RuneController();
  engine::Ref<::RuneExchangeData> RuneExchangeData();
  engine::Ref<::RuneExchangePopupScreen> RuneExchangePopupScreen();
  engine::Ref<IRuneListData> RuneListData() override;

private:
  ApiCall<CorvaneServer::RuneGetUserRuneListResponse> FetchRunes() override;

  FIELDS_ON(RuneWindowBase)
};
