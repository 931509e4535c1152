/*
 * Keeps up to four characters on the deck's stage, one for each unit, and tells through its
 * readiness whether one is still being made. UpdatePuppet closes the old puppet, numbers its
 * request and asks for a new one, which PlacePuppet puts on the stage when it arrives. Clearing a
 * place or asking for another look makes the waiting request stale, and a puppet that comes for a
 * stale request is closed on arrival.
 */
#include "game/card/deck/DeckWorldController.h"

#include "game/card/deck/DeckWorld.h"
#include "game/core/define/Puppet.h"
#include "game/framework/Common.h"
#include "game/puppet/assets/ClientFacialPuppet.h"
#include "game/puppet/assets/PuppetManager.h"

void DeckWorldController::OnClose() {
  for (PuppetPlace& place : _places) {
    if (place.Puppet) place.Puppet->Close();
  }
  if (_deckWorld) _deckWorld->Close();
}

engine::Ref<DeckWorld> DeckWorldController::DeckWorld() {
  if (!_deckWorld) _deckWorld = AddCorvaneBehaviour(_deckWorldTemplate);
  return _deckWorld;
}

void DeckWorldController::HideWorld() {
  if (!_deckWorld) return;
  ClearAllPuppet();
  _deckWorld->Hide();
}

void DeckWorldController::UpdatePuppet(int unitNumber, CorvaneServer::CharacterKind character, std::string costumeId,
                                       int arousal) {
  if (unitNumber < 1 || unitNumber > std::ssize(_places)) return;
  DeckWorld()->Show();
  if (costumeId.empty()) costumeId = PuppetManager::GetDefaultCostume(character);
  PuppetPlace& place = _places.at(unitNumber - 1);
  Look look{character, costumeId, arousal};
  // A request that ended without a puppet counts as neither, so the same look can be asked for
  // again.
  bool isThereOrComing = place.Request != 0 || (place.Puppet && place.Puppet->Puppet);
  if (isThereOrComing && place.Wanted == look) return UpdateReadiness();

  if (place.Puppet) place.Puppet->Close();
  int request = ++_lastRequest;
  // The request is noted before the puppet is asked for, as PlacePuppet compares with it. If unit
  // 2 asks with 5 and then with 6, the puppet of 5 finds 6 here and is closed. Numbers start at 1,
  // so none equals the 0 of an idle place.
  place = {.Wanted = look, .Request = request};
  SetIsReady(false);
  Common::Puppet()
      .CreateClientFacialPuppet({.Character = character, .CostumeId = costumeId, .Arousal = arousal, .IsFight = true})
      .Subscribe(*this, [=, this](const std::shared_ptr<ClientFacialPuppet>& puppet) {
        PlacePuppet(unitNumber, request, puppet);
      });
}

void DeckWorldController::PlacePuppet(int unitNumber, int request, const std::shared_ptr<ClientFacialPuppet>& puppet) {
  PuppetPlace& place = _places.at(unitNumber - 1);
  if (place.Request != request) {
    if (puppet) puppet->Close();
    return;
  }
  place.Request = 0;
  place.Puppet = puppet;
  if (puppet) {
    puppet->Initialization();
    puppet->PlayStandingIdle();
    puppet->StandOn(DeckWorld()->CharacterRootList().at(unitNumber - 1), Define::Puppet::PuppetLayer);
    puppet->SetFacialPuppetBasedOnMotion(puppet->OutGameMotion->StandingIdle);
    if (_hasFootShadows) {
      puppet->InitializationForFootShadow();
      puppet->SetFootShadow(/*show=*/true, /*boundsOffsetMode=*/true);
    }
  }
  UpdateReadiness();
}

void DeckWorldController::ClearPuppet(int unitNumber) {
  // The place is emptied first, so a puppet still on its way no longer finds its request. The
  // number must be from 1 to 4, as at() throws otherwise.
  PuppetPlace place = std::exchange(_places.at(unitNumber - 1), {});
  if (place.Puppet) place.Puppet->Close();
  if (place.Request != 0) UpdateReadiness();
}

void DeckWorldController::ClearAllPuppet() {
  for (int unitNumber = 1; unitNumber <= std::ssize(_places); unitNumber++) ClearPuppet(unitNumber);
}

void DeckWorldController::UpdateReadiness() {
  SetIsReady(std::ranges::all_of(_places, [](const PuppetPlace& place) { return place.Request == 0; }));
}
