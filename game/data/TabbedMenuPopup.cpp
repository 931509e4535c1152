/*
 * Shows one settings panel at a time, chosen by the tab buttons. OnInitialization ties each button
 * to its panel, OnShow picks the first tab, and Change moves from one panel to the next. Change
 * hides the active panel without a check, so OnShow must have run before a click.
 */
#include "game/data/TabbedMenuPopup.h"

#include "game/data/MenuSoundPanel.h"
#include "game/widgets/button/ToggleButton.h"

using ToggleState = ToggleButton::ToggleButtonState;

void TabbedMenuPopup::OnInitialization() {
  for (const ButtonHolder& holder : _buttonHolderList) {
    holder.Button->Initialization();
    holder.Panel->SetParentAndRoot(*this);
    holder.Panel->Initialization();
    holder.Button->OnEnabledClickAsObservable().Subscribe(*this, [this, holder] { Change(holder); });
  }
}

void TabbedMenuPopup::Change(const ButtonHolder& holder) {
  if (_activePanel == holder.Panel) return;  // to hide it would take back what was tried there
  _activePanel->Hide();
  _activePanel = holder.Panel;
  _activePanel->Show();
}

void TabbedMenuPopup::OnShow() {
  // The empty reference marks that no tab has been chosen yet, so the first holder of the loop
  // becomes the active one.
  _activePanel = {};
  for (const ButtonHolder& holder : _buttonHolderList) {
    bool isFirst = !_activePanel;
    if (isFirst) _activePanel = holder.Panel;
    isFirst ? holder.Panel->Show() : holder.Panel->Hide();
    holder.Button->SetState(isFirst ? ToggleState::Selected : ToggleState::Default);
    holder.Panel->Refresh();
    holder.Button->Show();
  }
}

void TabbedMenuPopup::OnHide() {
  for (const ButtonHolder& holder : _buttonHolderList) {
    // For panels of another kind the cast gives an empty reference, and they are left out.
    if (auto sound = engine::As<MenuSoundPanel>(holder.Panel)) sound->OnClosePopup();
  }
}
