/*
 * Plays the scene in which allies change costume, on a timeline chosen at random or by the caller.
 * SetRandom comes first; SetDirection then picks the timeline, binds actions to the clips of each
 * ally and hides whoever the scene leaves out; Play starts it. The list of the undressed is the
 * shared state: Dress takes an ally off it when her clip fires. When the director stops, Finish
 * shows the hidden, dresses those still on the list and tells the end.
 */
#include "game/battle/direction/start/BattleStartMetamorphosisController.h"

#include "engine/math/Random.h"
#include "engine/ui/Canvas.h"
#include "game/audio/CriClip.h"
#include "game/battle/direction/DirectionUtility.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/direction/tracks/PlayableEventTrack.h"
#include "game/battle/flow/Converter.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(BattleStartMetamorphosisController);

void BattleStartMetamorphosisController::OnInitialization() {
  KeepWidthsInView(*this, SceneObject());
  _direction->SetActive(false);
  DirectionUtility::UseBattleUiCamera(*_blackout);
  // A timeline that runs out and a call to Stop both arrive here, so the field is put right in one
  // place.
  _stopped.Subscribe(_director->Stopped(), *this, [this] { Finish(); });
}

BattleStartMetamorphosisController& BattleStartMetamorphosisController::SetRandom(bool isRandom,
                                                                                  StartMetamorphosisKind kind,
                                                                                  int directionIndex,
                                                                                  int pickUpNumber) {
  _isRandom = isRandom;
  _kind = kind;
  _directionIndex = directionIndex;
  _pickUpNumber = pickUpNumber;
  return *this;
}

BattleStartMetamorphosisController& BattleStartMetamorphosisController::SetDirection(
    Allies metamorphosisList, const Puppets& rivalPuppets, Define::Timeline::BattleStartCameraKind startCameraKind) {
  _undressed = std::move(metamorphosisList);
  std::erase_if(_undressed, [](const StartMetamorphosis& ally) { return !ally.Puppet; });
  // The order matters: SetTimeline settles the display kind and PickUp the number, and IsHidden,
  // used for both the clips and the hiding, reads the two.
  SetTimeline(startCameraKind);
  PickUp();
  for (const StartMetamorphosis& ally : _undressed) {
    SetClips(ally);
    ally.Puppet->HideWeapons(0);
    ally.Puppet->PlayStandingIdle();
  }
  HidePuppets(rivalPuppets);
  return *this;
}

void BattleStartMetamorphosisController::SetTimeline(Define::Timeline::BattleStartCameraKind startCameraKind) {
  if (_isRandom) {
    bool isGroup = std::ssize(_undressed) > Define::Timeline::SingleCameraPuppetCount && engine::Random::Int(0, 2) == 0;
    _kind = isGroup ? StartMetamorphosisKind::Multiple : StartMetamorphosisKind::Single;
    _directionIndex = _assets->GetRandomDirectionIndex(_kind, startCameraKind);
  }
  auto asset = _assets->GetStartMetamorphosisAsset(_kind, _directionIndex, startCameraKind);
  _displayKind = asset.StartMetamorphosisPuppetDisplayKind;
  _director->SetTimeline(asset.TimelineAsset);
  DirectionUtility::BindShots(*_director);
}

void BattleStartMetamorphosisController::PickUp() {
  if (_undressed.empty()) return;
  if (_isRandom) _pickUpNumber = engine::Random::Int(1, static_cast<int>(_undressed.size()) + 1);
  const StartMetamorphosis* picked = DirectionUtility::FirstRow(
      _undressed, [this](const auto& ally) { return ally.Puppet->PositionNumber() == _pickUpNumber; });
  // The number need not match a position. With allies at 1, 2 and 4 a draw of 3 finds nobody, so
  // the first in the list is taken and the number becomes hers, which keeps IsHidden from hiding
  // everyone.
  const BattlePuppet& puppet = *(picked ? *picked : _undressed.front()).Puppet;
  _pickUpNumber = puppet.PositionNumber();
  _singleCameraGroup->SetPosition(puppet.Transform()->Position());
}

bool BattleStartMetamorphosisController::IsHidden(const StartMetamorphosis& ally) const {
  return _displayKind == StartMetamorphosisPuppetDisplayKind::ShowPickUp &&
         ally.Puppet->PositionNumber() != _pickUpNumber;
}

// Both actions hold a copy of the ally, so they stay valid after Dress erases her entry from the
// list.
void BattleStartMetamorphosisController::SetClips(const StartMetamorphosis& ally) {
  namespace BindName = Define::Timeline::BindName;
  std::string clipName = std::to_string(ally.Puppet->PositionNumber());
  // Unseen, too: nobody is to be white still when she is seen again.
  engine::Callback change{*this, [this, ally] { Dress(ally); }}, aura;
  if (!IsHidden(ally)) {
    aura = {*ally.Puppet, [ally] { ally.Puppet->PlayStartMetamorphoisisAura(ally.ElementKind); }};
    const engine::TimelineClip* clip =
        DirectionUtility::FindClip(*_director, BindName::StartMetamorphosisCriTrack, clipName);
    if (auto sound = clip ? engine::As<CriClip>(clip->Asset()) : engine::Ref<CriClip>()) {
      // Written into the clip's own asset, so the name stays there until it is written again.
      sound->FileName = Converter::Effect::GetStartMetamorphosisSe(ally.ElementKind);
    }
  }
  DirectionUtility::SetAction(*_director, BindName::StartMetamorphosisTrack, clipName, change);
  DirectionUtility::SetAction(*_director, BindName::StartMetamorphosisAuraTrack, clipName, aura);
}

void BattleStartMetamorphosisController::HidePuppets(const Puppets& rivalPuppets) {
  _hiddenRivals = _displayKind == StartMetamorphosisPuppetDisplayKind::ShowAll ? Puppets() : rivalPuppets;
  // Only those in view are kept, so that Finish does not reveal a rival who was hidden before the
  // scene.
  std::erase_if(_hiddenRivals, [](const auto& rival) { return !rival || !rival->IsShown(); });
  for (const auto& rival : _hiddenRivals) rival->Hide();
  // A separate copy, because Dress empties the other list during play while Finish still has to
  // show these.
  _hiddenAllies = _undressed;
  std::erase_if(_hiddenAllies, [this](const StartMetamorphosis& ally) { return !IsHidden(ally); });
  for (const StartMetamorphosis& ally : _hiddenAllies) ally.Puppet->Hide();
}

void BattleStartMetamorphosisController::Play() {
  // A closing left from the last play would switch the scene off again one frame from now.
  _closing.Clear();
  _blackout->SceneObject()->SetActive(false);
  _direction->SetActive(true);
  _director->Play();
  // Without a timeline the end is still told, one frame later, so whoever waits for OnFinished is
  // not left waiting.
  if (!_director->Timeline()) engine::NextFrame().Subscribe(*this, [this] { Finish(); });
}

void BattleStartMetamorphosisController::Stop() { _director->Stop(); }

void BattleStartMetamorphosisController::Metamorphosis(const engine::Ref<BattlePuppet>& puppet,
                                                       const std::string& costumeId) {
  puppet->Metamorphosis(costumeId);
  puppet->ShowWeapons();
  puppet->PlayIdle();
}

void BattleStartMetamorphosisController::Dress(const StartMetamorphosis& ally) {
  // The erasure is also the test: a second call for the same puppet removes nothing and returns,
  // so she does not change twice in one scene.
  bool isDue = std::erase_if(_undressed, [&](const auto& other) { return other.Puppet == ally.Puppet; }) > 0;
  if (!isDue || !ally.Puppet) return;
  // One who is hidden gets this effect from Finish, once she is shown.
  if (ally.Puppet->IsShown()) ally.Puppet->PlayArousalEffect(ally.ArousalLevel);
  Metamorphosis(ally.Puppet, ally.AfterCostumeId);
}

void BattleStartMetamorphosisController::Finish() {
  for (const auto& rival : std::exchange(_hiddenRivals, {})) {
    if (!rival) continue;
    rival->Show();
    rival->PlayIdle();
    rival->RecoverStatusEffectInfluence();
  }
  for (const StartMetamorphosis& ally : std::exchange(_hiddenAllies, {})) {
    if (!ally.Puppet) continue;
    ally.Puppet->Show();
    ally.Puppet->ShowWeapons();
    ally.Puppet->PlayArousalEffect(ally.ArousalLevel);
    ally.Puppet->RecoverStatusEffectInfluence();
  }
  // Any for whom the timeline has no clip, or has not come to it.
  for (const StartMetamorphosis& ally : Allies(_undressed)) {
    // The loop runs over a copy, since this call erases from the list itself.
    Dress(ally);
    if (ally.Puppet) ally.Puppet->RecoverStatusEffectInfluence();
  }
  DirectionUtility::SetSound(*_director, Define::Timeline::BindName::StartMetamorphosisCriTrack, "");
  // What follows begins in the next frame, and fades in. Until then the field must not be seen.
  _blackout->SceneObject()->SetActive(true);
  _closing.Subscribe(engine::NextFrame(), *this, [this] {
    _blackout->SceneObject()->SetActive(false);
    _direction->SetActive(false);
  });
  // Told last, with the closing already subscribed: a listener that calls Play at once clears it,
  // and the new scene stays on.
  _onFinished.Next();
}
