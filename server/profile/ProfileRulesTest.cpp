/*
 * Checks the profile requests from the player's side: what she writes is seen by another player
 * after a restart, the last login is worded by the time gone by, and refused requests leave the
 * profile as it was. Every test calls Begin first, for that gives the player on whom the later
 * requests act. Requests go out through Ask or CodeOf, and the results are read from the answers
 * or from DescribeProfile.
 */
#include "game/net/records/Cards.h"
#include "game/net/records/Profiles.h"
#include "server/RulesTest.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Players.h"

namespace server {
namespace {

class ProfileRulesTest : public RulesTest {
protected:
  // Keeps the parts in the given order and adds none, so a test can leave a place of the title
  // unnamed.
  static UserProfileExecuteSetAkaRequest Aka(std::initializer_list<UserProfileKeywordRequest> parts) {
    UserProfileExecuteSetAkaRequest request;
    for (const auto& part : parts) request.KeywordList.push_back(Rec<UserProfileKeywordRequest>::New(part));
    return request;
  }
  // As one JSON text, so that a single comparison notices a change in any field that is written.
  std::string OwnProfile() { return engine::Json::Write(*Ask("UserProfile/").UserProfileGetResponse); }
};

TEST_F(ProfileRulesTest, AnotherPlayerSeesAllChangesAfterARestart) {
  using enum UserProfileKeywordKind;
  Begin("regular");
  Control(R"({"Grant":["keyward_101:102","user_icon_101:6"]})");
  // Kept as a plain number, since it is compared again after the restart.
  int cardId = Player().Mine<CardBox>().Cards.back().Id;
  Ask("UserProfile/ExecuteSetUserName", UserProfileExecuteSetUserNameRequest{.Text = "こはく"});
  Ask("UserProfile/ExecuteSetIntroduction", UserProfileExecuteSetIntroductionRequest{.Text = "二行\nです"});
  Ask("UserProfile/ExecuteSetFavoriteCard", UserProfileExecuteSetFavoriteCardRequest{cardId});
  Ask("UserProfile/ExecuteSetAka", Aka({{First, "keyward_101", "102"}, {Second, "keyword_101", ""}}));
  Response answer = Ask("UserProfile/ExecuteSetProfileIcon", UserProfileExecuteSetProfileIconRequest{"6"});
  // The answer to the change itself already carries the new icon in its header.
  EXPECT_EQ(answer.CommonResponse->Header->User->IconAssetName, "ui--user_icon--ao");

  // Must be read before AddPlayer replaces _client, or the second player would look at her own
  // profile.
  int userId = std::stoi(_client.UserId);
  Restart();
  _client = AddPlayer("settled");
  auto seen = Ask("UserProfile/Get", UserProfileGetRequest{userId}).UserProfileGetResponse->UserProfile;
  EXPECT_EQ(seen->UserName + seen->UserIntroduction + seen->UserIconAssetName, "こはく二行\nですui--user_icon--ao");
  EXPECT_EQ(seen->FavoriteCard->UserCardId, cardId);
  // Three entries come back though two were sent. The second was sent with an empty last field and
  // has no text. The count is asserted because the next line indexes all three.
  ASSERT_EQ(seen->Aka.size(), 3u);
  EXPECT_EQ(seen->Aka[0]->Text + "|" + seen->Aka[1]->Text + "|" + seen->Aka[2]->Text, "月夜の||灯り守");
}

TEST_F(ProfileRulesTest, TheLastLoginIsToldInHoursOrDays) {
  Begin("regular");
  const std::pair<engine::TimeSpan, std::string> steps[] = {
      {{0, 59, 0}, "1時間以内"}, {{0, 1, 0}, "1時間前"}, {{22, 59, 0}, "23時間前"}, {{24, 1, 0}, "2日前"}};
  // The spans add up: 0:59, then 1:00, then 23:59, then 48:00 since the login. So one minute turns
  // "within the hour" into one hour, and hours are told up to 23.
  for (auto& [span, text] : steps) {
    Pass(span);
    EXPECT_EQ(DescribeProfile(Player())->LastLoginTime, text);
  }
  // Neither this request nor the mission list below renews the time, even when the date changes
  // between them.
  Ask("Chat/GetUnreadCount");
  SetTime("2030-01-05 00:00:01");
  Ask("Mission/GetMissionCategoryList");
  EXPECT_EQ(DescribeProfile(Player())->LastLoginTime, "2日前") << "the open game asks by itself";
  // Asking for the inventory does renew it: after eight more hours the text is back to the first
  // step.
  Pass(engine::TimeSpan(8, 0, 0));
  Ask("Item/GetUserItemInventory");
  EXPECT_EQ(DescribeProfile(Player())->LastLoginTime, "1時間以内") << "she plays on without another login";
}

TEST_F(ProfileRulesTest, WhatIsUnfitOrNotOwnedChangesNothing) {
  using enum UserProfileKeywordKind;
  Begin("regular");
  OwnedCard stored = NewCard(Player().Catalogue, 102);
  stored.IsStored = true;
  int storedId = AddCard(Player(), stored).Id;
  // Taken after the stored card is added, so that only refused requests lie between the two texts.
  std::string before = OwnProfile();
  auto refuses = [&](const std::string& action, const auto& request) {
    EXPECT_EQ(CodeOf("UserProfile/" + action, request), ErrorCodeKind::InvalidRequest) << engine::Json::Write(request);
  };
  // Empty, nothing but blanks (a plain and a full-width one), thirteen characters, a line break,
  // which an introduction may have, and a word that means the management.
  for (const char* name : {"", " 　", "1234567890123", "二\n行", "運営"})
    refuses("ExecuteSetUserName", UserProfileExecuteSetUserNameRequest{.Text = name});
  refuses("ExecuteSetIntroduction", UserProfileExecuteSetIntroductionRequest{.Text = std::string(301, 'a')});
  for (const char* icon : {"4", "99", ""})
    refuses("ExecuteSetProfileIcon", UserProfileExecuteSetProfileIconRequest{icon});
  // A card in storage is refused although she owns it.
  for (int card : {storedId, 1, 0}) refuses("ExecuteSetFavoriteCard", UserProfileExecuteSetFavoriteCardRequest{card});
  // Each unfit part follows an emptied Last. If parts were stored as they are read, that first one
  // could already have changed the profile.
  for (const UserProfileKeywordRequest& part : std::vector<UserProfileKeywordRequest>{
           {First, "keyward_101", "107"}, {First, "keyward_101", "201"}, {First, "stamp_101", "1"}, {{}, "", ""}})
    refuses("ExecuteSetAka", Aka({{Last, "", ""}, part}));
  refuses("Get", UserProfileGetRequest{12345});
  EXPECT_EQ(OwnProfile(), before);
}

}  // namespace
}  // namespace server
