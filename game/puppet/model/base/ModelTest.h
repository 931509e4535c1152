/*
 * Signs in to the live service, loads the racks once per test, and builds puppets from downloaded
 * templates, motions and costumes. Each download reports through Note into _answers, and Answers
 * steps frames until something has arrived, so the asynchronous calls read like sequential ones.
 * The picture fixture adds an offscreen camera: Frame aims it, Shot collects images, and TearDown
 * writes them out as one sheet.
 */
#pragma once
#include "engine/files/TestFolder.h"
#include "engine/render/Camera.h"
#include "engine/render/Png.h"
#include "engine/render/RenderTexture.h"
#include "engine/testing/ExpectedErrors.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/net/OnlineTest.h"
#include "game/puppet/assets/Dresser.h"
#include "game/puppet/assets/Racks.h"
#include "game/puppet/model/creature/IOneSkinPuppet.h"
#include "game/puppet/model/humanoid/IHumanoidPuppet.h"

namespace Corvane::Core3d {

// Puppets of the real cast, put together by hand from what the racks download.
class ModelTest : public OnlineTest {
protected:
  using Texts = std::vector<std::string>;
  using Templates = Reference::Templates;

  // The racks load only after login and once the connection is ready. A single empty text means
  // one answer without an error; anything else stops the set-up here.
  void SetUp() override {
    OnlineTest::SetUp();
    LogIn();
    StepUntil([] { return Common::Delvo().IsReady(); });
    Racks().PerformLoadAll(Note());
    ASSERT_EQ(Answers(), Texts{""});
  }

  static Dresser& Racks() { return Reference::Dresser(); }
  // Gives the number of frames.
  static int StepUntil(const std::function<bool()>& isDone) {
    constexpr int mostFrames = 600;
    int frames = 0;
    // The condition is tested before each step, so one that already holds costs no frame and gives
    // 0. It must hold after at most 599 steps, because reaching 600 counts as a failure.
    for (; frames < mostFrames && !isDone(); frames++) Step(1);
    EXPECT_LT(frames, mostFrames) << "it never came";
    return frames;
  }
  ErrorCallback Note() {
    return {engine::App::Owner(), [this](const std::string& text) { _answers.push_back(text); }};
  }
  // What Note has heard, as soon as that is anything.
  Texts Answers() {
    // Taking the list empties it, so the next wait cannot be satisfied by an old answer. Comparing
    // the result with one empty text also catches a download that answers twice.
    StepUntil([this] { return !_answers.empty(); });
    return std::exchange(_answers, {});
  }

  Ref<engine::Clip> ClipOf(const std::string& name) {
    Racks().DownloadMotion({name}, Note());
    EXPECT_EQ(Answers(), Texts{""});
    return Racks().Motion().PickUp(name);
  }
  void DownloadMotionGroup(const std::string& name) {
    for (auto* groups : {&Racks().Motion().Data().HumanoidMotionGroup, &Racks().Motion().Data().OneSkinMotionGroup}) {
      auto group = PickEntry(*groups, name);
      Texts clips{group->Idle,  group->Breakdown, group->OneShot, group->Arts,
                  group->Magic, group->Support,   group->Damage,  group->Death};
      // A group may leave motions unnamed. One that names only Idle and Death asks for two clips,
      // not eight.
      std::erase(clips, "");
      Racks().DownloadMotion(clips, Note());
      EXPECT_EQ(Answers(), Texts{""});
    }
  }

  template <class T>
  static Ref<T> Copy(const Ref<engine::SceneObject>& source) {
    return engine::Clone(source)->Get<T>();
  }
  void Dress(IHumanoidPuppet& puppet, const std::string& costume) {
    puppet.SetCostume(costume, Note());
    EXPECT_EQ(Answers(), Texts{""});
    puppet.Build(false);
    Start(puppet);
  }
  template <class T>
  Ref<T> Humanoid(const Ref<engine::SceneObject>& source, const std::string& character, const std::string& costume,
                  bool isEquip = true) {
    Ref<T> puppet = Copy<T>(source);
    puppet->SelectCharacter(character, /*isGround=*/false, isEquip);
    // The clips are fetched after SelectCharacter, which must come first because the preset names
    // the group, and before Dress builds and starts the puppet. A Facial puppet skips this step.
    if (puppet->Kind() != IPuppet::PuppetKind::Facial) DownloadMotionGroup(puppet->Tools.Preset->MotionGroup);
    Dress(*puppet, costume);
    return puppet;
  }
  template <class T>
  Ref<T> Creature(const Ref<engine::SceneObject>& source, const std::string& character, const std::string& skin) {
    Ref<T> puppet = Copy<T>(source);
    puppet->SelectCharacter(character);
    DownloadMotionGroup(puppet->Tools.Preset->MotionGroup);
    puppet->SetSkin(skin, Note());
    EXPECT_EQ(Answers(), Texts{""});
    puppet->Build(false);
    Start(*puppet);
    return puppet;
  }
  static void Start(IPuppet& puppet) {
    // Runs only after Build, in both Dress and Creature, and shows the puppet last, when motion,
    // swing bones and shadow are set up.
    puppet.InitializationForMotion();
    puppet.InitializationForSwingBone();
    puppet.InitializationForFootShadow();
    puppet.Show();
  }

  Texts _answers;
};

// Takes small pictures and saves them side by side in the folder "shots" beside the program.
class ModelPictureTest : public ModelTest {
protected:
  using Picture = engine::detail::Picture;

  struct Framing {
    float Middle, Height;  // of what is seen, in metres
    int Columns;
  };
  static constexpr Framing WholeFigure{0.85f, 2.2f, 6}, Portrait{1.25f, 0.8f, 6};

  void SetUp() override {
    _graphics = engine::GraphicsMode::Offscreen;
    ModelTest::SetUp();
    _camera = engine::SceneObject::New("camera")->Add<engine::Camera>();
    _camera->SetBackground({0.90f, 0.86f, 0.97f});
    _camera->SetTarget(engine::RenderTexture::New(Width, Height, 24, 4));
    // The camera stays disabled because Look renders it by hand, once for each picture.
    _camera->SetEnabled(false);
    Frame(WholeFigure);
  }
  void TearDown() override {
    // Saved while the test is still current, since the file takes its name from it. The camera is
    // let go before the base tears down.
    Save();
    _camera = {};
    ModelTest::TearDown();
  }

  void Frame(const Framing& framing) {
    constexpr engine::Vec3 fromAfar{0, 0.6f, 6};
    // Save lays out the whole sheet with the columns of the last framing, not with those in force
    // at each shot.
    _columns = framing.Columns;
    _camera->Transform()->SetPosition(engine::Vec3(0, framing.Middle, 0) + fromAfar);
    _camera->Transform()->LookAt({0, framing.Middle, 0});
    // Height over distance approximates the angle in radians, which is close enough for narrow
    // views: 2.2 / 6 is 0.367, about 21 degrees, and the portrait's 0.8 / 6 gives about 7.6.
    _camera->SetFieldOfView(framing.Height / fromAfar.z * engine::RadiansToDegrees);
  }
  Picture Look() {
    _camera->Render();
    return _camera->Target()->Read();
  }
  Picture Shot() { return _shots.emplace_back(Look()); }
  // The share of the pixels in which they differ at a glance.
  static float Difference(const Picture& a, const Picture& b) {
    int count = 0;
    // Four bytes make a pixel, and the fourth is not compared. Both pictures must have the size
    // that Look gives, because b is read at the indices of a.
    for (size_t i = 0; i < a.Data.size(); i += 4) {
      auto apart = [&](size_t channel) { return std::abs(a.Data[i + channel] - b.Data[i + channel]); };
      // Differences of 8 in each of three channels add up to 24 and do not count yet; 25 does.
      count += apart(0) + apart(1) + apart(2) > 24;
    }
    return static_cast<float>(count) / (Width * Height);
  }

  Ref<engine::Camera> _camera;

private:
  static constexpr int Width = 300, Height = 360;

  void Save() const {
    if (_shots.empty()) return;
    // Rounds up, so 7 shots in 6 columns take (7 + 5) / 6 = 2 rows. Cells without a shot keep the
    // white fill.
    const int count = static_cast<int>(_shots.size()), rows = (count + _columns - 1) / _columns;
    Picture sheet{Width * _columns, Height * rows, std::vector<uint8_t>(4 * Width * _columns * Height * rows, 255)};
    for (int i = 0; i < count; i++) {
      for (int y = 0; y < Height; y++) {
        // Counted in pixels. With 6 columns the sheet is 1800 wide, and shot 7 starts at row 360,
        // column 300.
        size_t at = (i / _columns * Height + y) * sheet.Width + i % _columns * Width;
        std::copy_n(&_shots[i].Data[4 * y * Width], 4 * Width, &sheet.Data[4 * at]);
      }
    }
    std::string name = testing::UnitTest::GetInstance()->current_test_info()->name();
    engine::detail::WriteOpaquePng(engine::ShotFolder() + "/puppet_" + name + ".png", sheet);
  }

  std::vector<Picture> _shots;
  int _columns = 1;
};

}  // namespace Corvane::Core3d
