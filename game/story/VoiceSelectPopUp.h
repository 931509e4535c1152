#pragma once
#include "game/framework/popup/SelectPopUp.h"

// Asks before a download whether the voices are to come too. A cancel counts as without.
class VoiceSelectPopUp : public SelectPopUp {
public:
  static constexpr const char* VoiceButtonText = "ボイスあり";
  static constexpr const char* NonVoiceButtonText = "ボイスなし";

  engine::Ref<engine::Label> VoiceSizeText;
  engine::Ref<engine::Label> NonVoiceSizeText;

  void Initialization() override;
  // Fills in the sizes of the download with and without voices.
  VoiceSelectPopUp& PopUp(engine::Callback positiveCallBack, engine::Callback negativeCallBack,
                          const std::string& voiceSizeText, const std::string& nonVoiceSizeText,
                          bool isUnscaledTime = false);

private:
  engine::Ref<engine::Button> _beside;
  FIELDS_ON(SelectPopUp, VoiceSizeText, NonVoiceSizeText, _beside)
};
