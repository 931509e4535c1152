/*
 * Keeps a few places far apart in the scene, each with one character and a camera whose picture
 * goes to an image of the user interface. A load raises the turn of its world, removes the
 * character there, completes place and camera, and then waits for the new character, who is put in
 * only while that turn is still current. Closing a world raises the turn as well, so this one
 * number tells late answers apart. The light is shared by the worlds, and the list of pictures
 * lets Unload find the textures it has to destroy.
 */
#include "game/puppet/assets/PuppetViewerController.h"

#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/TextureImage.h"
#include "game/core/define/Ui.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/puppet/assets/ClientFacialPuppet.h"
#include "game/puppet/assets/MotionFactory.h"
#include "game/puppet/assets/PuppetManager.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"
#include "game/stage/CameraManager.h"
#include "game/stage/LightManager.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(PuppetViewerController);

void PuppetViewerController::OnShow() {
  for (const World& world : _worlds) {
    if (world) world->Show();
  }
}

// The count starts at -1, so with five worlds the ids are 0, 1, 2, 3, 4 and then 0 again.
int PuppetViewerController::GenerateWorldId() {
  return _currentWorldId = (_currentWorldId + 1) % Define::Puppet::PuppetViewerLimitCount;
}

const PuppetViewerController::World& PuppetViewerController::GetWorld(int worldId) {
  // Ids past the end wrap round too: with five worlds, 5 means world 0.
  size_t id = static_cast<size_t>(worldId) % _worlds.size();
  if (!_worlds[id]) _worlds[id] = std::make_shared<PuppetViewerWorld>(PuppetViewerWorld{static_cast<int>(id)});
  return _worlds[id];
}

void PuppetViewerController::LoadPuppet(const Request& request, engine::Callback callback) {
  // A copy of the pointer, not a reference to the slot: the callbacks below hold it while the
  // character is being made.
  World world = GetWorld(request.WorldId);
  // Raised before anything else, so that an answer to an earlier load is already out of date.
  int turn = ++world->Turn;
  if (!_light) _light = Common::Light().GetLight(LightName);
  world->ReleasePuppet();
  SetUpPlace(*world);
  SetUpCamera(*world, request);
  engine::Callback finish(*this, [=] {
    if (world->Turn == turn) callback();
  });
  auto take = [=, this](const std::shared_ptr<ClientFacialPuppet>& puppet) {
    if (!puppet) return finish();
    // The late character was never handed to the world, so ReleasePuppet would not find her and
    // she is closed here.
    if (world->Turn != turn || !world->World) {
      puppet->Hide();
      return puppet->Close();
    }
    world->TargetPuppet = puppet;
    PlacePuppet(*world, request, finish);
  };
  Common::Puppet().CreateClientFacialPuppet(request.Puppet).Subscribe(*this, take);
}

void PuppetViewerController::SetUpPlace(PuppetViewerWorld& world) {
  constexpr float distance = 200;  // between two worlds: no camera sees that far
  // Closing a world leaves its place standing, so one is built only for the first load and after
  // Unload.
  if (world.World) return;
  if (!_worldRoot) _worldRoot = engine::SceneObject::New(WorldRootName)->Transform();
  std::string id = std::to_string(world.WorldId);
  world.World = engine::SceneObject::New("puppet_world_" + id, _worldRoot)->Transform();
  // World 0 stands at x = 200 and world 4 at x = 1000.
  world.World->SetPosition({distance * static_cast<float>(world.WorldId + 1), 0, 0});
  world.PuppetRotationRoot = engine::SceneObject::New("puppet_rotation_root_" + id, world.World)->Transform();
}

void PuppetViewerController::SetUpCamera(PuppetViewerWorld& world, const Request& request) {
  // Close destroys the camera but not the place, so the camera is checked for separately.
  if (!world.RenderCamera) {
    auto camera = Common::Camera().GetCamera("puppet_render_camera_" + std::to_string(world.WorldId));
    world.RenderCamera = camera->SceneObject()->Get<PuppetRenderCamera>();
    camera->Transform()->SetParent(world.World, false);
  }
  world.RenderCamera->Initialization();
  if (_light) _light->ShineAloneFor(world.RenderCamera->Camera());  // that of the stage behind is on this layer too
  world.RenderCamera->SetViewKind(request.ViewKind);
  FitPicture(world, request.RawImage);
}

void PuppetViewerController::FitPicture(PuppetViewerWorld& world, const engine::Ref<engine::TextureImage>& rawImage) {
  world.RenderCamera->ApplyRenderTexture(CreateRenderTexture(rawImage));
}

engine::Vec2 PuppetViewerController::PixelsOf(const engine::TextureImage& rawImage) {
  // With a height of 640 units this is 1080 / 640 = 1.6875 pixels a unit.
  constexpr float sharpest = 1080 / Define::Ui::CorvaneHeight;  // larger windows stretch it
  auto canvas = rawImage.SceneObject()->GetAbove<engine::Canvas>();
  float pixelsOfUnit = canvas ? std::min(canvas->Scale(), sharpest) : 1;
  return rawImage.RectTransform()->Rect().Size() * (pixelsOfUnit * MagnificationOf(rawImage));
}

engine::Ref<engine::RenderTexture> PuppetViewerController::CreateRenderTexture(
    const engine::Ref<engine::TextureImage>& rawImage) {
  constexpr int depthBits = 24, samples = 2;
  // An image has one entry at most; entries whose image is gone are dropped on the same occasion.
  std::erase_if(_renderTextureList,
                [&](const Picture& picture) { return !picture.Image || picture.Image == rawImage; });
  auto quality = Common::Data().CurrentQuality.Value();
  if (!rawImage || !quality) return {};
  engine::Vec2 size = PixelsOf(*rawImage) * quality->EffectQualitySetting.PuppetViewerQuality;
  // A picture without any size still gets a texture of one pixel by one.
  auto texture = engine::RenderTexture::New(std::max(1, engine::ToInt(size.x)), std::max(1, engine::ToInt(size.y)),
                                            depthBits, samples);
  rawImage->SetTexture(texture);
  rawImage->SetEnabled(true);
  _renderTextureList.push_back({rawImage, texture});
  return texture;
}

void PuppetViewerController::PlacePuppet(PuppetViewerWorld& world, const Request& request, engine::Callback callback) {
  ClientFacialPuppet& puppet = *world.TargetPuppet;
  bool withWeapon = request.Puppet.Equip;
  puppet.Initialization();
  puppet.StandOn(world.PuppetRotationRoot, Define::Puppet::PuppetLayer);
  SetBattleHandMotion(puppet, withWeapon);
  if (request.IsPvP) SetLookAtDirection(puppet, request.SideKind);

  // A costume with battle motions of its own holds the weapon as it does there.
  auto battle = Common::Master().Motion->GetBattleMotion(request.Puppet.CostumeId);
  bool takesBattleIdle = withWeapon && battle.Has();
  // Has to come before the motion is set below, which reads WeaponIdle.
  if (takesBattleIdle) puppet.OutGameMotion.Edit().WeaponIdle = battle->Idle;
  puppet.SetFacialPuppetBasedOnMotion(withWeapon ? puppet.OutGameMotion->WeaponIdle
                                                 : puppet.OutGameMotion->StandingIdle);
  if (!takesBattleIdle) return callback();
  // The text of the answer is ignored, so the load counts as finished whatever the download
  // reports.
  Common::Puppet().DownloadMotion(battle->Idle, {*this, [callback](const std::string&) { callback(); }});
}

void PuppetViewerController::SetBattleHandMotion(ClientFacialPuppet& puppet, bool withWeapon) {
  withWeapon ? puppet.Puppet->ChangeBattleHand() : puppet.Puppet->ChangeHand("Default", 0, {});
}

void PuppetViewerController::SetLookAtDirection(ClientFacialPuppet& puppet, PvPPuppetSideKind sideKind) {
  auto settings = Common::Master().PvPStartLookAtMaster();
  if (!settings || !settings->GetUseLookAtDirection(puppet.CharacterKind)) return;
  puppet.LookInDirection(settings->GetLookAtDirection(puppet.CharacterKind, sideKind));
}

void PuppetViewerController::SetPuppetEnabled(bool isEnable) {
  // This may be called before the first load, when the light has not been fetched yet.
  if (!_light) _light = Common::Light().GetLight(LightName);
  if (_light) _light->SetIntensity(isEnable ? Define::Puppet::DefaultLightIntensity : 0);
}

void PuppetViewerController::Unload() {
  for (const Picture& picture : std::exchange(_renderTextureList, {})) {
    if (picture.Image) picture.Image->SetEnabled(false);
    engine::Destroy(picture.Texture);
  }
  if (std::exchange(_light, nullptr)) Common::Light().DeleteLight(LightName);
  for (const World& world : _worlds) {
    if (!world) continue;
    // Raises the turn, so characters still being made are closed on arrival instead of being
    // placed.
    world->Close();
    // The world objects stay in their slots, so pointers to them keep their meaning. Only the
    // transforms are forgotten, since their scene objects hang below the root destroyed next; an
    // empty World makes SetUpPlace build anew.
    world->World = world->PuppetRotationRoot = nullptr;
  }
  if (auto root = std::exchange(_worldRoot, nullptr)) engine::Destroy(root->SceneObject());
}
