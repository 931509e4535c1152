/*
 * Tries the face of a dressed puppet over simulated frames, 60 to a second: expressions, blinking,
 * speech, clips, comic eyes, tints and eyeballs. Callbacks leave words in a list, so a test can
 * check which of them came and in what order. Many of the expected numbers are counts of frames.
 */
#include <set>

#include "engine/render/SkinnedRenderer.h"
#include "game/puppet/model/base/ModelTest.h"
#include "game/puppet/model/expression/FacialExpressionsController.h"
#include "game/puppet/model/face/FacialSet.h"
#include "game/puppet/model/face/TearsElement.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"

namespace Corvane::Core3d {

namespace {

class FacialExpressionsTest : public ModelTest {
protected:
  using Expression = engine::Rec<FacialExpressionsBlendShape::FaceEntity>;
  using Property = MaterialSource::Property;
  // The same shapes as the default ShapeIndex of the blink and of the mouth motion.
  static constexpr int Closed = 0, Open = 21;

  void SetUp() override {
    ModelTest::SetUp();
    _face = Humanoid<FacialPuppet>(Templates::FacialPuppet(), "iroha", "c_mag01")->GetFacialSet();
    _controller = _face->FacialExpressionsController();
    _lids = _controller->Meshes().EyeLid;
    _mouth = _controller->Meshes().Mouth;
  }

  static Expression Lids(int shape, int weight) {
    Expression expression;
    expression.Edit().EyeLid = {{shape, weight}};
    return expression;
  }
  void Change(const Expression& expression, float seconds, const std::string& word) {
    _controller->ChangeFacialExpression(expression, seconds, BlendShapeChanger::ChangeKind::Linear,
                                        {*_face, [=, this] { Note()(word); }});
  }

  Ref<FacialSet> _face;
  Ref<FacialExpressionsController> _controller;
  Ref<engine::SkinnedRenderer> _lids, _mouth;
};

TEST_F(FacialExpressionsTest, TheLatestExpressionWinsAndCallsBackOnceWhenItIsThere) {
  // An absent expression changes nothing and does not call back, so its word is missing below.
  Change({}, 0, "none");
  Change(Lids(1, 80), 0, "at once");
  EXPECT_EQ(std::exchange(_answers, {}), Texts{"at once"});
  Change(Lids(2, 100), 1, "slow");
  // Begin takes the first step itself, so 29 more make 30 of 60 frames: shape 1 is halfway from 80
  // to 0.
  Step(29);
  EXPECT_NEAR(_lids->Shape(1), 40, 0.1f);
  const size_t components = _face->SceneObject()->Components().size();

  // Cuts in while "slow" is halfway. That word must not come any more.
  Change(Lids(3, 60), 0.2f, "quick");
  EXPECT_EQ(Answers(), Texts{"quick"});
  EXPECT_FLOAT_EQ(_lids->Shape(3), 60);
  // Longer than the rest of the slow change, which would show here if its changers still ran.
  Step(60);
  EXPECT_EQ(_lids->Shape(1) + _lids->Shape(2), 0);
  EXPECT_EQ(_answers, Texts{});
  EXPECT_EQ(_face->SceneObject()->Components().size(), components) << "changers are used again";
}

TEST_F(FacialExpressionsTest, ABlinkReturnsToTheExpressionAndItsEndStopsNothingElse) {
  Change(Lids(Closed, 30), 0, "");
  // Equal bounds take the chance out of the interval.
  _controller->SetBlinkSetting(0.5f, 0.5f, 0.2f);
  _controller->Blink();
  // Half a second of waiting is 30 frames, and closing takes half of 0.2 seconds, about 6 more.
  EXPECT_NEAR(StepUntil([&] { return _lids->Shape(Closed) > 99; }), 35, 1);
  // Opening takes 6 frames too, so the lids are back at 30 well before the next blink.
  Step(10);
  EXPECT_FLOAT_EQ(_lids->Shape(Closed), 30);

  Change(Lids(Closed, 0), 1, "opened");
  // The blink falls due during the change, waits for its 60 frames and then needs about 6 to
  // close.
  EXPECT_NEAR(StepUntil([&] { return _lids->Shape(Closed) > 99; }), 66, 2) << "one that is due waits for her face only";

  Answers();
  Change(Lids(2, 100), 0.1f, "changed");
  // Must not stop the changers of the expression, or "changed" would not come.
  _controller->StopBlink();
  EXPECT_EQ(Answers(), Texts{"changed"});
  EXPECT_FALSE(_controller->IsBlink());
}

TEST_F(FacialExpressionsTest, SpeechOpensTheMouthInQuartersAndAClipInterruptsOnlyTheBlinking) {
  _controller->Blink();
  _controller->Speak();
  std::set<float> openings;
  // Ten seconds at 0.15 each give some sixty openings, enough to meet all five.
  for (int i = 0; i < 600; i++, Step(1)) openings.insert(_mouth->Shape(Open));
  EXPECT_EQ(openings, (std::set<float>{0, 25, 50, 75, 100}));

  Ref<engine::Clip> hum = ClipOf("face@hum_l"), wink = ClipOf("face@wink_o");
  // Plays the next clip from within the callback of the last, which works only if the old clip is
  // removed before the callback.
  auto again = [=, this] { _controller->PlayAnimation(wink, false, {*_face, [this] { Note()("second wink"); }}); };
  _controller->PlayAnimation(hum, false, {*_face, [this] { Note()("hum"); }});
  Step(300);
  EXPECT_FALSE(_controller->IsBlink());
  EXPECT_TRUE(_controller->IsSpeak());
  // Interrupts the first clip, whose callback comes at once, while that of the new one has to
  // wait.
  _controller->PlayAnimation(wink, true, {*_face, again});
  EXPECT_EQ(Answers(), Texts{"hum"});
  // The clip runs twice, the second time through its own callback, hence twice its length in
  // frames.
  EXPECT_NEAR(StepUntil([&] { return !_answers.empty(); }), 2 * 60 * wink->Length(), 4);
  // The interrupted clip had no end to resume the blinking. The pause is remembered all the same,
  // since PauseBlink does nothing to a blink that is already paused.
  EXPECT_TRUE(_controller->IsBlink());

  _controller->StopSpeak();
  // Longer than one opening, so a loop that still ran would show.
  Step(30);
  EXPECT_EQ(_mouth->Shape(Open), 0);
}

TEST_F(FacialExpressionsTest, AChangerRefusesWhatItCannotMove) {
  // Refusals are logged at this level, and the test reads them from the log.
  engine::Log::SetFilter(engine::LogLevel::Info);
  BlendShapeChanger& changer = _face->SceneObject()->Add<BlendShapeChanger>();
  auto isRefused = [&](const char* text) {
    changer.Begin({});
    return !changer.IsRunning() && HasLogged(text);
  };
  EXPECT_TRUE(isRefused("Skin を指定してください"));
  // The count is the first index out of range.
  changer.SetSkin(_lids).SetIndex(_lids->ShapeCount());
  EXPECT_TRUE(isRefused("不正なIndexです"));
  // The curve is still empty here, because the refused calls returned before making one.
  changer.SetIndex(1).SetChangeType(BlendShapeChanger::ChangeKind::Curve);
  EXPECT_TRUE(isRefused("Curve を指定してください"));

  // 150 becomes 100 and -1 becomes 0. The first step is taken within Begin and reaches the end
  // weight; the routine itself ends a frame later.
  changer.SetChangeType(BlendShapeChanger::ChangeKind::Linear).EndWeight(150).EndTime(-1).Begin({});
  EXPECT_EQ(_lids->Shape(1), 100);
  EXPECT_EQ(StepUntil([&] { return !changer.IsRunning(); }), 1);
}

TEST_F(FacialExpressionsTest, ComicEyesOutlastTheLookAndStayHiddenWithHer) {
  Ref<engine::Renderer> comic = _face->ComicEye.Renderer();
  // Hidden before the comic eyes are chosen, so that neither Comic nor Fight may bring them to
  // light.
  _face->Hide();
  _face->Comic(2);
  _face->Fight(true);
  EXPECT_FALSE(comic->Enabled());
  _face->Show();
  EXPECT_TRUE(comic->Enabled());
  // The comic eyes stand in for the lids, which stay off when the face is shown.
  EXPECT_FALSE(_lids->Enabled());
  EXPECT_EQ(comic->SharedMaterials().at(0)->MainTexture(), _face->MakeUp.ComicEyeTextures.at(2));
}

TEST_F(FacialExpressionsTest, PalenessTurnsRoundWhereItIsAndTearsRunThroughTheirSheet) {
  auto paleness = [&] { return _face->Materials()[0]->GetColor(Property::MaskGreenMultipleColor).A; };
  _face->Paleness(true, 0.2f);
  // 0.2 seconds are 12 frames, so the paleness is about halfway when it is turned round.
  Step(5);
  _face->Paleness(false, 1);
  EXPECT_NEAR(paleness(), 0.5f, 0.02f);
  // The way back from the middle takes the whole second it was given.
  EXPECT_NEAR(StepUntil([&] { return paleness() == 0; }), 60, 1);

  Ref<engine::Material> tears = _face->MakeUp.Tears->MaterialPalette.at(0).Material;
  _face->Tears(true);
  // The sheet has two by two pictures of 3 frames each, and the fifth offset is the first again.
  for (engine::Vec2 offset : {engine::Vec2{0, 0}, {0.5f, 0}, {0, 0.5f}, {0.5f, 0.5f}, {0, 0}}) {
    EXPECT_EQ(tears->GetTextureOffset(Property::MainTexture), offset);
    Step(3);
  }
}

TEST_F(FacialExpressionsTest, EyeballsFollowTheMonoEye) {
  RealisticEyeHolder& eyes = _face->RealisticEye;
  eyes.MonoEye->SetLocalEuler({-45, 0, 45});
  _face->LookAt(true);
  Step(1);
  // Compares the angle between the rotations, as one rotation can be written in several Euler
  // angles.
  EXPECT_LT(engine::Angle(eyes.Left.Controller->LocalRotation(),
                          engine::Quat::FromEuler(eyes.VerticalTrim.At(45), eyes.Left.HorizontalTrim.At(-45), 0)),
            0.1f);
  eyes.IsCrossEyed = true;
  Step(1);
  // When cross-eyed, the right eye takes its sideways angle from CrossEyed, whatever the mono eye
  // does.
  EXPECT_EQ(eyes.Right.Angle.y, -eyes.CrossEyed);
}

}  // namespace

}  // namespace Corvane::Core3d
