/*
 * Moves server answers into the window's CharacterData, where the panels observe them.
 */
#include "game/home/character/CharacterController.h"

#include "game/framework/window/WindowBase.h"
#include "game/home/character/CharacterData.h"

REGISTER(CharacterController);

void CharacterController::GetProfileList() {
  _characterApi.GetProfileList().Subscribe(*this, [this](const auto& profiles) {
    // The list is stored before readiness is announced, so whoever waits for the controller finds
    // the profiles already there.
    RootWindow->GetData<CharacterData>()->CharacterProfileList.Set(profiles);
    SetIsReady(true);
  });
}

void CharacterController::GetKizunaRewardList(CorvaneServer::CharacterKind kind) {
  _characterApi.GetKizunaRewardList({kind}).Subscribe(*this, [this](const auto& rewards) {
    RootWindow->GetData<CharacterData>()->KizunaRewardList.SetForced(rewards);
  });
}
