/*
 * Derives the player's team figures from the server's answers and edits the stored user lists
 * locally. TeamResponse fans out into the team profile and the player's own profile, and the
 * latter sets the role.
 */
#include "game/team/TeamData.h"

#include <algorithm>

#include "game/net/records/Profiles.h"
#include "game/net/records/Teams.h"

REGISTER(TeamData);

namespace {

// Takes a user out of a stored list without asking the server. The record is copied, edited and
// set anew, so subscribers get a new record. An unknown id removes nothing, yet the copy is still
// set.
template <class T>
void RemoveListedUser(TeamData::Answer<T>& answer, const std::string& userId) {
  auto copy = engine::Rec<T>::New(*answer.Value());
  std::erase_if(copy.Edit().UserList, [&](const auto& entry) {
    // Some lists hold the id inside a UserProfile, others on the entry itself; the choice is made
    // at compile time for each record type.
    if constexpr (requires { entry->UserProfile; }) {
      return entry->UserProfile->UserId == userId;
    } else {
      return entry->UserId == userId;
    }
  });
  answer.SetForced(copy);
}

}  // namespace

void TeamData::OnInitialization() {
  TeamResponse.Subscribe(*this, [this](const engine::Rec<CorvaneServer::TeamResponse>& top) {
    // An empty id means no team came with the answer, and the former figures stay.
    if (!top->Team->TeamId.empty()) {
      // The counts are set before the profile, so its subscribers already find the new numbers.
      MaxMemberCount = top->Team->MaxUserCount;
      CurrentMemberCount = top->Team->CurrentUserCount;
      TeamProfileResponse.Set(top->Team);
    }
    if (!top->MyProfile->UserId.empty()) MyProfileResponse.Set(top->MyProfile);
  });
  MyProfileResponse.Subscribe(*this, [this] {
    if (HasTeam()) MyRole = MyTeam().Role;
  });
  Arrivals(TeamTeamGetUserListResponse).Subscribe(*this, [this](const auto& members) {
    MaxViceCaptainCount = members->MaxViceCaptainCount;
    MaxMemberCount = members->MaxUserCount;
  });
}

// Tells the state as of the last team answer; no clock is read here.
bool TeamData::IsRaidRunning() const {
  return TeamResponse.Value()->ScheduleKind == CorvaneServer::QuestSelectorQuestScheduleKind::InPeriod;
}

void TeamData::RemoveMember(const std::string& userId) { RemoveListedUser(TeamTeamGetUserListResponse, userId); }
void TeamData::RemoveApplicant(const std::string& userId) {
  RemoveListedUser(TeamJoinOfferGetUserListResponse, userId);
}
void TeamData::RemoveScouted(const std::string& userId) { RemoveListedUser(TeamScoutGetUserListResponse, userId); }
void TeamData::RemoveFoundUser(const std::string& userId) { RemoveListedUser(TeamUserSearchResponse, userId); }

// Two vice captains among five members give 2, and an empty list gives 0.
int CountViceCaptains(const std::vector<engine::Rec<CorvaneServer::TeamUserResponse>>& members) {
  return static_cast<int>(std::ranges::count(members, CorvaneServer::TeamRoleKind::ViceCaptain,
                                             [](const auto& member) { return member->UserProfile->Team->Role; }));
}
