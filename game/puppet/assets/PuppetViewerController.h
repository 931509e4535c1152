#pragma once
#include <array>

#include "game/battle/direction/PvPStartLookAtMaster.h"
#include "game/core/define/Puppet.h"
#include "game/framework/component/ControllerBase.h"
#include "game/puppet/assets/PuppetOptions.h"
#include "game/puppet/assets/PuppetRenderCamera.h"
#include "game/puppet/assets/PuppetViewerWorld.h"

// Owns the worlds of the viewers, their pictures and their one light, and puts characters into them.
class PuppetViewerController : public ControllerBase {
public:
  using World = std::shared_ptr<PuppetViewerWorld>;

  static constexpr const char* WorldRootName = "puppet_render_worlds";
  static constexpr const char* LightName = "puppet_view_light";

  struct Request {
    int WorldId = 0;
    engine::Ref<engine::TextureImage> RawImage;  // gets the picture
    PuppetRenderCamera::ViewKind ViewKind = PuppetRenderCamera::ViewKind::Near;
    ClientFacialPuppetOptions Puppet;
    bool IsPvP = false;  // she looks where she does at the start of an arena battle
    PvPPuppetSideKind SideKind{};
  };

  void OnShow() override;
  void OnClose() override { Unload(); }

  // They go round: the sixth viewer shares the world of the first.
  int GenerateWorldId();
  // The same for an id as long as the controller lives; empty before its first load and after Unload.
  const World& GetWorld(int worldId);
  // In place of the world's character. It calls back once she stands, or cannot be made; never when a later load or a
  // closing has overtaken it.
  void LoadPuppet(const Request& request, engine::Callback callback);
  // Lights or darkens the characters of all worlds.
  void SetPuppetEnabled(bool isEnable);
  void Unload();
  // After the picture has got another size.
  void FitPicture(PuppetViewerWorld& world, const engine::Ref<engine::TextureImage>& rawImage);
  // How many it covers of the screen's.
  static engine::Vec2 PixelsOf(const engine::TextureImage& rawImage);

private:
  struct Picture {
    engine::Ref<engine::TextureImage> Image;
    engine::Ref<engine::RenderTexture> Texture;
  };

  void SetUpPlace(PuppetViewerWorld& world);
  void SetUpCamera(PuppetViewerWorld& world, const Request& request);
  engine::Ref<engine::RenderTexture> CreateRenderTexture(const engine::Ref<engine::TextureImage>& rawImage);
  void PlacePuppet(PuppetViewerWorld& world, const Request& request, engine::Callback callback);
  static void SetBattleHandMotion(ClientFacialPuppet& puppet, bool withWeapon);
  static void SetLookAtDirection(ClientFacialPuppet& puppet, PvPPuppetSideKind sideKind);

  engine::Ref<engine::Transform> _worldRoot;
  std::array<World, Define::Puppet::PuppetViewerLimitCount> _worlds;
  engine::Ref<engine::Light> _light;
  int _currentWorldId = -1;
  std::vector<Picture> _renderTextureList;
  FIELDS_ON(ControllerBase)
};
