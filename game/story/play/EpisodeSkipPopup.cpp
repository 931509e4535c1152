/*
 * Fills the popup from the window's summary each time it is shown, and passes a press of the skip
 * button on to the play controller before it hides.
 */
#include "game/story/play/EpisodeSkipPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/core/GenericUtility.h"
#include "game/story/play/EpisodePlayController.h"
#include "game/story/play/EpisodeWindow.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(EpisodeSkipPopup);

void EpisodeSkipPopup::OnInitialization() {
  SkipButton->Initialization();
  SkipButton->OnClickAsObservable().Subscribe(*this, [this] {
    engine::As<EpisodeWindow>(RootWindow)->EpisodePlayController().OnSkip();
    Hide();
  });
}

void EpisodeSkipPopup::OnShow() {
  const std::string& summary = engine::As<EpisodeWindow>(RootWindow)->SummaryText();
  // An empty summary takes its heading away too.
  _summaryObject->SetActive(!summary.empty());
  _summaryText->SetText(GenericUtility::ConvertToNewline(summary));
  SkipButton->Show();
}
