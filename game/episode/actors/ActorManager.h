#pragma once
#include "game/episode/managers/EpisodeManager.h"
#include "game/puppet/model/base/IPuppet.h"

namespace Corvane::EpisodeEngine {

// The 3D characters, creatures and props of an episode, by the script's ids. What an id that names nobody is asked to
// do, or a kind of puppet that lacks the part for it, is not done.
class ActorManager : public EpisodeManager {
public:
  enum class HandKind { Both, Right, Left };
  using AttachJoint = IPuppet::AttachJoint;
  using Id = const std::string&;
  using Ids = const std::vector<std::string>&;
  // Gives one value, which is none when the puppet cannot be made.
  using Creation = engine::Stream<engine::Ref<IPuppet>>;

  struct Actor {
    std::string Id;
    engine::Ref<IPuppet> PuppetScript;
    engine::Ref<IHumanoidPuppet> HumanoidPuppetScript;  // none for creatures
    std::vector<std::string> AttachObjectList;          // ids of props
  };

  static constexpr float HandSeconds = 0.1f;

  void OnCreate() override;
  bool OutlivesSections() const override { return true; }

  const engine::Ref<engine::SceneObject>& ActorLayerObject() const { return _actorLayerObject; }
  const std::vector<Actor>& ActorList() const { return _actorList; }
  bool Exsists(Id id) { return GetActor(id); }
  // Ids may repeat: the first. For use at once.
  Actor* GetActor(Id id);

  Creation CreateActor(Id id, const std::string& actorId, const std::string& costume, bool weapon);
  Creation CreateBurstPuppet(Id id, const std::string& actorId, const std::string& costume, bool weapon, bool isZombie);
  Creation CreateSimplePuppet(Id id, const std::string& presetName, const std::string& costumeName,
                              const std::string& elementName);
  Creation CreateUniquePuppet(Id id, const std::string& unifiedName, const std::string& puppetKindName,
                              const std::string& costumeId, const std::string& elementName);
  Creation CreateOmnis(Id id, const std::string& costume);
  Creation CreateAwabi(Id id, const std::string& costume);

  // With the props that she holds.
  void ShowActor(Id id);
  void HideActor(Id id);
  void RemoveActor(Id id);

  // Only what has been downloaded plays.
  void PlayIdleMotion(Id id, const std::string& motionName);
  void PlayMotion(Id id, const std::string& motionName);
  void PlaySequentialMotion(Id id, const std::string& sequentialMotionName);
  void SequentialLoopNext(Id id);
  void PauseAnimation(Id id);
  void RestartAnimation(Id id);

  void StartSpeak(Id id);
  void EndSpeak(Id id);
  void StartBlink(Ids ids);
  void EndBlink(Ids ids);
  void StartBlush(Ids ids);
  void EndBlush(Ids ids);
  void StartComic(Ids ids, int index);
  void EndComic(Ids ids);
  void StartQuakeHighlight(Ids ids);
  void EndQuakeHighlight(Ids ids);
  void StartQuakeIris(Ids ids);
  void EndQuakeIris(Ids ids);
  void StartLifelessEye(Ids ids);
  void EndLifelessEye(Ids ids);
  void StartPaleness(Ids ids);
  void EndPaleness(Ids ids);
  void StartTears(Ids ids);
  void EndTears(Ids ids);
  void StartFightMode(Ids ids);
  void EndFightMode(Ids ids);
  void FacialExpression(Ids ids, const std::string& expressionName);
  void OmnisChangeEye(Id id, int index);
  void Look(Id id, const std::string& lookAtKind, const std::string& lookAtDirection, float seconds);

  void ChangeHand(Ids ids, const std::string& hand, HandKind kind);
  void EquipWeapon(Ids ids);
  void EquipPhone(Ids ids);
  void RemoveWeapon(Ids ids);
  // All of them for an empty name.
  void BodyPartsVisible(Id id, const std::string& partsName, bool isVisible);
  void HairPartsVisible(Id id, const std::string& partsName, bool isVisible);
  // Calls back once for each id, with an empty text after a success.
  void Metamorphosis(Ids ids, const std::string& costume, engine::CallbackOf<const std::string&> callback);

  void DownloadProp(const std::string& propName);
  // Gives one value, also to who listens late: none for an unknown name or an id that is in use.
  engine::Stream<engine::Ref<PropSet>> CreateProp(const std::string& propName, Id id);
  engine::Ref<PropSet> GetProp(Id id) const;
  void RemoveProp(Id id);
  void HideProp(Id id);
  void ShowProp(Id id);
  void AttachProp2Actor(Id propId, Id actorId, AttachJoint attachJoint);

protected:
  void OnClear() override;

private:
  template <class Request>
  Creation Create(Id id, const std::string& idleMotion, Request request);
  void Enter(Id id, const engine::Ref<IPuppet>& puppet, const std::string& idleMotion);
  void TakeLayer(engine::Component& thing);
  void Adopt(engine::Component& thing);
  engine::Ref<IPuppet> PuppetOf(Id id);
  std::vector<engine::Ref<IHumanoidPuppet>> Humanoids(Ids ids);
  std::vector<engine::Ref<FacialSet>> Faces(Ids ids);
  std::vector<engine::Ref<FacialExpressionsController>> Expressions(Ids ids);

  engine::Ref<engine::SceneObject> _actorLayerObject;
  std::vector<Actor> _actorList;
  std::map<std::string, engine::Ref<PropSet>> _propDict;
  FIELDS_ON(EpisodeManager, _actorLayerObject)
};
ENUM_NAMES(ActorManager::HandKind, Both, Right, Left)

}  // namespace Corvane::EpisodeEngine
