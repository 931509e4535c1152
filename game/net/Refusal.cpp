/*
 * Finds out what a call that got no answer means for the player. RefusalOf sorts the server's
 * error code into a kind of refusal, and WayOnAfter combines that kind with whoever was waiting to
 * tell where the player goes on. Both are plain lookups without state. A failure that carries no
 * code skips the first step and enters the second as NoService.
 */
#include "game/net/Refusal.h"

#include "game/net/records/Errors.h"

// A raid that has gone on shows how the two parts work together: ClosedRaid leads Asker::Screen to
// TeamRaid, but Asker::Title to Title.
WayOn WayOnAfter(Refusal refusal, Asker asker) {
  using enum WayOn;
  // The rows are filled by position, so the order of these fields has to match the columns of the
  // table. Each Asker needs its row, because the result of the search is dereferenced without a
  // check.
  struct Row {
    Asker Who;
    WayOn Notice, OldScreen, ClosedPlace, ClosedRaid, NoService;
  };
  // clang-format off
  constexpr Row table[] = {
      //                       a notice  an old screen  a closed place  the raid   no service
      {Asker::Background,      Unheard,  Unheard,       Unheard,        Unheard,   Unheard},
      {Asker::Title,           Stay,     Title,         Title,          Title,     Title},
      {Asker::Start,           Title,    Title,         Title,          Title,     Title},
      {Asker::ComingScreen,    Reload,   Reload,        Home,           TeamRaid,  Title},
      {Asker::ReopenedWindow,  Home,     Home,          Home,           TeamRaid,  Title},
      {Asker::ReopenedHome,    Title,    Title,         Title,          TeamRaid,  Title},
      {Asker::Screen,          Stay,     Reload,        Home,           TeamRaid,  Title},
      {Asker::EndedBattle,     Stay,     Home,          Home,           TeamRaid,  Title},
  };
  // clang-format on
  const Row& row = *std::ranges::find(table, asker, &Row::Who);
  switch (refusal) {
    case Refusal::Notice:
    case Refusal::NoticeAndNoCall:
    case Refusal::Caller:
      return row.Notice;
    case Refusal::UpdateApp:
      // On the title the message leaves the player where she is. Elsewhere the answer counts as
      // NoService, so an open screen leads to the title and a background call stays unheard.
      return asker == Asker::Title ? row.Notice : row.NoService;
    case Refusal::OldScreen:
      return row.OldScreen;
    case Refusal::ClosedPlace:
      return row.ClosedPlace;
    case Refusal::ClosedRaid:
      return row.ClosedRaid;
    case Refusal::NoService:
      return row.NoService;
  }
  // The switch names all the refusals; this is for a value outside the enum.
  return Title;
}

// A code that is not listed falls to NoService, which leads everyone but the background to the
// title. A new code that should be milder needs its own case here.
Refusal RefusalOf(CorvaneServer::ErrorCodeKind code) {
  using enum CorvaneServer::ErrorCodeKind;
  switch (code) {
    case OutOfTerm:
    case GiftNoGift:
    case ShopBellShopUpdated:
      return Refusal::OldScreen;
    case PartMaintenance:
    case Unlock:
    case SabbathMaintenance:
    case EventQuestOutOfTerm:
    case EventQuestInAggregateTime:
    case TeamRaidNotInTeam:
      return Refusal::ClosedPlace;
    case TeamRaidInvalidRequest:
    case TeamRaidAlreadyCleared:
    case TeamRaidCannotChallenge:
    case TeamRaidContainsLimitCard:
    case TeamRaidAlreadyClearedByOtherMember:
    case TeamRaidAlreadyClearedByOtherMemberWithCaution:
    case TeamRaidStageNotReleased:
      return Refusal::ClosedRaid;
    case GiftLimitOver:
    case CoordinationInvalidRequest:
    case CoordinationInvalidByPenalty:
    case CoordinationAlreadyUsed:
    case CoordinationExpired:
    case CoordinationFellowVexa:
      return Refusal::Notice;
    case TeamTeamRaidRestrictDeleteTeam:
    case TeamTeamRaidRestrictInDistributeReward:
      return Refusal::NoticeAndNoCall;
    case RequireAppUpdate:
      return Refusal::UpdateApp;
    case PrepareRelease:
    case TeamInvalidRequest:
    case TeamTeamNotFound:
    case TeamAlreadyInTeam:
    case TeamMemberCountMax:
    case TeamUnauthorized:
    case TeamScoutNotFound:
    case TeamUserReceivedScoutCountMax:
    case TeamTeamSendScoutCountMax:
    case TeamSendScoutAlreadyInTeamUser:
    case TeamJoinOfferNotFound:
    case TeamUserSendJoinOfferCountMax:
    case TeamTeamReceivedJoinOfferCountMax:
    case TeamViceCaptainCountMax:
    case TeamAlreadyLeft:
    case SocialConnectConfirmNotLink:
    case SocialConnectSameUser:
      return Refusal::Caller;
    default:
      return Refusal::NoService;
  }
}
