#pragma once
#include <memory>
#include <optional>

#include "engine/ui/PointerEvent.h"
#include "game/battle/direction/PvPStartLookAtMaster.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/net/records/Kinds.h"
#include "game/puppet/assets/PuppetRenderCamera.h"

class ClientFacialPuppet;
struct PuppetViewerWorld;

// Shows a character in a panel; the template is "Prefab/puppet/puppet_viewer". Five can do so at a time.
class PuppetViewer : public ComponentUiBase, public engine::PointerTarget {
public:
  using ViewKind = PuppetRenderCamera::ViewKind;
  using Shown = std::shared_ptr<ClientFacialPuppet>;

  struct Request {
    CorvaneServer::CharacterKind Character = CorvaneServer::CharacterKind::Iroha;
    std::string CostumeId;
    ViewKind View = ViewKind::Near;
    int Arousal = 0;
    std::string CardId;
  };

  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;
  void OnClose() override { CloseWorld(); }
  void OnRemove() override { CloseWorld(); }
  void OnPointerDown(const engine::PointerEvent*) override { OnPoinerDown(); }

  // For the loads that follow.
  PuppetViewer& SetWithWeapon(bool withWeapon);
  PuppetViewer& SetIsRotate(bool isRotate);
  PuppetViewer& SetDragRotation(bool isRotate);
  // Of the view kind Manual.
  PuppetViewer& SetCameraPosition(const PuppetRenderCamera::CameraPosition& cameraPosition);
  PuppetViewer& SetIsWhiteIn(bool isWhiteIn);
  PuppetViewer& SetLookAtSideKind(PvPPuppetSideKind kind);
  PuppetViewer& SetIsPvP(bool isPvP);

  // Both call back at once when character, costume and arousal are those of the last load, and never when a later load
  // overtakes this one. The character is none when she cannot be made.
  void LoadPuppet(const Request& request, engine::Callback callBack = {});
  void LoadPuppetWithoutMotion(const Request& request, engine::CallbackOf<const Shown&> callback);
  // The next load is not skipped.
  void Clear() { _loaded.reset(); }

  // None until she stands.
  const Shown& Puppet() const { return _staticFacialPuppet; }
  engine::Ref<engine::Transform> WorldTransform() const;
  void SpeakPuppet(const std::string& cueSheetName, const std::string& cueName);
  // Lights or darkens the characters of all viewers.
  void SetPuppetEnabled(bool isEnable);
  // A drag turns her only when it began here.
  void OnPoinerDown() { _isDragRaycast = true; }

private:
  bool HoldsWorld() const;
  void FollowPicture();
  void FitPicture();
  bool IsShowing(const Request& request) const;
  void TakeWorld(ViewKind viewKind);
  void Turn();
  void CloseWorld();

  engine::Ref<engine::TextureImage> _renderImage;
  engine::Ref<engine::Material> _lowGraphicMaterial, _highGraphicMaterial;
  bool _withWeapon = false;
  bool _isRotate = false;
  bool _canDragRotation = false;
  bool _isWhiteIn = true;
  bool _isPvP = false;
  PvPPuppetSideKind _puppetSideKind{};
  float _autoRotationSpeedY = -0.3f;  // degrees a frame
  float _autoRotationStartAngle = 30;
  std::optional<PuppetRenderCamera::CameraPosition> _cameraPosition;

  std::shared_ptr<PuppetViewerWorld> _myWorld;
  int _myTurn = -1;  // of the world, when this viewer last loaded into it
  std::optional<Request> _loaded;
  Shown _staticFacialPuppet;
  bool _isDragRaycast = false;
  engine::SubscriptionSlot _rotation;
  FIELDS_ON(ComponentUiBase, _renderImage, _lowGraphicMaterial, _highGraphicMaterial, _withWeapon, _isRotate,
            _canDragRotation, _isWhiteIn, _isPvP, _puppetSideKind, _autoRotationSpeedY, _autoRotationStartAngle)
};
