/*
 * Builds the two colored texts of a battle line and wires its tap to the battle log popup. The
 * popup is looked up through the window at the tap, which is why SetData takes one.
 */
#include "game/raid/lists/TeamRaidBattleLogCellView.h"

#include "engine/text/Markup.h"
#include "engine/text/TextGraphic.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/TeamRaid.h"
#include "game/raid/TeamRaidPopupScreen.h"
#include "game/raid/TeamRaidWindow.h"
#include "game/raid/lists/TeamRaidBattleLogPopup.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(TeamRaidBattleLogCellView);

void TeamRaidBattleLogCellView::SetData(const engine::Rec<CorvaneServer::TeamRaidBattleLogResponse>& log,
                                        const engine::Ref<TeamRaidWindow>& window) {
  // Escaped, so that markup in a member's name shows as plain characters and does not break the
  // color tag.
  _userNameText->SetText("<color=#ffc600>" + engine::EscapeMarkup(log->UserName) + "</color>が");
  // A boss left at 0 hit points counts as beaten: 1200 damage then ends in 1200ダメージで撃破, otherwise
  // in 1200ダメージ.
  _logText->SetText("<color=#ff00cc>" + log->Boss->Name + "</color>に<color=#ff3c00>" +
                    std::to_string(log->TotalDamage) + "</color>" +
                    (log->Boss->CurrentHp == 0 ? "ダメージで撃破" : "ダメージ"));
  _bossIcon->Initialization();
  _bossIcon->Load(log->Boss->IconAssetName);
  _button->Initialization();
  _button->Show();
  _tap.Subscribe(_button->OnEnabledClickAsObservable(), *this, [log, window] {
    Common::PopUp().Custom(window->TeamRaidPopupScreen()->TeamRaidBattleLogPopup).SetData(*log).Show();
  });
}
