/*
 * Stages the units of a wave in a routine that runs over several frames. SetupPuppet starts Stage,
 * which starts the downloads as a second run, creates one model per unit and waits for both before
 * it places anything. Timelines load first, because the lists of motions to download are read from
 * them. Loaded timelines stay in the dictionary from wave to wave until OnClose, while the list of
 * puppets starts afresh with each set-up.
 */
#include "game/battle/direction/setup/PuppetSetup.h"

#include "game/audio/EffectManager.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/direction/skill/BattleTimelineAsset.h"
#include "game/core/GenericUtility.h"
#include "game/core/StringExtensions.h"
#include "game/core/define/BattleEffect.h"
#include "game/data/DataManager.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/framework/Common.h"
#include "game/net/CorvaneSetting.h"
#include "game/puppet/assets/MotionFactory.h"
#include "game/puppet/assets/PuppetManager.h"
#include "game/puppet/model/creature/UniquePuppet.h"
#include "game/puppet/model/humanoid/BurstPuppet.h"
#include "game/puppet/model/humanoid/SimplePuppet.h"

REGISTER(PuppetSetup);

namespace {

bool AreTimelinesLocal() { return Common::Data().CorvaneSetting()->IsLocalBattleTimeline(); }

// A colour set on the unit wins, for enemies too; "not_change" counts as none set. Otherwise an
// enemy takes its element's name in lower case, so one named Fire would give "fire", and an ally
// gets "".
std::string ColorOf(const CharacterSet& unit) {
  if (!unit.ChangeColorKind.empty() && unit.ChangeColorKind != "not_change") return unit.ChangeColorKind;
  return unit.IsEnemy ? StringExtensions::ToLower(std::string(engine::NameOf(unit.Element))) : "";
}

// Reduces the different puppet types to their transforms, so that Stage can keep all models in one
// list. A null puppet passes on as an empty reference, which Stage later turns into a failure.
template <class T>
engine::Stream<engine::Ref<engine::Transform>> PlaceOf(const engine::Stream<engine::Ref<T>>& model, const char* kind) {
  return model.Select([kind](const engine::Ref<T>& puppet) {
    if (!puppet) LogUtility::Log(kind + std::string(" puppet is null."));
    return puppet ? puppet->Transform() : engine::Ref<engine::Transform>();
  });
}

}  // namespace

// Staging stops first, so that no routine goes on to add puppets or timelines to what is emptied
// here.
void PuppetSetup::OnClose() {
  StopStaging();
  _cachedTimelineAssets.clear();
  _timelineDict.clear();
  // The exchange empties the member before the first Close, so the loop walks a list that nothing
  // else can change.
  for (const auto& puppet : std::exchange(_battlePuppetList, {})) {
    if (puppet) puppet->Close();
  }
}

// The download is a run of its own, so it is stopped separately from the staging.
void PuppetSetup::StopStaging() {
  _staging.Stop();
  _download.Stop();
}

PuppetSetup& PuppetSetup::SetBattleQuery(const engine::Ref<BattleQuery>& query) {
  _query = query;
  return *this;
}

engine::Stream<> PuppetSetup::SetupPuppet(const std::vector<CharacterSet>& characterSets,
                                          const std::vector<FormationSetup::Locator>& locators) {
  engine::Subject<> done;
  _battlePuppetList.clear();
  // A set-up still under way is dropped before the next begins; otherwise both would append to the
  // same puppet list.
  StopStaging();
  _staging = engine::Start(*this, Stage(characterSets, locators, done));
  return done.First();
}

// Both lists are taken by value, since the routine goes on after SetupPuppet has returned and the
// caller's lists may be gone. After a Fail the routine ends without a value from `done`, so a
// caller must also watch FailedAsObservable.
engine::Routine PuppetSetup::Stage(std::vector<CharacterSet> characterSets,
                                   std::vector<FormationSetup::Locator> locators, engine::Subject<> done) {
  // Between two waves the screen is black for as long as this takes. So each begins to dress in a frame of its own and
  // waits for nobody, while what their skills need is fetched.
  _download = engine::Start(*this, DownloadForSkills());
  // By unit; one that cannot be made leaves its place empty.
  auto models = std::make_shared<std::vector<engine::Ref<engine::Transform>>>();
  std::vector<engine::Stream<>> dressing;
  for (const CharacterSet& unit : characterSets) {
    const MotionFactory& motions = *Common::Master().Motion;
    // Either the name or the costume is enough to find a motion group. The check comes before the
    // model is asked for.
    if (!motions.GetBattleMotion(unit.UnifiedName).Has() && !motions.GetBattleMotion(unit.CostumeId).Has()) {
      co_return Fail("there is no motion group of " + unit.UnifiedName);
    }
    // Models may finish in any order, so each callback keeps the index of its own slot: the third
    // unit has i = 2. The slot is added before CreatePuppet runs, so it exists even if the model
    // comes at once. The shared pointer keeps the vector alive for a callback that outlasts this
    // routine.
    auto keep = [models, i = models->size()](const engine::Ref<engine::Transform>& model) { (*models)[i] = model; };
    models->emplace_back();
    dressing.push_back(CreatePuppet(unit).Select(keep));
    co_await engine::NextFrame();
  }
  co_await engine::WhenAll(dressing);
  co_await _download;
  // Placing starts only once all models and downloads are done, and follows the order of the sets.
  // Should the third unit fail here, the first two are already in the puppet list.
  for (size_t i = 0; i < models->size(); i++) {
    const CharacterSet& unit = characterSets[i];
    auto locator = FormationSetup::FindLocator(locators, unit.PlayerKind, unit.PositionNumber);
    if (!locator) co_return Fail("there is no locator " + std::to_string(unit.PositionNumber));
    if (!(*models)[i]) co_return Fail("there is no model of " + unit.UnifiedName);
    InitializePuppet(unit, (*models)[i], locator);
  }
  // Even with no units and nothing to wait for, this puts `done` in a later frame, when the caller
  // already holds the stream.
  co_await engine::NextFrame();
  done.Next();
}

void PuppetSetup::Fail(const std::string& reason) { _failed.Set(reason); }

// What the skills need

engine::Routine PuppetSetup::DownloadForSkills() {
  // The order matters: DownloadMotions asks TimelineAssets for the optional motions, and without
  // local timelines that list is built from what this first step has stored.
  co_await PreDownloadTimelineAssets();
  co_await DownloadMotions();
  co_await PreDownLoadParticleEffects();
}

// Local timelines are loaded once and kept until OnClose; if the load found none, the next call
// tries again. GetMotionList and its sequential twin use the entries without a null check, so the
// result must not hold an empty one.
std::vector<engine::Ref<BattleTimelineAsset>> PuppetSetup::TimelineAssets() {
  if (AreTimelinesLocal()) {
    if (_cachedTimelineAssets.empty()) _cachedTimelineAssets = engine::Resources::LoadAll<BattleTimelineAsset>();
    return _cachedTimelineAssets;
  }
  std::vector<engine::Ref<BattleTimelineAsset>> assets;
  for (const auto& [name, asset] : _timelineDict) GenericUtility::AddSafe(assets, asset);
  return assets;
}

PuppetSetup::Names PuppetSetup::GetTimelineNamesByExcludeLoaded() const {
  Names names;
  if (_query) {
    names = GetTimelineNamesOfWave();
  } else {
    GenericUtility::AddRangeUnique(
        names, Common::Delvo().GetAssetBundleNamesByTags(Define::Timeline::BattleTimelineTags, true));
  }
  // What counts is the key and not the asset, so a name stored with an empty reference is not
  // asked for again either.
  std::erase_if(names, [this](const std::string& name) { return _timelineDict.contains(name); });
  return names;
}

engine::Routine PuppetSetup::PreDownloadTimelineAssets() {
  if (AreTimelinesLocal()) co_return;
  co_await Common::Delvo().IsReadyAsObservable();
  std::vector<engine::Stream<>> loads;
  for (const std::string& name : GetTimelineNamesByExcludeLoaded()) {
    // The name is captured by value because the list it comes from is gone by the time the asset
    // arrives.
    auto keep = [this, name](const engine::Ref<BattleTimelineAsset>& timeline) { _timelineDict[name] = timeline; };
    loads.push_back(Common::Delvo().FindAsset<BattleTimelineAsset>(name).Select(keep));
  }
  co_await engine::WhenAll(loads);
}

PuppetSetup::Names PuppetSetup::GetMotionList() {
  Names names = Common::Master().Motion->GetBattleMotionList();
  for (const auto& asset : TimelineAssets()) GenericUtility::AddSafe(names, asset->GetOptionalSkillMotion());
  return names;
}

PuppetSetup::Names PuppetSetup::GetSequentialMotionList() {
  Names names;
  for (const auto& asset : TimelineAssets()) GenericUtility::AddSafe(names, asset->GetOptionalSequentialMotion());
  return names;
}

// The service logs what fails; a unit can fight without one of its motions.
engine::Routine PuppetSetup::DownloadMotions() {
  // Each subject turns a callback into something the routine can await. The error text is not
  // looked at, so staging goes on whatever it says. The clips are asked for only after the
  // sequences have reported back.
  engine::ResultSubject<std::string> sequences, clips;
  Common::Puppet().DownloadSequentialMotion(
      GetSequentialMotionList(), {*this, [sequences](const std::string& error) mutable { sequences.Set(error); }});
  co_await sequences.AsStream();
  Common::Puppet().DownloadMotion(GetMotionList(),
                                  {*this, [clips](const std::string& error) mutable { clips.Set(error); }});
  co_await clips.AsStream();
}

engine::Routine PuppetSetup::PreDownLoadParticleEffects() {
  using namespace Define::Battle::Effect::StatusEffectParticleName;
  // The names are forgotten first and come back one by one as each effect finishes loading, so
  // until then IsLoadedParticle answers false even for an effect loaded in an earlier wave.
  _particleNames.clear();
  std::vector<engine::Stream<>> loads;
  for (const char* name : {Burn, Paralysis, Freeze, Confusion, BarrierLoop, Stun, Sleep, Brand}) {
    engine::Stream<> load =
        Common::Effect().Preload(name, Define::Battle::Const::MaxUnits, /*isForceLocal=*/false, /*usePool=*/true);
    loads.push_back(load.Select([this, name] { _particleNames.push_back(name); }));
  }
  co_await engine::WhenAll(loads);
}

bool PuppetSetup::IsLoadedParticle(const std::string& effectName) const {
  return std::ranges::count(_particleNames, effectName) > 0;
}

// The units

engine::Stream<engine::Ref<engine::Transform>> PuppetSetup::CreatePuppet(const CharacterSet& unit) {
  PuppetManager& service = Common::Puppet();
  HumanoidPuppetOptions humanoid{.Preset = unit.UnifiedName,
                                 .Costume = unit.CostumeId,
                                 .Equip = true,
                                 .IsEnemy = unit.IsEnemy,
                                 .Element = ColorOf(unit)};
  // The options are shared by both humanoid kinds, and the zombie flag is set for burst puppets
  // alone. Every other kind goes to the unique puppets, with the label of its kind as the type.
  switch (unit.PuppetKind) {
    case Define::Puppet::PuppetKind::SimplePuppet:
      return PlaceOf(service.CreateHumanoidPuppet<SimplePuppet>(humanoid), "simple");
    case Define::Puppet::PuppetKind::BurstPuppet:
      humanoid.IsZombie = unit.IsZombie;
      return PlaceOf(service.CreateHumanoidPuppet<BurstPuppet>(humanoid), "burst");
    default:
      return PlaceOf(service.CreateUniquePuppet({.Type = std::string(engine::LabelOf(unit.PuppetKind)),
                                                 .Preset = unit.UnifiedName,
                                                 .Costume = unit.CostumeId,
                                                 .Element = ColorOf(unit)}),
                     "unique");
  }
}

// The unit is a copy, so the changes below do not reach the list in Stage. Zombie stays set only
// for burst puppets, as in CreatePuppet. A unique puppet has already been built with its costume,
// but its BattlePuppet is told of none.
void PuppetSetup::InitializePuppet(CharacterSet unit, const engine::Ref<engine::Transform>& model,
                                   const engine::Ref<engine::Transform>& parent) {
  bool isBurst = unit.PuppetKind == Define::Puppet::PuppetKind::BurstPuppet;
  unit.IsZombie = unit.IsZombie && isBurst;
  if (!isBurst && unit.PuppetKind != Define::Puppet::PuppetKind::SimplePuppet) unit.CostumeId.clear();

  engine::Ref<BattlePuppet> puppet = engine::Clone(_battlePuppetTemplate, parent);
  puppet->SetParentAndRoot(*this, unit.UnifiedName);
  puppet->SetPuppetWithIndividual(unit, model, /*resetPosition=*/true)
      .SetPuppetWithSociety(unit.UnitId, unit.PositionNumber, unit.PlayerKind)
      .SetPuppetSetup(*this)
      .InitializationForFootShadow()
      .Initialization();
  puppet->RefreshLookAt().Show();
  puppet->PlayIdle();
  // Added only when fully initialized and shown, so readers of the list do not meet a half-built
  // puppet.
  _battlePuppetList.push_back(puppet);
}
