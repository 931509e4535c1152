/*
 * Collects in _edgeKind, with one bit for each part, what a screen wants of the frame, and applies
 * it on show. The Set calls prepare the content, note the bit and return the window so that they
 * can be chained. Refresh clears the bits without touching what is on screen. OnShow lets the
 * parts come and go in their own way, ForceShow places them at once, and both also hide the parts
 * whose bit is missing.
 */
#include "game/framework/edge/EdgeWindow.h"

#include "game/framework/edge/GlobalMenu.h"
#include "game/framework/edge/WindowTitle.h"
#include "game/services/InformationButton.h"

REGISTER(EdgeWindow);

void EdgeWindow::OnInitialization() {
  ForceHide();
  engine::Ref<::GlobalMenu> menu = GlobalMenu();
  // The tap is passed on through a subject of the window, so listeners need not know the menu.
  menu->OnClickBackButtonAsObservable().Subscribe(*menu, [this] { _backSubject.Next(); });
}

void EdgeWindow::OnShow() {
  // SetMenu(true), SetTitle and SetHeaderDefault together give 1 + 4 + 2 = 7; 7 & 8 is 0, so the
  // information button is hidden.
  CommonHeaderScreen()->SetVisible(_edgeKind & CommonHeaderPart);
  WindowTitle()->SetVisible(_edgeKind & WindowTitlePart);
  GlobalMenu()->SetVisible(_edgeKind & GlobalMenuPart);
  WindowTitle()->InformationButton->SetVisible(_edgeKind & InformationButtonPart);
}

void EdgeWindow::ForceShow() {
  CommonHeaderScreen()->ForceSetVisible(_edgeKind & CommonHeaderPart);
  WindowTitle()->ForceSetVisible(_edgeKind & WindowTitlePart);
  GlobalMenu()->ForceSetVisible(_edgeKind & GlobalMenuPart);
  WindowTitle()->InformationButton->SetVisible(_edgeKind & InformationButtonPart);
}

void EdgeWindow::ForceHide() {
  CommonHeaderScreen()->ForceHide();
  WindowTitle()->ForceHide();
  GlobalMenu()->ForceHide();
  WindowTitle()->InformationButton->ForceHide();
}

void EdgeWindow::Hide() {
  // _edgeKind stays as it is, so a later show brings the same parts back unless Refresh came
  // between.
  CommonHeaderScreen()->Hide();
  WindowTitle()->Hide();
  GlobalMenu()->Hide();
}

void EdgeWindow::Refresh() { _edgeKind = None; }
void EdgeWindow::HideGlobalPanels() { GlobalMenu()->HideGlobalPanels(); }

EdgeWindow& EdgeWindow::SetHeader(const std::vector<::CommonHeaderScreen::ComponentKind>& panelKinds) {
  CommonHeaderScreen()->SetPanelKindList(panelKinds);
  _edgeKind |= CommonHeaderPart;
  return *this;
}

EdgeWindow& EdgeWindow::SetHeaderDefault() {
  CommonHeaderScreen()->SetDefault();
  _edgeKind |= CommonHeaderPart;
  return *this;
}

EdgeWindow& EdgeWindow::SetTitle(const std::string& title) {
  WindowTitle()->SetWindowTitle(title);
  _edgeKind |= WindowTitlePart;
  return *this;
}

EdgeWindow& EdgeWindow::SetMenu(bool visible) {
  // Applied now and also noted in the bit, so the next show does not undo it.
  GlobalMenu()->SetVisible(visible);
  _edgeKind = visible ? _edgeKind | GlobalMenuPart : _edgeKind & ~GlobalMenuPart;
  return *this;
}

EdgeWindow& EdgeWindow::SetInformationButton(const std::string& csvName) {
  WindowTitle()->InformationButton->SetCsvName(csvName);
  _edgeKind |= InformationButtonPart;
  return *this;
}

EdgeWindow& EdgeWindow::ShowInformationButton() {
  WindowTitle()->InformationButton->Show();
  _edgeKind |= InformationButtonPart;
  return *this;
}

EdgeWindow& EdgeWindow::HideInformationButton() {
  WindowTitle()->InformationButton->Hide();
  _edgeKind &= ~InformationButtonPart;
  return *this;
}

// Inside the class these names mean the methods, so the types need the leading colons.
engine::Ref<::CommonHeaderScreen> EdgeWindow::CommonHeaderScreen() { return GetScreen<::CommonHeaderScreen>(); }
engine::Ref<::GlobalMenu> EdgeWindow::GlobalMenu() { return GetScreen<::GlobalMenu>(); }
engine::Ref<::WindowTitle> EdgeWindow::WindowTitle() { return GetScreen<::WindowTitle>(); }
