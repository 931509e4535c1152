/*
 * Photographs puppets offscreen, compares the pictures pixel by pixel and saves them as sheets. A
 * test calls Frame for the camera and the picture size, shows and poses a puppet, and calls Shoot,
 * which appends to _shots. ExpectAllDiffer compares the end of that list, and SaveSheet writes the
 * whole list to one PNG and empties it. Frame must come before the first Shoot, and the pictures
 * of one sheet must share one size.
 */
#include "engine/files/TestFolder.h"
#include "engine/render/Camera.h"
#include "engine/render/Png.h"
#include "engine/render/RenderTexture.h"
#include "game/puppet/assets/ClientFacialPuppet.h"
#include "game/puppet/assets/FacialExpressionsRack.h"
#include "game/puppet/assets/HandRack.h"
#include "game/puppet/assets/PropRack.h"
#include "game/puppet/model/expression/FacialExpressionsController.h"
#include "game/puppet/model/face/FacialSet.h"
#include "tools/characters/CastTest.h"

namespace {

using namespace engine;
using detail::Picture;

// Of all pixels.
float ShareThatDiffers(const Picture& a, const Picture& b) {
  // A pixel counts if one of its colours is more than 40 steps apart; the fourth channel is left
  // out. Both pictures must have the same size. In a picture of 200 by 200, a share of 0.001 is 40
  // pixels.
  constexpr int plainly = 40;
  size_t count = 0;
  for (size_t i = 0; i < a.Data.size(); i += 4) {
    auto apart = [&](int channel) { return std::abs(a.Data[i + channel] - b.Data[i + channel]); };
    count += std::max({apart(0), apart(1), apart(2)}) > plainly;
  }
  return 4.0f * count / a.Data.size();
}

// Leaves its sheets in the folder "shots" beside the program, for people.
class CastSheetTest : public CastTest {
protected:
  struct Framing {
    int Width, Height;
    float Middle, Span;  // metres above the floor, and from top to bottom
  };
  static constexpr Framing Whole{240, 300, 0.9f, 2}, Head{200, 200, 1.22f, 0.74f}, Small{130, 150, 0.95f, 2.1f};

  void SetUp() override {
    // Set before CastTest::SetUp, so that the setup already finds it.
    _graphics = GraphicsMode::Offscreen;
    CastTest::SetUp();
    _camera = SceneObject::New("camera")->Add<Camera>();
    _camera->SetBackground({0.72f, 0.78f, 0.88f});
  }

  void Frame(const Framing& framing) {
    constexpr float distance = 6, tilt = 4;
    // The camera looks down by 4 degrees, so it is raised by 6 * tan(4°), about 0.42, to have
    // `Middle` in the centre of the picture.
    _camera->Transform()->SetPosition({0, framing.Middle + distance * std::tan(tilt * DegreesToRadians), distance});
    _camera->Transform()->SetEuler({tilt, 180, 0});
    // For so narrow a view the angle is nearly span over distance: 2 / 6 is 0.333 rad or 19.1
    // degrees, where the exact value is 18.9.
    _camera->SetFieldOfView(framing.Span / distance * RadiansToDegrees);
    _target = RenderTexture::New(framing.Width, framing.Height, 24, 4);
  }
  const Picture& Shoot() {
    _camera->SetTarget(_target);
    _camera->Render();
    _camera->SetTarget({});
    // The reference holds only until the next Shoot or SaveSheet, since the list may move or be
    // emptied. Copy the picture to keep it.
    return _shots.emplace_back(_target->Read());
  }
  void Pose(const std::string& motion, float turn) {
    _puppet->PlayOneShotMotion(Motion(motion));
    _puppet->Transform()->SetEuler({0, turn, 0});
    // Every pose is taken the same 15 steps after its motion began, so that pictures are compared
    // at like moments.
    Step(15);
  }
  // The last shots, one for each name, must differ from each other by that share.
  void ExpectAllDiffer(const Names& names, float share) {
    // Earlier pictures are left alone, so a test can compare group by group and still save one
    // sheet. There must be at least as many shots as names, in the same order.
    const size_t first = _shots.size() - names.size();
    for (size_t i = 0; i < names.size(); i++) {
      for (size_t k = 0; k < i; k++)
        EXPECT_GT(ShareThatDiffers(_shots[first + i], _shots[first + k]), share) << names[i] << " and " << names[k];
    }
  }
  void SaveSheet(const std::string& name, size_t columns) {
    const int width = _shots[0].Width, height = _shots[0].Height;
    // Rounds the rows up: with 7 columns, 14 shots need 13 / 7 + 1 = 2 rows and 15 need 3. At
    // least one shot is required, and its size is taken for all.
    Picture sheet{static_cast<int>(width * columns), static_cast<int>(height * ((_shots.size() - 1) / columns + 1))};
    std::ranges::fill(sheet.Data, 255);
    for (size_t i = 0; i < _shots.size(); i++) {
      for (int y = 0; y < height; y++) {
        // Copies one line of pixels into its cell. With 7 columns, shot 8 goes to the second row
        // and second column. Cells without a shot stay white.
        std::copy_n(&_shots[i].Data[4 * y * width], 4 * width,
                    &sheet.Data[4 * ((i / columns * height + y) * sheet.Width + i % columns * width)]);
      }
    }
    _shots.clear();
    detail::WriteOpaquePng(ShotFolder() + "/cast_" + name + ".png", sheet);
  }

  Ref<Camera> _camera;
  Ref<RenderTexture> _target;
  std::vector<Picture> _shots;
};

TEST_F(CastSheetTest, CostumesOfOneCharacterDifferAtAGlance) {
  Frame(Whole);
  for (auto& girl : Racks().CharacterSet().MagicalGirls()) {
    Names hers = Racks().Costume().GetList();
    // Only costumes of the same girl are compared, but the sheet collects those of all.
    std::erase_if(hers, [&](const std::string& costume) { return OwnerOf(costume)->Name != girl->Name; });
    for (const std::string& costume : hers) {
      ShowCostume(costume, !costume.starts_with("c_unw"));
      Pose(girl->MotionGroup + (costume.starts_with("c_unw") ? "@idle_l" : "@weapon-idle_l"), 8);
      Shoot();
    }
    ExpectAllDiffer(hers, 0.07f);
  }
  SaveSheet("costumes", 7);
}

TEST_F(CastSheetTest, EnemiesShowTheirElementOrTheirMood) {
  const Names elements{"neutral", "fire", "thunder", "water", "light", "dark"};
  Frame({200, 220, 0.85f, 1.9f});
  // Expects a puppet that is already shown and posed, and compares just the six pictures it takes.
  auto shootElements = [&] {
    for (const std::string& element : elements) {
      _puppet->ChangeColor(element);
      Shoot();
    }
    ExpectAllDiffer(elements, 0.02f);
  };
  for (const char* costume : {"en_imp01", "en_imp02", "en_imp03"}) {
    ShowCostume(costume);
    Pose("en01@battle-idle_l", 10);
    shootElements();
  }
  for (auto& creature : Racks().CharacterSet().UniqueEnemies()) {
    for (const std::string& skin : Skins(creature->Name)) {
      SCOPED_TRACE(skin);
      ShowCreature(creature->Name, skin);
      Pose(MotionsOf(creature->MotionGroup).front(), -12);
      auto mascot = _puppet->SceneObject()->Get<Corvane::Core3d::MascotPuppet>();
      if (!mascot) shootElements();
      // A mascot shows its eyes in place of the elements. It still gets six pictures, so that the
      // sheet of 12 columns keeps two groups to a row. With fewer than six eyes they repeat, which
      // is why these aren't compared.
      for (size_t i = 0; mascot && i < elements.size(); i++) {
        mascot->ChangeEye(static_cast<int>(i % mascot->Eyes().size()));
        Shoot();
      }
    }
  }
  SaveSheet("enemies", 12);
}

TEST_F(CastSheetTest, EveryExpressionAndEveryLookShows) {
  Frame(Head);
  Ref<FacialPuppet> puppet = Show<FacialPuppet>({"aka", "c_mag07"});
  auto express = [&](const std::string& name) {
    puppet->GetFacialExpressionsController()->ChangeFacialExpression(Racks().FacialExpressions().PickUpFaceEntity(name),
                                                                     0);
    Step(2);
  };
  Names looks = NamesOf(Racks().FacialExpressions().FaceSettings());
  for (const std::string& name : looks) {
    express(name);
    Shoot();
  }
  // The effects are to be seen on the plain face, not on the last expression of the loop.
  express("default");
  const Ref<FacialSet> face = puppet->GetFacialSet();
  const std::pair<std::string, std::function<void(bool)>> effects[] = {
      {"blush", [&](bool isOn) { face->Blush(isOn); }},
      {"paleness", [&](bool isOn) { face->Paleness(isOn, 0); }},
      {"tears", [&](bool isOn) { face->Tears(isOn); }},
      {"fight", [&](bool isOn) { puppet->Fight(isOn); }}};
  for (auto& [name, turn] : effects) {
    turn(true);
    Step(2);
    Shoot();
    // `looks` has to grow in step with the shots, because ExpectAllDiffer matches them by
    // position.
    looks.push_back(name);
    turn(false);
  }
  for (size_t i = 0; i < face->MakeUp.ComicEyeTextures.size(); i++) {
    puppet->Comic(static_cast<int>(i));
    Shoot();
    looks.push_back("comic eyes " + std::to_string(i));
  }
  ExpectAllDiffer(looks, 0.001f);
  SaveSheet("faces", 7);
}

TEST_F(CastSheetTest, BlushAndTremblingEyesArePlainToSee) {
  Frame(Head);
  Ref<FacialPuppet> puppet = Show<FacialPuppet>({"aka", "c_mag07"});
  // With the animation halted, what still changes comes from the face alone.
  puppet->PauseAnimation();
  Step(120);  // her hair comes to rest
  // A copy on purpose, since the shots below make the list grow.
  const Picture still = Shoot();
  // Takes six pictures, four steps apart, and keeps the largest difference, because a trembling
  // eye may be near its resting place in any single one.
  auto mostChange = [&] {
    float most = 0;
    for (int i = 0; i < 6; i++) {
      Step(4);
      most = std::max(most, ShareThatDiffers(Shoot(), still));
    }
    return most;
  };
  // The measure is tried with no effect on: fewer than 20 of the 40000 pixels may change. The
  // limits below lie above that, and each effect is ended before the next begins.
  EXPECT_LT(mostChange(), 0.0005f);

  puppet->GetFacialSet()->Blush(true);
  EXPECT_GT(mostChange(), 0.001f) << "blush";
  puppet->GetFacialSet()->Blush(false);

  const Ref<FacialExpressionsController> face = puppet->GetFacialExpressionsController();
  face->HighlightQuake();
  EXPECT_GT(mostChange(), 0.002f) << "highlights";
  face->StopHighlightQuake();
  face->IrisQuake();
  EXPECT_GT(mostChange(), 0.002f) << "irises";
  SaveSheet("blush_and_tremble", 5);
}

TEST_F(CastSheetTest, BurstAndExLookDifferFromTheUsualOne) {
  Frame({200, 260, 0.95f, 1.7f});
  for (auto& girl : Racks().CharacterSet().MagicalGirls()) {
    for (bool isZombie : {false, true}) {
      // The number of the costume is the MotionGroup without its first two characters: "ch07"
      // gives "c_mag07".
      const std::string costume = "c_mag" + girl->MotionGroup.substr(2);
      Ref<BurstPuppet> puppet =
          Show<BurstPuppet>({.Preset = girl->Name, .Costume = costume, .Equip = true, .IsZombie = isZombie});
      Pose(girl->MotionGroup + "@battle-idle_l", 10);
      Shoot();
      // Three pictures for each girl, in the order of the names below: the usual look, the burst,
      // then the one with IsZombie.
      if (isZombie) continue;
      puppet->Burst(true);
      Shoot();
    }
    ExpectAllDiffer({girl->Name, "her burst", "her ex look"}, 0.02f);
  }
  SaveSheet("battle_looks", 9);
}

TEST_F(CastSheetTest, HandsPropsAndAuras) {
  Frame({240, 260, 1.15f, 1.5f});
  auto girl = Await(Common::Puppet().CreateClientFacialPuppet(
      {.Character = CorvaneServer::CharacterKind::Seira, .CostumeId = "c_unw03"}));
  // Pose works on _puppet, which Show would otherwise have set.
  _puppet = girl->Puppet;
  Pose("ch@hold_l", -10);
  const Names props = NamesOf(Racks().Prop().Prop());
  for (const std::string& prop : props) {
    girl->EquipPropOnLeftHand(prop);
    Step();
    Shoot();
    girl->RemoveProps();
  }
  ExpectAllDiffer(props, 0.002f);
  Pose("ch@hold-right_l", 10);
  girl->Puppet->EquipPhoneFromPreset();
  Shoot();
  girl->Puppet->RemoveWeapon();
  // The size stays at 240 by 260 in each Frame of this test, since all shots go onto one sheet.
  // Only the part in view changes.
  Frame({240, 260, 0.85f, 2});
  for (int level = 1; level <= 4; level++) {
    girl->PlayArousalEffect(level);
    Step(120);
    Shoot();
  }
  girl->PlayArousalEffect(0);
  Pose("ch@wave_l", 0);
  // The arm stops in the wave, so that the hand stays in the close view while its poses change.
  _puppet->PauseAnimation();
  Frame({240, 260, 1.12f, 0.4f});
  // Moves sideways to the hand. This must follow Frame, which puts the camera back at x 0.
  _camera->Transform()->SetPosition(_camera->Transform()->Position() - Vec3(0.28f, 0, 0));
  for (const std::string& pose : NamesOf(Racks().Hand().Item())) {
    girl->Puppet->ChangeHand(pose, 0);
    Step(2);
    Shoot();
  }
  SaveSheet("hands_props_auras", 7);
}

// These check nothing that CastTest does not, so they run on request only: --gtest_also_run_disabled_tests.

// As large as in a story, and from all sides: no line in anybody's hair may break into dashes.
TEST_F(CastSheetTest, DISABLED_Heads) {
  Frame({300, 300, 1.25f, 0.72f});
  for (auto& girl : Racks().CharacterSet().MagicalGirls()) {
    for (const char* kind : {"c_unw", "c_mag"}) {
      ShowCostume(kind + girl->MotionGroup.substr(2), false);
      // Eight turns for eight columns, so each costume fills one row.
      for (float turn : {-90, -50, -22, -6, 10, 28, 60, 90}) {
        Pose("ch@em-idle_l", turn);
        Shoot();
      }
    }
    SaveSheet("heads_" + girl->Name, 8);
  }
}

TEST_F(CastSheetTest, DISABLED_Motions) {
  constexpr int moments = 7;
  Frame(Small);
  ForEachOwnerOfMotions([&](const std::string& owner) {
    _puppet->Transform()->SetEuler({0, 15, 0});
    for (const std::string& name : MotionsOf(owner)) {
      const Ref<Clip> clip = Motion(name);
      _puppet->PlayOneShotMotion(clip);
      for (int i = 0; i < moments; i++) {
        // Divides the clip into eight parts and takes the seven moments between them, so neither
        // the start nor the end is shown. A clip of 2.4 s has 144 steps and gives a picture every
        // 18.
        Step(static_cast<int>(clip->Length() * 60 / (moments + 1)));
        Shoot();
      }
    }
    SaveSheet("motions_" + owner, 2 * moments);
  });
}

}  // namespace
