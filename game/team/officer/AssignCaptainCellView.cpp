/*
 * Offers the captain's role to the member in a row. A tap sends the request for the row's player,
 * holds the button meanwhile and then loads the top screen.
 */
#include "game/team/officer/AssignCaptainCellView.h"

#include "game/net/records/Profiles.h"
#include "game/team/TeamController.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(AssignCaptainCellView);

void AssignCaptainCellView::OnInitialization() {
  OnClick(_possitiveButton, [this] {
    Window()
        ->TeamController()
        ->AssignCaptain(UserId(), OnError())
        .Holding(Hold::Button(_possitiveButton))
        .Subscribe(*this, [this] { Window()->LoadTopScreen(); });
  });
}

// The present captain cannot be appointed again, so that row's button is off.
void AssignCaptainCellView::OnSetData(TeamUserCellData& row) {
  _possitiveButton->SetInteractable(row.Data->Team->Role != CorvaneServer::TeamRoleKind::Captain);
}
