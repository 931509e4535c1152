/*
 * Takes the photos of one sitting. Photograph starts the engine, then builds a Studio, whose
 * constructor loads the assets, makes the puppet and brings it to its moment. Take then sets
 * colour and face, chooses a frame, draws it enlarged and shrinks and cuts the result. The puppet,
 * the camera and its targets are shared by all shots, so what one shot changes is still there for
 * the next.
 */
#include "tools/pictures/Studio.h"

#include "engine/app/App.h"
#include "engine/files/Device.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/Png.h"
#include "game/puppet/assets/Racks.h"
#include "game/puppet/model/body/FootShadowBase.h"
#include "game/puppet/model/body/LookAtController.h"
#include "game/puppet/model/creature/UniquePuppet.h"
#include "game/puppet/model/expression/FacialExpressionsController.h"
#include "game/puppet/model/humanoid/HumanoidPuppetBase.h"
#include "game/puppet/model/parts/PropSet.h"
#include "tools/pictures/Retouch.h"

namespace fs = std::filesystem;

namespace pictures {
namespace {

namespace core = Corvane::Core3d;
using engine::Ref;
using engine::Vec3;

struct JointPose {
  Ref<engine::Transform> Joint;
  engine::Quat Rotation;
};

// Goes down from the joint, parents before children, and keeps local rotations only. Positions and
// scales are not noted.
void NotePose(const Ref<engine::Transform>& joint, std::vector<JointPose>& pose) {
  pose.push_back({joint, joint->LocalRotation()});
  for (int i = 0; i < joint->ChildCount(); i++) NotePose(joint->Child(i), pose);
}

class Studio {
public:
  explicit Studio(const Sitting& sitting);
  content::Picture Take(const Shot& shot);

private:
  // Where the camera looks, in metres on the plane in which the figure stands.
  struct Frame {
    Vec3 Middle;
    float Span;
  };

  static constexpr Vec3 CameraPlace{0, 1.3f, 5};  // level with her eyes
  static constexpr float FramesASecond = 60;

  static core::Dresser& Racks() { return core::Reference::Dresser(); }
  template <class T>
  static T Known(T entry, const std::string& name);
  static void Await(const std::function<void(core::ErrorCallback)>& load);
  static void Pass(float seconds);
  void MakeHumanoid();
  void MakeCreature();
  void HoldProp();
  void Pose();
  void Express(const Shot& shot);
  Frame FrameOfHead(const Shot& shot) const;
  Frame FrameOfWhole(const Shot& shot);
  content::Picture Render(const Frame& frame, int width, int height);

  // Only a reference: the sitting has to outlive the studio.
  const Sitting& _sitting;
  Ref<engine::Camera> _camera;
  std::map<std::pair<int, int>, Ref<engine::RenderTexture>> _targets;  // by size
  Ref<core::PuppetBase> _puppet;
  Ref<core::HumanoidPuppetBase> _humanoid;  // none for a creature
};

Studio::Studio(const Sitting& sitting) : _sitting(sitting) {
  _camera = engine::SceneObject::New("camera")->Add<engine::Camera>();
  // The camera draws when Render asks for it, not with the frames that Await and Pass step
  // through.
  _camera->SetEnabled(false);
  _camera->SetClear(engine::CameraClear::Color);
  // Alpha 0 wherever nothing is drawn; VisibleBox finds the figure by that.
  _camera->SetBackground({0, 0, 0, 0});
  _camera->Transform()->SetPosition(CameraPlace);
  Ref<engine::Light> light = engine::SceneObject::New("light")->Add<engine::Light>();
  light->Transform()->SetEuler({26, 200, 0});
  light->SetIntensity(0.5f);

  Racks().UseStreamingAssets = true;
  // The racks have to be full before anything is picked from them, and the motion has to be there
  // before Pose looks it up.
  Await([](auto done) { Racks().PerformLoadAll(done); });
  Await([&](auto done) { Racks().DownloadMotion({sitting.Motion}, done); });
  sitting.Puppet == "facial" || sitting.Puppet == "simple" ? MakeHumanoid() : MakeCreature();
  Pose();
}

template <class T>
T Studio::Known(T entry, const std::string& name) {
  if (!entry.Has()) throw std::runtime_error("no preset is called " + name);
  return entry;
}

void Studio::Await(const std::function<void(core::ErrorCallback)>& load) {
  constexpr int mostFrames = 600;
  // Empty until the load has answered, then "" for success or the error. It is shared with the
  // callback, which may still come after this function has given up and left.
  auto answer = std::make_shared<std::optional<std::string>>();
  load({engine::App::Owner(), [answer](const std::string& error) { *answer = error; }});
  for (int i = 0; i < mostFrames && !*answer; i++) engine::App::Step();
  // An optional without a value also differs from "", so a load without an answer after 600 frames
  // throws here too, with the text given as the default.
  if (*answer != "") throw std::runtime_error(answer->value_or("a load never ended"));
}

void Studio::Pass(float seconds) {
  // Rounds to whole frames: 0.99 seconds are 59.4 and become 59 steps. With 0 seconds there is no
  // step at all.
  for (long i = std::lround(seconds * FramesASecond); i > 0; i--) engine::App::Step(1 / FramesASecond);
}

void Studio::MakeHumanoid() {
  using Templates = core::Reference::Templates;
  const bool isEnemy = _sitting.Puppet == "simple", isArmed = _sitting.Held == "weapon";
  // Both point to the same puppet. Later code asks _humanoid whether it has a person before it,
  // and _puppet for what creatures can do as well.
  _puppet = _humanoid =
      engine::Clone(isEnemy ? Templates::SimplePuppet() : Templates::FacialPuppet())->Get<core::HumanoidPuppetBase>();
  _humanoid->SelectCharacter(_sitting.Character, /*isGround=*/false, isArmed);
  // Build follows only when the costume has been loaded. A name that is not on the rack throws out
  // of Await at once.
  Await([&](auto done) {
    _humanoid->SetCostume(Known(Racks().Costume().PickUp(_sitting.Costume), _sitting.Costume), done);
  });
  _humanoid->Build(false);
  _humanoid->InitializationForMotion();
  _humanoid->InitializationForSwingBone();
  _humanoid->Show();
  if (isArmed) _humanoid->ChangeBattleHand();
  if (!isArmed && !_sitting.Held.empty()) HoldProp();
  // Comes after the battle hand and the prop, so that the pose the sitting asks for is the last
  // one set.
  if (!_sitting.Hand.empty()) _humanoid->ChangeLeftHand(Known(Racks().Hand().PickUp(_sitting.Hand), _sitting.Hand), 0);
}

void Studio::MakeCreature() {
  auto source = engine::Resources::Load<engine::SceneObject>("3dCore/Prefab/Puppet/" + _sitting.Puppet + "_puppet");
  // A missing prefab and one without a UniquePuppet both end as null and give the same error.
  Ref<core::UniquePuppet> creature = source ? engine::Clone(source)->Get<core::UniquePuppet>() : nullptr;
  if (!creature) throw std::runtime_error("no creature is called " + _sitting.Puppet);
  creature->SelectCharacter(_sitting.Character);
  // For a creature the costume is the name of its skin.
  Await([&](auto done) { creature->SetSkin(_sitting.Costume, done); });
  creature->Build(false);
  creature->InitializationForMotion();
  creature->Show();
  _puppet = creature;
}

void Studio::HoldProp() {
  Await([this](core::ErrorCallback done) {
    // Keeps done by value, since the prop may come in a later frame. A null prop is answered with
    // an error, which Await then throws from its own loop.
    auto take = [=, this](const Ref<core::PropSet>& prop) {
      if (!prop) return done("no prop is called " + _sitting.Held);
      prop->Transform()->SetParent(_puppet->GetAttachObject(core::IPuppet::AttachJoint::LeftHand)->Transform(), false);
      prop->Build();
      prop->Show();
      done("");
    };
    Racks().Prop().CreateProp(*_puppet, _sitting.Held, {*_puppet, take});
  });
}

// She goes through the motion up to its moment, so that hair and skirt fly as they would in the game.
void Studio::Pose() {
  constexpr float settling = 1;
  const Ref<engine::Clip> clip = Racks().Motion().PickUp(_sitting.Motion);
  if (!clip) throw std::runtime_error("no motion is called " + _sitting.Motion);
  if (_puppet->FootShadow) _puppet->FootShadow->Hide();
  _puppet->Transform()->SetEuler({0, _sitting.Turn, 0});
  // Creatures ignore the gaze. For a person the setting has to be initialised before the camera
  // becomes the target.
  if (_humanoid && !_sitting.Gaze.empty()) {
    _puppet->InitializationForLookAt(Known(Racks().LookAt().PickUpSetting(_sitting.Gaze), _sitting.Gaze)->Name);
    _humanoid->GetLookAt()->ChangeTarget(_camera->Transform(), 0);
  }
  _puppet->PlayOneShotMotion(clip);
  // The motion gets two frames to take hold and is then held for a second, so that what swings can
  // come to rest in the opening pose. With a Time of 0.5 that makes 2 + 60 + 30 frames.
  Pass(2 / FramesASecond);
  _puppet->PauseAnimation();
  Pass(settling);
  _puppet->RestartAnimation();
  Pass(_sitting.Time);
}

// No time passes: all shots of a sitting fit on each other.
void Studio::Express(const Shot& shot) {
  if (!shot.Element.empty()) _puppet->ChangeColor(shot.Element);
  // Without an expression the face stays as the shot before left it, and so does the colour
  // without an element. The order of the shots therefore counts.
  if (shot.Expression.empty()) return;
  auto pick = [](const std::string& name) { return Known(Racks().FacialExpressions().PickUpFaceEntity(name), name); };
  // A copy, so that the blink below does not change the preset on the rack. Expressions are for
  // people: a creature has no _humanoid, so its shots must leave this empty.
  auto face = engine::Rec<core::FacialExpressionsBlendShape::FaceEntity>::New(*pick(shot.Expression));
  // Only the lids come from the calm face; the rest of the expression stays.
  if (shot.IsBlinking) face.Edit().EyeLid = pick("calm")->EyeLid;
  _humanoid->GetFacialExpressionsController()->ChangeFacialExpression(face, 0);
  // Noted before the step that brings the new face in and put back after it, so that the joints
  // end where they were.
  std::vector<JointPose> pose;
  NotePose(_puppet->Transform(), pose);
  engine::App::Step(0);  // hair swings on with every frame, however short
  for (const JointPose& joint : pose) joint.Joint->SetLocalRotation(joint.Rotation);
}

Studio::Frame Studio::FrameOfHead(const Shot& shot) const {
  const Vec3 middle = _humanoid
                          ? _humanoid->GetAttachObject(core::IPuppet::AttachJoint::HeadCenter)->Transform()->Position()
                          : Vec3(0, _sitting.HeadHeight, 0);
  const float roll = _sitting.Roll * engine::DegreesToRadians;
  // Moves the middle along the camera's own upward direction, which the roll tilts. With HeadAt
  // 0.25 and a span of 2 it lies 0.5 below the head, which leaves the head 0.5 from the top, a
  // quarter of the span.
  return {middle + Vec3(std::sin(roll), std::cos(roll), 0) * ((shot.HeadAt - 0.5f) * shot.Span), shot.Span};
}

// A small trial from afar tells how far she reaches.
Studio::Frame Studio::FrameOfWhole(const Shot& shot) {
  constexpr int side = 400;
  constexpr float margin = 0.025f;  // of the span
  const Frame afar{{0, 1, 0}, 3.2f};
  const Box box = VisibleBox(Render(afar, side, side));
  if (box.Width() == 0) throw std::runtime_error("nothing can be seen of " + _sitting.Costume);
  // The height in trial pixels that holds the figure and its margins, with the width converted by
  // the shape of the shot. A box of 95 by 209 in a shot of 300 by 600 needs the larger of 209 and
  // 190, and 209 / 0.95 = 220. The 1.0f keeps the division from dropping fractions.
  const float fitting = std::max<float>(box.Height(), 1.0f * box.Width() * shot.Height / shot.Width) / (1 - 2 * margin);
  // A span asked for is a least size: the 220 pixels are 1.76 metres, so a span of 2 would win
  // with 250.
  const float pixels = std::max(fitting, shot.Span / afar.Span * side);
  // Screen heights count from below, those of the box from above. With Bottom at 360 and 220
  // pixels the middle is 40 + 104.5 = 144.5, so the lower edge is at 34.5, a margin of 5.5 under
  // the feet.
  const engine::Vec2 middle((box.Left + box.Right) / 2.0f, side - box.Bottom + (0.5f - margin) * pixels);
  // Needs the camera just as the trial left it, with its direction, angle and target; another
  // Render in between would give a different place.
  return {_camera->ScreenToWorld(middle, CameraPlace.z), pixels / side * afar.Span};
}

content::Picture Studio::Render(const Frame& frame, int width, int height) {
  const Ref<engine::Transform> place = _camera->Transform();
  place->LookAt(frame.Middle);
  // Added after LookAt has set a new direction, so that the roll does not pile up from one picture
  // to the next.
  place->SetEuler(place->Euler() + Vec3(0, 0, _sitting.Roll));
  // The angle under which the span is seen from the camera's distance to the figure's plane: 3.2
  // metres at 5 give about 35.5 degrees.
  _camera->SetFieldOfView(2 * std::atan(frame.Span / 2 / CameraPlace.z) * engine::RadiansToDegrees);
  // A new size gets an empty entry, which is filled through the reference; later shots of that
  // size reuse the texture.
  Ref<engine::RenderTexture>& target = _targets[{width, height}];
  if (!target) target = engine::RenderTexture::New(width, height);
  _camera->SetTarget(target);
  _camera->Render();
  return target->Read();
}

content::Picture Studio::Take(const Shot& shot) {
  const int larger = shot.Height > 400 ? 2 : 3;  // it is drawn that many times as large
  // Before the frame is chosen, since FrameOfWhole measures the figure as it is then drawn.
  Express(shot);
  const Frame frame = shot.HeadAt > 0 ? FrameOfHead(shot) : FrameOfWhole(shot);
  content::Picture photo = Shrunk(Render(frame, larger * shot.Width, larger * shot.Height), larger, true);
  // Part counts pixels of the finished size, so cutting has to follow shrinking.
  if (shot.Part.Width() > 0) photo = Cropped(photo, shot.Part);
  content::SpreadColors(photo);
  return photo;
}

}  // namespace

void Photograph(const Sitting& sitting, const fs::path& content, const fs::path& folder) {
  // The fixed seed and the manual clock keep chance and real time out of the photos. The engine's
  // own picture can be tiny, because each shot is drawn into a target of its own size.
  engine::App::Start({.Graphics = engine::GraphicsMode::Offscreen,
                      .ManualClock = true,
                      .Seed = 1,
                      .ContentPath = content,
                      .DataPath = content,
                      .Width = 16,
                      .Height = 16});
  if (engine::Device::GraphicsName().empty()) throw std::runtime_error("there is no OpenGL 3.3");
  Studio studio(sitting);
  // Each photo is written before the next is taken, so an error leaves the earlier files in place.
  for (const Shot& shot : sitting.Shots) content::WritePng(folder / (shot.Name + ".png"), studio.Take(shot));
}

}  // namespace pictures
