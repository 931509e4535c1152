#pragma once
#include "game/framework/popup/PopUp.h"

// What popups with a message and a confirm button share. Shared ones are filled anew for each use.
class MessagePopUp : public PopUp {
public:
  static constexpr const char* DefaultHeaderText = "確認";

  engine::Ref<engine::RichText> HeaderText;
  engine::Ref<engine::Label> InfoText;
  engine::Ref<engine::RichText> ConfirmButtonText;
  engine::Callback ConfirmCallBack;
  engine::Callback CloseCallBack;

  using PopUp::Show;
  void Initialization() override;
  void Show() override;
  // Puts the header back.
  void OnHide() override;

  engine::Ref<SimpleButton> ConfirmButton() const { return _confirmButton; }

protected:
  // The close button is there again, whatever the last use did with it.
  void Fill(const std::string& info, engine::Callback confirmCallBack, engine::Callback closeCallBack,
            bool isUnscaledTime);

private:
  engine::Ref<SimpleButton> _confirmButton;
  FIELDS_ON(PopUp, HeaderText, InfoText, _confirmButton, ConfirmButtonText)
};
