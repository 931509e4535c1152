/*
 * Plays requests for home, birthdays, the character selection and the login boards and checks the
 * answers. A test begins in a named situation, and several move the clock with SetTime or
 * PassDays. The order of requests within a test matters, since many of them change what the next
 * one answers: a banner is seen, a skit is played, a day is counted.
 */
#include <algorithm>
#include <set>

#include "engine/assets/AssetIndex.h"
#include "engine/audio/CueSheetFile.h"
#include "engine/files/Files.h"
#include "engine/files/Paths.h"
#include "game/net/records/Campaigns.h"
#include "game/net/records/Characters.h"
#include "game/net/records/Common.h"
#include "game/net/records/Episodes.h"
#include "game/net/records/Home.h"
#include "game/net/records/Tutorial.h"
#include "server/RulesTest.h"
#include "server/core/player/Inventory.h"

namespace server {

namespace {

class HomeRulesTest : public RulesTest {
protected:
  // Pairs are {position, kind} and are sent in the order given, so a test can send them unsorted
  // or with wrong numbers.
  static HomeSetCharacterRequest LineUp(std::vector<std::pair<int, int>> places) {
    HomeSetCharacterRequest request;
    for (auto [position, kind] : places) request.Characters.emplace_back().Edit() = {position, CharacterKind(kind)};
    return request;
  }
  // True if the built content has the cue sheet of this voice and the sheet holds exactly one cue
  // of that name. The index is static, so it is read once for all calls.
  static bool HasCue(const Rec<CommonVoiceResponse>& voice) {
    const std::string folder = engine::Paths::BuiltContent() + "/Assets/";
    static const auto index = engine::AssetIndex::Read(*engine::ReadText(folder + "index.csv"));
    auto* sheet = index.Find(engine::AssetKind::Resource, voice->CueSheetAssetName + ".acb");
    return sheet && std::ranges::count(engine::ReadCueSheetHeader(*engine::ReadBytes(folder + sheet->Address)).Cues,
                                       voice->CueName, &engine::CueRecord::Name) == 1;
  }
  // New ones bear a star.
  std::string Banners(const std::string& path) {
    Rec<HomeResponse> home = Ask(path).HomeResponse;
    std::string codes;
    for (auto& banner : home->BannerList) codes += banner->NextAction + (banner->IsNew ? "* " : " ");
    return codes;
  }
  Rec<HomeButtonsResponse> Buttons() { return Ask("Home/FetchUpdates").HomeResponse->Buttons; }
  void PassDays(int days) { Pass(engine::TimeSpan::FromDays(days)); }
};

TEST_F(HomeRulesTest, BannersAreNewUntilHomeIsEnteredAndLeaveWithTheirPeriod) {
  Begin("beginner");
  // FetchUpdates marks nothing as seen, so the first entry after it still bears the stars; the
  // second entry has lost them.
  EXPECT_EQ(Banners("Home/FetchUpdates"), "gacha/1/1* shop/10/10_1* quest/1* ");
  EXPECT_EQ(Banners("Home"), "gacha/1/1* shop/10/10_1* quest/1* ");
  EXPECT_EQ(Banners("Home"), "gacha/1/1 shop/10/10_1 quest/1 ");
  EXPECT_EQ(Buttons()->Sabbath->StateKind, CommonButtonStateKind::Locked);
  EXPECT_NE(Buttons()->SpecialShop->IconAssetName, "");
  // Seven days end both the shop banner and the offer on the shop button, while the other two
  // banners stay.
  PassDays(7);
  EXPECT_EQ(Banners("Home"), "gacha/1/1 quest/1 ");
  EXPECT_EQ(Buttons()->SpecialShop->IconAssetName, "");
}

TEST_F(HomeRulesTest, OnlyASoundLineUpIsStored) {
  Begin("settled");
  // Sent with position 4 first; the scene below must give position 2 first.
  Ask("Home/SetCharacter", LineUp({{4, 7}, {2, 1}}));
  // In order: nobody, one character twice, one position twice, position 0, position 5, and two
  // kinds that this player cannot choose.
  const std::vector<std::pair<int, int>> refused[] = {{},       {{1, 1}, {2, 1}}, {{1, 1}, {1, 2}}, {{0, 1}},
                                                      {{5, 1}}, {{1, 3}},         {{1, 13}}};
  for (auto& places : refused) EXPECT_EQ(CodeOf("Home/SetCharacter", LineUp(places)), ErrorCodeKind::InvalidRequest);
  // The scene is read only after this, so it shows that the accepted line-up was stored and that
  // the refused ones left no trace.
  Restart();
  LogIn();
  Rec<HomeSceneResponse> scene = Ask("Home").HomeResponse->Scene;
  ASSERT_EQ(scene->Characters.size(), 2u);
  EXPECT_EQ(scene->Characters[0]->CostumeId, "c_mag01");
  EXPECT_EQ(scene->Characters[1]->Position, 4);
}

TEST_F(HomeRulesTest, EveryLineUpHasTalksOfItsOwnWithVoices) {
  Begin("veteran");
  std::vector<std::vector<std::pair<int, int>>> lineUps{{{1, 1}, {2, 2}, {3, 6}, {4, 7}}};
  // Then each of the twelve alone, so everybody needs talks that work without partners.
  for (int kind = 1; kind <= 12; kind++) lineUps.push_back({{3, kind}});
  for (auto& places : lineUps) {
    Ask("Home/SetCharacter", LineUp(places));
    std::string last;
    size_t longest = 0;
    for (int i = 0; i < 20; i++) {
      auto lines = Ask("Home/GetAction").HomeGetActionResponse->Sequence;
      ASSERT_FALSE(lines.empty());
      // The exchange returns the opening text of the talk before and keeps the new one: two talks
      // in a row must not open alike. The first round compares with an empty text.
      EXPECT_NE(std::exchange(last, lines[0]->Voice->Text), lines[0]->Voice->Text);
      longest = std::max(longest, lines.size());
      for (auto& line : lines) {
        std::pair place(line->Character->Position, static_cast<int>(line->Character->CharacterKind));
        EXPECT_EQ(std::ranges::count(places, place), 1);
        EXPECT_TRUE(HasCue(line->Voice)) << line->Voice->CueName;
      }
    }
    // With four at home at least one of the twenty talks must have four lines; with one at home a
    // talk is a single line.
    EXPECT_EQ(longest, places.size());
  }
}

TEST_F(HomeRulesTest, TheTwinsShareOneSkitAndOneSeason) {
  Begin("settled");
  auto speakers = [&] {
    auto skit = Ask("Birthday/GetBirthdaySkit").BirthdayGetBirthdaySkitResponse;
    std::set<std::string> names;
    for (auto& page : skit->BirthdaySkitList) {
      names.insert(page->SpeakerName);
      // A page names a face exactly when 丹 speaks.
      EXPECT_EQ(page->FaceAssetName.empty(), page->SpeakerName != "丹") << "the others stand at home";
    }
    return names;
  };
  EXPECT_TRUE(speakers().empty());
  SetTime("2030-06-10 23:00:00");
  EXPECT_EQ(speakers(), (std::set<std::string>{"いろは", "蒼", "丹"}));
  // The request before has played the skit, so it does not come again.
  EXPECT_TRUE(speakers().empty());
  // The birthday season takes the place of the month's; a day later summer is back.
  EXPECT_EQ(Ask("Home").HomeResponse->Scene->Characters[0]->HomeSeasonId, "home_birthday_6_7");
  PassDays(1);
  EXPECT_EQ(Ask("Home").HomeResponse->Scene->Characters[0]->HomeSeasonId, "home_summer");
}

TEST_F(HomeRulesTest, TheSelectionRunsThroughItsWeek) {
  Begin("settled");
  auto choose = [&](int kind) {
    return CodeOf("CharacterSelection/SetCharacter", CharacterSelectionSetCharacterRequest{kind});
  };
  EXPECT_EQ(choose(3), ErrorCodeKind::InvalidRequest);
  EXPECT_EQ(choose(1), ErrorCodeKind{});
  // Replaces the choice of 1, as the offer below shows by naming 蒼.
  EXPECT_EQ(choose(6), ErrorCodeKind{});
  EXPECT_EQ(CodeOf("CharacterSelection/GetEpisode"), ErrorCodeKind::OutOfTerm);

  SetTime("2030-01-05 00:00:00");
  EXPECT_EQ(Ask("CharacterSelection/GetData").CharacterSelectionGetDataResponse->SelectionEndTime, "");
  // Choosing is over now, while the episode, out of term before, can be had.
  EXPECT_EQ(choose(1), ErrorCodeKind::OutOfTerm);
  auto offer = Ask("CharacterSelection/GetEpisode").CharacterSelectionGetEpisodeResponse;
  EXPECT_EQ(offer->CharacterName, "蒼");
  EXPECT_TRUE(offer->CharacterSelectionEpisode->IsAvailable);

  for (const char* time : {"2030-01-07 03:00:00", "2030-01-12 12:00:00"}) {  // between weeks; nobody chosen
    SetTime(time);
    EXPECT_EQ(CodeOf("CharacterSelection/GetData"), ErrorCodeKind::OutOfTerm);
    EXPECT_EQ(CodeOf("CharacterSelection/GetEpisode"), ErrorCodeKind::OutOfTerm);
    EXPECT_EQ(Buttons()->Event->IconAssetName, "");
  }
}

TEST_F(HomeRulesTest, AnEpisodeThatWasOfferedPaysOnceAlsoAfterItsWeek) {
  Begin("invited");
  auto read = [&] {
    return Send("Episode/ReadEpisode", EpisodeReadEpisodeRequest{EpisodeStoryKind::CharacterSelection, "1", "2"});
  };
  SetTime("2030-01-07 05:10:00");
  EXPECT_NE(read().ErrorResponse->ErrorCode, ErrorCodeKind{}) << "nobody has offered it";
  SetTime("2030-01-06 23:50:00");
  // Asking for the episode within its week is what makes it readable later: the same read at the
  // same time failed above.
  Ask("CharacterSelection/GetEpisode");
  SetTime("2030-01-07 05:10:00");
  // Reading again still succeeds but pays 0 instead of 20.
  for (int amount : {20, 0}) EXPECT_EQ(read().EpisodeReadEpisodeResponse->Episode->EpisodeReward->Amount, amount);
}

TEST_F(HomeRulesTest, ASkitWaitsUntilHomeHasPlayedItsGuide) {
  Begin("beginner");
  SetTime("2030-01-10 12:00:00");
  auto pages = [&] { return Ask("Birthday/GetBirthdaySkit").BirthdayGetBirthdaySkitResponse->BirthdaySkitList.size(); };
  EXPECT_EQ(pages(), 0u);
  // The skit was held back until now; once the guide is read it comes, and a second request finds
  // it played.
  Ask("Guide/Read", GuideReadRequest{"home"});
  EXPECT_GT(pages(), 0u);
  EXPECT_EQ(pages(), 0u);
}

TEST_F(HomeRulesTest, LoginBoardsCountEachDayOnceAndOnlyOneStartsAgain) {
  Begin("beginner");
  auto days = [&] {
    auto bonus = Ask("LoginBonus/ExecuteLoginBonus").LoginBonusExecuteResponse;
    std::vector<int> counts;
    for (auto& board : bonus->LoginBonusList) counts.push_back(board->TodayCount);
    return counts;
  };
  int jewels = Owned(Player(), Things::Jewels(1));
  // PassDays(2) leaves a day out each time, yet the counts go up by one: boards count days with a
  // login, not days of the calendar. It also runs after day 7, so the request below the loop falls
  // on a new day.
  for (int day = 1; day <= 7; day++, PassDays(2)) {
    EXPECT_EQ(days(), (std::vector{day, day}));
    EXPECT_TRUE(days().empty());
  }
  // The board that ended is left out; the other has a total of 7, and 7 % 7 + 1 gives day 1.
  EXPECT_EQ(days(), std::vector{1});
  EXPECT_EQ(Owned(Player(), Things::Jewels(1)) - jewels, 300 + 100 + 300 + 100);
}

}  // namespace

}  // namespace server
