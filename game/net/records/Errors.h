/*
 * Defines the error answer of the game server: a numeric code with a message text. ErrorCodeKind
 * gives the codes fixed numbers, ENUM_NAMES repeats the enumerators by name, and ErrorResponse
 * carries one code together with its message. A new code therefore needs an entry in both lists.
 */
#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

// The numbers are written out because they are the server's values, so an entry must keep its
// number when others are added or moved. They run in blocks with gaps: 10000 to 10011 are general,
// 26000 to 26015 concern teams, 28000 to 28007 team raids. The underlying type is int, so a
// variable can also hold a number that has no enumerator, and a switch over it needs a default
// branch.
enum class ErrorCodeKind {
  Critical = 10000,
  InvalidRequest = 10001,
  UnderMaintenance = 10002,
  InvalidSession = 10003,
  OutOfTerm = 10004,
  PartMaintenance = 10005,
  Unlock = 10006,
  AccountLocked = 10007,
  RequireAppUpdate = 10008,
  AppVersionError = 10009,
  ApiVersionRenewed = 10010,
  PrepareRelease = 10011,
  GiftNoGift = 22000,
  GiftExpired = 22001,
  GiftLimitOver = 22002,
  SabbathMaintenance = 23001,
  ShopBellShopUpdated = 24001,
  EventQuestOutOfTerm = 25001,
  EventQuestInAggregateTime = 25002,
  TeamInvalidRequest = 26000,
  TeamTeamNotFound = 26001,
  TeamAlreadyInTeam = 26002,
  TeamMemberCountMax = 26003,
  TeamUnauthorized = 26004,
  TeamScoutNotFound = 26005,
  TeamUserReceivedScoutCountMax = 26006,
  TeamTeamSendScoutCountMax = 26007,
  TeamSendScoutAlreadyInTeamUser = 26008,
  TeamJoinOfferNotFound = 26009,
  TeamUserSendJoinOfferCountMax = 26010,
  TeamTeamReceivedJoinOfferCountMax = 26011,
  TeamViceCaptainCountMax = 26012,
  TeamAlreadyLeft = 26013,
  TeamTeamRaidRestrictDeleteTeam = 26014,
  TeamTeamRaidRestrictInDistributeReward = 26015,
  BoosterItemUseLimitOver = 27000,
  TeamRaidInvalidRequest = 28000,
  TeamRaidNotInTeam = 28001,
  TeamRaidAlreadyCleared = 28002,
  TeamRaidCannotChallenge = 28003,
  TeamRaidContainsLimitCard = 28004,
  TeamRaidAlreadyClearedByOtherMember = 28005,
  TeamRaidAlreadyClearedByOtherMemberWithCaution = 28006,
  TeamRaidStageNotReleased = 28007,
  CoordinationInvalidRequest = 29000,
  CoordinationInvalidByPenalty = 29001,
  CoordinationAlreadyUsed = 29002,
  CoordinationExpired = 29003,
  CoordinationFellowVexa = 29004,
  SocialConnectConfirmNotLink = 30000,
  SocialConnectSameUser = 30001,
};
// Same enumerators in the same order as above. Only the names appear here, so the numbers have a
// single home in the enum.
ENUM_NAMES(ErrorCodeKind, Critical, InvalidRequest, UnderMaintenance, InvalidSession, OutOfTerm, PartMaintenance,
           Unlock, AccountLocked, RequireAppUpdate, AppVersionError, ApiVersionRenewed, PrepareRelease, GiftNoGift,
           GiftExpired, GiftLimitOver, SabbathMaintenance, ShopBellShopUpdated, EventQuestOutOfTerm,
           EventQuestInAggregateTime, TeamInvalidRequest, TeamTeamNotFound, TeamAlreadyInTeam, TeamMemberCountMax,
           TeamUnauthorized, TeamScoutNotFound, TeamUserReceivedScoutCountMax, TeamTeamSendScoutCountMax,
           TeamSendScoutAlreadyInTeamUser, TeamJoinOfferNotFound, TeamUserSendJoinOfferCountMax,
           TeamTeamReceivedJoinOfferCountMax, TeamViceCaptainCountMax, TeamAlreadyLeft, TeamTeamRaidRestrictDeleteTeam,
           TeamTeamRaidRestrictInDistributeReward, BoosterItemUseLimitOver, TeamRaidInvalidRequest, TeamRaidNotInTeam,
           TeamRaidAlreadyCleared, TeamRaidCannotChallenge, TeamRaidContainsLimitCard,
           TeamRaidAlreadyClearedByOtherMember, TeamRaidAlreadyClearedByOtherMemberWithCaution,
           TeamRaidStageNotReleased, CoordinationInvalidRequest, CoordinationInvalidByPenalty, CoordinationAlreadyUsed,
           CoordinationExpired, CoordinationFellowVexa, SocialConnectConfirmNotLink, SocialConnectSameUser)

struct ErrorResponse {
  // Starts as 0, which is no enumerator since the lowest is 10000. An unfilled record therefore
  // cannot be mistaken for Critical.
  ErrorCodeKind ErrorCode{};
  std::string Message;
  FIELDS(ErrorCode, Message)
};

}  // namespace CorvaneServer

EXTERN_RECORD(CorvaneServer::ErrorResponse);
