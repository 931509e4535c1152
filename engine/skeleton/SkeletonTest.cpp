/*
 * Tests playing, blending, events and drawing on one small arm, and that damaged text is either
 * refused or plays. The fixture builds the arm anew for each test and freezes it, so that its time
 * passes only through Update. The expected places and colours follow from the keys in ArmText.
 */
#include <random>

#include "engine/files/ParseError.h"
#include "engine/render/PictureTest.h"
#include "engine/skeleton/BoneFollower2D.h"
#include "engine/skeleton/Skeleton2D.h"

namespace engine {
namespace {

// The events are listed out of time order, yet the event test expects them in order. Advance keeps
// the order of the list, so reading has to sort them.
const std::string ArmText = R"(<Skeleton>
  <Bone name="body" at="10 0"/>
  <Bone name="hand" parent="body" at="100 0"/>
  <Slot name="paint" bone="hand" picture="open"/>
  <Animation name="raise" length="1">
    <Turn bone="body" keys="0: 0; 1: 90"/>
    <Event name="begin" time="0"/> <Event name="end" time="1"/> <Event name="half" time="0.5"/>
  </Animation>
  <Animation name="push" length="1">
    <Move bone="body" keys="0: 0 0 in; 1: 0 40"/> <Scale bone="body" keys="0: 2 1"/>
    <Color slot="paint" keys="0: #ffffff step; 0.6: #00ff00"/> <Attachment slot="paint" keys="0.8:"/>
  </Animation>
</Skeleton>)";

class SkeletonTest : public PictureTest {
protected:
  void SetUp() override {
    PictureTest::SetUp();
    Show(R"(<Image stretch="0 0 0 0" Color="#0000ff"/> <Skeleton2D name="arm"/>
            <Image rect="140 0 20 20" Color="#ff0000"/> <BoneFollower2D name="ring" Bone="hand"/>)");
    Ref<SkeletonData> data = SkeletonData::Read(ArmText);
    // Black on the left, white on the right.
    std::vector<uint8_t> pixels;
    for (int i = 0; i < 80 * 80; i++) pixels.insert(pixels.end(), {Level(i), Level(i), Level(i), 255});
    // No test sets a skin, so the picture is found only through the skin named default, which
    // Skins[0] therefore has to be.
    data->Skins[0].Attachments[{0, "open"}] = {Sprite::New(Texture::New(80, 80, pixels), {0, 0, 80, 80})};
    data->Skins[0].Attachments[{0, "open"}].Sprite->SetSize({80, 80});
    _arm = Get<Skeleton2D>("arm");
    _arm->Frozen = true;
    _arm->Initialize(data);
  }
  static uint8_t Level(int pixel) { return pixel % 80 < 40 ? 0 : 255; }
  void ExpectHandAt(float x, float y) {
    EXPECT_NEAR(_arm->FrameOf("hand")->Origin.x, x, 0.01);
    EXPECT_NEAR(_arm->FrameOf("hand")->Origin.y, y, 0.01);
  }

  Ref<Skeleton2D> _arm;
};

TEST_F(SkeletonTest, HigherTracksBlendOverLowerOnes) {
  Ref<TrackEntry> raise = _arm->Set(0, "raise", false);
  _arm->Update(5);
  // With the body turned by 90 degrees, the hand's 100 along x becomes 100 along y from (10, 0).
  ExpectHandAt(10, 100);
  _arm->Set(1, "push", false)->Alpha = 0.5f;
  _arm->Update(0.5f);
  // Half of push's scale of 2 makes 1.5, hence 150, and half of its eased move of 10 adds 5.
  ExpectHandAt(10, 155);
  _arm->SetEmpty(1, 1);
  _arm->Update(0.5f);
  // Half faded, push counts 0.25: a scale of 1.25 gives 125, and its move of 40 adds 10.
  ExpectHandAt(10, 135);
  _arm->Update(0.5f);
  EXPECT_FALSE(_arm->Current(1));

  Get<BoneFollower2D>("ring")->Skeleton = _arm;
  Steps(1);
  EXPECT_NEAR(Get<BoneFollower2D>("ring")->Transform()->LocalPosition().y, 100, 0.01);
  _arm->Set(0, "push", true);
  EXPECT_FALSE(raise);
  EXPECT_THROW(_arm->Set(0, "dance", false), std::invalid_argument);
}

TEST_F(SkeletonTest, TellsEachEventOnceInEachRound) {
  for (bool loop : {false, true}) {
    std::string told;
    Ref<TrackEntry> entry = _arm->Set(0, "raise", loop);
    entry->OnEvent().Subscribe(*_arm, [&](const std::string& name) { told += name + ' '; });
    entry->OnComplete().Subscribe(*_arm, [&] { told += "| "; });
    for (float step : {0.0f, 0.25f, 0.25f, 0.25f, 0.25f, 0.75f, 0.5f}) _arm->Update(step);
    // The last looping step goes from 0.75 to 1.25, so the next round's begin is told before the
    // completion.
    EXPECT_EQ(told, loop ? "begin half end | begin half end begin | " : "begin half end | ");
  }
  _arm->Set(0, "raise", false)->OnEvent().Subscribe(*_arm, [&] { _arm->Set(0, "push", false); });
  // The first event replaces raise, so its later events reach nobody.
  _arm->Update(2);
  EXPECT_EQ(_arm->Current(0)->AnimationName(), "push");
}

TEST_F(SkeletonTest, LiesAmongImagesWithItsOwnColours) {
  Draw();
  EXPECT_EQ(Pixel(100, 0), Black);
  EXPECT_EQ(Pixel(120, 0), White);
  EXPECT_EQ(Pixel(140, 0), Red);

  PropertyBlock block;
  block.SetColor("_Color", {0, 1, 0});
  block.SetColor("_Black", {1, 0, 0});
  _arm->SetProperties(block);
  Draw();
  EXPECT_EQ(Pixel(100, 0), Red);
  EXPECT_EQ(Pixel(120, 0), Green);

  block = {};
  block.SetFloat("_PixelSize", 30);  // a tile reaches from 91 to 121, with its middle in the black half
  _arm->SetProperties(block);
  Draw();
  // 118 lies in the white half, but its tile takes the colour of its middle at 106.
  EXPECT_EQ(Pixel(118, 0), Black);
  EXPECT_EQ(Pixel(124, 0), White);

  _arm->SetProperties({});
  _arm->Set(0, "push", false);
  _arm->Update(0.7f);
  Draw();
  // At 0.7 the hand is at x 210 and the picture twice as wide, so 240 lies in its white half,
  // which the key at 0.6 turns green.
  EXPECT_EQ(Pixel(240, 20), Green);
  _arm->Update(0.2f);
  Draw();
  EXPECT_EQ(Pixel(240, 20), Blue);
}

TEST_F(SkeletonTest, ADamagedFileIsRefusedOrPlays) {
  // The fixed seed gives the same damage in each run of the test, and any exception but ParseError
  // fails it.
  std::mt19937 dice(1);
  int refused = 0;
  for (int run = 0; run < 2000; run++) {
    std::string text = ArmText;
    for (int i = 0; i < 1 + run % 3; i++) text[dice() % text.size()] = "0-9e;: \"<x"[dice() % 10];
    try {
      _arm->Initialize(SkeletonData::Read(text));
      for (const Animation2D& animation : _arm->Data()->Animations) _arm->Set(run % 2, animation.Name, run % 4 < 2);
      _arm->Update(0.7f);
      _arm->Update(0.7f);
    } catch (const ParseError&) {
      refused++;
    }
  }
  EXPECT_GT(refused, 0);
  EXPECT_LT(refused, 2000);
}

}  // namespace
}  // namespace engine
