/*
 * Tests the choice of reactions by itself, then the whole room through a simulated player. The
 * tests of the room begin with Enter, which loads the scene and waits for its interface, and then
 * act by taps or by direct calls to the controller. They judge the result by the live objects: the
 * costume that she wears, the values in RoomData, the positions of limbs and camera. Since a
 * reaction in progress blocks the next, several of them first wait for the speech to go.
 */
#include <set>

#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SkinnedRenderer.h"
#include "engine/testing/ExpectedErrors.h"
#include "game/episode/actors/MotionScript.h"
#include "game/home/HomeTest.h"
#include "game/home/room/RoomCameraController.h"
#include "game/home/room/RoomController.h"
#include "game/home/room/RoomData.h"
#include "game/net/records/Common.h"
#include "game/puppet/assets/ClientFacialPuppet.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"
#include "game/script/Engine.h"
#include "game/stage/CameraManager.h"

namespace {

using CorvaneServer::CharacterKind;

RoomData::Reaction ReactionOf(const std::string& name, float odds, bool isPrimary = false) {
  return RoomData::Reaction::New({.IsPrimary = isPrimary, .Odds = odds, .MotionAssetName = name});
}

TEST(RoomActionTest, ADrawPicksByTheOdds) {
  RoomData::RoomAction list({ReactionOf("a", 1), ReactionOf("b", 0), ReactionOf("c", 3)});
  // The odds add up to 4. Draws from 0 to 1 belong to a, those above 1 and up to 4 to c, and b
  // with its 0 is passed over. 4.1 lies beyond the sum and gives an empty reaction, whose name
  // reads as "".
  const std::pair<float, std::string> cases[]{{0, "a"}, {0.5f, "a"}, {1, "a"}, {1.01f, "c"}, {4, "c"}, {4.1f, ""}};
  for (auto [draw, name] : cases) EXPECT_EQ(list.ActionAt(draw)->MotionAssetName, name) << draw;
  EXPECT_FALSE(RoomData::RoomAction().GetAction().Has());
}

TEST(RoomActionTest, EachPrimaryOneComesFirstAndOnce) {
  // The primary ones come in the order of the list, though their odds are 0. After that the sum is
  // 1, all of it from a, so each further draw gives a: "bcaa".
  RoomData::RoomAction list({ReactionOf("a", 1), ReactionOf("b", 0, true), ReactionOf("c", 0, true)});
  std::string order;
  for (int i = 0; i < 4; i++) order += list.GetAction()->MotionAssetName;
  EXPECT_EQ(order, "bcaa");
}

class RoomTest : public HomeTest {
protected:
  void Enter() {
    Begin("veteran");
    Common::SceneTransition().LoadScene(Define::Scene::Home, TransitionCode("room"));
    player.Wait("きせかえ");
    player.Pass(1);
  }
  static engine::Ref<RoomController> Controller() { return engine::FindFirst<RoomController>(); }
  static engine::Ref<RoomData> Data() { return engine::FindFirst<RoomData>(); }
  static std::string Costume() { return Controller()->FacialPuppet()->CostumeName(); }
  static engine::Ref<engine::Camera> View() { return Common::Camera().GetCamera(RoomDefine::RoomCameraName); }
  // The motion of what she answers to a tap there, "" for nothing.
  std::string AnswerTo(engine::Vec2 place) {
    // PlayAction drops a touch while she still reacts, so the line before must be over.
    player.WaitGone("speech");
    player.Tap(place);
    Step(2);
    return Data()->CurrentAction.Value()->MotionAssetName;
  }
  // Her hands and feet never change their pace at once: a jump does, a fade does not.
  void ExpectSmooth(const std::string& gesture) {
    const auto& her = Controller()->FacialPuppet();
    const auto& bones = her->Puppet->Bones;
    const engine::Ref<engine::SceneObject> limbs[]{bones.Weapon.Left, bones.Weapon.Right, bones.Ankle.Left,
                                                   bones.Ankle.Right};
    // The gesture runs on an engine of its own and is not drawn from the lists, so CurrentAction
    // plays no part in it.
    auto host = engine::Clone(engine::Resources::Load<ScriptEngine::Engine>("Prefab/episode/bare_engine"));
    engine::Start(*host, MotionScript::Play(*host, gesture, her));
    engine::Vec3 first = limbs[0]->Transform()->Position(), before[4], way[4];
    float jolt = 0, reach = 0;
    for (int frame = 0; frame < 280; frame++) {
      // Leaves 130 of the 280 frames to watch how the gesture goes on after this call.
      if (frame == 150) her->SequentialLoopNext();
      for (int i = 0; i < 4; i++) {
        engine::Vec3 now = limbs[i]->Transform()->Position(), next = now - before[i];
        // Measures how much a step differs from the one before, not how long it is: along one
        // line, steps of 0.02 and 0.03 count as 0.01, but 0.01 followed by 0.2 counts as 0.19.
        // Frame 0 has no earlier position and frame 1 gives the first real step, so frame 2 is the
        // first that can be compared.
        if (frame > 1) jolt = std::max(jolt, engine::Length(next - way[i]));
        before[i] = now;
        way[i] = next;
      }
      // A gesture that did not play at all would be perfectly smooth, so the first limb must also
      // get somewhere.
      reach = std::max(reach, engine::Distance(first, before[0]));
      Step(1);
    }
    EXPECT_LT(jolt, 0.06f) << gesture;
    EXPECT_GT(reach, 0.03f) << gesture;
  }
  void OpenTab(const std::string& name) {
    if (!Data()->IsOpenedTab) player.Tap("きせかえ");
    // Longer than the 0.2 seconds that the drawer takes by default, so that the tab is in its
    // place when it is tapped.
    player.Pass(0.3f);
    player.Tap(name + " in _tab");
  }
};

TEST_F(RoomTest, AnAnswerRebuildsOnlyWhatItsActionChanges) {
  Enter();
  // Names what was replaced, then the costume. "her" stands for another puppet than before,
  // "background" for a fade that was seen in at least one of the 90 frames; the fade does not
  // last, hence the look at every frame.
  auto rebuilt = [&](const std::function<void()>& action) {
    // A copy of the pointer, not a reference, which would follow the change. It also keeps the old
    // puppet's address from being used again.
    auto before = Controller()->FacialPuppet();
    bool hasFaded = false;
    action();
    for (int i = 0; i < 90; i++) {
      Step(1);
      hasFaded |= engine::Find("fade")->Get<engine::Renderer>()->Enabled();
    }
    return std::string(Controller()->FacialPuppet() != before ? "her " : "") + (hasFaded ? "background " : "") +
           Costume();
  };
  EXPECT_EQ(rebuilt([] { Controller()->SetCard(204); }), "her c_ur02");
  EXPECT_EQ(rebuilt([] { Controller()->SetBackGround(CharacterKind::Iroha, "2"); }), "background c_ur02");
  EXPECT_EQ(rebuilt([] { Controller()->SetCharacter(CharacterKind::Marianne); }), "her background c_unw0b");
  EXPECT_EQ(engine::Find("wall")->Get<engine::MeshRenderer>()->Material()->Color(), engine::ParseColor("#d0a8dc"));
  // Back with Iroha, both her card and background 2 return without being chosen again, so the
  // choices are kept for each character.
  EXPECT_EQ(rebuilt([] { Controller()->SetCharacter(CharacterKind::Iroha); }), "her background c_ur02");
  EXPECT_EQ(Data()->CurrentBackgroundId.Value(), "2");
  EXPECT_EQ(rebuilt([] { Controller()->SetDefaultCard(); }), "her c_unw01");
}

TEST_F(RoomTest, NoFrameShowsTwoOfThem) {
  Enter();
  // A puppet counts only under this parent and with its renderer enabled, so one that is still
  // being made elsewhere does not disturb the count.
  const auto place = Controller()->FacialPuppet()->Transform()->Parent();
  std::ptrdiff_t most = 0;
  engine::EveryLateFrame().Subscribe(*Controller(), [&] {
    auto isSeen = [&](auto& girl) {
      return girl->Transform()->Parent() == place && girl->SkinnedMeshRenderers().front()->Enabled();
    };
    most = std::max(most, std::ranges::count_if(engine::FindAll<FacialPuppet>(), isSeen));
  });
  Controller()->SetCard(204);
  player.Pass(1);
  EXPECT_EQ(Costume(), "c_ur02");
  EXPECT_EQ(most, 1);
}

TEST_F(RoomTest, OneWhoIsOvertakenDoesNotStay) {
  Enter();
  // No frame passes between the calls, so the first two are overtaken in CreatePuppet and must
  // close what they made. Only the puppet for card 103 may be left.
  for (int cardId : {204, 504, 103}) Controller()->SetCard(cardId);
  player.Pass(2);
  EXPECT_EQ(engine::FindAll<FacialPuppet>().size(), 1);
  EXPECT_EQ(Costume(), "c_sr01");
  player.See("どうかな？ in speech");
}

TEST_F(RoomTest, EachPlaceHasItsAnswersAndAPictureHasNone) {
  Enter();
  constexpr engine::Vec2 head{569, 170}, skirt{569, 420}, wall{900, 200};
  // She is still greeting when Enter returns, so the tap that follows must be dropped and leave
  // the same text.
  RoomData::Reaction greeting = Data()->CurrentAction.Value();
  player.Tap(head);
  EXPECT_EQ(Data()->CurrentAction.Value()->Voice->Text, greeting->Voice->Text);

  // Which reaction comes is a matter of chance, so only its place in the right list can be
  // checked.
  auto isAmong = [](const std::string& motion, const std::vector<RoomData::Reaction>& list) {
    return std::ranges::any_of(list, [&](const auto& one) { return one->MotionAssetName == motion; });
  };
  auto lists = Data()->RoomResponse.Value()->RoomActions;
  EXPECT_TRUE(isAmong(AnswerTo(head), lists->ClickBodyHead));
  EXPECT_TRUE(isAmong(AnswerTo(skirt), lists->ClickBodyOther));
  EXPECT_TRUE(isAmong(AnswerTo(wall), lists->ClickOther));
  Controller()->SetBackGround(CharacterKind::Iroha, "1");
  player.Pass(1.5f);
  // The same place on the wall has just given an answer; with a picture there it gives none,
  // though she herself still reacts.
  EXPECT_EQ(AnswerTo(wall), "");
  EXPECT_NE(AnswerTo(head), "");
}

TEST_F(RoomTest, GesturesBeginAndEndInHerOwnStance) {
  Enter();
  Controller()->SetCharacter(CharacterKind::Hanabi);
  player.Pass(3);
  // Her greeting must be over, or its motion would mix with the gestures that are measured.
  player.WaitGone("speech");
  for (const char* gesture :
       {"bow", "cheer", "drowsy", "happy", "hum", "invite", "nod", "shake", "shy", "surprise", "think", "wave", "wink"})
    ExpectSmooth(std::string("room--motion--") + gesture);
}

TEST_F(RoomTest, EachGreetsInWaysOfHerOwn) {
  Enter();
  std::set<std::string> greetings;
  for (CharacterKind kind : engine::EnumValues<CharacterKind>()) {
    Controller()->SetCharacter(kind);
    player.Pass(1.5f);
    for (auto& greeting : Data()->RoomResponse.Value()->RoomActions->SetDress) {
      // insert reports false for a name that is already in the set, so a greeting shared by two
      // characters, or listed twice for one, fails here.
      EXPECT_TRUE(greetings.insert(greeting->MotionAssetName).second) << greeting->MotionAssetName;
      ExpectSmooth(greeting->MotionAssetName);
    }
  }
  EXPECT_EQ(greetings.size(), 24);
}

TEST_F(RoomTest, ASecondTapOrAFilterTakesTheCardOff) {
  Enter();
  OpenTab("ドレス");
  // The same toggle is tapped three times: the card goes on, comes off for the everyday clothes,
  // and goes on again. It has to be worn at the end for the filter below to take it off.
  for (const char* costume : {"c_ur01", "c_unw01", "c_ur01"}) {
    player.Tap("Toggle in cards #1");
    player.Pass(1);
    EXPECT_EQ(Costume(), costume);
  }
  for (const char* button : {"絞り込み", "kaori in filter_popup", "OK"}) {
    player.Tap(button);
    player.Pass(0.6f);
  }
  EXPECT_EQ(Costume(), "c_unw01");
}

TEST_F(RoomTest, ARefusedChoiceCanBeMadeAgain) {
  Enter();
  for (auto [tab, choice] :
       {std::pair{"メンバー", "kaori"}, {"ドレス", "Toggle in cards #1"}, {"背景", "background #2"}}) {
    OpenTab(tab);
    // The first tap is refused, and the same tap must work afterwards. With the characters it
    // would send nothing if the toggle had kept its mark, since a selected one ignores taps.
    Fail(R"({"ErrorCode": 26000, "Message": "いまは選べません"})");
    player.Tap(choice);
    player.Wait("いまは選べません");
    Confirm();
    player.Tap(choice);
    player.Pass(1.5f);
  }
  EXPECT_EQ(Data()->CurrentCharacterKind.Value(), CharacterKind::Kaori);
  EXPECT_EQ(Costume(), "c_ur01");
  EXPECT_EQ(Data()->CurrentBackgroundId.Value(), "1");
}

// A logged error would fail it.
TEST_F(RoomTest, CanBeLeftWhileTheBackgroundChanges) {
  Enter();
  player.PressKey("back");
  Step(10);
  // Starts the change when the room is already being left, so that the two overlap.
  Controller()->SetBackGround(CharacterKind::Iroha, "2");
  player.Wait("home_window");
  player.Pass(1);
}

TEST_F(RoomTest, ADragTurnsHerEquallyFarAtAnySpeed) {
  Enter();
  using engine::Input::Test::Move;
  auto yaw = [] { return Controller()->FacialPuppet()->Transform()->Euler().y; };
  constexpr float from = 300, way = 400, y = 500;
  const float before = yaw();
  // The same 400 units are covered in 1, 3 and 60 frames, and each time must turn her by 160
  // degrees, 0.4 for each unit.
  for (int frames : {1, 3, 60}) {
    Move({from - 50, y});
    engine::Input::Test::Press({from, y});
    for (int frame = 1; frame <= frames; frame++) {
      Move({from + way * static_cast<float>(frame) / static_cast<float>(frames), y});
      // Let go in the same frame as the last move, whose stretch must still count. With a single
      // frame that is the entire drag.
      if (frame == frames) engine::Input::Test::Release();
      Step(1);
    }
    Step(2);
    // remainder brings the difference into the range from -180 to 180, so that a yaw which reads
    // 200 degrees further counts as -160.
    EXPECT_NEAR(std::remainder(yaw() - before, 360), -160, 0.5) << frames;
    // Turned back, so that each speed starts from the same yaw.
    Controller()->FacialPuppet()->Transform()->SetEuler({0, before, 0});
  }
}

TEST_F(RoomTest, GesturesStayWithinTheirLimitsAndTheDrawerStopsTheZoom) {
  Enter();
  auto pitch = [] { return View()->Transform()->Euler().x; };
  auto depth = [] { return -View()->Transform()->LocalPosition().z; };
  // Both drags are long enough to run into a limit: downwards the pitch stops at 40 degrees,
  // upwards at 4.
  player.Drag({300, 100}, {300, 600});
  EXPECT_NEAR(pitch(), 40, 0.01);
  player.Drag({300, 600}, {300, 100});
  EXPECT_NEAR(pitch(), 4, 0.01);
  player.Drag({300, 300}, {500, 300});
  EXPECT_GT(Controller()->FacialPuppet()->Transform()->Forward().x, 0.1);

  float start = depth();
  player.Pinch({569, 320}, 2);
  EXPECT_LT(depth(), start - 0.05);
  // Far more than the range allows, in both directions: the camera stops at a depth of 2 when near
  // and 6 when far.
  player.Wheel({569, 320}, 30);
  EXPECT_NEAR(depth(), 2, 0.01);
  player.Wheel({569, 320}, -30);
  EXPECT_NEAR(depth(), 6, 0.02);
  OpenTab("背景");
  // The depth is at its far limit, and this pinch and the wheel would both bring the camera
  // nearer. It must stay at 6 while the drawer is open.
  player.Pinch({400, 320}, 2);
  player.Wheel({400, 320}, 3);
  player.Drag({760, 450}, {400, 600});
  EXPECT_NEAR(depth(), 6, 0.02);
}

}  // namespace
