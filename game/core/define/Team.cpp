/*
 * Decides whether a player may scout, ask to join a team, or approve or turn down a request. Each
 * check tests its conditions in turn, and the first that fails supplies the refusal text. Every
 * path to an answer sets the message or clears it, so no text from an earlier call survives.
 */
#include "game/core/define/Team.h"

#include "game/net/records/Profiles.h"

namespace Define::Team::Condition {

using CorvaneServer::TeamRoleKind;

namespace {

bool Refuse(const char* reason, std::string& disableMessage) {
  disableMessage = reason;
  return false;
}

bool Allow(std::string& disableMessage) {
  disableMessage.clear();
  return true;
}

}  // namespace

bool EnableScout(TeamRoleKind myRole, bool isMyTeamExists, bool isUserTeamExists, std::string& disableMessage) {
  bool leads = myRole == TeamRoleKind::Captain || myRole == TeamRoleKind::ViceCaptain;
  // A player without a team passes this line whatever the role, so the next one names the missing
  // team as the reason instead of the rank.
  if (isMyTeamExists && !leads) return Refuse(ErrorText::TeamUnauthorized, disableMessage);
  if (!isMyTeamExists) return Refuse(ErrorText::TeamTeamNotFound, disableMessage);
  if (isUserTeamExists) return Refuse(ErrorText::TeamAlreadyInTeam, disableMessage);
  return Allow(disableMessage);
}

// Full teams take requests too.
bool EnableJoinOffer(bool isMyTeamExists, int, int, std::string& disableMessage) {
  return isMyTeamExists ? Refuse(ErrorText::TeamAlreadyInTeam, disableMessage) : Allow(disableMessage);
}

bool EnableApproveJoinOffer(bool isMyTeamExists, TeamRoleKind myRole, int currentUserCount, int maxUserCount,
                            std::string& disableMessage) {
  // Approving needs all that refusing needs, plus a free place. The nested check has already
  // cleared the message when it succeeds, so 29 of 30 members returns true with "", while 30 of 30
  // is refused.
  if (!EnableRefuseJoinOffer(isMyTeamExists, myRole, disableMessage)) return false;
  return currentUserCount < maxUserCount || Refuse(ErrorText::TeamMemberCountMax, disableMessage);
}

bool EnableRefuseJoinOffer(bool isMyTeamExists, TeamRoleKind myRole, std::string& disableMessage) {
  if (!isMyTeamExists) return Refuse(ErrorText::TeamAlreadyOutTeam, disableMessage);
  if (myRole == TeamRoleKind::Member) return Refuse(ErrorText::TeamUnauthorized, disableMessage);
  return Allow(disableMessage);
}

}  // namespace Define::Team::Condition
