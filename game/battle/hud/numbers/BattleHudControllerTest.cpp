/*
 * Hands hand-made log entries to the controller, or plays whole battles, and checks what can be
 * seen and which HP the units have. The fixture enters a crowded battle and keeps its controller
 * in numbers. A test then lets time run with player.Pass and finds the pieces by their text, so
 * the texts within a test have to tell them apart. Counting the controller's children before and
 * after shows whether lent pieces have come back.
 */
#include "game/battle/hud/numbers/BattleHudController.h"

#include "engine/files/Json.h"
#include "engine/text/RichText.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/PixelArea.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/battle/hud/BattleHudTest.h"
#include "game/battle/hud/numbers/BattleSkillHudComponent.h"
#include "game/battle/hud/unit/BattleUnitHudComponent.h"

namespace {

// Two tests change the profiles loaded from here and count on the controller getting the same
// object when it loads them.
constexpr const char* ProfilesPath = "ScriptableObject/BattleHudAnimationSetting";

class BattleHudControllerTest : public BattleHudTest {
protected:
  static constexpr int Rival = 11;

  void SetUp() override {
    BattleHudTest::SetUp();
    Enter("crowd");
    numbers = window->BattleController()->BattleHudController();
  }
  // Leaves the rival with that HP.
  BattleRecords::EffectLog Log(int hp, const std::string& texts) {
    // The maximum HP is copied from the running unit, so the entry changes nothing but the current
    // HP. Without texts it still carries that state.
    BattleRecords::EffectLog log;
    engine::Json::ReadInto(log.Edit(), R"({"Texts": [)" + texts + "]}");
    log.Edit().TargetUnit.Edit() = {.Id = Rival, .Mhp = query->GetUnitParameter(Rival)->Mhp.Value(), .CurrentHp = hp};
    return log;
  }
  // The text repeats the HP, so that a number on the screen can be matched with its state:
  // Hit(300) shows 残り300.
  BattleRecords::EffectLog Hit(int hp) {
    return Log(hp, R"({"EffectLogTextKind": 2, "Text": "残り)" + std::to_string(hp) + R"("})");
  }
  int Hp() const { return query->GetUnitParameter(Rival)->Hp.Value(); }
  // A piece in use hangs on a unit's HUD or on another piece, so it is missing from this count
  // until it is given back.
  int IdlePieces() const { return numbers->Transform()->ChildCount(); }
  // An empty reference means that no active piece has exactly this text, which lets the result
  // serve as a condition.
  static engine::Ref<BattleHudComponent> Shown(const std::string& text) {
    for (auto& piece : engine::FindAll<BattleHudComponent>()) {
      if (piece->SceneObject()->IsActive() && piece->TextLabel()->Text() == text) return piece;
    }
    return {};
  }

  // No letter lies on that of another text, nor on the header's panels.
  void ExpectTextsApart(const std::string& when) {
    std::vector<engine::Rect> lines;
    const engine::Rect screen = numbers->RectTransform()->Rect();
    // The header's panel in the upper right corner, 180 wide and 98 high, in the controller's own
    // space like the lines below.
    const engine::Rect diagram{screen.Right() - 180, screen.Top() - 98, 180, 98};
    for (auto& piece : engine::FindAll<BattleHudComponent>()) {
      const engine::RichText& label = *piece->TextLabel();
      if (!piece->SceneObject()->IsActive() || piece->CanvasGroup()->Alpha() < 0.5f || label.Text().empty()) continue;
      const engine::Vec3 middle = numbers->Transform()->ToLocal(label.Transform()->Position());
      // A little narrower than the label, so that only letters count and not its margins: a
      // preferred width of 100 reaches 45 to each side.
      const engine::Vec2 size{label.PreferredWidth() * 0.9f, 18};
      const engine::Rect line{middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y};
      if (!screen.Contains(line.Center())) continue;
      auto isCovered = [&](const engine::Rect& other) {
        const engine::Rect both = engine::Overlap(line, other);
        // Lines that merely touch have an overlap of no width or height and pass.
        return both.Width > 0 && both.Height > 0;
      };
      EXPECT_TRUE(std::ranges::none_of(lines, isCovered) && !isCovered(diagram)) << label.Text() << " " << when;
      // Added after its own check, so a line is not compared with itself and each pair is checked
      // once.
      lines.push_back(line);
    }
    // The callers check this peak, since a screen without texts would pass every overlap check.
    most = std::max(most, lines.size());
  }

  engine::Ref<BattleHudController> numbers;
  size_t most = 0;  // texts at a time
};

TEST_F(BattleHudControllerTest, EachHitTakesItsHpWithItsOwnNumberAtAnEvenPace) {
  for (float speed : {1, 3}) {
    SCOPED_TRACE(speed);
    BattleUtility::SetGameSpeed(speed, {.ImmediatelyNotify = true});
    int idle = IdlePieces();
    std::vector<double> times;
    // Called at the moment the HP changes, when the number of the same entry must not be visible
    // yet.
    auto watch = query->GetUnitParameter(Rival)->Hp.Changes().Subscribe(*numbers, [&](int hp) {
      times.push_back(engine::Time::Now());
      EXPECT_FALSE(Shown("残り" + std::to_string(hp))) << "the number has run ahead";
    });
    // The first entry plays within this call, hence 300 at once; the other two wait in the queue.
    numbers->PlayEffectHud(BattleRecords::EffectLogs{Hit(300), Hit(200), Hit(100)});
    EXPECT_EQ(Hp(), 300);
    EXPECT_EQ(numbers->GetHudQueueCount(Rival), 1);
    // Enough for two gaps and the last number: at speed 1 the gaps are expected at about 0.23
    // seconds each, at speed 3 at about 0.1.
    player.Pass(0.85f / speed);
    watch.Dispose();
    ASSERT_EQ(times.size(), 3u);
    EXPECT_NEAR(times[1] - times[0], 0.2 / speed + 0.03, 0.03);
    EXPECT_NEAR(times[2] - times[1], 0.2 / speed + 0.03, 0.03);
    EXPECT_TRUE(Shown("残り100"));
    player.Pass(0.1f);
    // The queue is done well before the pieces are: the last number is still fading, which alone
    // keeps IsAnimationPlaying true.
    EXPECT_EQ(numbers->GetHudQueueCount(), 0);
    EXPECT_TRUE(numbers->IsAnimationPlaying());
    player.Pass(2.5f / speed);
    EXPECT_FALSE(numbers->IsAnimationPlaying());
    EXPECT_EQ(IdlePieces(), idle);
  }
}

TEST_F(BattleHudControllerTest, TheTextsOfAnEntryHangBelowTheLowestKindAndAPassiveSkillIsNamed) {
  BattleRecords::SkillMaster passive = query->GetSkillMasterData(14);
  numbers->PlayEffectHud(Log(50, R"({"EffectLogTextKind": 3, "Text": "CRITICAL", "SkillId": 14, "SkillUnitId": 1},
                                    {"EffectLogTextKind": 2, "Text": "777"})"));
  // One queue for unit 1, which owns the passive skill and gets its name, and one for the rival
  // that is hit.
  EXPECT_EQ(numbers->GetHudQueueCount(), 2);
  // 777 comes first though it is listed second, as its kind 2 is lower than 3. CRITICAL follows
  // after the delay between pieces and hangs on it.
  player.Pass(0.06f);
  EXPECT_TRUE(Shown(passive->Name) && Shown("777"));
  EXPECT_FALSE(Shown("CRITICAL"));
  player.Pass(0.2f);
  ASSERT_TRUE(Shown("CRITICAL"));
  EXPECT_EQ(Shown("CRITICAL")->Transform()->Parent(), Shown("777")->Transform());
  EXPECT_LT(Shown("CRITICAL")->Position().y, 0);
}

TEST_F(BattleHudControllerTest, TheNameOfASkillIsReadOverItsUnitAlsoAtTheEdge) {
  const std::string name = "とてもとてもとてもとてもとてもながいわざのなまえ",
                    icon = query->GetSkillMasterData(14)->IconAssetName;
  for (const BattlePawn& pawn : query->GetAllPawns()) {
    // The side is tested in the loop's condition, so allies get no name and each rival gets four.
    for (int times = 0; times < 4 && !pawn->IsAlly(); times++) numbers->PlayEffectHud(pawn->UnitId, name, icon);
  }
  player.Pass(0.8f);
  int shown = 0;
  const engine::Rect screen = numbers->RectTransform()->Rect();
  for (auto& piece : engine::FindAll<BattleHudComponent>()) {
    if (piece->TextLabel()->Text() != name) continue;
    // Brought into the controller's space, where the edges of the screen are measured; half the
    // text's width then reaches to either side.
    float middle = numbers->Transform()->ToLocal(piece->TextLabel()->Transform()->Position()).x;
    float reach = piece->TextLabel()->PreferredWidth() / 2;
    EXPECT_GT(middle - reach, screen.X);
    EXPECT_LT(middle + reach, screen.Right());
    EXPECT_GT(piece->Position().y, 40) << "it covers the face";
    shown++;
  }
  EXPECT_GT(shown, 8);
}

TEST_F(BattleHudControllerTest, TheNamesAtTheBeginningOfAWaveCoverNeitherGaugesNorEachOther) {
  Play("frames 15");
  Play(R"(battle crowd {"Seed": 3, "Cards": [1004, 504, 104, 302]})");
  Play("until WaveBegin");
  player.Pass(0.6f);
  std::vector<engine::detail::PixelArea> taken;
  for (auto& hud : engine::FindAll<BattleUnitHudComponent>()) {
    // The gauges go in first, so each name is held against all of them and the names before it.
    if (auto gauge = engine::detail::AreaOf(*hud->Base()->SceneObject())) taken.push_back(*gauge);
  }
  int names = 0;
  for (auto& piece : engine::FindAll<BattleSkillHudComponent>()) {
    if (piece->TextLabel()->Text().empty()) continue;
    auto name = engine::detail::AreaOf(*piece->TextLabel()->SceneObject());
    ASSERT_TRUE(name);
    EXPECT_TRUE(std::ranges::none_of(taken, [&](auto& other) { return other.Meets(*name); }));
    taken.push_back(*name);
    names++;
  }
  EXPECT_GT(names, 2);
}

TEST_F(BattleHudControllerTest, NoNumberCoversAWordBelowAnother) {
  BattleRecords::EffectLogs hits;
  for (const BattlePawn& rival : query->GetRivalPawns()) {
    BattleRecords::EffectLog hit =
        Log(50, R"({"EffectLogTextKind": 3, "Text": "CRITICAL"}, {"EffectLogTextKind": 2, "Text": "7777"})");
    // Log aims at one fixed rival, so each copy is turned to its own target. Two entries of two
    // texts make four a rival, or 16 for four rivals.
    hit.Edit().TargetUnit.Edit().Id = rival->UnitId;
    hits.insert(hits.end(), {hit, hit});
  }
  numbers->PlayEffectHud(hits);
  player.Pass(0.5f);
  ExpectTextsApart("as they pop up");
  EXPECT_EQ(most, 16u);
}

TEST_F(BattleHudControllerTest, NoTextCoversAnotherWhileTheCameraDrawsBack) {
  for (const char* step : {R"(battle states {"Seed": 3})", "until SkillSelect", "tap AutoButton", "wait 速度アップ"})
    Play(step);
  // The steps above have begun another battle, so the controller kept by SetUp is no longer the
  // one to watch.
  numbers = engine::FindFirst<BattleHudController>();
  for (int frame = 0; frame < 70; frame++) {
    player.Pass(1 / 60.f);
    ExpectTextsApart("in frame " + std::to_string(frame));
  }
  EXPECT_GE(most, 8u);
}

TEST_F(BattleHudControllerTest, AClearedQueueGivesItsPiecesBackAndLeavesNothingToHurryTheNext) {
  int idle = IdlePieces();
  numbers->PlayEffectHud(BattleRecords::EffectLogs{Hit(300), Hit(200), Hit(100)});
  player.Pass(0.15f);
  numbers->ClearQueue();
  // Only the first of the three has played after 0.15 seconds, so a single piece is still out;
  // those waiting never took one.
  EXPECT_EQ(IdlePieces(), idle - 1);
  numbers->PlayEffectHud(BattleRecords::EffectLogs{Log(90, ""), Hit(80)});
  player.Pass(0.15f);
  // The entry without texts gives its HP at once, and the next still waits its full gap. A timer
  // left over from the cleared queue would have brought 80 by now.
  EXPECT_EQ(Hp(), 90);
  player.Pass(3);
  EXPECT_EQ(Hp(), 80);
  EXPECT_EQ(IdlePieces(), idle);
}

TEST_F(BattleHudControllerTest, NoTwoKindsOfTextLookAlike) {
  using enum CorvaneServer::BattleEffectLogTextKind;
  // Eight rows, handed to the pawns in order, with ten different kinds among them. Every text
  // occurs once, as the pieces are found by it below.
  const std::vector<std::pair<CorvaneServer::BattleEffectLogTextKind, std::string>> entries[] = {
      {{Damage, "16170"}, {Critical, "CRITICAL"}},
      {{Damage, "0"}, {Miss, "MISS"}},
      {{Damage, "1204"}, {Smash, "SMASH"}},
      {{Invalid, "効果なし"}},
      {{CureHp, "860"}},
      {{Buff, "攻撃アップ"}, {Debuff, "防御ダウン"}},
      {{HpReduce, "120"}},
      {{CannotRebirth, "復活不可"}}};
  player.Tap("skill_button");  // the camera shows all
  player.Pass(1);
  for (int i = 0; const BattlePawn& pawn : query->GetAllPawns()) {
    BattleRecords::EffectLog log;
    log.Edit().TargetUnit = query->GetCurrentTurnUnit(pawn->UnitId);
    for (auto& [kind, text] : entries[i++]) {
      log.Edit().Texts.emplace_back().Edit() = {.EffectLogTextKind = kind, .Text = text};
    }
    numbers->PlayEffectHud(log);
  }
  player.Pass(0.4f);
  player.Shot("battle_numbers.png", engine::ScreenMotion::Moves);
  std::set<std::string> looks;
  for (auto& entry : entries) {
    // The set keeps equal colours once, so two kinds that share one would leave fewer than ten.
    for (auto& [kind, text] : entry) looks.insert(engine::ColorHex(Shown(text)->TextLabel()->Gradient().BottomLeft));
  }
  EXPECT_EQ(looks.size(), 10u);
}

TEST_F(BattleHudControllerTest, AProfileCanSpinAPieceShrinkItAndSendItHome) {
  auto profiles = engine::Resources::Load<BattleHudAnimationSetting>(ProfilesPath);
  profiles->Param.front() = {.Name = "Damage",
                             .MoveDirectionY = 3,
                             .MoveDuration = 1,
                             .IsScaleOut = true,
                             .ScaleOutEndRate = 0.5f,
                             .ScaleOutDuration = 1,
                             .IsSpin = true,
                             .SpinDuration = 2};
  numbers->PlayEffectHud(Hit(300));
  player.Pass(0.55f);
  auto piece = Shown("残り300");
  ASSERT_TRUE(piece);
  // Halfway through its second the scale lies midway between 1 and 0.5. The spin takes two
  // seconds, so it has a quarter behind it and three quarters of a turn left, which is 270
  // degrees.
  EXPECT_NEAR(piece->ScaleSize(), 0.75f, 0.03f);
  EXPECT_NEAR(piece->Transform()->LocalEuler().z, 270, 10);
  player.Pass(0.6f);
  // The way home ends with a factor of 0, so the position can be compared exactly.
  EXPECT_EQ(piece->Position(), engine::Vec2());
}

using BattleWithoutNumbersTest = BattleHudTest;

TEST_F(BattleWithoutNumbersTest, IsStillFoughtToItsEnd) {
  auto profiles = engine::Resources::Load<BattleHudAnimationSetting>(ProfilesPath);
  // Must be emptied before the battle is entered, because the controller loads its settings as it
  // starts. The expected message has to match the one LoadSettingFile puts together.
  profiles->Param.clear();
  Play("error maybe LoadSettingFile BattleHudAnimationSetting Error.");
  Enter("quick");
  Play("fight until Victory");
  EXPECT_TRUE(window->SceneObject()->GetBelow<BattleHudComponent>(true).empty());
}

TEST(HudScatterTest, FillsTheQuadrantsEvenlyAndKeepsTheMiddleFree) {
  HudScatter scatter;
  std::map<std::pair<bool, bool>, int> uses;
  for (int i = 0; i < 12; i++) {
    engine::Vec2 place = scatter.Next({.Range = {100, 80}, .ThresholdY = 5, .ThresholdCenter = 1, .RetryCount = 3});
    uses[{place.x > 0, place.y > 0}]++;
    // Each coordinate lies between a quarter and a half of its range from the middle: 25 to 50 of
    // 100, and 20 to 40 of 80.
    EXPECT_NEAR(std::abs(place.x), 37.5f, 12.5f);
    EXPECT_NEAR(std::abs(place.y), 30, 10);
  }
  // Twelve places at three a quadrant also prove that all four were used.
  for (auto [quadrant, count] : uses) EXPECT_EQ(count, 3);
}

}  // namespace
