/*
 * Shows the rewards of the chosen character. A change of kind makes the controller ask the server;
 * the answer lands in CharacterData, whose second subscription here fills the scroller, header and
 * portrait.
 */
#include "game/home/character/CharacterKizunaRewardPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/framework/window/WindowBase.h"
#include "game/home/character/CharacterController.h"
#include "game/home/character/CharacterData.h"
#include "game/home/character/KizunaRewardScroller.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(CharacterKizunaRewardPanel);

void CharacterKizunaRewardPanel::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_kizunaRewardScroller});
  _characterData = RootWindow->GetData<CharacterData>();
  _characterData->CurrentCharacterKind.Subscribe(*this, [this](CorvaneServer::CharacterKind kind) {
    RootWindow->GetController<CharacterController>()->GetKizunaRewardList(kind);
  });
  _characterData->KizunaRewardList.Subscribe(*this, [this](const auto& rewards) {
    // There is no list to show before the first answer, so an empty value is skipped.
    if (rewards.Has()) ShowKizunaRewardList(*rewards);
  });
}

void CharacterKizunaRewardPanel::OnShow() { _kizunaRewardScroller->Show(); }

void CharacterKizunaRewardPanel::ShowKizunaRewardList(
    const CorvaneServer::CharacterGetKizunaRewardListResponse& rewards) {
  _kizunaRewardScroller->Refresh(rewards.KizunaRewardList);
  // The reward answer carries no name for the header, so that comes from the profile. Without one,
  // header and portrait stay as they are.
  if (auto profile = _characterData->CurrentProfile(); profile.Has()) {
    _headerText->SetText(profile->Name + " のキズナ報酬");
    _portrait->Load(profile->CharacterAssetName);
  }
}
