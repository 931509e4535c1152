/*
 * Keeps an amount and an icon in step with the user's event score. A default icon is loaded first,
 * and each score that arrives with a currency replaces both.
 */
#include "engine/text/TextGraphic.h"
#include "game/core/define/Name.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/Common.h"
#include "game/net/records/CommonResponse.h"
#include "game/shop/consume/Currency.h"
#include "game/widgets/picture/ImageLoader.h"

// The header's panel of what the event's shop takes.
class EventScorePanel : public SimplePanel {
public:
  void OnInitialization() override {
    _icon->Initialization();
    // Stands in until a score with a currency has come.
    Currency::LoadSmallIcon(*_icon, Define::Name::IconAssetName::Bell);
    Common::Data().User().EventScore.Subscribe(*this, [this](const auto& score) {
      // Guards front() below; an empty list leaves the last amount and icon standing. Of several
      // currencies the first is shown: amounts of 120 and 5 give "120".
      if (score->CurrencyList.empty()) return;
      _text->SetText(std::to_string(score->CurrencyList.front()->Amount));
      _icon->Load(score->CurrencyList.front()->IconAssetName);
    });
  }

private:
  engine::Ref<engine::TextGraphic> _text;
  engine::Ref<ImageLoader> _icon;

  FIELDS_ON(SimplePanel, _text, _icon)
};

REGISTER(EventScorePanel);
