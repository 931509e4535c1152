/*
 * Plays quests by sending the requests of a client and compares the answers with the player's
 * stored state. A test begins with a named player, opens a stage with Start, carries the battle to
 * its end with FightOut and then looks at rewards, progress and lists. Play joins these two steps.
 * Where a test needs a certain situation it changes the player directly, with MarkCleared or
 * AddStamina, or lets days go by with Pass, since dungeons, helpers and raids depend on the
 * calendar.
 */
#include "game/net/records/Common.h"
#include "game/net/records/Episodes.h"
#include "game/net/records/Profiles.h"
#include "server/RulesTest.h"
#include "server/core/player/Boosters.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Decks.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Levels.h"
#include "server/core/player/Progress.h"
#include "server/core/player/Runes.h"
#include "server/core/player/Stamina.h"
#include "server/quest/QuestRows.h"
#include "server/quest/QuestRules.h"

namespace server {
namespace {

class QuestTest : public RulesTest {
protected:
  using enum QuestKind;
  using Amounts = std::map<std::string, int>;
  static constexpr auto Invalid = ErrorCodeKind::InvalidRequest;

  // Gives back the code, so that tests can expect a refusal. The empty code means that the stage
  // was started.
  ErrorCodeKind Start(QuestKind kind, const std::string& stageId, int deck = 1) {
    return CodeOf("QuestSelector/InitializeStage", QuestSelectorInitializeStageRequest{deck, kind, stageId});
  }
  // On auto, to its result.
  Rec<BattleResultResponse> FightOut() {
    // One request may not finish the battle, so it is repeated while the state is InBattle.
    for (;;) {
      // Kept in a member because the last answer also carries news outside the result, such as the
      // unlocked contents. After a defeat it is still this answer and not that of the retirement.
      _last = Ask("QuestBattle/ExecuteSkill");
      auto answer = _last.BattleExecuteSkillResponse;
      // A lost battle stays open for a retry, so its result comes only from retiring.
      if (answer->BattleStateKind == BattleStateKind::Lose)
        return Ask("QuestBattle/Retire").BattleRetireResponse->Result;
      if (answer->BattleStateKind != BattleStateKind::InBattle) return answer->Result;
    }
  }
  Rec<BattleResultResponse> Play(QuestKind kind, const std::string& stageId) {
    // EXPECT and not ASSERT, since the fatal macros of GoogleTest return without a value and do
    // not compile in a function that gives one back.
    EXPECT_EQ(Start(kind, stageId), ErrorCodeKind{}) << stageId;
    return FightOut();
  }
  Rec<QuestSelectorGetStageListResponse> Stages(QuestKind kind, const std::string& chapterId) {
    return Ask("QuestSelector/GetStageList", QuestSelectorGetStageListRequest{kind, "", chapterId})
        .QuestSelectorGetStageListResponse;
  }
  // "1+ 2- 3-": the ids in their order, released or not.
  std::string Chapters(QuestKind kind) {
    std::string text;
    Response answer = Ask("QuestSelector/GetChapterList", QuestSelectorGetChapterListRequest{kind});
    for (auto& chapter : answer.QuestSelectorGetChapterListResponse->ChapterList) {
      text += (text.empty() ? "" : " ") + chapter->ChapterId + (chapter->HasReleased ? "+" : "-");
    }
    return text;
  }
  ErrorCodeKind Choose(const std::string& chapterId, QuestDifficultyKind difficulty) {
    return CodeOf("QuestSelector/ChangeDifficultyKind",
                  QuestSelectorChangeDifficultyKindRequest{Main, difficulty, chapterId});
  }
  // Sent without asking for success, because one test reads the ErrorResponse of an episode that
  // is refused.
  Response Read(const std::string& chapterId, const std::string& episodeId) {
    return Send("Episode/ReadEpisode", EpisodeReadEpisodeRequest{EpisodeStoryKind::Story, chapterId, episodeId});
  }
  Rec<SoloRaidGetStageInfoResponse> Raid() {
    return Ask("SoloRaid/GetStageInfo", SoloRaidGetStageInfoRequest{SoloRaid, "", "1"}).SoloRaidGetStageInfoResponse;
  }
  int Stamina() { return StaminaOf(Player(), StaminaKind::Quest).Stamina; }

  Amounts Possessions() {
    Amounts amounts;
    // Things she has none of are entered with 0. Maps are compared with all their keys, so an
    // expected map has to start from this one and not from an empty one.
    for (const ThingRow& row : Player().Catalogue.All<ThingRow>()) amounts[row.Id] = Owned(Player(), row.ToThing());
    // Runes are owned one by one, so each adds 1 to the count of its id.
    for (const OwnedRune& rune : Player().Mine<RuneBox>().Runes) amounts[Things::Rune(rune.RuneId).Key()]++;
    return amounts;
  }
  static void Add(Amounts& amounts, const std::vector<Rec<CommonItemResponse>>& items) {
    // The key has the form of those in Possessions, such as "item_102:1". Entries of the same
    // thing add up: 3 and 2 make 5.
    for (auto& item : items) amounts[item->MoukoKind + ":" + item->MoukoId] += item->Amount;
  }
  // Gathers the rewards that a result names, including those for bond levels. Added to the
  // possessions before a battle, they must give the possessions after it.
  static void AddTold(Amounts& amounts, const BattleResultResponse& result) {
    Add(amounts, result.QuestBattleResult->FirstVictoryRewardList);
    Add(amounts, result.QuestBattleResult->VictoryRewardList);
    for (auto& bond : result.KizunaLvUpList) Add(amounts, bond->RewardList);
    // Filled for raids alone, hence the question before it is read.
    if (result.SoloRaidBattleResult.Has()) Add(amounts, {result.SoloRaidBattleResult->TotalDamageReward});
  }

  void TakeStrongestCards() {
    Deck deck;
    // Units count from 1, so the number is raised before it is used.
    for (int unit = 0; int cardId : {104, 204, 504, 1204}) {
      deck.At(++unit, Deck::MainSlot) = AddCard(Player(), NewCard(Player().Catalogue, cardId, {80, 4, 5})).Id;
    }
    // One of each card in the catalogue, added before FillDeck is called, so that it has cards for
    // the remaining slots.
    for (const CardRow& row : Player().Catalogue.All<CardRow>()) {
      AddCard(Player(), NewCard(Player().Catalogue, row.Id, {row.TopLevel(Player().Catalogue, 4), 4}));
    }
    SaveDeck(Player(), 1, FillDeck(Player(), deck));
  }

  // Until it is cleared. Each result must tell exactly what has changed.
  void ClearBattle(const QuestSelectorStageResponse& stage) {
    for (int tries = 0; !HasCleared(Player(), Main, stage.StageId); tries++) {
      // Battles may be lost, so up to ten are tried. A failure leaves only this function, but
      // ClearChapter then stops at its next check of HasCleared.
      ASSERT_LT(tries, 10) << stage.StageId;
      // Gives what the next try costs, so that a long run through the story does not end for want
      // of stamina.
      AddStamina(Player(), StaminaKind::Quest, stage.Stamina);
      // Taken before the battle, like the two values below, because playing changes all of them.
      Amounts expected = Possessions();
      int experience = ExperienceOf(Player()), bond = BondExperienceOf(Player(), CharacterKind::Iroha);
      auto result = Play(Main, stage.StageId);
      AddTold(expected, *result);
      EXPECT_EQ(Possessions(), expected) << stage.StageId;
      EXPECT_EQ(result->UserLvUp->BeforeLv, PlayerLevels.LevelAt(experience));
      EXPECT_EQ(result->UserLvUp->AfterLv, LevelOf(Player()));
      EXPECT_EQ(result->UserLvUp->AfterExpPercent, PlayerLevels.ShareAt(ExperienceOf(Player())));
      // The checks below hold for a victory only. After a defeat the loop tries again.
      if (!HasCleared(Player(), Main, stage.StageId)) continue;
      // At least, not exactly, because a first victory adds the stage's FirstExperience to its
      // stamina.
      EXPECT_GE(ExperienceOf(Player()), experience + stage.Stamina);
      EXPECT_EQ(BondExperienceOf(Player(), CharacterKind::Iroha), bond + 10);
      // What the list promised before the battle must be what was paid. Written as JSON, the
      // records are compared by their content.
      EXPECT_EQ(engine::Json::Write(result->QuestBattleResult->FirstVictoryRewardList),
                engine::Json::Write(stage.FirstRewardList));
    }
  }

  // Before step i exactly the first i stages are cleared and one more is open: at i = 2, stages 0
  // and 1 are cleared, and 0 to 2 released. The list is asked for anew each time, as the answer is
  // a picture of one moment.
  void ClearChapter(const std::string& chapterId) {
    for (size_t i = 0;; i++) {
      auto stages = Stages(Main, chapterId)->StageList;
      for (size_t other = 0; other < stages.size(); other++) {
        ASSERT_EQ(stages[other]->HasCleared, other < i) << stages[other]->StageId;
        ASSERT_EQ(stages[other]->HasReleased, other <= i) << stages[other]->StageId;
      }
      // Stands after the checks, so that the finished chapter is looked at once more with all its
      // stages cleared.
      if (i == stages.size()) return;
      if (stages[i]->IsBattle) {
        ClearBattle(*stages[i]);
      } else {
        // Deck 0 is accepted because Admit asks a stage that is read for no deck.
        EXPECT_EQ(Start(Main, stages[i]->StageId, 0), ErrorCodeKind{});
        EXPECT_EQ(Read(chapterId, stages[i]->EpisodeId).EpisodeReadEpisodeResponse->Episode->EpisodeReward->Amount, 20);
      }
    }
  }

  Response _last;
};

TEST_F(QuestTest, TheMainStoryIsClearedInOrderAndEachResultTellsWhatWasGained) {
  Begin("beginner");
  TakeStrongestCards();
  EXPECT_EQ(Chapters(Main), "1+ 2- 3- 4-");
  for (QuestDifficultyKind difficulty : engine::EnumValues<QuestDifficultyKind>()) {
    for (const char* chapterId : {"1", "2", "3", "4"}) {
      // The hardest difficulty must stay refused until the loop has come to it, after all chapters
      // have been cleared at the others.
      if (difficulty != QuestDifficultyKind::Hell) EXPECT_EQ(Choose(chapterId, QuestDifficultyKind::Hell), Invalid);
      ASSERT_EQ(Choose(chapterId, difficulty), ErrorCodeKind{});
      // A fatal failure in a helper returns from the helper alone. This macro ends the test as
      // well.
      ASSERT_NO_FATAL_FAILURE(ClearChapter(chapterId));
    }
  }
  int battles = 0, episodes = 0;
  for (const QuestStageRow& row : Player().Catalogue.All<QuestStageRow>()) {
    if (row.Kind == Main) ++(row.IsBattle() ? battles : episodes);
  }
  // Equal only if each battle was won once: ClearBattle stops at the first victory, and defeats
  // are not counted.
  EXPECT_EQ(CountOf(Player(), Counter::Win), battles);
  EXPECT_EQ(CountOf(Player(), Counter::Read), episodes);
}

TEST_F(QuestTest, TheResultOfAResumedBattleFindsItsStageWhateverWasChosenMeanwhile) {
  Begin("veteran");
  ASSERT_EQ(Choose("1", QuestDifficultyKind::Hard), ErrorCodeKind{});
  const std::string stageId = Stages(Main, "1")->StageList.at(1)->StageId;
  ASSERT_EQ(Start(Main, stageId), ErrorCodeKind{});
  // The list now shows Normal, where the Hard stage is missing. Retiring settles the battle, and
  // as the week is the same, SettleQuest chooses Hard again, so the same id is back at index 1.
  ASSERT_EQ(Choose("1", QuestDifficultyKind::Normal), ErrorCodeKind{});
  Ask("QuestBattle/Retire");
  EXPECT_EQ(Stages(Main, "1")->StageList.at(1)->StageId, stageId);
}

TEST_F(QuestTest, TheStarterDeckReachesTheFirstBossWhoOpensTheOtherQuests) {
  Begin("settled");
  // Counts buttons that are not enabled and say why. A locked one without a text would be missing
  // from the count.
  auto lockedCount = [&] {
    auto quests = Ask("QuestSelector/GetQuestList").QuestSelectorGetQuestListResponse;
    return std::ranges::count_if(quests->QuestInformationList, [](auto& quest) {
      return quest->ListKind == 1 && quest->Button->StateKind != CommonButtonStateKind::Enabled &&
             !quest->Button->DisableInfoText.empty();
    });
  };
  EXPECT_EQ(lockedCount(), 3);
  // A kind that is still locked has its own code, unlike a closed stage, which is Invalid.
  EXPECT_EQ(Start(Challenge, "1_1_1"), ErrorCodeKind::Unlock);
  EXPECT_EQ(Read("1", "2").ErrorResponse->ErrorCode, Invalid);
  Read("1", "1");
  // The reward of an episode is paid at the first reading, so the second tells an amount of 0.
  EXPECT_EQ(Read("1", "1").EpisodeReadEpisodeResponse->Episode->EpisodeReward->Amount, 0);
  for (const char* stageId : {"1_1_2", "1_1_3", "1_1_4", "1_1_5"}) Play(Main, stageId);
  auto level = Play(Main, "1_1_6")->UserLvUp;
  // Two levels from one victory come from the experience of the first clearing, which Settle adds
  // to the stage's stamina.
  EXPECT_EQ(level->AfterLv - level->BeforeLv, 2);
  EXPECT_FALSE(_last.CommonResponse->UnlockedContentsList.empty());
  EXPECT_EQ(lockedCount(), 2) << "the challenges and the raid";
  // The same boss again: MarkCleared is no longer true, and the list of first rewards stays empty.
  EXPECT_TRUE(Play(Main, "1_1_6")->QuestBattleResult->FirstVictoryRewardList.empty());
}

TEST_F(QuestTest, ABossMakesItsEntranceUntilTheStageIsCleared) {
  Begin("settled");
  for (const char* stageId : {"1_1_2", "1_1_3", "1_1_4", "1_1_5"}) MarkCleared(Player(), Main, stageId);
  // The second round depends on the first having been won, because Plan takes IsFirstVisit from
  // whether the stage is cleared. The camera goes with it, while the effect of the last wave stays
  // in both rounds.
  for (bool isFirst : {true, false}) {
    ASSERT_EQ(Start(Main, "1_1_6"), ErrorCodeKind{});
    auto waves = Ask("QuestBattle/GetBattleData").BattleGetBattleDataResponse->StageMaster->WaveMasters;
    EXPECT_EQ(waves.front()->StartCamera, "");
    EXPECT_EQ(!waves.back()->StartCamera.empty(), isFirst);
    EXPECT_FALSE(waves.back()->StartEffect.empty());
    FightOut();
  }
}

TEST_F(QuestTest, EachDayAnotherOfThoseWhoOnlyHelpComesCloser) {
  Begin("regular");
  auto helper = [&] {
    auto bonds = Play(Main, "1_1_2")->KizunaLvUpList;
    // Four fighters and one helper. Settle adds the helper last, which is why back() is hers.
    EXPECT_EQ(bonds.size(), 5u);
    EXPECT_GT(bonds.back()->AfterExpPercent, bonds.back()->BeforeExpPercent);
    return bonds.back()->CharacterName;
  };
  const std::string today = helper();
  EXPECT_EQ(helper(), today);
  Pass(engine::TimeSpan::FromDays(1));
  // A day later the index among the helpers has moved by one, so another is chosen as long as
  // there are at least two.
  EXPECT_NE(helper(), today);
}

TEST_F(QuestTest, ARefusedStartTakesNothingAndKeepsTheOpenBattle) {
  Begin("mid_quest");
  // Leaves exactly 5, the price of stage 1_1_2. The accepted start at the end then brings it to 0,
  // and a refusal that took anything would show.
  SpendStamina(Player(), StaminaKind::Quest, Stamina() - 5);
  const std::string battle = engine::Json::Write(*Ask("QuestBattle/GetBattleData").BattleGetBattleDataResponse);
  // Wrong stages, a kind that nobody serves, decks that cannot be used and a demo. Deck 2 is
  // refused here but accepted further down, once it has been saved.
  const QuestSelectorInitializeStageRequest refused[] = {
      {1, Main, "1_2_3"},
      {1, Main, "2_1_2"},
      {1, Main, "9_1_2"},
      {1, WeekDay, "1_1_1"},
      {1, QuestKind{}, "1_1_2"},
      {2, Main, "1_1_2"},
      {0, Main, "1_1_2"},
      {101, Main, "1_1_2"},
      {.DeckNumber = 1, .QuestKind = Main, .StageId = "1_1_2", .IsDemo = true}};
  for (auto& request : refused) {
    EXPECT_EQ(CodeOf("QuestSelector/InitializeStage", request), Invalid) << engine::Json::Write(request);
  }
  EXPECT_EQ(Stamina(), 5);
  EXPECT_TRUE(engine::Json::Write(*Ask("QuestBattle/GetBattleData").BattleGetBattleDataResponse) == battle);

  SaveDeck(Player(), 2, DeckOf(Player(), 1));
  EXPECT_EQ(Start(Main, "1_1_2", 2), ErrorCodeKind{});
  EXPECT_EQ(Stamina(), 0);
  // Asked of another chapter, since the last deck is remembered for the player and not for one
  // chapter.
  EXPECT_EQ(Stages(Main, "2")->StageList[1]->DefaultDeckNumber, 2);
  EXPECT_FALSE(HasCleared(Player(), Main, "1_2_2"));
}

TEST_F(QuestTest, TheDoomedLoseCanPayToGoOnAndGainNothing) {
  Begin("doomed");
  const Amounts before = Possessions();
  ASSERT_EQ(Start(Main, "1_3_2"), ErrorCodeKind{});
  auto state = Ask("QuestBattle/GetBattleData").BattleGetBattleDataResponse->BattleStateKind;
  while (state == BattleStateKind::InBattle)
    state = Ask("QuestBattle/ExecuteSkill").BattleExecuteSkillResponse->BattleStateKind;
  Ask("QuestBattle/GetConfirmRetry");
  // The level is told after a defeat too, as Settle adds an experience of 0.
  EXPECT_TRUE(Ask("QuestBattle/Retire").BattleRetireResponse->Result->UserLvUp.Has());
  EXPECT_EQ(Possessions(), before);
  EXPECT_EQ(ExperienceOf(Player()), 0);
  EXPECT_FALSE(HasCleared(Player(), Main, "1_3_2"));
}

TEST_F(QuestTest, DungeonsOpenOnTheirDaysAndDropWhatTheScheduleShows) {
  Begin("veteran");
  // Four days in a row. The last round passes a day as well, so the rest of the test plays on the
  // fifth.
  for (const char* open : {"6+ 16+ 3+", "7+ 17+ 1+", "8+ 10+ 18+ 2+", "11+ 12+ 1+ 2+ 3+"}) {
    EXPECT_EQ(Chapters(WeekDay), open) << "and none of another day";
    Pass(engine::TimeSpan::FromDays(1));
  }
  auto schedule =
      Ask("QuestSelector/GetWeekdayQuestInformationList").QuestSelectorGetWeekdayQuestInformationListResponse;
  for (auto& dungeon : schedule->WeekDayQuestInformationList) {
    if (!dungeon->IsOpened) continue;
    Amounts shown, dropped;
    // Index 1 is the second stage, the one that is played below as "_1_2".
    Add(shown, dungeon->StageRewardList[1]->RewardList);
    Add(dropped, Play(WeekDay, dungeon->ChapterId + "_1_2")->QuestBattleResult->VictoryRewardList);
    // Drops are rolled, so not all that is shown has to fall, but nothing else may.
    for (auto& [key, amount] : dropped) EXPECT_TRUE(shown.contains(key)) << key;
    const std::map<std::string, int> bells{{"1", 1100},  {"2", 3300},  {"3", 1100}, {"9", 2360},
                                           {"11", 1730}, {"12", 5460}, {"13", 2000}};
    // This item falls in a fixed amount. at() throws for a dungeon without an entry, so one that
    // newly opens on this day needs its number here.
    EXPECT_EQ(dropped["item_102:1"], bells.at(dungeon->ChapterId));
  }
  RunBooster(Player(), "1");
  Amounts boosted;
  Add(boosted, Play(WeekDay, "2_1_2")->QuestBattleResult->VictoryRewardList);
  // Twice the 3300 that dungeon 2 gave above, because of the booster.
  EXPECT_EQ(boosted["item_102:1"], 6600);
  Pass(engine::TimeSpan::FromDays(1));
  // IsReleased asks for the day before anything else, so a victory of yesterday does not keep the
  // dungeon open.
  EXPECT_FALSE(Stages(WeekDay, "2")->StageList[0]->HasReleased);
}

TEST_F(QuestTest, ADungeonStaysOpenToWhoHasBeenThereBeforeItAskedForMore) {
  Begin("settled");
  MarkCleared(Player(), Main, "1_1_6");
  Pass(engine::TimeSpan::FromDays(5));
  EXPECT_EQ(Chapters(WeekDay), "1+ 4- 14- 19-");
  MarkCleared(Player(), WeekDay, "4_1_1");
  // Clearing 4_1_1 opens the dungeon although the stage it asks for is still missing. Open
  // chapters are listed before closed ones, so it also moves to the front.
  EXPECT_EQ(Chapters(WeekDay), "4+ 1+ 14- 19-");
}

TEST_F(QuestTest, AChaptersDropListHoldsAllThatDropsAtItsDifficulty) {
  Begin("veteran");
  Amounts shown, dropped;
  // The difficulty goes with the request, so the one chosen for the chapter plays no part.
  Add(shown, Ask("QuestSelector/GetRewardList", QuestSelectorGetRewardListRequest{Main, "1", QuestDifficultyKind::Hard})
                 .QuestSelectorGetRewardListResponse->RewardList);
  for (int i = 0; i < 20; i++) {
    AddStamina(Player(), StaminaKind::Quest, 10);
    // 2 + i % 5 runs through stages 2 to 6, so twenty battles visit each of them four times.
    Add(dropped, Play(Main, "1_2_" + std::to_string(2 + i % 5))->QuestBattleResult->VictoryRewardList);
  }
  for (auto& [key, amount] : dropped) EXPECT_TRUE(shown.contains(key)) << key;
  // The list belongs to one difficulty: it has the rune of Hard and must not take in this other
  // one.
  EXPECT_TRUE(shown.contains("rune_101:12") && !shown.contains("rune_101:11"));
}

TEST_F(QuestTest, EveryPictureThatAListNamesCanBeDownloaded) {
  std::set<std::string> downloads;
  for (auto& file : std::filesystem::recursive_directory_iterator(engine::Paths::BuiltContent() + "/Assets")) {
    // Names without their folders, as the answers give them.
    downloads.insert(file.path().filename());
  }
  Begin("veteran");
  std::string answers = engine::Json::Write(*Ask("QuestSelector/GetQuestList").QuestSelectorGetQuestListResponse);
  for (const QuestChapterRow& chapter : _world->Catalogue.All<QuestChapterRow>()) {
    bool isStanding = !_world->Catalogue.Get<QuestKindRow>(chapter.Kind).IsEvent;
    if (isStanding) answers += engine::Json::Write(*Stages(chapter.Kind, chapter.ChapterId));
  }
  // A raid from each of five weeks in a row, so that pictures which change with the week are
  // looked up too.
  for (int week = 0; week < 5; week++, Pass(engine::TimeSpan::FromDays(7))) answers += engine::Json::Write(*Raid());
  // Searching from at + 1 leaves the last find behind. A name runs from "ui--" to the closing
  // quote of its JSON text.
  for (size_t at = 0; (at = answers.find("ui--", at + 1)) != answers.npos;) {
    std::string name = answers.substr(at, answers.find('"', at) - at);
    ASSERT_TRUE(downloads.contains(name)) << name;
  }
}

TEST_F(QuestTest, RecommendedDecksHaveTheStrongElementsAndKnowWhatIsOwned) {
  Begin("settled");
  auto decks = Ask("QuestSelector/GetRecommendDeckList", QuestSelectorGetRecommendDeckListRequest{Main, "1_1_6"})
                   .QuestSelectorGetRecommendDeckListResponse->RecommendDeckList;
  ASSERT_EQ(decks.size(), 3u);
  EXPECT_EQ(decks[0]->RecommendUnit[0]->Card->CardId, 104);
  // A recommended deck may hold cards that the player lacks. HasCard must tell them from her own,
  // like 102 in the third deck.
  EXPECT_FALSE(decks[0]->RecommendUnit[0]->HasCard);
  EXPECT_EQ(decks[2]->RecommendUnit[0]->Card->CardId, 102);
  EXPECT_TRUE(decks[2]->RecommendUnit[0]->HasCard);
}

TEST_F(QuestTest, TheSoloRaidGrowsOpensSlotsRanksAndChangesItsBossEachDay) {
  Begin("veteran");
  const std::string stageId = Raid()->Stage->StageId;
  EXPECT_EQ(Raid()->NextBonusRewardLevel, 50);
  Amounts expected = Possessions();
  auto won = Play(SoloRaid, stageId);
  AddTold(expected, *won);
  EXPECT_EQ(Possessions(), expected);
  const SoloRaidBattleResultResponse& raid = *won->SoloRaidBattleResult;
  EXPECT_TRUE(raid.HasBeatedBoss && raid.IsBestRecord && raid.IsNewSlotOpened);
  EXPECT_EQ(won->QuestBattleResult->VictoryRewardList.size(), 3u);
  EXPECT_EQ(Raid()->BossLevel, 50);

  Start(SoloRaid, stageId);
  Ask("QuestBattle/ExecuteSkill");
  auto left = Ask("QuestBattle/Retire").BattleRetireResponse->Result->SoloRaidBattleResult;
  EXPECT_FALSE(left->HasBeatedBoss || left->IsBestRecord || left->IsNewSlotOpened);
  // A whole division: a damage of 1239 pays 123. It is paid for a fight that was broken off, too.
  EXPECT_EQ(left->TotalDamageReward->Amount, left->TotalDamage / 10);
  Start(SoloRaid, stageId);
  // The start uses up a challenge, not the result: the third fight is still open and none is left.
  // It stays open until the next day.
  EXPECT_EQ(Raid()->LeftChallengeCount, 0);
  EXPECT_EQ(Start(SoloRaid, stageId), Invalid);

  auto ranking = [&] {
    return Ask("SoloRaid/GetScoreRanking", SoloRaidGetScoreRankingRequest{SoloRaid, stageId})
        .SoloRaidGetScoreRankingResponse->RankingList;
  };
  auto rows = ranking();
  // The player's own row is among them. A day later, without a score against the new boss, there
  // are 42.
  ASSERT_EQ(rows.size(), 43u);
  EXPECT_TRUE(std::ranges::is_sorted(rows, std::greater(), [](auto& row) { return row->MaxScore; }));
  auto own = std::ranges::find(rows, _client.UserId, [](auto& row) { return row->UserInfo->UserId; });
  ASSERT_NE(own, rows.end());
  EXPECT_EQ((*own)->MaxScore, raid.TotalDamage);

  Pass(engine::TimeSpan::FromDays(1));
  // Ends the third fight, begun the day before. It can still be won, but sets no record against
  // today's boss.
  const SoloRaidBattleResultResponse raidOfYesterday = *FightOut()->SoloRaidBattleResult;
  EXPECT_TRUE(raidOfYesterday.HasBeatedBoss);
  EXPECT_FALSE(raidOfYesterday.IsBestRecord) << "its boss has gone";
  EXPECT_EQ(Raid()->BossLevel, 60);
  EXPECT_EQ(Raid()->MaxScore, 0);
  EXPECT_NE(Raid()->Stage->StageId, stageId);
  // The boss of yesterday is refused with a code of its own, unlike the fourth challenge above.
  EXPECT_EQ(Start(SoloRaid, stageId), ErrorCodeKind::OutOfTerm);
  EXPECT_EQ(ranking().size(), 42u);

  Start(SoloRaid, Raid()->Stage->StageId);
  Pass(engine::TimeSpan::FromDays(7));
  FightOut();
  // The level had reached 60. A new week begins again at 10, and the late result does not raise
  // it.
  EXPECT_EQ(Raid()->BossLevel, 10) << "a fight of last week raises nobody";
}

}  // namespace
}  // namespace server
