/*
 * Fills a long message into a scroll view and moves the view to its top, since the last use may
 * have left it scrolled down.
 */
#include "game/framework/popup/InfoScrollPopUp.h"

#include "engine/text/Label.h"
#include "engine/text/RichText.h"
#include "engine/ui/ScrollView.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(InfoScrollPopUp);

InfoScrollPopUp& InfoScrollPopUp::PopUp(const std::string& info, engine::Callback callBack, bool isUnscaledTime) {
  Fill(info + "\n", callBack, callBack, isUnscaledTime);
  // 1 is the top. The text goes in first, so that the position applies to the new message.
  InfoText->SceneObject()->GetAbove<engine::ScrollView>()->SetVerticalPosition(1);
  return *this;
}

InfoScrollPopUp& InfoScrollPopUp::SetHeader(const std::string& header) {
  HeaderText->SetText(header);
  return *this;
}

InfoScrollPopUp& InfoScrollPopUp::HideCloseButton() {
  if (CloseButton()) CloseButton()->Hide();
  return *this;
}
