/*
 * Lets the player choose a character and shows that character's medal. Initialization numbers the
 * panels and ties each toggle to SelectingCharacterKind; Refresh reads that value and looks the
 * medal up in the player data. GetMedal is the lookup that the single panels use too.
 */
#include "game/shop/medal/CharacterMedalListPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/core/MetricPrefixUtility.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/tooltip/CommonToolTip.h"
#include "game/net/records/Common.h"
#include "game/net/records/CommonResponse.h"
#include "game/shop/consume/Currency.h"
#include "game/shop/medal/CharacterMedalPanel.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(CharacterMedalListPanel);

engine::Rec<CorvaneServer::CommonItemResponse> CharacterMedalListPanel::GetMedal(CorvaneServer::CharacterKind kind) {
  // The records hold the kind as decimal text, so kind 3 is compared as "3".
  std::string id = std::to_string(static_cast<int>(kind));
  for (auto& medal : Common::Data().User().CharacterMedal.Value()->CharacterMedalList) {
    if (medal->MoukoId == id) return medal;
  }
  // An absent record, which callers have to test with Has before they read it.
  return {};
}

void CharacterMedalListPanel::OnInitialization() {
  InitializationUis({_toggleButtonGroup, _commonToolTip, _icon});
  int number = 0;
  for (auto& panel : _panels) {
    // Kinds count from 1: the first panel gets 1, the twelfth 12. Reordering _panels therefore
    // changes which character each one stands for.
    CorvaneServer::CharacterKind kind{++number};
    // Set before Initialization, because the panel subscribes there to the medals and looks its
    // own up by this kind.
    panel->SetCharacterKind(kind);
    panel->Initialization();
    panel->Toggle()->SetToggleGroup(_toggleButtonGroup);
    panel->Toggle()->OnChangedSelectedAsObservable().Subscribe(*this, [=, this] { SelectingCharacterKind.Set(kind); });
  }
}

void CharacterMedalListPanel::OnShow() {
  _toggleButtonGroup->SelectedToggleIndex(0);
  for (auto& panel : _panels) panel->Show();
  ShowUis({_toggleButtonGroup, _commonToolTip});
}

void CharacterMedalListPanel::Refresh() {
  auto medal = GetMedal(SelectingCharacterKind.Value());
  // Without a medal record the text, icon and tooltip keep what they showed before.
  if (!medal.Has()) return;
  _text->SetText(MetricPrefixUtility::Convert(medal->Amount));
  Currency::LoadSmallIcon(*_icon, medal->IconAssetName);
  _commonToolTip->SetData(medal->Name, medal->Description);
}
