/*
 * Pauses the battle while the menu is open and shows one panel at a time, chosen by its tab. The
 * list in use drives showing and hiding: it is the common one from setup on, until the tutorial
 * puts its own in place. Pause on show and resume on hide belong together.
 */
#include "game/battle/hud/menu/BattleMenuPopup.h"

#include "game/battle/flow/BattleTimeScaleController.h"
#include "game/battle/flow/session/BattleController.h"
#include "game/battle/flow/session/BattleWindow.h"
#include "game/data/MenuSoundPanel.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(BattleMenuPopup);

void BattleMenuPopup::OnInitialization() {
  _usedList = _commonHolderList;
  for (const ButtonHolder& tab : _commonHolderList) {
    SetParentAndRootAndInitializationUis(*this, {tab.Button, tab.Panel});
    // The panel is captured by value, as the loop's tab is gone by the time of a click.
    tab.Button->OnEnabledClickAsObservable().Subscribe(*this, [this, panel = tab.Panel] { Open(panel); });
  }
}

engine::Ref<BattleTimeScaleController> BattleMenuPopup::TimeScale() const {
  auto window = engine::As<BattleWindow>(RootWindow);
  return window ? window->BattleController()->BattleTimeScaleController() : nullptr;
}

void BattleMenuPopup::OnShow() {
  using enum ToggleButton::ToggleButtonState;
  if (auto time = TimeScale()) {
    // Set before the pause, so that the popup itself does not stand still with the battle.
    IsUnscaledTime = true;
    time->Pause();
  }
  // Forgets the panel of the last visit, so the first tab of the list is opened again.
  _activePanel = nullptr;
  for (const ButtonHolder& tab : _usedList) {
    bool isFirst = !_activePanel;
    if (isFirst) _activePanel = tab.Panel;
    tab.Panel->SetVisible(isFirst);
    tab.Panel->Refresh();
    tab.Button->SetState(isFirst ? Selected : Default);
    tab.Button->Show();
  }
}

void BattleMenuPopup::OnHide() {
  if (auto time = TimeScale()) time->Resume();
  for (const ButtonHolder& tab : _usedList) {
    // The cast gives null for the other panels, so only the sound panel hears of the closing.
    if (auto sound = engine::As<MenuSoundPanel>(tab.Panel)) sound->OnClosePopup();
  }
}

void BattleMenuPopup::Open(const engine::Ref<SimplePanel>& panel) {
  if (_activePanel == panel) return;  // to hide it would take back what was tried there
  if (_activePanel) _activePanel->Hide();
  _activePanel = panel;
  panel->Show();
}

void BattleMenuPopup::SetDisableTutorialButtons() {
  // OnShow and OnHide go through this list, so it must be set before the popup is shown for the
  // first tutorial tab to open.
  _usedList = _tutorialHolderList;
  for (const ButtonHolder& tab : _commonHolderList) {
    // Tabs are matched by button. Those not in the tutorial list are disabled and their panels
    // hidden.
    if (std::ranges::count(_tutorialHolderList, tab.Button, &ButtonHolder::Button) > 0) continue;
    tab.Button->SetState(ToggleButton::ToggleButtonState::DefaultDisabled);
    tab.Panel->Hide();
  }
}
