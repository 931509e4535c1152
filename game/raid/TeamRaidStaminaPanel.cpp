/*
 * Keeps the header's count of raid challenges in step with the user's data by a subscription, and
 * sets up the tooltip beside it.
 */
#include "game/raid/TeamRaidStaminaPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/tooltip/ToolTipBase.h"
#include "game/framework/tooltip/ToolTipComponentBase.h"
#include "game/net/records/CommonResponse.h"

// All that it says stands in its layout.
class TeamRaidStaminaToolTip : public ToolTipComponentBase {
  FIELDS_ON(ToolTipComponentBase)
};

REGISTER(TeamRaidStaminaToolTip);
REGISTER(TeamRaidStaminaPanel);

void TeamRaidStaminaPanel::OnInitialization() {
  _toolTip->Initialization();
  Common::Data().User().TeamRaid.Subscribe(*this, [this](const auto& raid) {
    // Without raid data the text stays as it was.
    if (!raid.Has()) return;
    // With 2 of 3 challenges left it reads "2 / 3".
    _text->SetText(std::to_string(raid->RemainChallengeCount) + " / " + std::to_string(raid->MaxChallengeCount));
  });
}
