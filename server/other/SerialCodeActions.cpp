/*
 * Takes a serial code typed by the player and sends its rewards to the gift box, once for each
 * player. CodeIn first brings the typed text into the form in which the table is searched.
 */
#include <map>

#include "game/core/define/Api.h"
#include "game/net/records/Campaigns.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Players.h"
#include "server/core/tables/TypedText.h"

namespace server {
namespace {

struct SerialCodeRow {
  std::string Id;  // the code
  std::string Name;
  int FirstDays = 0;
  std::vector<Thing> Rewards;
  FIELDS(Id, Name, FirstDays, Rewards)
};
const Table<SerialCodeRow> serialCodeTable("other/serial_codes");

struct UsedSerialCodes {
  std::map<std::string, bool> ByCode;
  FIELDS(ByCode)
};

SerialCodeCampaignEntryResponse EnterSerialCode(Call& call, const SerialCodeCampaignEntryRequest& request) {
  auto* code = call.Catalogue.Find<SerialCodeRow>(CodeIn(request.SerialCode));
  // An unknown code, one whose days are over and one already used all get the same answer without
  // success.
  if (!code || !IsInFirstDays(call, code->FirstDays) || call.Mine<UsedSerialCodes>().ByCode.contains(code->Id))
    return {};
  // The id from the table is stored, not the typed text, so another spelling of the same code
  // counts as used too.
  call.Edit<UsedSerialCodes>().ByCode[code->Id] = true;
  for (const Thing& reward : code->Rewards) SendGift(call, reward, call.Catalogue.Text("serial.gift", {code->Name}));
  return {.IsSuccess = true,
          .CampaignResponse = Rec<SerialCodeCampaignCampaignResponse>::New({code->Name}),
          .ItemList = Describe(call.Catalogue, code->Rewards)};
}

const ActionTable serialCodeActions{{Define::Api::SerialCodeCampaignAction::Entry, EnterSerialCode}};

}  // namespace
}  // namespace server
