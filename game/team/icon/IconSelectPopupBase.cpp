/*
 * Runs the choice of one icon from a list. A tap in the scroller goes to Pick, which updates the
 * ring, the OK button and the subclass together. OK hands the pick to OnConfirmed and hides the
 * popup.
 */
#include "game/team/icon/IconSelectPopupBase.h"

#include "game/core/TextManager.h"
#include "game/core/define/Name.h"
#include "game/core/define/Text.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/team/icon/IconSelectScroller.h"
#include "game/widgets/button/SimpleButton.h"

void IconSelectPopupBase::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_iconSelectScroller, _okButton});
  _okButton->SetInteractable(false);
  _okButton->OnClickAsObservable().Subscribe(*this, [this] { ClickOkButton(); });
  // A tap on the icon in use clears the pick: with 3 in use, tapping 7 picks 7, and tapping 3 then
  // picks None.
  _iconSelectScroller->OnTapAsObservable().Subscribe(*this,
                                                     [this](int index) { Pick(index == _inUse ? None : index); });
}

void IconSelectPopupBase::OnShow() { ShowUis({_iconSelectScroller, _okButton}); }

void IconSelectPopupBase::OnHide() { SetIcons({}, None); }

void IconSelectPopupBase::SetIcons(std::vector<std::string> assetNames, int inUse) {
  _inUse = inUse;
  _iconSelectScroller->SetData(std::move(assetNames), inUse);
  // A pick from the old list would point to another icon in the new one.
  Pick(None);
}

void IconSelectPopupBase::Pick(int index) {
  _picked = index;
  _iconSelectScroller->Picked.Set(index);
  _okButton->SetInteractable(index != None);
  OnPicked(index);
}

void IconSelectPopupBase::ClickOkButton() {
  if (_picked == None) {
    auto text =
        TextManager::Get(Define::Name::Master::MyProfileText, Define::MyProfile::TextKey::PopupSelectNewUserIcon);
    return Common::PopUp().Info(text.value_or("")).Show();
  }
  // Must come before Hide, because OnHide empties the list and resets the pick.
  OnConfirmed(_picked);
  Hide();
}
