/*
 * Sorts the server's error codes by where the player is led next. The choice keeps no state, and
 * the scene matters for one code only.
 */
#include "game/net/ErrorReaction.h"

#include "game/net/records/Errors.h"

ErrorReaction ReactionTo(CorvaneServer::ErrorCodeKind code, bool isTitleScene) {
  using enum CorvaneServer::ErrorCodeKind;
  // Tested before the switch, where code zero would otherwise need a case of its own to escape the
  // default.
  if (code == CorvaneServer::ErrorCodeKind{}) return ErrorReaction::Caller;  // a message without a code
  switch (code) {
    case OutOfTerm:
    case GiftNoGift:
    case ShopBellShopUpdated:
      return ErrorReaction::ReloadWindow;
    case PartMaintenance:
    case Unlock:
    case SabbathMaintenance:
    case EventQuestOutOfTerm:
    case EventQuestInAggregateTime:
    case TeamRaidNotInTeam:
      return ErrorReaction::Home;
    case TeamRaidInvalidRequest:
    case TeamRaidAlreadyCleared:
    case TeamRaidCannotChallenge:
    case TeamRaidContainsLimitCard:
    case TeamRaidAlreadyClearedByOtherMember:
    case TeamRaidAlreadyClearedByOtherMemberWithCaution:
    case TeamRaidStageNotReleased:
      return ErrorReaction::TeamRaid;
    case GiftLimitOver:
    case CoordinationInvalidRequest:
    case CoordinationInvalidByPenalty:
    case CoordinationAlreadyUsed:
    case CoordinationExpired:
    case CoordinationFellowVexa:
      return ErrorReaction::Notice;
    // Kept apart from Notice because this reaction empties the queue of calls and Notice does not.
    case TeamTeamRaidRestrictDeleteTeam:
    case TeamTeamRaidRestrictInDistributeReward:
      return ErrorReaction::NoticeAndNoCall;
    case RequireAppUpdate:
      // Away from the title the player is first sent there; the same error met at the title then
      // gives UpdateApp.
      return isTitleScene ? ErrorReaction::UpdateApp : ErrorReaction::Title;
    // These have to be listed: without a case they would fall to the default, and the player would
    // land at the title instead of the caller reading the error.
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
      return ErrorReaction::Caller;
    default:
      // A code that is added without a case here ends up at the title.
      return ErrorReaction::Title;
  }
}
