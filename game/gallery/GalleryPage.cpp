/*
 * Fills the places of a stage with puppets and tells the commands beside it when they stand.
 * Change empties and refills every place; Fill orders a puppet from the service, Create chooses
 * its sort, and Stand puts it up once it has come. Loading is asynchronous, so a counter of
 * awaited things, raised by Await and lowered by Arrive, decides when the controls appear and
 * WhenFilled fires. Each Await needs exactly one Arrive, also when loading fails.
 */
#include "game/gallery/GalleryPage.h"

#include "engine/render/Camera.h"
#include "engine/text/RichText.h"
#include "engine/ui/Button.h"
#include "engine/ui/PointerEvent.h"
#include "game/core/StringExtensions.h"
#include "game/framework/Common.h"
#include "game/puppet/assets/ClientFacialPuppet.h"
#include "game/puppet/assets/CostumeRack.h"
#include "game/puppet/assets/MotionRack.h"
#include "game/puppet/assets/PuppetManager.h"
#include "game/puppet/model/body/FootShadowBase.h"
#include "game/puppet/model/creature/MascotPuppet.h"
#include "game/puppet/model/creature/UniquePuppet.h"
#include "game/puppet/model/humanoid/BurstPuppet.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"
#include "game/puppet/model/humanoid/SimplePuppet.h"

REGISTER(GalleryPage);

std::string GalleryPage::Place::Personal(const std::string& pattern) const {
  char number[12];
  // Members count from 0 and the numbers from 1: member 0 gives "01", member 11 gives "0c".
  std::snprintf(number, sizeof number, "%02x", Member + 1);
  return StringExtensions::Replace(pattern, "{xx}", number);
}

void GalleryPage::OnStart() {
  for (auto& [button, step] : {std::pair(_previousButton, -1), std::pair(_nextButton, 1)}) {
    // Without choices there is nothing to step through, and the remainder in Change would divide
    // by zero.
    button->SceneObject()->SetActive(_choices > 0);
    button->OnClick().Subscribe(*this, [this, step] { Change(step); });
  }
  // The captions must exist before the first Change, as Fill writes into them.
  for (Place& place : _places) place.CaptionText = engine::Clone(_captionTemplate, _captions);
  // Step 0 fills the places with the members they were set up with.
  Change(0);
}

void GalleryPage::OnLate() {
  // Placed anew each frame, so that captions stay at the feet when the camera moves.
  for (Place& place : _places) {
    if (place.Caption.empty()) continue;
    engine::Vec3 feet = engine::Camera::Main()->WorldToScreen(place.Position);
    place.CaptionText->RectTransform()->SetAnchoredPosition(*engine::PointerIn(*_captions, {feet.x, feet.y}));
  }
}

// Those that are still on their way too.
void GalleryPage::OnRemove() {
  // The service outlives the page, so its puppets have to be given back here.
  if (!engine::App::IsQuitting()) Common::Puppet().UnloadAllPuppets();
}

std::vector<GalleryPage::Place*> GalleryPage::Places() {
  std::vector<Place*> places;
  for (Place& place : _places) {
    // Places still loading, or whose card is not owned, are left out, so a position in this list
    // need not be that of the place.
    if (place.Puppet) places.push_back(&place);
  }
  return places;
}

std::vector<std::shared_ptr<ClientFacialPuppet>> GalleryPage::Clients() {
  std::vector<std::shared_ptr<ClientFacialPuppet>> clients;
  for (Place* place : Places()) {
    if (place->Client) clients.push_back(place->Client);
  }
  return clients;
}

void GalleryPage::Say(const std::string& text) { _statusText->SetText(text); }

void GalleryPage::Change(int step) {
  _controls->SetActive(false);
  Say("");
  // The page awaits itself too. Otherwise a puppet that comes at once could bring the count to 0
  // before the other places are filled.
  Await();
  for (Place& place : _places) {
    // Adding _choices keeps the dividend from going negative: with 12 choices from 0 on, a step of
    // -1 from member 0 gives (0 + 12 - 1) % 12 = 11.
    if (step != 0) place.Member = _firstChoice + (place.Member - _firstChoice + _choices + step) % _choices;
    Fill(place);
  }
  if (_choices > 0) _titleText->SetText(_cast->Members.at(_places.front().Member).Name);
  Arrive();
}

void GalleryPage::Fill(Place& place) {
  // The client is closed before its puppet is unloaded, and both are taken out of the place first,
  // so that it counts as empty until the next puppet stands.
  if (auto client = std::exchange(place.Client, nullptr)) client->Close();
  if (auto puppet = std::exchange(place.Puppet, nullptr)) Common::Puppet().UnloadPuppet(puppet->SceneObject());
  const GalleryCast::Member& member = _cast->Members.at(place.Member);
  std::string costume = place.Personal(place.Costume.empty() ? member.Costume : place.Costume);
  // Not everybody has a card of each rarity.
  bool isOwned = place.Costume.empty() || Reference::Dresser().Costume().PickUp(costume).Has();
  place.CaptionText->SetText(isOwned ? StringExtensions::Replace(place.Caption, "{name}", member.Name) : "");
  // Nothing was awaited for this place yet, so leaving here keeps the count right.
  if (!isOwned) return;
  Await();
  // Also after the page has gone: else a latecomer would stand in the middle of every page that follows.
  auto take = [page = engine::Ref(this), &place](const engine::Ref<PuppetBase>& puppet) {
    if (!page) return Common::Puppet().UnloadPuppet(puppet ? puppet->SceneObject() : nullptr);
    // A failed load gives no puppet but still arrives; else the controls would stay hidden for
    // good.
    if (puppet) page->Stand(place, puppet);
    page->Arrive();
  };
  // Subscribed in the name of the service, not of the page, so that the callback also runs after
  // the page is gone.
  Create(place, costume).Subscribe(Common::Puppet(), take);
}

engine::Stream<engine::Ref<PuppetBase>> GalleryPage::Create(Place& place, const std::string& costume) {
  using enum GalleryCast::Kind;
  PuppetManager& service = Common::Puppet();
  const GalleryCast::Member& member = _cast->Members.at(place.Member);
  auto any = [](const auto& puppet) { return engine::Ref<PuppetBase>(puppet); };
  HumanoidPuppetOptions fighter{.Preset = member.Preset,
                                .Costume = costume,
                                .Equip = true,
                                .IsEnemy = member.Kind == Simple,
                                .Element = place.Element,
                                .IsZombie = place.IsZombie};
  // A fighter is built as a burst puppet whatever the kind of the member.
  switch (place.IsFighter ? Burst : member.Kind) {
    case Burst:
      return service.CreateHumanoidPuppet<BurstPuppet>(fighter).Select(any);
    case Simple:
      return service.CreateHumanoidPuppet<SimplePuppet>(fighter).Select(any);
    case Unique:
      return service.CreateUniquePuppet({member.Preset, member.Preset, costume, place.Element}).Select(any);
    case Omnis:
      return service.CreateOmnisPuppet(costume).Select(any);
    case Awabi:
      return service.CreateAwabiPuppet(costume).Select(any);
    case Facial:
      break;
  }
  // Runs before the callback of Fill, so Stand already finds the client in its place.
  auto keep = [page = engine::Ref(this), &place](const std::shared_ptr<ClientFacialPuppet>& client) {
    if (page) place.Client = client;
    return client ? engine::Ref<PuppetBase>(client->Puppet) : nullptr;
  };
  return service
      .CreateClientFacialPuppet({.Character = static_cast<CorvaneServer::CharacterKind>(place.Member + 1),
                                 .CostumeId = costume,
                                 .Equip = place.IsArmed,
                                 .IsWhiteIn = true})
      .Select(keep);
}

void GalleryPage::Stand(Place& place, const engine::Ref<PuppetBase>& puppet) {
  const GalleryCast::Member& member = _cast->Members.at(place.Member);
  // Both scales multiply: 0.5 for the page and 1.2 for the member give 0.6.
  float scale = _scale * member.Scale;
  place.Puppet = puppet;
  // Parent first: the position, rotation and scale that follow are relative to the page.
  puppet->Transform()->SetParent(Transform(), false);
  puppet->Transform()->SetLocalPosition(place.Position);
  puppet->Transform()->SetLocalEuler(place.Rotation);
  puppet->Transform()->SetLocalScale({scale, scale, scale});
  puppet->InitializationForFootShadow();
  if (place.Position.y != 0 && puppet->FootShadow) puppet->FootShadow->Hide();  // it lies at the height of the floor
  if (place.Client) {
    place.Client->Initialization();
    place.IsArmed ? place.Client->PlayWeaponIdle() : place.Client->PlayStandingIdle();
    if (place.IsArmed) place.Client->Puppet->ChangeBattleHand();
  }
  if (place.IsBurst) engine::As<IHumanoidPuppet>(puppet)->Burst(true);
  if (member.Kind == GalleryCast::Kind::Omnis || member.Kind == GalleryCast::Kind::Awabi) {
    bool isOmnis = member.Kind == GalleryCast::Kind::Omnis;
    auto idle =
        Reference::Dresser().Motion().PickUp(isOmnis ? PuppetManager::OmnisIdleMotion : PuppetManager::AwabiIdleMotion);
    puppet->PlayIdle(idle, {}, false, 0);
    engine::As<IOneSkinPuppet>(puppet)->ChangeEye(place.Eye);
    if (!place.Element.empty()) place.CaptionText->SetText("");  // they have no colours of elements
  }
}

void GalleryPage::Arrive() {
  // With two puppets on their way the count is 3: the end of Change makes it 2, the first puppet
  // 1, and the second 0, which shows the controls.
  if (--_awaited > 0) return;
  _controls->SetActive(true);
  _filled.Next();
}
