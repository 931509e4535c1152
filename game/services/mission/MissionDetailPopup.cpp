/*
 * Shows a mission's detail text in a scrolling popup that its OK button hides.
 */
#include "game/services/mission/MissionDetailPopup.h"

#include "engine/text/TextGraphic.h"
#include "engine/ui/ScrollView.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(MissionDetailPopup);

void MissionDetailPopup::OnInitialization() {
  _okButton->Initialization();
  _okButton->OnClickAsObservable().Subscribe(*this, [this] { Hide(); });
}

MissionDetailPopup& MissionDetailPopup::SetDetail(const std::string& detailDescription) {
  _descriptionText->SetText(detailDescription);
  // One popup serves mission after mission, so the position the last text was left at must be
  // reset.
  _scrollRect->SetVerticalPosition(1);
  return *this;
}
