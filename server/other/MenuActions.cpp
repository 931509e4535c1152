/*
 * Answers with the buttons of the other menu, one for each row of its table and in the table's
 * order. A button is enabled unless LeadsToEndedInvitation says that its code leads to a campaign
 * which is over for this player.
 */
#include "game/core/define/Api.h"
#include "game/net/records/Common.h"
#include "game/net/records/Information.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/linkage/Linkage.h"
#include "server/other/Invitations.h"

namespace server {
namespace {

struct OtherMenuRow {
  std::string Id;  // of its picture
  int ListKind = 1;
  std::string TransitionCode;
  FIELDS(Id, ListKind, TransitionCode)
};
const Table<OtherMenuRow> otherMenuTable("other/menu");

OtherFirstScreenResponse ListOtherMenu(Call& call) {
  OtherFirstScreenResponse menu{.HasSocialConnect = HasSocialConnect(call)};
  for (const OtherMenuRow& row : call.Catalogue.All<OtherMenuRow>()) {
    CommonButtonResponse button{.StateKind = CommonButtonStateKind::Enabled, .TransitionCode = row.TransitionCode};
    if (LeadsToEndedInvitation(call, row.TransitionCode)) {
      // A locked entry keeps its place and its code; only the state and the two texts differ.
      button.StateKind = CommonButtonStateKind::Locked;
      button.GuideText = call.Catalogue.Text("other.ended");
      button.DisableInfoText = call.Catalogue.Text("invite.ended");
    }
    // The row id "invite" gives the picture "ui--banner--other--invite".
    menu.OtherInformationList.emplace_back().Edit() = {row.ListKind, "ui--banner--other--" + row.Id,
                                                       Rec<CommonButtonResponse>::New(button)};
  }
  return menu;
}

const ActionTable otherMenuActions{{Define::Api::OtherAction::Root, ListOtherMenu}};

}  // namespace
}  // namespace server
