/*
 * Hands out loading tips and guides from the catalogue and remembers which guides the player has
 * read. GetGuides joins each guide row with the player's mark, ReadGuide sets a mark, and
 * HasReadGuide answers from the same marks.
 */
#include <algorithm>

#include "game/core/define/Api.h"
#include "game/net/records/Tutorial.h"
#include "server/account/Guides.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/Situation.h"

namespace server {

namespace {

struct TipRow {
  LoadingTipsKind Kind{};
  std::string Title, Text;
  FIELDS(Kind, Title, Text)
};
const Table<TipRow> tipTable("*/tips");

struct GuideRow {
  std::string Id;  // the transition code
  std::string ScriptFile;
  // The script is one of the client tables, so a wrong name shows in this check and not when the
  // client asks for the table and gets an empty one.
  void Check(const Catalogue& catalogue) const {
    Require(catalogue.ClientTables().contains(ScriptFile), "Tables has no " + ScriptFile);
  }
  FIELDS(Id, ScriptFile)
};
const Table<GuideRow> guideTable("*/guides");

struct ReadGuides {
  std::map<std::string, bool> ByCode;
  FIELDS(ByCode)
};

// The kinds in the order of their first tips.
LoadingGetTipsListResponse GetTips(Call& call) {
  LoadingGetTipsListResponse tips;
  for (const TipRow& row : call.Catalogue.All<TipRow>()) {
    // Rows of one kind need not stand together: kinds A, B, A give a list A with two tips and a
    // list B with one. A new kind goes in at the end, and insert returns the place the tip is then
    // added to.
    auto list = std::ranges::find_if(tips.TipsList, [&](auto& other) { return other->LoadingTipsKind == row.Kind; });
    if (list == tips.TipsList.end()) list = tips.TipsList.insert(list, Rec<LoadingTipsListResponse>::New({row.Kind}));
    list->Edit().TipsList.emplace_back().Edit() = {row.Title, row.Text};
  }
  return tips;
}

GuideGetListResponse GetGuides(Call& call) {
  GuideGetListResponse guides;
  for (const GuideRow& row : call.Catalogue.All<GuideRow>()) {
    guides.List.emplace_back().Edit() = {row.Id, row.ScriptFile, HasReadGuide(call, row.Id)};
  }
  return guides;
}

// A mark for a guide that is not in the list would never be asked for.
void ReadGuide(Call& call, const GuideReadRequest& request) {
  if (call.Catalogue.Find<GuideRow>(request.TransitionCode))
    call.Edit<ReadGuides>().ByCode[request.TransitionCode] = true;
}

// Goes through ReadGuide, so that a settled player has the same marks as one who read the guides
// one by one.
void ReadAllGuides(Call& call) {
  for (const GuideRow& row : call.Catalogue.All<GuideRow>()) ReadGuide(call, {row.Id});
}
const SituationShare guideShare({.Of = "settled", .Build = ReadAllGuides});

const ActionTable guideActions{
    {Define::Api::LoadingAction::GetTipsList, GetTips, {.NeedsLogin = false}},
    {Define::Api::GuideAction::GetGuideList, GetGuides},
    {Define::Api::GuideAction::ReadGuide, ReadGuide},
};

}  // namespace

bool HasReadGuide(Call& call, const std::string& transitionCode) {
  return call.Mine<ReadGuides>().ByCode.contains(transitionCode);
}

}  // namespace server
