/*
 * Shows an id and copies it on a click. The copy reads the label at that moment, so it takes the
 * id that was set last.
 */
#include "game/team/detail/TeamIdPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/core/ClipBoardWrite.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(TeamIdPanel);

void TeamIdPanel::OnInitialization() {
  _copyButton->Initialization();
  _copyButton->Show();
  _copyButton->OnClickAsObservable().Subscribe(*this,
                                               [this] { ClipBoardWrite::CopyText(_idText->Text(), SceneObject()); });
}

void TeamIdPanel::SetData(const std::string& id) { _idText->SetText(id); }
