/*
 * Describes an invitation campaign to a player and pays the steps reached. The number of friends
 * is not stored: each request works it out from the player's level. PaidInvitations remembers for
 * each campaign how far the payment went, so asking again does not pay a step twice. Gifts are
 * sent only when the campaign's details are asked for, and only during the player's first days.
 * The same term decides in LeadsToEndedInvitation whether a menu entry is over.
 */
#include "server/other/Invitations.h"

#include <algorithm>
#include <map>

#include "engine/files/Url.h"
#include "game/core/define/Api.h"
#include "game/core/define/Menu.h"
#include "game/net/records/Campaigns.h"
#include "game/net/records/Common.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/WebPage.h"
#include "server/core/World.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Levels.h"
#include "server/core/player/Players.h"

namespace server {
namespace {

// Nobody outside of this machine can follow a link, so the sample players do: one for every few levels of the player.
struct InvitationRow {
  std::string Id;  // "kind/id"
  int FirstDays = 0;
  int LevelsForFriend = 1;
  int MostFriends = 0;

  void Check(const Catalogue&) const {
    // The level is divided by LevelsForFriend, so it must not be zero. Each friend is shown as a
    // sample player with that number, so there must be as many of them as MostFriends.
    Require(LevelsForFriend >= 1 && MostFriends <= SamplePlayerCount, "there are not so many friends");
  }
  FIELDS(Id, FirstDays, LevelsForFriend, MostFriends)
};
const Table<InvitationRow> invitationTable("other/invitations");

struct InvitationStepRow {
  std::string Invitation;
  int Friends = 1;
  Thing Reward;

  void Check(const Catalogue& catalogue) const { catalogue.Get<InvitationRow>(Invitation); }
  FIELDS(Invitation, Friends, Reward)
};
const Table<InvitationStepRow> invitationStepTable("other/invitation_steps");

struct PaidInvitations {
  std::map<std::string, int> Friends;  // by campaign: the steps up to that many are paid
  FIELDS(Friends)
};

void PayInvitationSteps(Call& call, const InvitationRow& campaign, int friends) {
  // A campaign not paid before starts at 0 here. The reference points into the player's data, so
  // setting it below stores the new number.
  int& paid = call.Edit<PaidInvitations>().Friends[campaign.Id];
  for (const InvitationStepRow& step : call.Catalogue.All<InvitationStepRow>()) {
    // With 1 friend paid and 4 reached, the steps for 2, 3 and 4 friends are sent.
    if (step.Invitation != campaign.Id || step.Friends <= paid || step.Friends > friends) continue;
    SendGift(call, step.Reward, call.Catalogue.Text("invite.gift", {step.Friends}));
  }
  // Set only after the loop, since each step is compared with the former number.
  paid = friends;
}

InviteCampaignDetailResponse DescribeInvitation(Call& call,
                                                const InviteCampaignGetInviteCampaignDetailRequest& request) {
  // Kind 1 and id "1" make the key "1/1".
  auto* campaign =
      call.Catalogue.Find<InvitationRow>(std::to_string(request.InviteCampaignKind) + "/" + request.InviteCampaignId);
  // An unknown campaign is refused just like one that is over. As this comes before the payment,
  // steps not collected in time are not paid later.
  Require(campaign && IsInFirstDays(call, campaign->FirstDays), ErrorCodeKind::OutOfTerm);
  // The division rounds down: with a friend for every 5 levels, level 14 gives 2 friends.
  // MostFriends limits the number at higher levels.
  int friends = std::min(campaign->MostFriends, LevelOf(call) / campaign->LevelsForFriend);
  PayInvitationSteps(call, *campaign, friends);

  InviteCampaignDetailResponse detail{
      .BannerAssetName = "ui--banner--other--invite",
      .Tracker = engine::UrlEncode(call.World.Address + "/Invite?campaign=" + campaign->Id + "&from=" + call.UserId()),
      .Caution = call.Catalogue.Text("invite.caution", {campaign->FirstDays, campaign->LevelsForFriend}),
      .Procedure = call.Catalogue.Text("invite.procedure")};
  // All steps of the campaign are listed, whether paid or still ahead.
  for (const InvitationStepRow& step : call.Catalogue.All<InvitationStepRow>()) {
    if (step.Invitation != campaign->Id) continue;
    Rec<CommonItemResponse> reward = Describe(call.Catalogue, step.Reward);
    detail.RewardList.emplace_back().Edit() = {std::to_string(step.Friends),
                                               reward->Name + "×" + std::to_string(step.Reward.Amount),
                                               IconOf(call.Catalogue, step.Reward)};
  }
  for (int number = 1; number <= friends; number++) {
    // Friends are the sample players from number 1 upwards, so those already shown stay when more
    // join.
    detail.InviteCompletedUserList.push_back(DescribeProfile(call.For(SampleUserId(number))));
  }
  return detail;
}

const ActionTable invitationActions{{Define::Api::InviteCampaignAction::GetInviteCampaignDetail, DescribeInvitation}};

const WebPage invitationPage({"Invite",
                              [](Call& call) { return StyledPage(call, call.Catalogue.Page("other/invite")); }});

}  // namespace

bool LeadsToEndedInvitation(Call& call, const std::string& transitionCode) {
  return std::ranges::any_of(call.Catalogue.All<InvitationRow>(), [&](const InvitationRow& campaign) {
    // A code that belongs to no campaign gives false, so other menu entries are not affected.
    return transitionCode == Define::Other::FirstScreenButtonTransitionCode::InviteCampaign + ("/" + campaign.Id) &&
           !IsInFirstDays(call, campaign.FirstDays);
  });
}

}  // namespace server
