#pragma once
#include "game/framework/popup/PopUp.h"

class IconSelectScroller;

// Icons in rows of five, of which the player picks one that is not in use. Its layout fills
// Prefab/team/icon_popup_shell.
class IconSelectPopupBase : public PopUp {
public:
  static constexpr int None = -1;

  using PopUp::Hide;
  void OnInitialization() override;
  void OnShow() override;
  // Forgets the icons and the pick.
  void OnHide() override;
  // Sends the pick and hides; without one it asks for it.
  void ClickOkButton();

protected:
  // Indices are places in this list; `inUse` may be None.
  void SetIcons(std::vector<std::string> assetNames, int inUse);
  virtual void OnPicked(int /*index or None*/) {}
  virtual void OnConfirmed(int index) = 0;

private:
  void Pick(int index);

  engine::Ref<SimpleButton> _okButton;
  engine::Ref<IconSelectScroller> _iconSelectScroller;
  int _inUse = None;
  int _picked = None;
  FIELDS_ON(PopUp, _okButton, _iconSelectScroller)
};
