/*
 * Shows one character as a toggle with a medal count. The count follows the player's medal data
 * through a subscription made at initialization, while the thumbnail is loaded at each show.
 * Choosing is left to the toggle, which the list panel puts in its group.
 */
#include "game/shop/medal/CharacterMedalPanel.h"

#include "engine/text/TextGraphic.h"
#include "engine/ui/Image.h"
#include "game/core/MetricPrefixUtility.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/home/CharacterThumbnail.h"
#include "game/net/records/Common.h"
#include "game/shop/medal/CharacterMedalListPanel.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(CharacterMedalPanel);

void CharacterMedalPanel::OnInitialization() {
  _button->Initialization();
  // The background image is on while the toggle is not selected and off while it is.
  _button->OnStateChangedAsObservable().Subscribe(*this,
                                                  [this] { _backgroundImage->SetEnabled(!_button->IsSelected()); });
  Common::Data().User().CharacterMedal.Subscribe(*this, [this] {
    auto medal = CharacterMedalListPanel::GetMedal(_characterKind);
    // A character without a medal record keeps the text it had.
    if (medal.Has()) _text->SetText(MetricPrefixUtility::Convert(medal->Amount));
  });
}

void CharacterMedalPanel::OnShow() {
  LoadCharacterThumbnail(*_thumbnail, _characterKind);
  _button->Show();
}
