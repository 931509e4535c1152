/*
 * Links the character panels to the server. Both requests return nothing; their results are read
 * from the window's CharacterData.
 */
#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/home/character/CharacterApi.h"
#include "game/net/records/Kinds.h"

// Ready once the profiles have come.
class CharacterController : public ControllerBase {
public:
  void GetProfileList();
  void GetKizunaRewardList(CorvaneServer::CharacterKind kind);

private:
  CharacterApi _characterApi;

  FIELDS_ON(ControllerBase)
};
