#pragma once
#include "game/arena/fwd.h"
#include "game/card/deck/IDeckWindow.h"
#include "game/framework/window/ScreenChanger.h"
#include "game/framework/window/WindowBase.h"

// The arena. "sabbath" opens its top, "sabbath/defenseDeck[/afterTestBattle]" the defence deck, and any other
// parameter the opponents.
class SabbathWindow : public WindowBase, public IDeckWindow {
public:
  void OnInitialization() override;
  void OnShow() override;
  void SetTransitionCode(const std::optional<TransitionCode>& code) override;
  void Return() override;
  void OnNewDay() override;
  void ConfirmLeaving(engine::Callback leave) override;

  engine::Ref<::SabbathData> SabbathData();
  engine::Ref<::SabbathController> SabbathController();
  engine::Ref<::SabbathPopupScreen> SabbathPopupScreen();
  // None while another screen is up.
  engine::Ref<::SabbathTopScreen> SabbathTopScreen() const;
  engine::Ref<::SabbathOpponentListScreen> SabbathOpponentListScreen() const;

  void LoadTopScreen();
  void LoadOpponentListScreen();
  void LoadUnitScreen();
  void LoadDeffenseDeckScreen();
  // The direction of the wipe, until it is set again.
  void SetTransition() { _screens.SetTransition(); }
  void SetReturnTransition() { _screens.SetReturnTransition(); }

private:
  void SetSubscribe();
  void ShowTop(const engine::Rec<CorvaneServer::SabbathTopResponse>& top);
  void ShowOpponents(const OpponentListRecord& list);
  void ChangeScreenWithTransition(const char* screenName);
  void HideWorlds();
  engine::Ref<ScreenBase> ContentScreen() const;

  ScreenChanger _screens{*this};

  FIELDS_ON(WindowBase)
};
