/*
 * Offers a download with or without voices and reports the choice through two callbacks.
 * Initialization wires extra ways to cancel, and PopUp fills in the callbacks, button words and
 * sizes for each question.
 */
#include "game/story/VoiceSelectPopUp.h"

#include "engine/stream/Sources.h"
#include "engine/text/Label.h"
#include "engine/ui/Button.h"
#include "engine/ui/Reach.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(VoiceSelectPopUp);

// It lies over all scenes, out of the popup manager's hands, and its close button is hidden.
void VoiceSelectPopUp::Initialization() {
  // A second run would subscribe again, and one tap would cancel twice.
  if (Initialized) return;
  SelectPopUp::Initialization();
  _beside->OnClick().Subscribe(*this, [this] { Cancel(); });
  engine::EveryFrame().Subscribe(*this, [this] {
    if (engine::IsTappedByKey(*ConfirmButton()->SceneObject())) Cancel();
  });
}

VoiceSelectPopUp& VoiceSelectPopUp::PopUp(engine::Callback positiveCallBack, engine::Callback negativeCallBack,
                                          const std::string& voiceSizeText, const std::string& nonVoiceSizeText,
                                          bool isUnscaledTime) {
  // Passing the label's own text back keeps the question it already shows.
  SelectPopUp::PopUp(InfoText->Text(), std::move(positiveCallBack), std::move(negativeCallBack), isUnscaledTime);
  HideCloseButton().SetConfirmButtonText(VoiceButtonText).SetNegativeButtonText(NonVoiceButtonText);
  // A size text of "120 MB" is shown as "( 120 MB )".
  VoiceSizeText->SetText("( " + voiceSizeText + " )");
  NonVoiceSizeText->SetText("( " + nonVoiceSizeText + " )");
  return *this;
}
