/*
 * Adapts the event unit screen to the box gacha. It requests the bonus cards for the quest before
 * the base sets itself up, and on show brings up the unit panel and a header with both event
 * tickets.
 */
#include "game/core/define/Path.h"
#include "game/event/EventUnitScreen.h"
#include "game/event/box/BoxGachaEventPart.h"
#include "game/quest/start/QuestUnitSelectPanel.h"

class BoxGachaEventUnitScreen : public EventUnitScreen {
public:
  // The quest id comes from the root window, which must therefore hold a BoxGachaEventData.
  void OnInitialization() override {
    // Before the decks, whose cards bear these marks.
    Controller().GetSpecialEffectCardList(CorvaneServer::QuestKind::BoxGacha,
                                          RootWindow->GetData<BoxGachaEventData>()->QuestId);
    EventUnitScreen::OnInitialization();
  }

  void OnShow() override {
    using enum CommonHeaderScreen::ComponentKind;
    _unitSelectPanel->Show();
    EventWindowBase::ShowEdge(
        "デッキ選択（クエスト）", Define::GuidePass::Deck,
        {BoxGachaEventItemGachaTicket, BoxGachaEventBossTicket, Booster, QuestStamina, UserStatus});
  }

  FIELDS_ON(EventUnitScreen)
};

REGISTER(BoxGachaEventUnitScreen);
