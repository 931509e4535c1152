#pragma once
#include "game/framework/edge/CommonHeaderScreen.h"
#include "game/framework/window/WindowBase.h"

// The frame around all windows: header, title and global menu. A screen that opens says in one chain what it wants and
// shows it: Edge()->SetMenu(true).SetTitle(title).SetHeaderDefault().Show(). Each change of window clears the wishes.
class EdgeWindow : public WindowBase {
public:
  using WindowBase::Hide;
  void OnInitialization() override;
  void OnShow() override;
  // Its parts leave with their animations; the window itself stays.
  void Hide() override;
  void Refresh() override;

  EdgeWindow& SetHeader(const std::vector<::CommonHeaderScreen::ComponentKind>& panelKinds);
  EdgeWindow& SetHeaderDefault();
  EdgeWindow& SetTitle(const std::string& title);
  // At once.
  EdgeWindow& SetMenu(bool visible);
  // The button plays the guide of that table.
  EdgeWindow& SetInformationButton(const std::string& csvName);
  EdgeWindow& ShowInformationButton();
  EdgeWindow& HideInformationButton();

  // Without the animations.
  void ForceShow();
  void ForceHide();
  void HideGlobalPanels();

  // A tap on the back button.
  engine::Stream<> OnBackAsObservable() const { return _backSubject; }
  engine::Ref<::CommonHeaderScreen> CommonHeaderScreen();
  engine::Ref<::GlobalMenu> GlobalMenu();
  engine::Ref<::WindowTitle> WindowTitle();

private:
  // What the next Show makes visible.
  enum EdgeKind { None = 0, GlobalMenuPart = 1, CommonHeaderPart = 2, WindowTitlePart = 4, InformationButtonPart = 8 };

  engine::Subject<> _backSubject;
  int _edgeKind = None;
  FIELDS_ON(WindowBase)
};
