/*
 * Describes the characters to the client: their profiles, the player's bond with them and the
 * rewards for its levels. The fixed texts come from the profile and school tables, while
 * availability, level and experience are read from the player's state. Profiles and reward lists
 * are built by two helpers, which the actions return alone or side by side. Nothing here changes
 * the player's state.
 */
#include "game/net/records/Characters.h"
#include "game/core/define/Api.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Levels.h"
#include "server/core/tables/CharacterRow.h"

namespace server {

namespace {

struct SchoolRow {
  std::string Id, Name;
  FIELDS(Id, Name)
};
const Table<SchoolRow> schoolTable("home/schools");

// Adds to CharacterRow what only the profile page shows. Each character needs a row here, as the
// lists look one up for every CharacterRow. School holds the id of a SchoolRow, not its name.
struct CharacterProfileRow {
  CharacterKind Id{};
  std::string RomanName, School, Year, BloodType, Constellation, Height, Hobby, Favorite, Unfavorite, Cv;

  // The rows found are not used. The lookups are there to catch a profile whose character or
  // school is not in the catalogue.
  void Check(const Catalogue& catalogue) const {
    catalogue.Get<CharacterRow>(Id);
    catalogue.Get<SchoolRow>(School);
  }
  FIELDS(Id, RomanName, School, Year, BloodType, Constellation, Height, Hobby, Favorite, Unfavorite, Cv)
};
const Table<CharacterProfileRow> characterProfileTable("home/profiles");

// Also describes a character who is not available yet: the answer says so in a flag and leaves
// nothing out.
Rec<CharacterProfileResponse> CharacterProfileOf(Call& call, const CharacterRow& character) {
  const auto& row = call.Catalogue.Get<CharacterProfileRow>(character.Id);
  return Rec<CharacterProfileResponse>::New(
      {.IsAvailable = IsAvailable(call, character.Id),
       .CharacterKind = character.Id,
       .Name = character.Name,
       .RomanName = row.RomanName,
       .CharacterAssetName = character.FaceAssetName(),
       .AffiliationAssetName = "ui--character--school--" + row.School,
       .AffiliationName = call.Catalogue.Get<SchoolRow>(row.School).Name,
       .AffiliationYear = row.Year,
       .Birthday = std::to_string(character.BirthMonth) + "月" + std::to_string(character.BirthDay) + "日",
       .BloodType = row.BloodType,
       .Constellation = row.Constellation,
       .Height = row.Height,
       .Hobby = row.Hobby,
       .Favorite = row.Favorite,
       .Unfavorite = row.Unfavorite,
       .Cv = row.Cv,
       .KizunaLevel = BondLevelOf(call, character.Id),
       .MaxKizunaLevel = TopBondLevel,
       .Exp = BondExperienceOf(call, character.Id)});
}

// Lists the levels from 1 to the top one with their rewards, reached or not.
std::vector<Rec<CharacterKizunaRewardListResponse>> BondRewardList(Call& call, const CharacterRow& character) {
  std::vector<Rec<CharacterKizunaRewardListResponse>> levels;
  for (int level = 1; level <= TopBondLevel; level++) {
    std::vector<Thing> rewards = BondRewards(call.Catalogue, character.Id, level);
    // Levels without a reward are left out, so the list may have gaps and a level cannot be told
    // from its place in it.
    if (rewards.empty()) continue;
    // The second value tells whether the level is reached. With a bond of level 3, the levels 1 to
    // 3 are marked and 4 is not.
    levels.emplace_back().Edit() = {level, level <= BondLevelOf(call, character.Id), Describe(call.Catalogue, rewards)};
  }
  return levels;
}

// Goes through the whole character table, so the client gets the characters in the order of its
// rows.
CharacterGetProfileListResponse GetCharacterProfiles(Call& call) {
  CharacterGetProfileListResponse answer;
  for (const CharacterRow& character : call.Catalogue.All<CharacterRow>()) {
    answer.List.push_back(CharacterProfileOf(call, character));
  }
  return answer;
}

CharacterGetKizunaRewardListResponse GetBondRewards(Call& call, const CharacterGetKizunaRewardListRequest& request) {
  return {BondRewardList(call, call.Catalogue.Get<CharacterRow>(request.CharacterKind))};
}

// Pairs each profile with its rewards, so that one request serves for all characters.
CharacterGetKizunaRewardAllCharacterListResponse GetAllBondRewards(Call& call) {
  CharacterGetKizunaRewardAllCharacterListResponse answer;
  for (const CharacterRow& character : call.Catalogue.All<CharacterRow>()) {
    answer.List.emplace_back().Edit() = {CharacterProfileOf(call, character), BondRewardList(call, character)};
  }
  return answer;
}

// Characters and episodes are released as they are earned, so nothing is left to do here.
template <class Request>
void CheckRelease(Call& call, const Request& request) {
  // Only checks that the character exists. As nothing is returned, the client gets an answer
  // without content.
  call.Catalogue.Get<CharacterRow>(request.CharacterKind);
}

// The last two actions have different request types but the same check, so each takes its own
// instance of the template. It needs no more of a request than a CharacterKind.
const ActionTable characterActions{
    {Define::Api::CharacterAction::GetProfileList, GetCharacterProfiles},
    {Define::Api::CharacterAction::GetKizunaRewardList, GetBondRewards},
    {Define::Api::CharacterAction::GetKizunaRewardAllCharacterList, GetAllBondRewards},
    {Define::Api::CharacterAction::GetCharacterRelease, CheckRelease<CharacterGetCharacterReleaseRequest>},
    {Define::Api::CharacterAction::GetEpisodeRelease, CheckRelease<CharacterGetEpisodeReleaseRequest>}};

}  // namespace

}  // namespace server
