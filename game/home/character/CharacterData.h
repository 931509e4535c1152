#pragma once
#include "game/framework/component/DataBase.h"
#include "game/net/records/Characters.h"

class CharacterData : public DataBase {
public:
  engine::Rx<engine::Rec<CorvaneServer::CharacterGetProfileListResponse>> CharacterProfileList;
  engine::Rx<engine::Rec<CorvaneServer::CharacterGetKizunaRewardListResponse>> KizunaRewardList;  // the last asked for
  engine::Rx<CorvaneServer::CharacterKind> CurrentCharacterKind{CorvaneServer::CharacterKind::Iroha};

  // None until the list has come, and when it lacks her.
  engine::Rec<CorvaneServer::CharacterProfileResponse> CurrentProfile() const;

  FIELDS_ON(DataBase)
};
