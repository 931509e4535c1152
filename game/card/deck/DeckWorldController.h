#pragma once
#include <array>

#include "game/card/deck/fwd.h"
#include "game/framework/component/ControllerBase.h"
#include "game/net/records/Kinds.h"

class ClientFacialPuppet;

// A controller with a stage, on which the main cards of a deck stand. It is ready when none is on her way any more.
class DeckWorldController : public ControllerBase {
public:
  void OnClose() override;

  // Made at first use.
  engine::Ref<::DeckWorld> DeckWorld();
  void HideWorld();

  // Units count from 1; a number without a place is ignored. The latest wish for a place wins.
  void UpdatePuppet(int unitNumber, CorvaneServer::CharacterKind character, std::string costumeId, int arousal);
  void ClearPuppet(int unitNumber);
  void ClearAllPuppet();

protected:
  void UpdateReadiness();

private:
  struct Look {
    CorvaneServer::CharacterKind Character{};
    std::string CostumeId;
    int Arousal = 0;
    bool operator==(const Look&) const = default;
  };

  struct PuppetPlace {
    std::shared_ptr<ClientFacialPuppet> Puppet;
    Look Wanted;
    int Request = 0;  // the one that it waits for; 0: none
  };

  void PlacePuppet(int unitNumber, int request, const std::shared_ptr<ClientFacialPuppet>& puppet);

  engine::Ref<::DeckWorld> _deckWorldTemplate, _deckWorld;
  bool _hasFootShadows = false;
  std::array<PuppetPlace, 4> _places;
  int _lastRequest = 0;

  FIELDS_ON(ControllerBase, _deckWorldTemplate, _hasFootShadows)
};
