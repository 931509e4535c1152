// What players show of themselves. All refusals are InvalidRequest: no screen sends what is refused here.
#include <map>

#include "game/core/define/Api.h"
#include "game/core/define/Profile.h"
#include "game/net/records/Profiles.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Players.h"
#include "server/core/tables/TypedText.h"
#include "server/team/TeamProposals.h"

namespace server {

namespace {

// The parts of an epithet appear in this order, both in a profile and in the list of keywords.
// Kinds that are not here are refused by RemoveAka.
constexpr UserProfileKeywordKind KeywordKinds[] = {UserProfileKeywordKind::First, UserProfileKeywordKind::Second,
                                                   UserProfileKeywordKind::Last};

struct Epithet {
  std::map<std::string, std::string> KeywordIds;  // by the name of their kind
  FIELDS(KeywordIds)
};

UserProfileKeywordKind KindOfKeyword(const Thing& keyword) {
  // The hundreds of the id are the kind: "205" belongs to kind 2. The id has to begin with a
  // number, or std::stoi throws.
  return static_cast<UserProfileKeywordKind>(std::stoi(keyword.Id) / 100);
}

std::vector<Thing> OwnedOfKind(Call& call, const char* kind) {
  // The search starts from the catalogue, not from what the player holds, so the result follows
  // the catalogue's order.
  std::vector<Thing> things = ThingsOfKind(call.Catalogue, kind);
  std::erase_if(things, [&](const Thing& thing) { return Owned(call, thing) == 0; });
  return things;
}

// An empty id is a part that is not set. So is one whose row was taken out.
Rec<UserProfileKeywordResponse> DescribeKeyword(Call& call, UserProfileKeywordKind kind, const std::string& id) {
  const ThingRow* row = call.Catalogue.Find<ThingRow>(Thing{ThingKind::Keyword, id}.Key());
  // The kind is filled in even for an empty part, which tells the reader of the list which part is
  // missing.
  if (!row) return Rec<UserProfileKeywordResponse>::New({.KeywordKind = kind});
  return Rec<UserProfileKeywordResponse>::New({kind, ThingKind::Keyword, id, row->Name, row->Reading});
}

void AddEpithet(Call& call, UserProfileResponse& profile) {
  const auto& ids = call.Mine<Epithet>().KeywordIds;
  // Each kind adds one entry, so a profile has three parts even when none is set.
  for (UserProfileKeywordKind kind : KeywordKinds) {
    auto id = ids.find(engine::NameOf(kind));
    profile.Aka.push_back(DescribeKeyword(call, kind, id != ids.end() ? id->second : ""));
  }
}
const OnProfile epithetInProfile(AddEpithet);

void WearKeyword(Call& call, const Thing& keyword) {
  // The keyword's own id decides which part it fills, and it replaces what was there. Whether the
  // player owns it is not checked here; that is left to the callers.
  call.Edit<Epithet>().KeywordIds[engine::NameOf(KindOfKeyword(keyword))] = keyword.Id;
}

void WearFirstKeywords(Call& call) {
  // Each keyword owned is put on in turn, so the last of a kind stays: with 101, 102 and 201 the
  // player ends up with 102 and 201. Keywords have to be granted before this runs to be
  // considered.
  for (const Thing& keyword : OwnedOfKind(call, ThingKind::Keyword)) WearKeyword(call, keyword);
}
const OnNewPlayer firstEpithet(WearFirstKeywords);

void DrawSampleEpithet(Call& call, int number) {
  std::vector<Thing> keywords = ThingsOfKind(call.Catalogue, ThingKind::Keyword);
  // The dice are made from the number of the sample player, not from the time.
  Dice(number).Shuffle(keywords);
  for (UserProfileKeywordKind kind : KeywordKinds) {
    // After the shuffle the first keyword of a kind is a random one. This relies on the catalogue
    // having at least one for each kind.
    const Thing& keyword = *std::ranges::find(keywords, kind, KindOfKeyword);
    // Granting comes along with wearing, so that sample players too own what they wear, as SetAka
    // demands of others.
    Grant(call, keyword);
    WearKeyword(call, keyword);
  }
}
const OnSamplePlayer sampleEpithet(DrawSampleEpithet);

UserProfileGetResponse GetMyProfile(Call& call) { return {.UserProfile = DescribeProfile(call)}; }

UserProfileGetResponse GetUserProfile(Call& call, const UserProfileGetRequest& request) {
  std::string userId = std::to_string(request.UserId);
  // The profile is described through a call for the other player, but HasScouted gets the call of
  // the one who asks.
  return {.UserProfile = DescribeProfile(call.For(userId)), .HasScouted = HasScouted(call, userId)};
}

UserProfileGetKeywordListResponse GetKeywordList(Call& call) {
  std::vector<Thing> owned = OwnedOfKind(call, ThingKind::Keyword);
  UserProfileGetKeywordListResponse answer;
  for (UserProfileKeywordKind kind : KeywordKinds) {
    // A kind of which the player owns nothing still gets its entry, with an empty list.
    UserProfileKeywordListResponse& list = answer.KeywordList.emplace_back().Edit();
    list.KeywordKind = kind;
    for (const Thing& keyword : owned) {
      if (KindOfKeyword(keyword) == kind) list.Keyword.push_back(DescribeKeyword(call, kind, keyword.Id));
    }
  }
  return answer;
}

void RemoveAka(Call& call, const UserProfileExecuteRemoveAkaRequest& request) {
  Require(std::ranges::count(KeywordKinds, request.KeywordKind) > 0, "no such part of an epithet");
  // Removing a part that is not set changes nothing.
  call.Edit<Epithet>().KeywordIds.erase(engine::NameOf(request.KeywordKind));
}

// Parts that the request leaves out stay.
void SetAka(Call& call, const UserProfileExecuteSetAkaRequest& request) {
  for (const auto& part : request.KeywordList) {
    // This checks the kind and empties the part first, so an empty id in the request simply means
    // taking the keyword off.
    RemoveAka(call, {part->KeywordKind});
    if (part->KeywordId.empty()) continue;
    Thing keyword{part->MoukoKind, part->KeywordId};
    // Ownership is checked before KindOfKeyword, which reads a number from the id and would throw
    // on arbitrary text.
    Require(keyword.Kind == ThingKind::Keyword && Owned(call, keyword) > 0, "the player has no such keyword");
    // Without this, WearKeyword would fill the part given by the keyword's id, not the one just
    // emptied.
    Require(KindOfKeyword(keyword) == part->KeywordKind, "the keyword is for another part");
    WearKeyword(call, keyword);
  }
}

UserProfileGetUserProfileIconListResponse GetUserIconList(Call& call) {
  UserProfileGetUserProfileIconListResponse answer;
  // The order is counted from 1 over the icons owned, without gaps for those the player lacks.
  for (int order = 1; const Thing& icon : OwnedOfKind(call, ThingKind::UserIcon))
    answer.IconList.emplace_back().Edit() = {icon.Id, order++, IconOf(call.Catalogue, icon)};
  return answer;
}

void SetProfileIcon(Call& call, const UserProfileExecuteSetProfileIconRequest& request) {
  Require(Owned(call, {ThingKind::UserIcon, request.IconId}) > 0, "the player has no such icon");
  call.Edit<Account>().IconId = request.IconId;
}

void SetFavoriteCard(Call& call, const UserProfileExecuteSetFavoriteCardRequest& request) {
  // The card is looked up among the player's own, and one in the storage cannot become the
  // favorite.
  Require(!call.Mine<CardBox>().Get(request.UserCardId).IsStored, "the card is in the storage");
  call.Edit<CardBox>().FavoriteId = request.UserCardId;
}

void SetUserIntroduction(Call& call, const UserProfileExecuteSetIntroductionRequest& request) {
  Require(IsFitText(call.Catalogue, request.Text, Define::MyProfile::Parameter::EditIntroductionmaxCount),
          "the introduction is unfit");
  call.Edit<Account>().Introduction = request.Text;
}

void SetUserName(Call& call, const UserProfileExecuteSetUserNameRequest& request) {
  // Names go through IsFitName, while introductions go through IsFitText, each with its own
  // greatest length.
  Require(IsFitName(call.Catalogue, request.Text, Define::MyProfile::Parameter::EditUserNamemaxCount),
          "the name is unfit");
  call.Edit<Account>().Name = request.Text;
}

namespace ProfilePath = Define::Api::UserProfileAction;

const ActionTable profileActions{{ProfilePath::GetMyProfile, GetMyProfile},
                                 {ProfilePath::GetUserProfile, GetUserProfile},
                                 {ProfilePath::GetKeywordList, GetKeywordList},
                                 {ProfilePath::ExecuteSetAka, SetAka},
                                 {ProfilePath::ExecuteRemoveAka, RemoveAka},
                                 {ProfilePath::GetMyProfileIconList, GetUserIconList},
                                 {ProfilePath::ExecuteSetProfileIcon, SetProfileIcon},
                                 {ProfilePath::ExecuteSetFavoriteCard, SetFavoriteCard},
                                 {ProfilePath::ExecuteSetIntroduction, SetUserIntroduction},
                                 {ProfilePath::ExecuteSetUserName, SetUserName}};

}  // namespace

}  // namespace server
