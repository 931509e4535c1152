/*
 * Plays the story rules through requests and through direct calls on the player: what opens an
 * episode, which notices go out, what reading pays and what keys can buy. Most tests begin in a
 * named situation, change levels, cards or time, and then compare badges, notices and amounts
 * before and after. The first one looks instead at the catalogue and the built content, to see
 * that the assets named by the episodes exist.
 */
#include <filesystem>
#include <set>

#include "game/net/records/Common.h"
#include "server/RulesTest.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Levels.h"
#include "server/story/EpisodeNotices.h"
#include "server/story/Episodes.h"

namespace server {
namespace {

class StoryRulesTest : public RulesTest {
protected:
  using Story = EpisodeStoryKind;

  // This asks for the list as a client does, so an open, unread episode is noted as offered by the
  // mere look. A missing index throws and fails the test.
  Rec<EpisodeEpisodeResponse> Episode(Story story, const std::string& group, int index = 0) {
    auto answer = Ask("Episode/GetEpisodeList", EpisodeGetEpisodeListRequest{story, group});
    return answer.EpisodeGetEpisodeListResponse->EpisodeList.at(index);
  }
  std::vector<std::string> Badges() {
    std::vector<std::string> badges;
    auto list = Ask("Episode/GetCategoryKindList").EpisodeGetCategoryKindListResponse;
    for (auto& category : list->CategoryKindList) badges.push_back(category->Button->BadgeText);
    badges.pop_back();  // the events decide that of the extra stories
    return badges;
  }
  // Since the last look.
  std::vector<std::string> Notices() {
    std::vector<std::string> notices;
    // exchange hands over the list and leaves an empty one behind, so the next call returns just
    // what has come since.
    for (auto& notice : std::exchange(Player().Common.Episode.Edit().EpisodeReleaseList, {})) {
      notices.push_back(notice->Name + ":" + notice->Title + ":" + std::to_string(notice->Level));
    }
    return notices;
  }
  int Keys() { return Owned(Player(), Things::Of(ThingKind::EpisodeKey, 1)); }
  int Jewels() { return Owned(Player(), Things::Jewels(1)); }
};

using StoryTexts = std::vector<std::string>;

TEST_F(StoryRulesTest, EveryEpisodeHasItsScript) {
  std::set<std::string> downloads;
  for (auto& file : std::filesystem::recursive_directory_iterator(engine::Paths::BuiltContent() + "/Assets")) {
    // Names are compared without their folder, so a script may lie anywhere below Assets. The icon
    // may be left out, the script may not.
    downloads.insert(file.path().filename());
  }
  for (const EpisodeRow& episode : _world->Catalogue.All<EpisodeRow>()) {
    EXPECT_TRUE(downloads.contains(episode.Script)) << episode.Script;
    EXPECT_TRUE(episode.Icon.empty() || downloads.contains(episode.Icon)) << episode.Icon;
  }
}

TEST_F(StoryRulesTest, ANewPlayerHasOneChapterAndFourCharacters) {
  Begin("settled");
  // In order: main story, bonds, dresses. A count of 0 shows as an empty badge, not as "0".
  EXPECT_EQ(Badges(), (StoryTexts{"1", "", ""}));
  auto chapters = Ask("Episode/GetChapterList").EpisodeGetChapterListResponse->ChapterList;
  ASSERT_EQ(chapters.size(), 4u);
  EXPECT_TRUE(chapters[0]->IsAvailable && chapters[0]->HasUnread);
  EXPECT_FALSE(chapters[1]->IsAvailable || chapters[1]->HasUnread);
  auto characters = Ask("Episode/GetCharacterList").EpisodeGetCharacterListResponse->CharacterList;
  EXPECT_EQ(std::ranges::count_if(characters, [](auto& character) { return character->IsAvailable; }), 4);
  EXPECT_EQ(CodeOf("Episode/ReadEpisode", EpisodeReadEpisodeRequest{Story::Kizuna, "1", "1"}),
            ErrorCodeKind::InvalidRequest);
}

TEST_F(StoryRulesTest, ABondOpensItsEpisodeWithOneNotice) {
  Begin("settled");
  // One point short of bond level 2, which must neither open nor announce anything.
  AddBondExperience(Player(), CharacterKind::Ao, BondLevels.StartOf(2) - 1);
  EXPECT_EQ(Notices(), StoryTexts{});
  EXPECT_FALSE(Episode(Story::Kizuna, "6")->IsAvailable);
  // This passes level 2 and goes on beyond it in one step. The notice must name level 2, at which
  // the episode opens, and not the level reached.
  AddBondExperience(Player(), CharacterKind::Ao, BondLevels.StartOf(4));
  EXPECT_EQ(Notices(), StoryTexts{"蒼:リストにないこと:2"});
  EXPECT_TRUE(Episode(Story::Kizuna, "6")->IsAvailable);
  EXPECT_EQ(Badges()[1], "1");
}

TEST_F(StoryRulesTest, ADressOpensItsEpisodeByALevelUpOfAnyCopy) {
  Begin("settled");
  int first = AddCard(Player(), NewCard(_world->Catalogue, 104)).Id;
  int second = AddCard(Player(), NewCard(_world->Catalogue, 104)).Id;
  // The better copy now stands at level 19, one below what the episode asks for.
  AddCardExperience(Player(), second, CardLevels.StartOf(19));
  EXPECT_EQ(Episode(Story::Card, "104")->AvailableLevel, "20");
  EXPECT_FALSE(Episode(Story::Card, "104")->IsAvailable);
  AddCardExperience(Player(), second, CardLevels.StartOf(19));
  // The second copy has passed level 20 just before. When the first follows to 21, the dress is
  // already beyond 20, so there is still one notice.
  AddCardExperience(Player(), first, CardLevels.StartOf(21));
  EXPECT_EQ(Notices(), StoryTexts{"星まつり いろは:願いを届けるドレス:20"});

  auto cards = Ask("Episode/GetCardList").EpisodeGetCardListResponse->CardList;
  ASSERT_EQ(cards.size(), 5u) << "one of each kind";
  // The second copy has received twice the start of level 19, more than the first has with the
  // start of level 21, so it stands for the card in the list.
  EXPECT_TRUE(cards[0]->UserCard->UserCardId == second && cards[0]->HasUnread);
  // The dress gate demands a copy in the box, so the episode stops waiting although nobody has
  // read it.
  for (int id : {first, second}) RemoveCard(Player(), id);
  EXPECT_EQ(Badges()[2], "") << "no list would show it";
}

TEST_F(StoryRulesTest, OnlyADrawAnnouncesANewCharacter) {
  Begin("settled");
  Grant(Player(), Things::Card(302));
  // A card that arrives at level 30 has had no level up, so its dress episode is not announced
  // either.
  AddCard(Player(), NewCard(_world->Catalogue, 504, {.Level = 30}));
  for (int cardId : {103, 303, 402, 403}) GrantDrawnCard(Player(), cardId);
  // Four draws give one notice. It has no title and level 0, because GrantDrawnCard fills in just
  // the name and an asset.
  EXPECT_EQ(Notices(), StoryTexts{"ここあ::0"});
}

TEST_F(StoryRulesTest, ReadingAllPaysForEachUnreadDressEpisodeOnce) {
  Begin("veteran");
  // One episode is read beforehand, so the bulk reading must skip it. Jewels and the counter are
  // noted after that, and the differences below belong to the bulk reading alone.
  Ask("Episode/ReadEpisode", EpisodeReadEpisodeRequest{Story::Card, "104", "1"});
  int jewels = Jewels();
  auto reads = CountOf(Player(), Counter::Read);
  auto readAll = [&] {
    return Ask("Episode/BulkReadEpisode", EpisodeBulkReadEpisodeRequest{EpisodeCategoryKind::Card})
        .EpisodeBulkReadEpisodeResponse;
  };
  auto answer = readAll();
  EXPECT_EQ(answer->BulkReadCount, 5);
  EXPECT_EQ(answer->EpisodeReward->Amount, 100);
  // Nothing is waiting any more, so the second round pays nothing; the next two checks would also
  // notice a double payment or count.
  EXPECT_EQ(readAll()->EpisodeReward->Amount, 0);
  EXPECT_EQ(Jewels(), jewels + 100);
  EXPECT_EQ(CountOf(Player(), Counter::Read), reads + 5);
  EXPECT_EQ(Badges()[2], "");
  EXPECT_EQ(CodeOf("Episode/BulkReadEpisode", EpisodeBulkReadEpisodeRequest{EpisodeCategoryKind::Kizuna}),
            ErrorCodeKind::InvalidRequest);
}

TEST_F(StoryRulesTest, KeysOpenOnlyWhatHasAPriceFromItsDayOn) {
  Begin("settled");
  Grant(Player(), Things::Of(ThingKind::EpisodeKey, 1, 2));
  auto answer = Ask("Episode/Release", EpisodeReleaseRequest{Story::BirthDay, "twins", "2"});
  EXPECT_TRUE(answer.EpisodeReleaseResponse->Episode->IsAvailable);
  EXPECT_FALSE(answer.EpisodeReleaseResponse->Episode->RequiredReleaseKey.Has());
  // Of the two keys one is left, so this episode costs one.
  EXPECT_EQ(answer.CommonResponse->Header->Episode->ReleaseKey->Amount, 1);

  const EpisodeReleaseRequest atTheWeekend{Story::CharacterSelection, "1", "1"};
  // Each request breaks a different rule. What is checked is that an error comes back, not which
  // one.
  for (const auto& [why, request] :
       std::map<std::string, EpisodeReleaseRequest>{{"open", {Story::BirthDay, "twins", "2"}},
                                                    {"too dear", {Story::BirthDay, "twins", "3"}},
                                                    {"no price", {Story::Story, "2", "1"}},
                                                    {"unknown", {Story::BirthDay, "twins", "9"}},
                                                    {"too early", atTheWeekend}}) {
    EXPECT_NE(CodeOf("Episode/Release", request), ErrorCodeKind{}) << why;
  }
  // None of the five refusals may have taken the remaining key.
  EXPECT_EQ(Keys(), 1);
  // Before its day the episode shows its start and not yet a price.
  EXPECT_FALSE(Episode(Story::CharacterSelection, "1")->RequiredReleaseKey.Has());

  // A Saturday at midnight sharp: the start counts as reached, so the record no longer shows a
  // start time, and the request refused above now goes through.
  SetTime("2030-01-05 00:00:00");
  EXPECT_EQ(Episode(Story::CharacterSelection, "1")->KeyReleaseStartDateTime, "");
  Ask("Episode/Release", atTheWeekend);
  EXPECT_EQ(Keys(), 0);
  // Three days on it is Tuesday of the next week and the key day lies ahead again, but the release
  // still holds.
  Pass(engine::TimeSpan::FromDays(3));
  EXPECT_TRUE(Episode(Story::CharacterSelection, "1")->IsAvailable) << "also in the next week";
}

}  // namespace
}  // namespace server
