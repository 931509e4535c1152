/*
 * Shows in the header how many of one event item the player has, with its icon and a tooltip. The
 * base class does all the work: it looks the item up by the kind given to its constructor and
 * fills itself again whenever the user's list of event items changes. The two classes derived from
 * it differ in that kind alone.
 */
#include "engine/text/TextGraphic.h"
#include "game/core/MetricPrefixUtility.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/event/box/BoxGachaEventData.h"
#include "game/framework/Common.h"
#include "game/framework/component/SimplePanel.h"
#include "game/framework/tooltip/CommonToolTip.h"
#include "game/net/records/Common.h"
#include "game/shop/consume/Currency.h"
#include "game/widgets/picture/ImageLoader.h"

// The header's panel of one of the event's items.
class BoxGachaEventTicketPanelBase : public SimplePanel {
public:
  void OnInitialization() override {
    InitializationUis({_icon});
    _commonToolTip->Initialization();
    Common::Data().User().QuestEventItemList.Subscribe(*this, [this] { Refresh(); });
  }

  void Refresh() override {
    auto ticket = BoxGachaEventData::Ticket(_moukoKind);
    // Without such an item in the data the panel keeps what it showed before.
    if (!ticket.Has()) return;
    _text->SetText(MetricPrefixUtility::Convert(ticket->Amount));
    Currency::LoadSmallIcon(*_icon, ticket->IconAssetName);
    _commonToolTip->SetData(ticket->Name, ticket->Description);
  }

protected:
  explicit BoxGachaEventTicketPanelBase(const char* moukoKind) : _moukoKind(moukoKind) {}

private:
  // The pointer is kept, not the text, so it must point to something that outlives the panel, such
  // as the constants passed below.
  const char* _moukoKind;
  engine::Ref<engine::TextGraphic> _text;
  engine::Ref<ImageLoader> _icon;
  engine::Ref<CommonToolTip> _commonToolTip;

  FIELDS_ON(SimplePanel, _text, _icon, _commonToolTip)
};

class BoxGachaEventItemGachaTicketPanel : public BoxGachaEventTicketPanelBase {
public:
  BoxGachaEventItemGachaTicketPanel()
      : BoxGachaEventTicketPanelBase(Define::BoxGachaEvent::EventItemMoukoKind::ItemGachaTicket) {}
  FIELDS_ON(BoxGachaEventTicketPanelBase)
};

class BoxGachaEventBossTicketPanel : public BoxGachaEventTicketPanelBase {
public:
  BoxGachaEventBossTicketPanel()
      : BoxGachaEventTicketPanelBase(Define::BoxGachaEvent::EventItemMoukoKind::BossTicket) {}
  FIELDS_ON(BoxGachaEventTicketPanelBase)
};

REGISTER(BoxGachaEventItemGachaTicketPanel);
REGISTER(BoxGachaEventBossTicketPanel);
