/*
 * Plays scripted battles and steps them frame by frame to check what the battle camera shows: its
 * distance to the allies, who is left out of a close-up, what hides the target, and which virtual
 * camera is live. The fixture supplies the battle's query, window and player, which are of use
 * only after Enter. Fixed seeds go into each battle, and loops have a frame or turn limit, so that
 * a state that never comes cannot hang a test.
 */
#include "engine/camera/CameraBrain.h"
#include "engine/render/Camera.h"
#include "engine/render/WorldSprite.h"
#include "engine/ui/Canvas.h"
#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/DirectionUtility.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/direction/skill/TimelineController.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/battle/hud/BattleHudTest.h"
#include "game/battle/hud/unit/BattleUnitHudComponent.h"
#include "game/core/define/Name.h"
#include "game/framework/Common.h"
#include "game/stage/CameraManager.h"
#include "game/stage/scenery/BackgroundController.h"

namespace {

using ClearLensTest = BattleHudTest;

TEST_F(ClearLensTest, NobodyFillsThePictureWhenTheCameraCutsToWhoActs) {
  Enter(R"(dragon {"Seed": 1, "HpTimes": 20})");
  Play("choose");
  Play("until SkillPlay");
  // The reference is taken once, but the position is read anew in each frame, so the camera's
  // moves are followed.
  const engine::Transform& camera = *Common::Camera().GetCamera(Define::Name::Camera::Battle)->Transform();
  for (int frame = 0; frame < 40; frame++) {
    engine::App::Step();
    for (const auto& ally : query->GetActiveAllyPuppets()) {
      // One unit above the root stands for the head; an ally that is not shown may be nearer.
      engine::Vec3 head = ally->Transform()->Position() + engine::Vec3{0, 1, 0};
      if (ally->IsShown()) EXPECT_GT(engine::Distance(camera.Position(), head), 1.5f) << frame;
    }
  }
}

TEST_F(ClearLensTest, WhoHelpsHerFriendsHasTheCloseUpForHerself) {
  Enter(R"(states {"Seed": 4, "Cards": [303, 403, 903, 1203], "HpTimes": 30, "Lineup": "2+2+2"})");
  Play("tap AutoButton");
  auto isHelping = [this] {
    std::string direction = query->GetSkillDirection(Define::Battle::TurnStepKind::CommandSkill);
    // There may be no direction at the moment, so emptiness is ruled out before the kind is asked
    // for.
    return !direction.empty() && BattleQuery::GetSkillKind(direction) == Define::Timeline::DirectionSkillKind::Buff;
  };
  auto gaugesOfAllies = [this] {
    return std::ranges::count_if(query->GetAllyPawns(),
                                 [](auto& ally) { return ally->UnitHudComponent->CanvasGroup()->Alpha() > 0; });
  };
  auto alliesOnTheField = [this] {
    return std::ranges::count_if(query->GetActiveAllyPuppets(),
                                 [](auto& ally) { return ally->Transform()->Position().y > -1; });
  };
  // Plays at least one turn, then goes on until the skill being shown is a Buff, for 20 turns at
  // most.
  for (int turns = 0; turns < 20 && (turns == 0 || !isHelping()); turns++) {
    Play("until ActionSequence");
    Play("until SkillPlay");
  }
  // Without such a turn the counts below would mean nothing, so the test ends here.
  ASSERT_TRUE(isHelping());
  player.Pass(0.5f);
  EXPECT_EQ(gaugesOfAllies(), 1);
  EXPECT_EQ(alliesOnTheField(), 1);
  // By now 1.5 seconds of the skill have passed: the close-up is over and all four must be back,
  // with their gauges.
  player.Pass(1);
  EXPECT_EQ(alliesOnTheField(), 4);
  EXPECT_EQ(gaugesOfAllies(), 4);
}

TEST_F(ClearLensTest, NoGrassCoversWhomTheCameraShows) {
  Enter(R"(crowd {"Seed": 1, "HpTimes": 30, "Place": "hill", "AlliesEndure": true})");
  player.Tap("skill_button #1");
  player.Pass(0.3f);
  player.Tap("target_portrait #4");
  Play("until SkillPlay");
  engine::Ref<BattlePuppet> target = query->GetActiveRivalPuppets().back();
  const engine::Camera& camera = *Common::Camera().GetCamera(Define::Name::Camera::Battle);
  for (int frame = 0; frame < 120; frame++) {
    engine::App::Step();
    const engine::Vec3 figure = camera.WorldToScreen(target->Transform()->Position() + engine::Vec3{0, 0.6f, 0});
    for (const auto& sprite : engine::FindAll<engine::WorldSprite>()) {
      // Sprites that have been taken out of the picture are not live and cannot cover anybody.
      if (!sprite->IsLive() || sprite->SceneObject()->Name() != "plumes") continue;
      engine::Vec3 low = camera.WorldToScreen(sprite->Bounds().Min()),
                   high = camera.WorldToScreen(sprite->Bounds().Max());
      // Seen from the other side, the box's low corner lies to the right: x of 300 and 200 must
      // become left 200 and right 300.
      auto [left, right] = std::minmax(low.x, high.x);
      // Covers only if it is before the camera, nearer than the target, and spans the figure's x
      // with its top above the figure's point.
      bool covers = low.z > 0 && low.z < figure.z && left < figure.x && figure.x < right && figure.y < high.y;
      EXPECT_FALSE(covers) << frame;
    }
  }
}

TEST_F(ClearLensTest, FromOneCloseUpTheCameraCutsToTheNext) {
  for (const char* battle : {R"(waves {"Seed": 1})", R"(crowd {"Seed": 1, "HpTimes": 20})"}) {
    Enter(battle);
    // Fetched again for each battle, since Enter starts a new one.
    auto resting = window->BattleController()->BattlePlayer()->TimelineController()->CurrentFixedPointCamera();
    Play("tap AutoButton");
    for (int frame = 0, played = 0; frame < 120 && played < 10; frame++) {
      engine::App::Step();
      // Counts frames, not skills: ten frames in either state are enough, and 120 frames end the
      // loop in any case.
      played += IsIn(StateName::SkillPlay) || IsIn(StateName::BeforeCommand);
      EXPECT_NE(DirectionUtility::BattleBrain()->Live(), resting) << battle << " in frame " << frame;
    }
    Play("situation regular");
  }
}

TEST_F(ClearLensTest, HoweverFastTheCameraMovesPropsComeBackWithTheNextShot) {
  Enter(R"(crowd {"Seed": 1, "HpTimes": 90, "AlliesEndure": true})");
  Play("tap AutoButton");
  BattleUtility::SetGameSpeed(3, {.ImmediatelyNotify = true});
  const engine::CameraBrain& brain = *DirectionUtility::BattleBrain();
  auto parts =
      window->BattleController()->BackgroundController()->StageTransform()->SceneObject()->GetBelow<engine::Renderer>();
  // Remembers what was off in an earlier frame, so that a part coming back can be told from one
  // that was never hidden.
  std::set<engine::Ref<engine::Renderer>> hidden;
  bool isAnyHidden = false;
  for (int frame = 0; frame < 300; frame++) {
    // Taken before the step, to be compared with the live camera after it.
    engine::Ref<engine::VirtualCamera> shot = brain.Live();
    engine::App::Step(1 / 30.0f);
    for (const auto& part : parts) {
      if (!part->Enabled()) {
        hidden.insert(part);
      } else if (hidden.erase(part) > 0) {
        // A part may return only in a frame in which another camera went live; a long way within
        // one shot is no reason.
        EXPECT_NE(brain.Live(), shot) << part->SceneObject()->Name() << " in frame " << frame;
      }
    }
    isAnyHidden |= !hidden.empty();
  }
  // Had nothing been hidden, the loop would have passed without checking anything.
  EXPECT_TRUE(isAnyHidden);
}

}  // namespace
