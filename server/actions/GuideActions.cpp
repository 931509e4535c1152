/*
 * Gives out the tips as the content holds them, and the guides with the player's own read marks.
 */
#include "game/core/define/Api.h"
#include "server/Call.h"

namespace server {

namespace {

LoadingGetTipsListResponse GetTips(Call& call) { return call.Content.Tips; }

GuideGetListResponse GetGuides(Call& call) {
  GuideGetListResponse guides;
  // A copy, so that IsRead is set for this player and the content keeps its own value.
  for (GuideResponse guide : call.Content.GuideList) {
    guide.IsRead = call.State().ReadGuides.contains(guide.TransitionCode);
    guides.List.push_back(Rec<GuideResponse>::New(guide));
  }
  return guides;
}

void ReadGuide(Call& call, const GuideReadRequest& request) { call.State().ReadGuides[request.TransitionCode] = true; }

const ActionTable guideActions{
    {Define::Api::LoadingAction::GetTipsList, GetTips},
    {Define::Api::GuideAction::GetGuideList, GetGuides},
    {Define::Api::GuideAction::ReadGuide, ReadGuide},
};

}  // namespace

}  // namespace server
