/*
 * Gives role changes a shared answer to refusals: a player who has already left is reported and
 * removed from the member data, while a full number of vice-captains is only reported.
 */
#include "game/team/officer/AssignCellViewBase.h"

#include "game/net/records/Errors.h"
#include "game/team/TeamData.h"
#include "game/team/TeamRefusal.h"

namespace {

constexpr TeamRefusal AssignRefusals[] = {
    {CorvaneServer::ErrorCodeKind::TeamAlreadyLeft, TeamReaction::TellAndRemove},
    {CorvaneServer::ErrorCodeKind::TeamViceCaptainCountMax, TeamReaction::Tell},
};

}  // namespace

AnyApiCall::RefusalCallback AssignCellViewBase::OnError() {
  return Window()->OnError(AssignRefusals, {.Remove = UserRemover(&TeamData::RemoveMember)});
}
