#include "game/story/VoiceSelectPopUp.h"

#include "engine/text/Label.h"

REGISTER(VoiceSelectPopUp);

VoiceSelectPopUp& VoiceSelectPopUp::PopUp(engine::Callback positiveCallBack, engine::Callback negativeCallBack,
                                          const std::string& voiceSizeText, const std::string& nonVoiceSizeText,
                                          bool isUnscaledTime) {
  SelectPopUp::PopUp(InfoText->Text(), std::move(positiveCallBack), std::move(negativeCallBack), isUnscaledTime);
  HideCloseButton().SetConfirmButtonText(VoiceButtonText).SetNegativeButtonText(NonVoiceButtonText);
  VoiceSizeText->SetText("( " + voiceSizeText + " )");
  NonVoiceSizeText->SetText("( " + nonVoiceSizeText + " )");
  return *this;
}
