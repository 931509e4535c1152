/*
 * Plays real battles through the HUD and checks how a skill and its target are chosen: who is
 * offered, who lights up, what a tap sends and which skills can be cast. A test enters a battle
 * with a scenario string, drives it with simulated taps, hovers and script steps, and then reads
 * the scene itself: active buttons, circles under the puppets, lit images. Time has to pass
 * between an action and the reading of it, hence the short waits. The target kinds are run from
 * one table, through to the battle log; the other tests each follow one behaviour.
 */
#include "engine/render/Camera.h"
#include "engine/text/RichText.h"
#include "engine/ui/EventSystem.h"
#include "engine/ui/Image.h"
#include "engine/ui/PixelArea.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/hud/BattleHudTest.h"
#include "game/battle/hud/marks/TargetCircleComponent.h"
#include "game/battle/hud/select/BattleCharacterFacePanel.h"
#include "game/battle/hud/select/BattleSkillSelectButton.h"
#include "game/battle/hud/select/BattleSkillSelectController.h"
#include "game/battle/hud/select/BattleSkillSelectScreen.h"
#include "game/battle/hud/select/SkillTargetSelector.h"
#include "game/battle/hud/select/SkillTargetUnitButton.h"
#include "game/card/skill/SkillDetailToolTipComponent.h"
#include "game/core/define/Name.h"
#include "game/core/define/Sound.h"
#include "game/framework/Common.h"
#include "game/stage/CameraManager.h"

namespace {

using Ids = std::set<int>;

// Helpers that read the screen as the player sees it. They look the objects up anew at each call,
// so a result goes stale once another skill is chosen or the turn passes on.
class SkillSelectTest : public BattleHudTest {
protected:
  engine::Ref<BattleSkillSelectController> Selection() { return window->BattleController()->SkillSelectController(); }
  // Belongs to whoever acts at the moment of the call; keep the result if the panel is needed
  // after the turn has passed.
  engine::Ref<BattleSkillSelectPanel> Panel() {
    return window->BattleSkillSelectScreen()->PanelOf(query->GetCurrentAction());
  }
  // The others strike meanwhile.
  template <class F>
  void PlayUntil(F isDue) {
    // Whoever acts uses their first skill on rival 11: ally 2, for example, uses skill 21. The
    // condition is tested before a turn is played, so none may be needed. The limit of 20 keeps a
    // battle that never gets there from running on; its ASSERT leaves only this helper, so callers
    // must check for fatal failures.
    for (int turns = 0; !isDue(); turns++) {
      ASSERT_LT(turns, 20);
      BattlePawn pawn = query->GetCurrentAction();
      Selection()->SetMySelectSkill(pawn, pawn->UnitId * 10 + 1, CorvaneServer::SkillKind::Command, 11);
      for (const char* step : {"frames 15", "until BeforeCommand", "wait skill_button", "pass 0.5"}) Play(step);
    }
  }
  // Slots count from 1, while SkillDataList counts from 0.
  void TapSkill(int slot) {
    player.Tap("skill_button #" + std::to_string(slot));
    player.Pass(0.3f);
  }
  // The portraits, or the areas over the units.
  static std::map<int, engine::Ref<SkillTargetButton>> Offered(bool onUnits) {
    // Both sorts are SkillTargetButtons, and the cast tells them apart. Keyed by unit, so indexing
    // the result with a unit that is not offered gives a null button.
    std::map<int, engine::Ref<SkillTargetButton>> buttons;
    for (auto& button : engine::FindAll<SkillTargetButton>()) {
      bool isOnUnit = engine::As<SkillTargetUnitButton>(button) != nullptr;
      if (button->SceneObject()->IsActive() && isOnUnit == onUnits) buttons[button->UnitId] = button;
    }
    return buttons;
  }
  static Ids Candidates(bool onUnits) {
    Ids ids;
    for (auto& [id, button] : Offered(onUnits)) ids.insert(id);
    return ids;
  }
  void RestOn(const SkillTargetButton& button) {
    player.Hover(engine::Player::PlaceOf(engine::detail::AreaOf(*button.SceneObject())->Middle()));
  }
  Ids Circled() {
    Ids ids;
    for (const BattlePawn& pawn : query->GetAllPawns()) {
      // Circles that are switched off count too, so a leftover one is noticed. The name is
      // compared because the same component also draws the circle of the acting unit.
      for (auto& circle : pawn->Puppet->SceneObject()->GetBelow<TargetCircleComponent>(/*inactiveToo=*/true)) {
        if (circle->SceneObject()->Name() == "target_circle") ids.insert(pawn->UnitId);
      }
    }
    return ids;
  }
  // Unlike Circled, this passes over inactive images: a portrait counts while its "lit" image is
  // switched on.
  static Ids LitPortraits() {
    Ids ids;
    for (auto& [id, portrait] : Offered(false)) {
      auto images = portrait->SceneObject()->GetBelow<engine::Image>();
      if (std::ranges::any_of(images, [](auto& image) { return image->SceneObject()->Name() == "lit"; }))
        ids.insert(id);
    }
    return ids;
  }
  void ExpectLit(const Ids& ids) {
    EXPECT_EQ(Circled(), ids);
    EXPECT_EQ(LitPortraits(), ids);
  }
  std::vector<bool> Castable() {
    std::vector<bool> castable;
    for (auto& skill : Panel()->SkillDataList) castable.push_back(skill->SkillButton->CanCast());
    return castable;
  }
};

// What one kind of skill should offer. Candidates are all who get a button, and Accepted is a mask
// of Life that says which of them may be tapped. IsSingle means that the tapped unit alone is
// marked and hit.
struct TargetCase {
  enum Life { Living = 1, Fallen = 2 };

  std::string Kind;
  int Card, Slot;  // a real skill of that kind, for ally 1
  Ids Candidates;
  int Accepted;
  bool IsSingle;
};

// Brings about a battle in which the skill's side has both someone standing and someone fallen, so
// that one run shows which of them the skill takes.
class TargetKindTest : public SkillSelectTest {
protected:
  void Choose(const TargetCase& each);
  bool HasFallen(int id) const { return query->GetCurrentTurnUnit(id)->CurrentHp < 1; }
  // Until it is the turn of ally 1, and one of that side has fallen.
  void Prepare(int card, bool ofRivals) {
    // Each string closes the list of cards that is opened below. For rivals, card 102 gives
    // "Cards": [102] against three rivals; for allies, card 203 gives [203, 102, 502, 1002], a
    // team of four with ids 1 to 4.
    std::string sides = ofRivals ? R"(], "Lineup": "1+1+1", "RivalHp": 1})"
                                 : R"(, 102, 502, 1002], "Lineup": "1", "Level": 60, "HpTimes": 50, "AllyHp": 1})";
    Enter(R"(waves {"Seed": 1, "CardLevel": 20, "Cards": [)" + std::to_string(card) + sides);
    PlayUntil([&] {
      return query->GetCurrentAction()->UnitId == 1 &&
             std::ranges::any_of(query->GetAllPawns(), [&](auto& pawn) { return HasFallen(pawn->UnitId); });
    });
  }
};

// The server refuses a target for a skill on many, and for the others any that it may not have.
void TargetKindTest::Choose(const TargetCase& each) {
  // Rival 11 among the candidates means that the skill is aimed at rivals, so a rival has to fall;
  // otherwise an ally has to.
  ASSERT_NO_FATAL_FAILURE(Prepare(each.Card, each.Candidates.contains(11)));
  ASSERT_EQ(query->GetSkillMasterData(10 + each.Slot)->TargetSelect, each.Kind);
  TapSkill(each.Slot);

  int tapped = 0;
  // The areas over the units and the portraits must agree on who is offered and who is accepted.
  for (bool onUnits : {true, false}) {
    ASSERT_EQ(Candidates(onUnits), each.Candidates);
    for (auto& [id, button] : Offered(onUnits)) {
      // For revive_1 the mask is 2: a fallen ally gives 2 & 2, which is accepted, and a living one
      // 2 & 1, which is 0.
      bool isAccepted = each.Accepted & (HasFallen(id) ? TargetCase::Fallen : TargetCase::Living);
      EXPECT_EQ(button->IsAvailableTarget(), isAccepted) << id;
      // A refused button returns before it looks at the event, so null will do. That nothing was
      // chosen by it is checked after the loop.
      if (!isAccepted) button->OnPointerClick(nullptr);
      if (!onUnits) {
        RestOn(*button);
        // A skill on one unit lights the portrait under the mouse and circles its unit, or nobody
        // if the unit is refused. A skill on many lights no portrait and keeps circles on all
        // candidates, the fallen included.
        const Ids lit = isAccepted && each.IsSingle ? Ids{id} : Ids{};
        EXPECT_EQ(LitPortraits(), lit);
        EXPECT_EQ(Circled(), each.IsSingle ? lit : each.Candidates);
      }
      // Prefers a fallen unit, the rarer case. With ally 2 fallen under buff_1_dead, tapped goes
      // from 1 to 2 and then stays; with none fallen it ends on the last accepted unit.
      if (isAccepted && (tapped == 0 || !HasFallen(tapped))) tapped = id;
    }
  }
  ASSERT_FALSE(Selection()->IsSelectedSkill);

  auto placeOf = [](const auto& portrait) { return portrait->RectTransform()->AnchoredPosition().x; };
  auto portraits = Offered(false);
  // The portraits are tapped by their place from the left, not by unit: with two others to the
  // left of the chosen one, the place is 3.
  auto place = 1 + std::ranges::count_if(
                       portraits, [&](auto& other) { return placeOf(other.second) < placeOf(portraits[tapped]); });
  player.Tap("target_portrait #" + std::to_string(place));
  Play("until BeforeCommand");
  BattleRecords::SkillLog played = query->GetTurnStepLog(Define::Battle::TurnStepKind::CommandSkill)->SkillLogs.at(0);
  EXPECT_EQ(played->SkillId, 10 + each.Slot);
  // For a skill on many the log may name other units than the tapped one, so only single targets
  // are compared.
  if (each.IsSingle) EXPECT_EQ(TargetIdsOf(EffectLogsOf(played)), std::vector{tapped});
}

TEST_F(TargetKindTest, EachOffersItsCandidatesAndSendsWhatTheServerTakes) {
  const Ids Rivals{11, 12, 13}, Allies{1, 2, 3, 4};
  constexpr int Living = TargetCase::Living, Fallen = TargetCase::Fallen;
  const TargetCase cases[] = {
      {"damage_1", 102, 2, Rivals, Living, true},       {"damage_random", 402, 2, Rivals, Living, false},
      {"damage_all", 103, 3, Rivals, Living, false},    {"debuff_1", 1102, 2, Rivals, Living, true},
      {"debuff_random", 903, 3, Rivals, Living, false}, {"debuff_all", 303, 3, Rivals, Living, false},
      {"buff_1", 902, 2, Allies, Living, true},         {"buff_random", 301, 2, Allies, Living, false},
      {"buff_all", 202, 2, Allies, Living, false},      {"revive_1", 203, 3, Allies, Fallen, true},
      {"buff_myself", 703, 3, {1}, Living, true},       {"buff_1_dead", 204, 3, Allies, Living | Fallen, true},
  };
  // Each case enters a battle of its own. A fatal failure in one ends the test, and the trace
  // names its kind.
  for (const TargetCase& each : cases) {
    SCOPED_TRACE(each.Kind);
    ASSERT_NO_FATAL_FAILURE(Choose(each));
  }
}

// One ally, with id 1, against rivals 11 and 12; the tests below count on these ids.
constexpr const char* KaoriAlone = R"(waves {"Lineup": "1+1", "HpTimes": 500, "CardLevel": 20, "Cards": [203]})";

TEST_F(SkillSelectTest, AnotherSkillReplacesTheCandidatesAndASecondTapTakesItBack) {
  Enter(KaoriAlone);
  TapSkill(1);
  EXPECT_EQ(Candidates(true), (Ids{11, 12}));
  TapSkill(2);
  EXPECT_EQ(Candidates(true), Ids{1}) << "a rival would take the tap for a cure";
  EXPECT_FALSE(window->BattleStateController()->SidereonMode);
  TapSkill(2);
  EXPECT_EQ(Candidates(true), Ids{});
  EXPECT_EQ(Candidates(false), Ids{});
  EXPECT_TRUE(window->BattleStateController()->SidereonMode);

  // Neither a drag that starts on a skill nor a tap on slot 4, which cannot be cast in this
  // battle, may choose anything.
  player.Drag("skill_button #1", {569, 60});
  TapSkill(4);
  EXPECT_FALSE(Panel()->IsSelecting());
}

// Hover marks must follow the mouse and the chosen skill alike, and a finger must leave none
// behind.
TEST_F(SkillSelectTest, TheMouseLightsWhomAClickWouldChoose) {
  Enter(KaoriAlone);
  auto choose = [&](int slot, bool isChosen = true) {  // while the mouse stays where it is
    auto skill = Panel()->SkillDataList[slot - 1];
    Panel()->SetSelecting(skill, isChosen);
    player.Pass(0.1f);
  };
  TapSkill(1);
  player.Press("target_portrait #1");
  ExpectLit({});  // a finger
  // Slides off before letting go, so that the press does not choose the target.
  player.MoveTo({569, 60});
  player.Release();
  for (bool onUnits : {false, true}) {
    for (int id : {11, 12}) {
      RestOn(*Offered(onUnits)[id]);
      ExpectLit({id});
      player.HearNot(Define::Se::UI::MouseHover);
    }
  }
  // The mouse still rests on unit 12. It is no candidate of the cure, so no portrait lights; once
  // skill 1 is back, 12 must light again without the mouse having moved.
  choose(2);  // a cure for all
  EXPECT_EQ(Circled(), Ids{1});
  EXPECT_EQ(LitPortraits(), Ids{});
  choose(1);
  ExpectLit({12});
  choose(1, false);
  ExpectLit({});
  choose(1);
  player.Press("target_portrait #1");
  EXPECT_EQ(LitPortraits().size(), 1);
  player.MoveTo({569, 60});
  ExpectLit({});
  player.Release();
  player.Tap("target_portrait #2");
  EXPECT_EQ(Circled().size(), 1) << "who was chosen is marked until the panel has closed";
  Play("until BeforeCommand");
  ExpectLit({});
}

// The row must catch the mouse between two portraits but not past its ends.
TEST_F(SkillSelectTest, OnlyPortraitsTakeAClickInTheirRowAndNoGapIsBetweenThem) {
  Enter(KaoriAlone);
  TapSkill(1);
  auto placeOf = [](const engine::Component& shown) {
    return engine::Player::PlaceOf(engine::detail::AreaOf(*shown.SceneObject())->Middle());
  };
  auto portraits = Offered(false);
  const engine::Vec2 one = placeOf(*portraits[11]), other = placeOf(*portraits[12]);
  player.Hover((one + other) / 2);
  EXPECT_TRUE(engine::EventSystem::UnderMouse());
  // One step beyond each end: with portraits at x 500 and 600 these are 400 and 700, while the
  // point between them above is 550.
  for (const engine::Vec2& beside : {one * 2 - other, other * 2 - one}) {
    player.Hover(beside);
    EXPECT_FALSE(engine::EventSystem::UnderMouse()) << "it would take the click from who stands behind";
  }
}

// Covers a wide, a squarer and a tall window, since the text is placed differently in the tall
// one. The first, third and fifth skills are read while skill 1 is chosen, because the portraits
// show only then. In the loop, window is the script step and hides the fixture's member.
TEST_F(SkillSelectTest, TheTextOfASkillHidesNeitherPortraitNorRival) {
  Enter("crowd");
  for (const char* window : {"window 1138 640", "window 1024 768", "window 700 1000"}) {
    SCOPED_TRACE(window);
    Play(window);
    TapSkill(1);
    for (const char* skill : {"skill_button #1", "skill_button #3", "skill_button #5"}) {
      player.Hover(skill);
      player.Pass(1);
      auto text = engine::FindFirst<SkillDetailToolTipComponent>();
      ASSERT_TRUE(text && text->SceneObject()->IsActive()) << skill;
      for (bool onUnits : {false, true}) {
        for (auto& [id, button] : Offered(onUnits)) {
          EXPECT_FALSE(
              engine::detail::AreaOf(*text->SceneObject())->Meets(*engine::detail::AreaOf(*button->SceneObject())))
              << skill << " " << id << " " << onUnits;
        }
      }
    }
    // The second tap takes skill 1 back, so the next window size starts with none chosen.
    Play("hover off");
    TapSkill(1);
  }
}

TEST_F(SkillSelectTest, ATapOnAUnitChoosesWhoStandsThereNow) {
  Enter(KaoriAlone);
  player.Tap("skill_button #1");
  // Fetched before the tap, as the turn may pass on once a target is chosen.
  BattlePawn chooser = query->GetCurrentAction();
  auto left = query->GetPawnData(11)->Puppet->Transform(), right = query->GetPawnData(12)->Puppet->Transform();
  const engine::Vec3 place = left->Position();
  left->SetPosition(right->Position());
  right->SetPosition(place);
  // Gives the areas over the units time to follow the swapped puppets; the tap then aims at where
  // 12 stands now.
  player.Pass(0.1f);
  player.Tap(engine::Player::PlaceOf(engine::detail::AreaOf(*Offered(true)[12]->SceneObject())->Middle()));
  EXPECT_EQ(chooser->TargetUnitId, 12);
}

TEST_F(SkillSelectTest, EachPressOnASkillChoosesItOrTakesItBackHoweverLongItIsRead) {
  Enter(KaoriAlone);
  bool isChosen = false;
  // The order lets both a tap and a hold choose the skill and take it back: chosen by hold, off by
  // tap, on by tap, off by hold, on by hold.
  for (const char* press : {"hold", "tap", "tap", "hold", "hold"}) {
    Play(press + std::string(" skill_button #1"));
    EXPECT_EQ(Panel()->IsSelecting(), isChosen = !isChosen) << press;
  }
}

// Silence leaves the first skill alone. The limit counts from 0, so 1 stands for the second slot,
// and it holds even over the silence that shut that slot.
TEST_F(SkillSelectTest, OnlyReadyUnsealedCommandsCanBeCast) {
  using Flags = std::vector<bool>;
  Enter(KaoriAlone);
  EXPECT_EQ(Castable(), (Flags{true, true, true, false, false}));
  Panel()->ApplySilence();
  EXPECT_EQ(Castable(), (Flags{true, false, false, false, false}));
  window->BattleSkillSelectScreen()->ApplyLimit(1);
  EXPECT_EQ(Castable(), (Flags{false, true, false, false, false}));
  Panel()->ApplyNormal().ApplyOblivion();
  EXPECT_TRUE(Panel()->SkillDataList[3]->IsFullMask.Value());

  // Casting the second skill must leave it shut on the ally's next turn, while the first and third
  // stay ready.
  TapSkill(2);
  player.Tap("target_portrait");
  Play("until BeforeCommand");
  player.Wait("skill_button");
  EXPECT_EQ(Castable(), (Flags{true, false, true, false, false}));
  player.Pass(0.5f);
  player.See("2 in skill_button");
}

TEST_F(SkillSelectTest, ASealThatEndsFreesItsSkillsWhileAnotherLasts) {
  using enum CorvaneServer::BattleLogStatusEffectKind;
  Enter(KaoriAlone);
  // Replaces the whole list of effects on ally 1, so a kind left out of the next call has ended.
  // It is written both to the query and to the unit of the current turn before the turn start is
  // run again.
  auto beginTurnWith = [&](std::initializer_list<CorvaneServer::BattleLogStatusEffectKind> kinds) {
    BattleRecords::StatusEffects effects;
    for (auto kind : kinds) effects.emplace_back().Edit() = {kind, 1, 1};
    query->UpdateStatusEffect(1, effects).GetCurrentTurnUnit(1).Edit().StatusEffects = effects;
    window->BattleStateController()->Go(StateName::TurnStart);
    player.Pass(0.5f);
  };
  beginTurnWith({Silence, Oblivion});
  EXPECT_FALSE(Castable()[1]);
  beginTurnWith({Oblivion});
  EXPECT_TRUE(Castable()[1]);
  EXPECT_TRUE(Panel()->SkillDataList[3]->IsFullMask.Value());
}

// Calls the selector directly, without a pointer, to show that it marks the unit it is given and
// leaves the other portrait alone. The count of active circles is compared with a bool: one while
// hovered, none after.
TEST_F(SkillSelectTest, TheSelectorMarksTheUnitsThatItIsGiven) {
  Enter(KaoriAlone);
  TapSkill(1);
  auto selector = engine::FindFirst<SkillTargetSelector>();
  BattlePawn rival = query->GetPawnData(12);
  for (bool isHover : {true, false}) {
    selector->SetRelationOperation({rival}, isHover);
    EXPECT_FALSE(Offered(false)[11]->IsForceHover);
    EXPECT_EQ(Offered(false)[12]->IsForceHover, isHover);
    EXPECT_EQ(rival->Puppet->SceneObject()->GetBelow<TargetCircleComponent>().size(), isHover);
  }
}

TEST_F(SkillSelectTest, SkillsAndPortraitsStandInTheMiddleHoweverManyTheyAre) {
  Enter(KaoriAlone);
  auto middleOf = [](const auto& first, const auto& last) {
    auto placeOf = [](const auto& shown) { return engine::detail::AreaOf(*shown->SceneObject())->Middle(); };
    return engine::Player::PlaceOf((placeOf(first) + placeOf(last)) / 2).x;
  };
  constexpr float middle = 565, slack = 5;
  // Drops the last skill each round, down to a single one, which is then both front and back and
  // must itself stand in the middle. The panel is closed before it is filled again.
  for (auto skills = query->GetInitialActiveSkills(1); !skills.empty(); skills.pop_back()) {
    SCOPED_TRACE(skills.size());
    Panel()->OnClose();
    Panel()->SetSkillData(1, skills).ShowSkills();
    player.Pass(0.5f);
    const auto& row = Panel()->SkillDataList;
    EXPECT_NEAR(middleOf(row.front()->SkillButton, row.back()->SkillButton), middle, slack);
    TapSkill(1);
    EXPECT_NEAR(middleOf(Offered(false)[11], Offered(false)[12]), middle, slack);
  }
}

// Going from left to right, portraits and units must come in the same order, so that nobody has to
// look for whom a portrait means.
TEST_F(SkillSelectTest, TheUnitsStandInTheOrderOfTheirPortraits) {
  auto unitsInOrder = [&] {
    std::vector<std::pair<float, float>> places;  // of the portrait and of its unit
    for (auto& [id, portrait] : Offered(false)) {
      engine::Vec3 unit = query->GetPawnData(id)->Puppet->Transform()->Position();
      places.emplace_back(portrait->RectTransform()->AnchoredPosition().x,
                          Common::Camera().GetCamera(Define::Name::Camera::Battle)->WorldToScreen(unit).x);
    }
    std::ranges::sort(places);
    // Gives the count if the order holds and 0 if not, so one comparison checks both. Portraits at
    // 10 and 20 whose units stand at 300 and 200 give 0.
    return std::ranges::is_sorted(places, {}, &std::pair<float, float>::second) ? std::ssize(places) : 0;
  };
  for (const std::string lineup : {"1+1", "1+1+1", "1+1+1+1"}) {
    SCOPED_TRACE(lineup);
    // One digit for each rival and a plus between them: "1+1+1" has 5 characters, and (5 + 1) / 2
    // is 3.
    const int rivals = (lineup.size() + 1) / 2;
    Enter(R"(crowd {"Seed": 1, "HpTimes": 30, "Cards": [902, 301, 203], "Lineup": ")" + lineup + R"("})");
    TapSkill(2);  // for friends, who stand aside for the close-up of the one who chooses
    EXPECT_EQ(unitsInOrder(), 3);
    TapSkill(1);
    EXPECT_EQ(unitsInOrder(), rivals);
    if (rivals == 4) break;  // a tall window shows them in two rows
    Play("window 700 1000");
    EXPECT_EQ(unitsInOrder(), rivals);
    Play("window 1138 640");
  }
}

TEST_F(SkillSelectTest, AutoDuringTheOpeningSlideLeavesNeitherPanelNorFaceForTheNextAlly) {
  Enter("crowd");
  Play("choose");
  while (!Selection()->CurrentPawn) player.Pass(1 / 60.f);
  // Taken as soon as there is a pawn to choose for, which the loop above looks for frame by frame.
  // Auto thus cuts in early, and this panel must be gone when the next ally's opens.
  engine::Ref<BattleSkillSelectPanel> hurried = Panel();
  window->BattleStateController()->AutoMode.Set(true);
  Play("until BeforeCommand");
  // Back to manual, or the next ally would act without waiting for a skill.
  window->BattleStateController()->AutoMode.Set(false);
  player.Wait("skill_button");
  player.Pass(0.5f);
  ASSERT_NE(Panel(), hurried);
  EXPECT_FALSE(hurried->SceneObject()->IsActive());
  player.See(query->GetCurrentAction()->UnitName + " in face_panel");
}

TEST_F(SkillSelectTest, ALongNameTakesTwoLinesAndBreaksBetweenItsWords) {
  Enter(R"(quick {"Cards": [602], "HpTimes": 20, "Level": 20})");
  std::vector<std::string> names;
  for (auto& label : engine::FindAll<engine::RichText>()) {
    if (!label->SceneObject()->IsActive() || !label->SceneObject()->GetAbove<BattleSkillSelectButton>()) continue;
    // No line may be wider than its label. The breaks looked for below are part of the text
    // itself, so they show where the name was split.
    EXPECT_LE(label->PreferredWidth(), label->RectTransform()->Rect().Width) << label->Text();
    names.push_back(label->Text());
  }
  EXPECT_TRUE(std::ranges::count(names, "しずくの\nチェックリスト"));
  EXPECT_TRUE(std::ranges::count(names, "きらめき\nショット"));
}

}  // namespace
