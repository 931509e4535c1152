/*
 * Starts up the puppets' data, makes and removes puppets, and downloads their motions. StartUp
 * waits for the connection and the master data, loads the presets and then, outside of the
 * tutorial, the motions; FinishStartUp keeps the outcome in _state. The stream-returning creations
 * hand a Recipe to Create, which waits while start-up runs, clones the template, dresses it,
 * builds and shows it, and delivers it. Wrap turns such a stream into one of client objects. A
 * null result means that no puppet could be made, no result that it was removed on the way.
 */
#include "game/puppet/assets/PuppetManager.h"

#include "engine/stream/Sources.h"
#include "game/boot/TutorialManager.h"
#include "game/core/GenericUtility.h"
#include "game/core/LogUtility.h"
#include "game/core/StringExtensions.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/data/MasterManager.h"
#include "game/framework/Common.h"
#include "game/puppet/assets/CharacterSetRack.h"
#include "game/puppet/assets/ClientBattlePuppet.h"
#include "game/puppet/assets/ClientFacialPuppet.h"
#include "game/puppet/assets/CostumeRack.h"
#include "game/puppet/assets/MotionFactory.h"
#include "game/puppet/assets/MotionRack.h"
#include "game/puppet/assets/OneSkinRack.h"
#include "game/puppet/model/creature/MascotPuppet.h"
#include "game/puppet/model/creature/UniquePuppet.h"
#include "game/puppet/model/humanoid/BurstPuppet.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"
#include "game/puppet/model/humanoid/SimplePuppet.h"

REGISTER(PuppetManager);

namespace {

using PuppetTemplate = Reference::Templates::Template (*)();

// Name is in lower case, as FindUniqueType lowers what it is given before comparing. Skins points
// to the list in the skin data where this type's skins are looked up, so a new type needs a row
// here and a list there.
struct UniqueType {
  const char* Name;
  const char* DefaultSkin;
  PuppetTemplate Template;
  Corvane::Core3d::PresetList<OneSkinData::Entity> OneSkinData::DataHolder::*Skins;
};
constexpr UniqueType UniqueTypes[] = {
    {"siren", "eu_sir01", &Reference::Templates::SirenPuppet, &OneSkinData::DataHolder::Sirens},
    {"arachne", "eu_arc01", &Reference::Templates::ArachnePuppet, &OneSkinData::DataHolder::Arachne},
    {"drake", "eu_dra01", &Reference::Templates::DrakePuppet, &OneSkinData::DataHolder::Drake},
    {"bit", "eu_bit01", &Reference::Templates::BitPuppet, &OneSkinData::DataHolder::Bit}};

const UniqueType* FindUniqueType(const std::string& type) {
  auto found = std::ranges::find(UniqueTypes, StringExtensions::ToLower(type), &UniqueType::Name);
  return found == std::end(UniqueTypes) ? nullptr : found;
}

// An unknown type gets the Drake template, so a clone can be made; whether a puppet comes of it is
// up to the recipe's HasPreset.
PuppetTemplate TemplateOf(const UniqueType* type) { return type ? type->Template : &Reference::Templates::DrakePuppet; }

// An empty costume means the type's default: "drake" with "" looks for eu_dra01 among the Drake
// skins. None for an unknown type or skin.
engine::Rec<OneSkinData::Entity> GetEnemyEntity(const UniqueType* type, const std::string& costumeId) {
  if (!type) return {};
  return PickEntry(Reference::Dresser().OneSkin().Data().*type->Skins,
                   costumeId.empty() ? type->DefaultSkin : costumeId);
}

template <class T>
constexpr PuppetTemplate HumanoidTemplate = std::is_same_v<T, SimplePuppet>  ? &Reference::Templates::SimplePuppet
                                            : std::is_same_v<T, BurstPuppet> ? &Reference::Templates::BurstPuppet
                                                                             : &Reference::Templates::FacialPuppet;

void BuildHumanoid(IHumanoidPuppet& puppet, bool isWhiteIn) {
  puppet.Build(isWhiteIn);
  puppet.InitializationForMotion();
  puppet.InitializationForSwingBone();
}

// Set to nothing when the puppet was removed on the way.
template <class T>
using Delivery = engine::ResultSubject<std::optional<T>>;

template <class T>
engine::Stream<T> Delivered(const Delivery<T>& delivery) {
  // A null puppet is a value too and passes, as the sign of a failed creation; only a removed one
  // is filtered out, and its stream gives no value.
  auto hasValue = [](const std::optional<T>& outcome) { return outcome.has_value(); };
  return delivery.Where(hasValue).Select([](const std::optional<T>& outcome) { return *outcome; });
}

template <class Client>
auto BattleWrapper(const std::string& unifiedName) {
  return [unifiedName](const auto& puppet) {
    if (!puppet) LogUtility::Log("simple puppet is null.");
    return puppet ? std::make_shared<Client>(unifiedName, puppet) : nullptr;
  };
}

PuppetManager::Names DistinctMotions(const PuppetManager::Names& names) {
  PuppetManager::Names distinct;
  GenericUtility::AddRangeUnique(distinct, names);
  return distinct;
}

}  // namespace

// What differs between kinds of puppets, for Create to run in a fixed order. Dress has no default:
// a recipe for Create must set it, while Instantiate alone never calls it.
template <class T>
struct PuppetManager::Recipe {
  PuppetTemplate Template;
  bool IsListed = true;
  std::function<bool()> HasPreset = [] { return true; };
  // Must call back with an empty string or an error, or the stream goes on waiting.
  std::function<void(T&, ErrorCallback)> Dress;
  // Between a dressing that went well and the first Show.
  std::function<void(T&)> Build = [](T& puppet) { puppet.Build(false); };
};

// The dresser holds the flag from here on; SetIsLocal leaves _isLocal as it was.
void PuppetManager::OnInitialization() { SetIsLocal(_isLocal); }

Dresser& PuppetManager::Dresser() { return Reference::Dresser(); }
bool PuppetManager::IsLocal() const { return Dresser().UseStreamingAssets; }
void PuppetManager::SetIsLocal(bool isLocal) { Dresser().UseStreamingAssets = isLocal; }

// Start-up

void PuppetManager::StartUp() {
  // Holds back creations, which wait until the state is no longer Starting.
  _state = State::Starting;
  SetIsReady(false);
  _startUp.Subscribe(
      engine::WhenAll<bool>({Common::Delvo().IsReadyAsObservable(), Common::Master().IsReadyAsObservable()}), *this,
      [this] { Load(); });
}

void PuppetManager::Load() {
  auto loadMotions = [this](const std::string& error) {
    // The tutorial skips the motions: the error is empty then, so start-up ends as loaded.
    if (!error.empty() || Common::Tutorial().InProgress) return FinishStartUp(error);
    const MotionFactory& factory = *Common::Master().Motion;
    Names motions = factory.GetOutgameMotionList();
    GenericUtility::AddRangeUnique(motions, factory.GetHomeMotionList());
    GenericUtility::AddRangeUnique(motions, factory.GetGachaMotionList());
    DownloadMotion(motions, {*this, [this](const std::string& failed) { FinishStartUp(failed); }});
  };
  Dresser().PerformLoadAll({*this, loadMotions});
}

void PuppetManager::FinishStartUp(const std::string& error) {
  // Either state releases the waiting creations; after Failed they deliver null. It is set before
  // SetIsReady, so whoever reacts to readiness finds the state already at Loaded.
  _state = error.empty() ? State::Loaded : State::Failed;
  if (error.empty()) return SetIsReady(true);
  LogUtility::LogError(error);
  _startUpFailed.Next(error);
}

// Puppets

template <class T>
PuppetManager::Puppets<T> PuppetManager::Create(Recipe<T> recipe) {
  Delivery<engine::Ref<T>> result;
  auto make = [=, this]() mutable {
    engine::Ref<T> puppet = _state == State::Loaded ? Instantiate(recipe) : nullptr;
    if (!puppet) return result.Set(puppet);
    // Dressing can end long after this call. If the puppet is removed meanwhile, the outcome is
    // set here to nothing, as finish then returns early.
    engine::Subscription removal = engine::WhenRemoved(puppet).Subscribe(*this, [=]() mutable { result.Set({}); });
    auto finish = [=](const std::string& error) mutable {
      if (!puppet || puppet->SceneObject()->IsDestroyed()) return;
      if (error.empty()) {
        recipe.Build(*puppet);
        puppet->Show();
      } else {
        // Not built and not shown, but delivered all the same: callers get a puppet after a failed
        // dressing, and null only when none was made.
        LogUtility::LogError(error);
      }
      // Let go before the result is set, so that a later removal does not set it again.
      removal.Dispose();
      result.Set(puppet);
    };
    recipe.Dress(*puppet, {*this, finish});
  };
  // A request made during start-up waits here; one made after a failed start-up comes to make as
  // well and gets null.
  engine::EveryFrame().Where([this] { return _state != State::Starting; }).First().Subscribe(*this, make);
  return Delivered(result);
}

template <class T>
engine::Ref<T> PuppetManager::Instantiate(const Recipe<T>& recipe) {
  engine::Ref<T> puppet;
  if (engine::Ref<engine::SceneObject> source = recipe.Template()) {
    engine::Ref<engine::SceneObject> object = engine::Clone(source);
    std::erase(_puppetList, nullptr);
    // Listed before the preset is checked, so a clone that yields no puppet is still removed by
    // UnloadAllPuppets.
    if (recipe.IsListed) _puppetList.push_back(object);
    if (recipe.HasPreset()) puppet = object->Get<T>();
  }
  if (!puppet) LogUtility::LogError("puppet is null");
  return puppet;
}

template <class T>
PuppetManager::Puppets<T> PuppetManager::CreateHumanoidPuppet(const HumanoidPuppetOptions& options) {
  auto dress = [options](T& puppet, ErrorCallback done) {
    CharacterSetRack& sets = Dresser().CharacterSet();
    auto preset = options.IsEnemy ? sets.PickUpHumanoidEnemy(options.Preset) : sets.PickUpMagicalGirl(options.Preset);
    puppet.SelectCharacter(preset, /*isGround=*/false, options.Equip);
    if (options.IsZombie) puppet.ExMode();
    // Last, as its callback ends the dressing: character, equipment and ExMode have to be set by
    // then.
    puppet.SetCostume(options.Costume, std::move(done));
  };
  auto build = [options](T& puppet) {
    BuildHumanoid(puppet, options.IsWhiteIn);
    puppet.ChangeColor(options.Element);
  };
  return Create<T>({.Template = HumanoidTemplate<T>, .Dress = dress, .Build = build});
}
// The template's body is in this file, so each type it is used with elsewhere needs a line here. A
// new type needs a case in HumanoidTemplate too, or it gets the facial template.
template PuppetManager::Puppets<FacialPuppet> PuppetManager::CreateHumanoidPuppet(const HumanoidPuppetOptions&);
template PuppetManager::Puppets<BurstPuppet> PuppetManager::CreateHumanoidPuppet(const HumanoidPuppetOptions&);
template PuppetManager::Puppets<SimplePuppet> PuppetManager::CreateHumanoidPuppet(const HumanoidPuppetOptions&);

PuppetManager::Puppets<UniquePuppet> PuppetManager::CreateUniquePuppet(const UniquePuppetOptions& options) {
  // Resolved at once, since UniqueTypes is constant. The skin is picked only inside the recipe's
  // functions, because the preset lists are empty until start-up has loaded them.
  const UniqueType* type = FindUniqueType(options.Type);
  auto dress = [=](UniquePuppet& puppet, ErrorCallback done) {
    if (!options.Preset.empty()) puppet.SelectCharacter(options.Preset);
    puppet.SetSkin(GetEnemyEntity(type, options.Costume), std::move(done));
  };
  auto build = [options](UniquePuppet& puppet) {
    puppet.Build(false);
    puppet.InitializationForMotion();
    puppet.ChangeColor(options.Element);
  };
  // HasPreset turns an unknown type or skin into null, so the Drake that TemplateOf falls back on
  // is not delivered.
  return Create<UniquePuppet>({.Template = TemplateOf(type),
                               .HasPreset = [=] { return GetEnemyEntity(type, options.Costume).Has(); },
                               .Dress = dress,
                               .Build = build});
}

// A bare clone, at once: no wait for start-up, no skin, no Build and no Show. Here an unknown type
// does give a Drake, as the default HasPreset accepts it.
engine::Ref<UniquePuppet> PuppetManager::InstantiateUniquePuppet(const std::string& type) {
  return Instantiate<UniquePuppet>({.Template = TemplateOf(FindUniqueType(type))});
}

PuppetManager::Puppets<SimplePuppet> PuppetManager::CreateSimplePuppet(const std::string& costume) {
  auto dress = [costume](SimplePuppet& puppet, ErrorCallback done) {
    puppet.SetCostume(Dresser().Costume().PickUp(costume), std::move(done));
  };
  return Create<SimplePuppet>({.Template = &Reference::Templates::SimplePuppet,
                               .Dress = dress,
                               .Build = [](SimplePuppet& puppet) { BuildHumanoid(puppet, false); }});
}

PuppetManager::Puppets<OmnisPuppet> PuppetManager::CreateOmnisPuppet(const std::string& costume) {
  auto dress = [costume](OmnisPuppet& puppet, ErrorCallback done) { puppet.SetSkin(costume, std::move(done)); };
  // Unlisted, so UnloadAllPuppets leaves it standing; whoever asked for it has to see to its
  // removal.
  return Create<OmnisPuppet>({.Template = &Reference::Templates::OmnisPuppet, .IsListed = false, .Dress = dress});
}

PuppetManager::Puppets<AwabiPuppet> PuppetManager::CreateAwabiPuppet(const std::string& costume) {
  auto dress = [costume](AwabiPuppet& puppet, ErrorCallback done) { puppet.SetSkin(costume, std::move(done)); };
  return Create<AwabiPuppet>({.Template = &Reference::Templates::AwabiPuppet, .IsListed = false, .Dress = dress});
}

// Wrappers

template <class Client, class T, class F>
PuppetManager::Clients<Client> PuppetManager::Wrap(const engine::Stream<T>& source, F wrap) {
  // A source that ends without a value sets nothing here too, so a removal on the way passes
  // through every wrapper, also where one wraps another, as in CreateClientBattlePuppet.
  Delivery<std::shared_ptr<Client>> result;
  source.Subscribe(
      *this, [=](const T& value) mutable { result.Set(std::shared_ptr<Client>(wrap(value))); }, {},
      [=]() mutable { result.Set({}); });
  return Delivered(result);
}

PuppetManager::Clients<ClientFacialPuppet> PuppetManager::CreateClientFacialPuppet(
    const ClientFacialPuppetOptions& options) {
  auto wrap = [options](const engine::Ref<FacialPuppet>& puppet) -> std::shared_ptr<ClientFacialPuppet> {
    // Null comes after a failed start-up or without a template. A puppet whose costume failed is
    // not null and gets its client like any other.
    if (!puppet) {
      LogUtility::LogError("puppet is null");
      return nullptr;
    }
    auto client = std::make_shared<ClientFacialPuppet>(options.Character, puppet, options.Arousal, options.CardId);
    client->PlayArousalEffect(options.Arousal);
    client->Fight(options.IsFight);
    return client;
  };
  return Wrap<ClientFacialPuppet>(CreateHumanoidPuppet<FacialPuppet>({.Preset = GetPresetName(options.Character),
                                                                      .Costume = options.CostumeId,
                                                                      .Equip = options.Equip,
                                                                      .IsEnemy = options.IsEnemy,
                                                                      .Element = options.Element,
                                                                      .IsWhiteIn = options.IsWhiteIn}),
                                  wrap);
}

PuppetManager::Clients<ClientSimplePuppet> PuppetManager::CreateClientSimplePuppet(
    const ClientBattlePuppetOptions& options) {
  return Wrap<ClientSimplePuppet>(CreateHumanoidPuppet<SimplePuppet>({.Preset = options.Preset,
                                                                      .Costume = options.CostumeId,
                                                                      .Equip = options.Equip,
                                                                      .IsEnemy = options.IsEnemy,
                                                                      .Element = GetElement(options.Element)}),
                                  BattleWrapper<ClientSimplePuppet>(options.UnifiedName));
}

PuppetManager::Clients<ClientUniquePuppet> PuppetManager::CreateClientUniquePuppet(
    const ClientBattlePuppetOptions& options) {
  return Wrap<ClientUniquePuppet>(CreateUniquePuppet({.Type = options.PuppetName,
                                                      .Preset = options.Preset,
                                                      .Costume = options.CostumeId,
                                                      .Element = GetElement(options.Element)}),
                                  BattleWrapper<ClientUniquePuppet>(options.UnifiedName));
}

PuppetManager::Clients<IClientPuppet> PuppetManager::CreateClientBattlePuppet(
    const ClientBattlePuppetOptions& options) {
  auto same = [](const auto& client) { return client; };
  switch (GetPuppetKind(options.PuppetName)) {
    case Define::Puppet::PuppetKind::SimplePuppet:
      return Wrap<IClientPuppet>(CreateClientSimplePuppet(options), same);
    case Define::Puppet::PuppetKind::BurstPuppet:
      // No puppet is made for this kind: null comes a frame later, so callers still get an answer
      // from the stream. An empty puppet name ends up here as well.
      return Wrap<IClientPuppet>(engine::NextFrame().Select([] { return std::shared_ptr<IClientPuppet>(); }), same);
    default:
      return Wrap<IClientPuppet>(CreateClientUniquePuppet(options), same);
  }
}

PuppetManager::Clients<IClientPuppet> PuppetManager::CreateClientBattlePuppetWithMotionDownload(
    const ClientBattlePuppetOptions& options) {
  engine::ResultSubject<std::string> downloaded;
  DownloadMotion(Common::Master().Motion->GetIdleMotionList(),
                 {*this, [downloaded](const std::string& error) mutable { downloaded.Set(error); }});
  // The error is passed over: WithLogError has logged it, and the battle puppet is made also
  // without its idle motions.
  auto create = [=, this](const std::string&) { return CreateClientBattlePuppet(options); };
  return Wrap<IClientPuppet>(downloaded.AsStream().Then(create), [](const auto& client) { return client; });
}

// Names

Define::Puppet::PuppetKind PuppetManager::GetPuppetKind(const std::string& puppetName) {
  using Kind = Define::Puppet::PuppetKind;
  if (puppetName.empty()) return Kind::BurstPuppet;
  std::optional<Kind> kind = engine::ParseLabel<Kind>(puppetName);
  if (!kind) LogUtility::LogError("PuppetKindがていぎされません : " + puppetName);
  // An unknown name is logged and then treated as SimplePuppet.
  return kind.value_or(Kind::SimplePuppet);
}

std::string PuppetManager::GetElement(CorvaneServer::ElementKind elementKind) {
  return StringExtensions::ToLower(engine::NameOf(elementKind));
}

// Presets go by the lower-case names of the kinds, so Hanabi is looked up as "hanabi".
std::string PuppetManager::GetPresetName(CorvaneServer::CharacterKind characterKind) {
  return StringExtensions::ToLower(engine::NameOf(characterKind));
}

std::string PuppetManager::GetDefaultCostume(CorvaneServer::CharacterKind characterKind) {
  // At least two hex digits: kind 12 gives c_unw0c, 200 gives c_unwc8. Even eight digits fit, as 5
  // + 8 and the final zero take 14 of the 16 bytes.
  char name[16];
  std::snprintf(name, sizeof name, "c_unw%02x", static_cast<unsigned>(characterKind));
  return name;
}

// Motions

ErrorCallback PuppetManager::WithLogError(ErrorCallback callback) {
  return {*this, [callback](const std::string& error) {
            if (!error.empty()) LogUtility::LogError(error);
            callback(error);
          }};
}

void PuppetManager::DownloadMotion(const std::string& motion, ErrorCallback callback, ProgressCallback progress) {
  DownloadMotion(Names{motion}, std::move(callback), std::move(progress));
}

// Repeats are dropped in this overload: {"a", "a"} goes on as {"a"}. The empty braces for the
// progress pick the three-argument overload, not this one again.
void PuppetManager::DownloadMotion(const Names& motionList, ErrorCallback callback) {
  DownloadMotion(DistinctMotions(motionList), std::move(callback), {});
}

void PuppetManager::DownloadMotion(const Names& motionList, ErrorCallback callback, ProgressCallback progress) {
  Names names = motionList;
  // An empty name asks for nothing: {"", "a"} leaves {"a"}.
  std::erase(names, "");
  Dresser().DownloadMotion(names, WithLogError(std::move(callback)), std::move(progress));
}

void PuppetManager::DownloadSequentialMotion(const Names& motionList, ErrorCallback callback,
                                             ProgressCallback progress) {
  Dresser().DownloadSequentialMotion(motionList, WithLogError(std::move(callback)), std::move(progress));
}

PuppetManager::Names PuppetManager::GetMotionBySequentialMotion(const std::string& motion) const {
  return Dresser().Motion().GetSequentialClipNames({motion});
}

// Release

void PuppetManager::UnloadPuppet(const engine::Ref<engine::SceneObject>& puppet) {
  std::erase(_puppetList, puppet);
  if (!puppet) return;
  if (auto group = puppet->Get<IPuppetGroup>()) group->Hide();
  engine::Destroy(puppet);
}

void PuppetManager::UnloadAllPuppets() {
  // The list is emptied before the first object goes, so code that runs on a removal and changes
  // _puppetList does not disturb the loop. A puppet still being dressed gives its stream no value.
  for (auto& puppet : std::exchange(_puppetList, {})) engine::Destroy(puppet);
}
