/*
 * Declares the popup that offers the ways to link an account or take one over. The setters return
 * a reference to the popup, so calls can be chained, and showing it runs Refresh, which brings the
 * content up to date on each showing.
 */
#pragma once
#include "game/boot/linkage/DataLinkagePopupBase.h"
#include "game/boot/linkage/DataLinkagePopupScreen.h"

// By password or by the platform's account. All that concerns the platform is done from here.
class DataLinkageSelectMethodPopup : public DataLinkagePopupBase {
public:
  using PopupTypeKind = DataLinkagePopupScreen::PopupTypeKind;

  void OnInitialization() override;
  void OnShow() override { Refresh(); }
  void Refresh() override;

  DataLinkageSelectMethodPopup& SetPopupTypeKind(PopupTypeKind kind);
  DataLinkageSelectMethodPopup& SetRegistered(bool isRegistered);

private:
  engine::Routine UsePlatform();
  engine::Routine Link();
  engine::Routine Unlink();
  engine::Routine TakeOver();

  engine::Ref<SimpleButton> _dataLinkageButton, _googlePlayButton;
  engine::Ref<engine::SceneObject> _googleRootObject, _appleRootObject;
  engine::Ref<engine::TextGraphic> _googlePlayLinkageText;
  engine::Ref<engine::SceneObject> _attentionSubmitTextObject, _attentionRegisterTextObject;
  engine::Ref<engine::SceneObject> _platformNoteText, _noAccountText, _presentText;
  engine::Color _linkedColor, _unlinkedColor;
  // Without a call to the setters the popup works as Register for a player who is not registered.
  PopupTypeKind _popupTypeKind = PopupTypeKind::Register;
  bool _isRegistered = false;
  // _popupTypeKind and _isRegistered are left out of this list; they have their defaults above and
  // are changed by the setters.
  FIELDS_ON(DataLinkagePopupBase, _dataLinkageButton, _googlePlayButton, _googleRootObject, _appleRootObject,
            _googlePlayLinkageText, _attentionSubmitTextObject, _attentionRegisterTextObject, _platformNoteText,
            _noAccountText, _presentText, _linkedColor, _unlinkedColor)
};
