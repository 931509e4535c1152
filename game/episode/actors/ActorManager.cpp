/*
 * Keeps the puppets and props of an episode under the script's ids and carries out what is asked
 * of them. A Create call fetches the idle clip, requests the puppet and enters it in _actorList;
 * from then on the other methods find it by id. Humanoids, Faces and Expressions narrow a list of
 * ids to the parts that exist, so their callers loop without null checks. Props live in _propDict,
 * and an actor refers to hers by id. Play methods only pick up clips, so a download has to come
 * first.
 */
#include "game/episode/actors/ActorManager.h"

#include "game/core/SceneObjectExtension.h"
#include "game/data/MasterManager.h"
#include "game/framework/Common.h"
#include "game/puppet/assets/CostumeRack.h"
#include "game/puppet/assets/Dresser.h"
#include "game/puppet/assets/FacialExpressionsRack.h"
#include "game/puppet/assets/LookAtRack.h"
#include "game/puppet/assets/MotionFactory.h"
#include "game/puppet/assets/MotionRack.h"
#include "game/puppet/assets/PropRack.h"
#include "game/puppet/assets/PuppetManager.h"
#include "game/puppet/assets/Reference.h"
#include "game/puppet/model/body/LookAtController.h"
#include "game/puppet/model/creature/MascotPuppet.h"
#include "game/puppet/model/creature/UniquePuppet.h"
#include "game/puppet/model/expression/FacialExpressionsController.h"
#include "game/puppet/model/face/FacialSet.h"
#include "game/puppet/model/humanoid/BurstPuppet.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"
#include "game/puppet/model/humanoid/SimplePuppet.h"
#include "game/puppet/model/parts/PropSet.h"

namespace Corvane::EpisodeEngine {
namespace {

// Used in both directions, so that paleness comes and goes at the same pace.
constexpr float PalenessSeconds = 0.2f;

// The record is dereferenced at once, so the name must have a battle motion in the master data.
std::string BattleIdleOf(const std::string& name) { return Common::Master().Motion->GetBattleMotion(name)->Idle; }

}  // namespace

REGISTER(ActorManager);

void ActorManager::OnCreate() { Common::Puppet().Initialization(); }

// Each container is swapped for an empty one before its objects are destroyed, so lookups made
// meanwhile find nothing. The null checks pass over objects that are already gone.
void ActorManager::OnClear() {
  for (const auto& [id, prop] : std::exchange(_propDict, {})) {
    if (prop) engine::Destroy(prop->SceneObject());
  }
  for (const Actor& actor : std::exchange(_actorList, {})) {
    if (actor.PuppetScript) engine::Destroy(actor.PuppetScript->SceneObject());
  }
}

// Searches from the front, so with a repeated id the earliest entry wins. The pointer goes into
// the vector: a later Enter or RemoveActor can make it dangle.
ActorManager::Actor* ActorManager::GetActor(Id id) {
  auto found = std::ranges::find(_actorList, id, &Actor::Id);
  // An entry whose puppet no longer exists counts as missing, so callers may use PuppetScript
  // without a check of their own.
  return found != _actorList.end() && found->PuppetScript ? &*found : nullptr;
}

engine::Ref<IPuppet> ActorManager::PuppetOf(Id id) {
  Actor* actor = GetActor(id);
  return actor ? actor->PuppetScript : nullptr;
}

// Skips unknown ids and creatures, so the result may be shorter than ids and positions do not
// correspond. An id given twice yields its puppet twice.
std::vector<engine::Ref<IHumanoidPuppet>> ActorManager::Humanoids(Ids ids) {
  std::vector<engine::Ref<IHumanoidPuppet>> puppets;
  for (Id id : ids) {
    if (Actor* actor = GetActor(id); actor && actor->HumanoidPuppetScript)
      puppets.push_back(actor->HumanoidPuppetScript);
  }
  return puppets;
}

std::vector<engine::Ref<FacialSet>> ActorManager::Faces(Ids ids) {
  std::vector<engine::Ref<FacialSet>> faces;
  for (const auto& puppet : Humanoids(ids)) {
    if (auto face = puppet->GetFacialSet()) faces.push_back(face);
  }
  return faces;
}

// Built on Humanoids like Faces, and likewise leaves out puppets that lack the part. Blinking,
// speaking and eye effects go through this controller, blush, paleness and tears through the
// facial set.
std::vector<engine::Ref<FacialExpressionsController>> ActorManager::Expressions(Ids ids) {
  std::vector<engine::Ref<FacialExpressionsController>> controllers;
  for (const auto& puppet : Humanoids(ids)) {
    if (auto controller = puppet->GetFacialExpressionsController()) controllers.push_back(controller);
  }
  return controllers;
}

// Coming and going

template <class Request>
ActorManager::Creation ActorManager::Create(Id id, const std::string& idleMotion, Request request) {
  // The copies captured below must share one state with this object, since the value is set on a
  // copy while the stream is taken from the original.
  engine::ResultSubject<engine::Ref<IPuppet>> result;
  // Captures by value: id and idleMotion are references to the caller's strings, which may be gone
  // when the download ends. The error text is ignored, so a missing clip costs the idle motion but
  // not the puppet.
  auto create = [=, this](const std::string&) {
    request().Subscribe(*this, [=, this](const auto& puppet) mutable {
      // The actor is entered before the value is set, so whoever receives the puppet can already
      // address it by id. A failed creation enters nothing and passes the empty reference on.
      if (puppet) Enter(id, puppet, idleMotion);
      result.Set(puppet);
    });
  };
  Common::Puppet().DownloadMotion(idleMotion, {*this, create});
  return result.AsStream();
}

void ActorManager::Enter(Id id, const engine::Ref<IPuppet>& puppet, const std::string& idleMotion) {
  Adopt(*puppet);
  puppet->SceneObject()->SetName(id);
  // Null if the clip could not be fetched; the puppet then enters without an idle motion.
  if (auto idle = Reference::Dresser().Motion().PickUp(idleMotion)) puppet->PlayIdle(idle);
  auto humanoid = engine::As<IHumanoidPuppet>(puppet);
  // Creatures fail the cast and are stored with an empty humanoid reference, which Humanoids later
  // filters by.
  if (humanoid && humanoid->GetLookAt())
    humanoid->GetLookAt()->Initialization(Reference::Dresser().LookAt().PickUpDefault());
  // Added without a check for the id. If "a" is entered twice, commands reach the first, and the
  // second becomes reachable once RemoveActor has taken the first away.
  _actorList.push_back({id, puppet, humanoid, {}});
}

// Puts a puppet or prop under the layer object, which therefore has to be set before anything is
// created.
void ActorManager::Adopt(engine::Component& thing) {
  thing.Transform()->SetParent(_actorLayerObject->Transform(), false);
  TakeLayer(thing);
}

// Separate from Adopt because objects added to a puppet later, such as a weapon or a new costume,
// need the layer again but not the parent.
void ActorManager::TakeLayer(engine::Component& thing) {
  SceneObjectExtension::SetLayer(thing.SceneObject(), _actorLayerObject->Layer());
}

ActorManager::Creation ActorManager::CreateActor(Id id, const std::string& actorId, const std::string& costume,
                                                 bool weapon) {
  // The request is a lambda, so the puppet is not asked for until Create has its idle clip.
  return Create(id, PuppetManager::HumanEpisodeIdleMotion, [=] {
    return Common::Puppet().CreateHumanoidPuppet<FacialPuppet>(
        {.Preset = actorId, .Costume = costume, .Equip = weapon});
  });
}

ActorManager::Creation ActorManager::CreateBurstPuppet(Id id, const std::string& actorId, const std::string& costume,
                                                       bool weapon, bool isZombie) {
  return Create(id, PuppetManager::HumanEpisodeIdleMotion, [=] {
    return Common::Puppet().CreateHumanoidPuppet<BurstPuppet>(
        {.Preset = actorId, .Costume = costume, .Equip = weapon, .IsZombie = isZombie});
  });
}

ActorManager::Creation ActorManager::CreateSimplePuppet(Id id, const std::string& presetName,
                                                        const std::string& costumeName,
                                                        const std::string& elementName) {
  // The idle name is looked up right here, before any download starts. Puppets made this way are
  // marked as enemies without the caller's say.
  return Create(id, BattleIdleOf(presetName), [=] {
    return Common::Puppet().CreateHumanoidPuppet<SimplePuppet>(
        {.Preset = presetName, .Costume = costumeName, .IsEnemy = true, .Element = elementName});
  });
}

ActorManager::Creation ActorManager::CreateUniquePuppet(Id id, const std::string& unifiedName,
                                                        const std::string& puppetKindName, const std::string& costumeId,
                                                        const std::string& elementName) {
  return Create(id, BattleIdleOf(unifiedName), [=] {
    return Common::Puppet().CreateUniquePuppet({.Type = puppetKindName, .Costume = costumeId, .Element = elementName});
  });
}

ActorManager::Creation ActorManager::CreateOmnis(Id id, const std::string& costume) {
  return Create(id, PuppetManager::OmnisIdleMotion, [=] { return Common::Puppet().CreateOmnisPuppet(costume); });
}

ActorManager::Creation ActorManager::CreateAwabi(Id id, const std::string& costume) {
  return Create(id, PuppetManager::AwabiIdleMotion, [=] { return Common::Puppet().CreateAwabiPuppet(costume); });
}

void ActorManager::ShowActor(Id id) {
  Actor* actor = GetActor(id);
  if (!actor) return;
  actor->PuppetScript->Show();
  // Ids whose prop has been removed in the meantime are still in the list; ShowProp ignores them.
  for (Id prop : actor->AttachObjectList) ShowProp(prop);
}

void ActorManager::HideActor(Id id) {
  Actor* actor = GetActor(id);
  if (!actor) return;
  actor->PuppetScript->Hide();
  for (Id prop : actor->AttachObjectList) HideProp(prop);
}

void ActorManager::RemoveActor(Id id) {
  Actor* actor = GetActor(id);
  if (!actor) return;
  // Props go first because their ids are stored in the entry that is erased below.
  for (Id prop : actor->AttachObjectList) RemoveProp(prop);
  engine::Destroy(actor->PuppetScript->SceneObject());
  // Turns the pointer back into an iterator: for the third entry the difference is 2. This has to
  // stay last, since actor is not valid after it.
  _actorList.erase(_actorList.begin() + (actor - _actorList.data()));
}

// Motions

void ActorManager::PlayIdleMotion(Id id, const std::string& motionName) {
  auto clip = Reference::Dresser().Motion().PickUp(motionName);
  if (auto puppet = PuppetOf(id); puppet && clip) puppet->PlayIdle(clip);
}

void ActorManager::PlayMotion(Id id, const std::string& motionName) {
  constexpr float fadeSeconds = 0.3f;
  auto clip = Reference::Dresser().Motion().PickUp(motionName);
  // Needs both the actor and a clip that was picked up; if either is missing the current motion
  // goes on.
  if (auto puppet = PuppetOf(id); puppet && clip) {
    puppet->PlayOneShotMotion(clip, {}, false, IPuppet::AnimationWrapMode::Default, 0, fadeSeconds);
  }
}

void ActorManager::PlaySequentialMotion(Id id, const std::string& sequentialMotionName) {
  MotionRack::Steps steps = Reference::Dresser().Motion().GetSequentialMotion(sequentialMotionName);
  // An unknown sequence is expected to show as an empty list of steps, and the puppet is then left
  // as it is.
  if (auto puppet = PuppetOf(id); puppet && !steps.empty()) puppet->PlaySequentialMotion(steps);
}

void ActorManager::SequentialLoopNext(Id id) {
  if (auto puppet = PuppetOf(id)) puppet->SequentialLoopNext();
}

void ActorManager::PauseAnimation(Id id) {
  if (auto puppet = PuppetOf(id)) puppet->PauseAnimation();
}

void ActorManager::RestartAnimation(Id id) {
  if (auto puppet = PuppetOf(id)) puppet->RestartAnimation();
}

// Faces

void ActorManager::StartSpeak(Id id) {
  // The single id is wrapped in a list to reuse the filter, so this loop runs once at most.
  for (const auto& face : Expressions({id})) {
    auto speak = Reference::Dresser().FacialExpressions().PickUpSpeakEntity(Define::Puppet::DefaultFacialEntityName);
    // Settings go in before Speak starts. Without an entry the controller keeps the timing it has.
    if (speak.Has()) face->SetSpeakSetting(speak->Time);
    face->Speak();
  }
}

void ActorManager::EndSpeak(Id id) {
  for (const auto& face : Expressions({id})) face->StopSpeak();
}

void ActorManager::StartBlink(Ids ids) {
  // Looked up once for the whole list, since the default entry does not depend on the actor.
  auto blink = Reference::Dresser().FacialExpressions().PickUpBlinkEntity(Define::Puppet::DefaultFacialEntityName);
  for (const auto& face : Expressions(ids)) {
    if (blink.Has()) face->SetBlinkSetting(blink->CloseIntervalMin, blink->CloseIntervalMax, blink->Time);
    face->Blink();
  }
}

void ActorManager::EndBlink(Ids ids) {
  for (const auto& face : Expressions(ids)) face->StopBlink();
}

void ActorManager::StartBlush(Ids ids) {
  for (const auto& face : Faces(ids)) face->Blush(true);
}

void ActorManager::EndBlush(Ids ids) {
  for (const auto& face : Faces(ids)) face->Blush(false);
}

void ActorManager::StartComic(Ids ids, int index) {
  for (const auto& puppet : Humanoids(ids)) puppet->Comic(index);
}

void ActorManager::EndComic(Ids ids) {
  for (const auto& puppet : Humanoids(ids)) puppet->Realistic();
}

void ActorManager::StartQuakeHighlight(Ids ids) {
  for (const auto& face : Expressions(ids)) face->HighlightQuake();
}

void ActorManager::EndQuakeHighlight(Ids ids) {
  for (const auto& face : Expressions(ids)) face->StopHighlightQuake();
}

void ActorManager::StartQuakeIris(Ids ids) {
  for (const auto& face : Expressions(ids)) face->IrisQuake();
}

void ActorManager::EndQuakeIris(Ids ids) {
  for (const auto& face : Expressions(ids)) face->StopIrisQuake();
}

void ActorManager::StartLifelessEye(Ids ids) {
  for (const auto& face : Expressions(ids)) face->LifelessEyes();
}

void ActorManager::EndLifelessEye(Ids ids) {
  for (const auto& face : Expressions(ids)) face->StopLifelessEyes();
}

void ActorManager::StartPaleness(Ids ids) {
  for (const auto& face : Faces(ids)) face->Paleness(true, PalenessSeconds);
}

void ActorManager::EndPaleness(Ids ids) {
  for (const auto& face : Faces(ids)) face->Paleness(false, PalenessSeconds);
}

void ActorManager::StartTears(Ids ids) {
  for (const auto& face : Faces(ids)) face->Tears(true);
}

void ActorManager::EndTears(Ids ids) {
  for (const auto& face : Faces(ids)) face->Tears(false);
}

void ActorManager::StartFightMode(Ids ids) {
  for (const auto& puppet : Humanoids(ids)) puppet->Fight(true);
}

void ActorManager::EndFightMode(Ids ids) {
  for (const auto& puppet : Humanoids(ids)) puppet->Fight(false);
}

void ActorManager::FacialExpression(Ids ids, const std::string& expressionName) {
  constexpr float seconds = 0.1f;
  // One lookup serves all faces, so the actors named together change to the same expression over
  // the same 0.1 seconds.
  auto expression = Reference::Dresser().FacialExpressions().PickUpFaceEntity(expressionName);
  for (const auto& face : Expressions(ids)) face->ChangeFacialExpression(expression, seconds);
}

void ActorManager::OmnisChangeEye(Id id, int index) {
  // The cast gives null for other kinds of puppet, so an id that names one of those changes
  // nothing.
  if (auto omnis = engine::As<OmnisPuppet>(PuppetOf(id))) omnis->ChangeEye(index);
}

// Moves the point looked at and sets how strongly the body follows, both over the same time.
// Unlike most methods here it logs when the actor or her controller is missing.
void ActorManager::Look(Id id, const std::string& lookAtKind, const std::string& lookAtDirection, float seconds) {
  Actor* actor = GetActor(id);
  if (!actor) return engine::Log::Error("Actor is null");
  auto look = actor->HumanoidPuppetScript ? actor->HumanoidPuppetScript->GetLookAt() : nullptr;
  if (!look) return engine::Log::Error("LookAtController is null");
  LookAtRack& rack = Reference::Dresser().LookAt();
  auto target = rack.PickUpTarget(lookAtDirection);
  // An unknown direction ends the call before anything has changed, even if the kind is known.
  if (!target.Has()) return;
  look->ChangeLookAtTargetPosition(target->Offset, seconds);
  // An unknown kind keeps the old weights, though the target has already moved.
  if (auto weights = rack.PickUpSetting(lookAtKind); weights.Has()) look->SetWeight(weights, seconds);
}

// Hands and clothes

void ActorManager::ChangeHand(Ids ids, const std::string& hand, HandKind kind) {
  // Exactly one of the three tests holds, so each puppet gets a single call; Both has a method of
  // its own on the puppet.
  for (const auto& puppet : Humanoids(ids)) {
    if (kind == HandKind::Both) puppet->ChangeHand(hand, HandSeconds);
    if (kind == HandKind::Right) puppet->ChangeRightHand(hand, HandSeconds);
    if (kind == HandKind::Left) puppet->ChangeLeftHand(hand, HandSeconds);
  }
}

void ActorManager::EquipWeapon(Ids ids) {
  for (const auto& puppet : Humanoids(ids)) {
    puppet->EquipWeaponFromPreset();
    // The weapon joins the puppet after Adopt has set the layer, so the layer is set again to
    // cover it.
    TakeLayer(*puppet);
  }
}

void ActorManager::EquipPhone(Ids ids) {
  for (const auto& puppet : Humanoids(ids)) {
    puppet->EquipPhoneFromPreset();
    TakeLayer(*puppet);
  }
}

void ActorManager::RemoveWeapon(Ids ids) {
  for (const auto& puppet : Humanoids(ids)) puppet->RemoveWeapon();
}

void ActorManager::BodyPartsVisible(Id id, const std::string& partsName, bool isVisible) {
  auto puppet = PuppetOf(id);
  if (!puppet) return;
  // Attachment parts exist on the common puppet interface, so creatures are served here too, while
  // HairPartsVisible goes through Humanoids and leaves them out.
  if (partsName.empty()) return isVisible ? puppet->AttachmentPartsShowAll() : puppet->AttachmentPartsHideAll();
  isVisible ? puppet->AttachmentPartsShow(partsName) : puppet->AttachmentPartsHide(partsName);
}

void ActorManager::HairPartsVisible(Id id, const std::string& partsName, bool isVisible) {
  for (const auto& puppet : Humanoids({id})) {
    // Returning from inside the loop loses nothing, because one id gives one puppet at most.
    if (partsName.empty()) return isVisible ? puppet->AccessoryShowAll() : puppet->AccessoryHideAll();
    isVisible ? puppet->AccessoryShow(partsName) : puppet->AccessoryHide(partsName);
  }
}

void ActorManager::Metamorphosis(Ids ids, const std::string& costume, engine::CallbackOf<const std::string&> callback) {
  // The ids are handled independently: for one known and one unknown id the callback comes twice,
  // once with "ID is invalid". That call is made before this method returns, so callers must be
  // ready for it.
  for (Id id : ids) {
    auto puppet = PuppetOf(id);
    if (!puppet) {
      engine::Log::Error("Actor is null");
      callback("ID is invalid");
      continue;
    }
    // Holds its own reference to the puppet until the change is done. Layer, motion and swing
    // bones are set up again before the caller hears of it, and this also happens after an error,
    // whose text is passed on.
    auto done = [=, this](const std::string& error) {
      TakeLayer(*puppet);
      puppet->InitializationForMotion();
      puppet->InitializationForSwingBone();
      callback(error);
    };
    puppet->Metamorphosis(costume, {*this, done});
  }
}

// Props

void ActorManager::DownloadProp(const std::string& propName) {
  // An empty text means success, so only failures reach the log. Nobody is told when the download
  // has finished.
  auto report = [](const std::string& error) {
    if (!error.empty()) engine::Log::Error(error);
  };
  Reference::Dresser().DownloadProp(propName, {*this, report});
}

// The id becomes taken when the prop arrives and not when it is requested. Both outcomes run
// through take, so the stream gets a value in either case.
engine::Stream<engine::Ref<PropSet>> ActorManager::CreateProp(const std::string& propName, Id id) {
  engine::ResultSubject<engine::Ref<PropSet>> result;
  // Copies id, which is a reference to the caller's string, for use after this method has
  // returned. The prop is built and placed under the layer object before it can be found by its
  // id.
  auto take = [=, this](const engine::Ref<PropSet>& prop) mutable {
    if (prop) {
      prop->Build();
      Adopt(*prop);
      _propDict[id] = prop;
    }
    result.Set(prop);
  };
  if (_propDict.contains(id)) {
    engine::Log::Error("プロップID:" + id + " がすでに使われています。必ず一意のIDを使うようにしてください。");
    // Sets the empty value before the caller has the stream, which works because the stream also
    // serves late listeners.
    take({});
  } else {
    Reference::Dresser().Prop().CreateProp(*this, propName, {*this, take});
  }
  return result.AsStream();
}

// Gives an empty reference both for an unknown id and for an entry whose prop is gone, so the
// methods below need one test only.
engine::Ref<PropSet> ActorManager::GetProp(Id id) const {
  auto found = _propDict.find(id);
  return found != _propDict.end() ? found->second : nullptr;
}

void ActorManager::RemoveProp(Id id) {
  if (auto prop = GetProp(id)) engine::Destroy(prop->SceneObject());
  // Erased even if the object no longer exists, because CreateProp refuses an id as long as its
  // entry stands.
  _propDict.erase(id);
}

void ActorManager::HideProp(Id id) {
  if (auto prop = GetProp(id)) prop->Hide();
}

void ActorManager::ShowProp(Id id) {
  if (auto prop = GetProp(id)) prop->Show();
}

// Checks the actor, then her joint, then the prop, and logs the first that is missing. Nothing is
// changed until the three have been found.
void ActorManager::AttachProp2Actor(Id propId, Id actorId, AttachJoint attachJoint) {
  const std::string missing = " がみつかりませんでした。";
  Actor* actor = GetActor(actorId);
  if (!actor) return engine::Log::Error("3DモデルのID:" + actorId + missing);
  auto joint = actor->PuppetScript->GetAttachObject(attachJoint);
  if (!joint)
    return engine::Log::Error("3Dモデル(ID:" + actorId + ")のAttachJoint:" + engine::NameOf(attachJoint) + missing);
  auto prop = GetProp(propId);
  if (!prop) return engine::Log::Error("プロップID:" + propId + missing);
  prop->Attach(joint->Transform());
  // From here on the prop is shown, hidden and removed along with the actor. It stays in _propDict
  // and can still be addressed by its own id.
  actor->AttachObjectList.push_back(propId);
}

}  // namespace Corvane::EpisodeEngine
