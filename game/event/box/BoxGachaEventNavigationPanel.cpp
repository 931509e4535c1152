/*
 * Lets the player choose between quests, bosses and gacha, and shows which of them are open. A tap
 * sets the wanted kind in the event's data and sends the matching request; the change of that kind
 * comes back through the subscription and redraws the tabs. The period and the boss flag come from
 * the top answer and decide which tabs can be chosen.
 */
#include "game/event/box/BoxGachaEventNavigationPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/card/parts/DeadlineText.h"
#include "game/core/define/Event.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/quest/QuestEventCautionPopup.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(BoxGachaEventNavigationPanel);

void BoxGachaEventNavigationPanel::OnInitialization() {
  InitializationUis({_cautionButton, _questButton, _bossButton, _gachaButton});
  _cautionButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { Common::PopUp().Custom(EventPopups().QuestEventCautionPopup).Show(); });
  SubscribeTab(*_questButton, PanelKind::Quest);
  SubscribeTab(*_bossButton, PanelKind::Boss);
  SubscribeTab(*_gachaButton, PanelKind::Gacha);
  EventData().CurrentPanelKind.Subscribe(*this, [this] { SetButtonState(); });
}

void BoxGachaEventNavigationPanel::SubscribeTab(ToggleButton& tab, PanelKind kind) {
  tab.FreezeInteraction = true;  // it follows the wanted panel
  tab.OnEnabledClickAsObservable().Subscribe(*this, [this, kind] {
    // A tap on the tab that is already wanted sends no second request.
    if (kind != EventData().CurrentPanelKind.Value()) Choose(kind);
  });
  // Just the quest and boss tabs can get here, as the gacha tab is never disabled. Within the
  // period the reason is missing progress, afterwards the end of the event.
  tab.OnDisabledClickAsObservable().Subscribe(*this, [this] {
    Common::PopUp()
        .Info(_isInPeriod ? "イベントクエストを\n進めると解放されます" : "イベント期間は終了しました")
        .Show();
  });
}

void BoxGachaEventNavigationPanel::OnShow() { ShowUis({_cautionButton, _questButton, _bossButton, _gachaButton}); }

void BoxGachaEventNavigationPanel::SetData(const CorvaneServer::BoxGachaEventTopResponse& top) {
  _isEnabledBoss = top.IsBossEnabled;
  _isInPeriod = top.ScheduleKind == CorvaneServer::QuestSelectorQuestScheduleKind::InPeriod;
  // Must follow the two flags above, because it also redraws the tabs from them.
  SetNextActionText(top.NextCondition);
  if (!top.EventEndTime.empty()) {
    // Once the period is over, the same end time is shown as the deadline for exchanging items.
    _deadlineText->SetText((_isInPeriod ? Define::EventTermText::Event : "アイテム交換可能 : ") +
                           DeadlineText::Until(top.EventEndTime));
  }
  if (!top.Caution.empty()) EventPopups().QuestEventCautionPopup->SetData(top.Caution);
}

void BoxGachaEventNavigationPanel::SetNextActionText(const std::string& value) {
  if (!value.empty()) _nextActionText->SetText(value);
  // Done for an empty text as well, since SetData relies on it to show new flags.
  SetButtonState();
}

void BoxGachaEventNavigationPanel::Choose(PanelKind kind) {
  EventData().CurrentPanelKind.Set(kind);
  // Without its answer the tab can be tapped again.
  auto giveUp = [this, kind] {
    // A failure may come late. If the boss request fails after the player has gone on to the
    // gacha, the wanted kind is Gacha by then and must stay.
    if (EventData().CurrentPanelKind.Value() == kind) EventData().CurrentPanelKind.Set(PanelKind::None);
  };
  if (kind == PanelKind::Quest) EventController().GetBoxGachaEventTop().OnFailed(*this, giveUp);
  if (kind == PanelKind::Boss) EventController().GetBossBattleList().OnFailed(*this, giveUp);
  if (kind == PanelKind::Gacha) EventController().GetGachaDetail().OnFailed(*this, giveUp);
}

void BoxGachaEventNavigationPanel::SetButtonState() {
  using enum ToggleButton::ToggleButtonState;
  PanelKind wanted = EventData().CurrentPanelKind.Value();
  auto stateOf = [wanted](PanelKind kind, bool isOpen) {
    // Being closed outranks being wanted: after the period the quest tab is disabled even while
    // Quest is the wanted kind.
    return !isOpen ? DefaultDisabled : kind == wanted ? Selected : Default;
  };
  _questButton->SetState(stateOf(PanelKind::Quest, _isInPeriod));
  _bossButton->SetState(stateOf(PanelKind::Boss, _isInPeriod && _isEnabledBoss));
  _gachaButton->SetState(stateOf(PanelKind::Gacha, true));
  // The hint is about progress in the quests, so it is hidden beside the gacha, and also while it
  // has no text.
  _nextActionContainer->SetActive(wanted != PanelKind::Gacha && !_nextActionText->Text().empty());
}
