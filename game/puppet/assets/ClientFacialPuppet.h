#pragma once
#include <memory>
#include <optional>

#include "engine/fwd.h"
#include "engine/physics/Collider.h"
#include "engine/stream/Subject.h"
#include "game/audio/fwd.h"
#include "game/net/records/Kinds.h"
#include "game/puppet/assets/CardGachaIdleMotionGroup.h"
#include "game/puppet/assets/OutgameMotionGroup.h"
#include "game/puppet/model/base/IPuppet.h"

// How much of her follows a camera; see engine::LookAtSolver.
struct LookAtWeight {
  float Weight = 1;
  float BodyWeight = 0.4f;
  float HeadWeight = 0.7f;
  float EyesWeight = 0.2f;
  float ClampWeight = 0.7f;
  float ClampWeightHead = 0.7f;
  float ClampWeightEyes = 0.7f;
  float ClampSmoothing = 1;
  FIELDS(Weight, BodyWeight, HeadWeight, EyesWeight, ClampWeight, ClampWeightHead, ClampWeightEyes, ClampSmoothing)
};

// A character as screens outside of battles drive her. The puppet service makes it; its owner calls Initialization and
// at last Close. Her puppet may go earlier, with a change of windows: from then on nothing has any effect.
class ClientFacialPuppet : public std::enable_shared_from_this<ClientFacialPuppet> {
public:
  static constexpr const char* DefaultCameraName = "room_character_camera";

  const CorvaneServer::CharacterKind CharacterKind;
  const int ArousalCount;
  const engine::Ref<FacialPuppet> Puppet;
  // Her own copies; absent when the tables have none.
  engine::Rec<OutgameMotionGroup> OutGameMotion;
  engine::Rec<CardGachaIdleMotionGroup> CardGachaIdleMotion;

  ClientFacialPuppet(CorvaneServer::CharacterKind kind, const engine::Ref<FacialPuppet>& puppet, int arousal,
                     const std::string& cardId);
  ClientFacialPuppet(const ClientFacialPuppet&) = delete;
  ~ClientFacialPuppet();

  // She blinks and can be tapped from here on.
  void Initialization();
  void Show();
  void Hide();
  void Close();

  // One whose costume could not be loaded is delivered with nothing but her bones.
  bool IsDressed() const;

  // None or empty when the puppet is gone.
  engine::Ref<engine::SceneObject> SceneObject() const;
  engine::Ref<engine::Transform> Transform() const;
  std::string PresetName() const;
  std::string CostumeName() const;
  CollisionController* Collision() const;
  engine::Ref<engine::LookAtSolver> LookAt() const;
  engine::Ref<engine::Transform> JointRoot() const;
  engine::Ref<engine::Transform> Hip() const;

  // Under the parent; where she stood so far becomes her local placement. The layer of puppets is for those with a
  // camera and a light of their own: those on a stage take 0.
  void StandOn(const engine::Ref<engine::Transform>& parent, int layer);

  // Motions. One that has not been downloaded is not played, and its callback never comes.
  bool CanPlayMotion(const std::string& key) const;
  void PlayIdle(const engine::Ref<engine::Clip>& clip);
  void PlayIdle(const std::string& key);
  void PlayOneShotMotion(const std::string& key, engine::Callback callback = {}, bool isCrossFade = false);
  void PlaySequentialMotion(const std::string& key);
  // Lets a sequence leave its looping step.
  void SequentialLoopNext();
  void PlayStandingIdle() { PlayIdle(OutGameMotion->StandingIdle); }
  void PlayWeaponIdle() { PlayIdle(OutGameMotion->WeaponIdle); }
  void PlayGachaFalling() { PlayOneShotMotion(OutGameMotion->GachaFalling); }
  void PlayGachaLanding() { PlayOneShotMotion(OutGameMotion->GachaLanding); }
  void PlayGachaResult() { PlayOneShotMotion(OutGameMotion->GachaResult); }
  void PlayGachaResultIdle() { PlayOneShotMotion(OutGameMotion->GachaResultIdle); }
  void PlayCardGachaIdle();

  // Face and voice
  void SetBlinkSettings();
  void StartBlink();
  void StopBlink();
  void ChangeFacialExpression(const std::string& facialAssetName);
  void PlayFacialMotion(const std::string& facialMotionAssetName);
  // Moves her mouth at the pace of that preset.
  void SpeakFacial(const std::string& dataEntity);
  // Calls back when the voice has ended or cannot be loaded, but not when another has taken its place.
  void Speak(const std::string& cueSheetName, const std::string& cueName, engine::Callback callback = {});
  // Speaks, then lets a sequence leave its looping step. Tells once, also when she goes meanwhile.
  engine::Stream<> SpeakThrough(const std::string& cueSheetName, const std::string& cueName);
  // Takes back all that a script may have done to her face and hands, and looks at the camera.
  void ResetFace(const LookAtWeight& weight = {}, const std::string& cameraName = DefaultCameraName);
  void Fight(bool isFight);
  // In place of the last; 0 shows none.
  void PlayArousalEffect(int awakeLevel);

  // Eyes
  void LookAtCamera(const std::string& cameraName = DefaultCameraName, const LookAtWeight& weight = {});
  // At what she looks at already, if there is no target.
  void LookAtTarget(const engine::Ref<engine::Transform>& target, const LookAtWeight& weight = {});
  void SetDefaultEyeLookAt();
  void LookAtEyeOnly(const engine::Ref<engine::Transform>& target);
  // At once, to a target of the look-at rack. False when it has none of that name.
  bool LookInDirection(const std::string& direction);

  // As the FacialPuppetLocator has it for that motion: all three, or one of them.
  void SetFacialPuppetBasedOnMotion(const std::string& motion);
  void SetLocationBasedOnMotion(const std::string& motion);
  void SetExpressionBasedOnMotion(const std::string& motion);
  void SetDefaultLookAtBasedOnMotion(const std::string& motion);

  void EquipProp(const std::string& propName, IPuppet::AttachJoint joint);
  void EquipPropOnLeftHand(const std::string& propName) { EquipProp(propName, IPuppet::AttachJoint::LeftHand); }
  void EquipPropOnRightHand(const std::string& propName) { EquipProp(propName, IPuppet::AttachJoint::RightHand); }
  void RemoveProps();
  void InitializationForFootShadow();
  void SetFootShadow(bool show, bool boundsOffsetMode);

  // Taps on her, as that camera sees them, while no popup is open. Collision().OrderWith tells the part.
  void SetRayCastCamera(const engine::Ref<engine::Camera>& camera) { _rayCastCamera = camera; }
  engine::Stream<engine::Hit> OnClickPuppetAsObservable() const { return _onClickPuppetSubject; }

private:
  // None while she is unbuilt. A new costume brings a new one.
  engine::Ref<FacialExpressionsController> Facial() const;
  void CheckClick();
  void StartVoice(const std::string& cueSheetName, const std::string& cueName, engine::Callback callback);
  void StopVoice();
  void ShowArousalEffect(const std::string& effectName);
  void ReturnArousalEffect();
  void TakeProp(const engine::Ref<PropSet>& prop, IPuppet::AttachJoint joint);

  engine::Subject<engine::Hit> _onClickPuppetSubject;
  engine::Ref<engine::Camera> _rayCastCamera;
  engine::SubscriptionSlot _clickDisposable, _removalDisposable, _speakDisposable, _voiceLoadingDisposable,
      _arousalDisposable;
  engine::Ref<ISoundPlayer> _voicePlayer;  // only while it plays hers
  engine::Ref<engine::Particles> _arousalParticle;
  std::vector<engine::Ref<PropSet>> _propSets;
};
