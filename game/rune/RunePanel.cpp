/*
 * Shows the owned and the maximum rune count as text, such as "12 / 300", and follows later
 * changes; an absent count leaves the text alone.
 */
#include "game/rune/RunePanel.h"

#include "engine/text/TextGraphic.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/net/records/CommonResponse.h"

REGISTER(RunePanel);

void RunePanel::OnInitialization() {
  Common::Data().User().RuneCount.Subscribe(*this, [this](const auto& count) {
    if (count.Has() && _text)
      _text->SetText(std::to_string(count->UserRuneCount) + " / " + std::to_string(count->MaxUserRuneCount));
  });
}
