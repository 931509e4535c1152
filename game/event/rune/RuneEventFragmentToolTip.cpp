/*
 * Fills a tooltip with the player's rune fragments, one row for each kind.
 * RuneEventFragmentToolTip wraps the item info in a data object and hands it to its base; the
 * component takes such an object in its own SetData and writes the names and amounts into its
 * rows. The two share nothing but that object.
 */
#include "game/event/rune/RuneEventFragmentToolTip.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/Card.h"
#include "game/framework/tooltip/ToolTipComponentBase.h"
#include "game/net/records/Common.h"
#include "game/net/records/Events.h"

class RuneEventFragmentToolTipComponent : public ToolTipComponentBase {
public:
  struct RuneEventFragmentToolTipData : ToolTipDataBase {
    engine::Rec<CorvaneServer::RuneEventItemInfoResponse> ItemInfo;
  };
  struct RuneFragmentText {
    engine::Ref<engine::TextGraphic> _nameText, _amountText;
    FIELDS(_nameText, _amountText)
  };

  // A null pointer or data of another type fails the cast, and the rows stay as they were.
  ToolTipComponentBase& SetData(const ToolTipDataBase* data) override {
    auto* stock = dynamic_cast<const RuneEventFragmentToolTipData*>(data);
    if (!stock) return *this;
    const auto& fragments = stock->ItemInfo->RuneFragmentList;
    // Kinds and rows are paired by index up to the shorter list: with 10 kinds and 8 rows the last
    // two kinds are not shown.
    for (size_t i = 0; i < std::min(fragments.size(), _textList.size()); i++) {
      _textList[i]._nameText->SetText(Define::Card::GetRuneNameString(fragments[i]->EffectKind));
      _textList[i]._amountText->SetText(std::to_string(fragments[i]->RuneFragment->Amount));
    }
    return *this;
  }

private:
  std::vector<RuneFragmentText> _textList;

  FIELDS_ON(ToolTipComponentBase, _textList)
};

REGISTER(RuneEventFragmentToolTip);
REGISTER(RuneEventFragmentToolTipComponent);

void RuneEventFragmentToolTip::SetData(const engine::Rec<CorvaneServer::RuneEventItemInfoResponse>& itemInfo) {
  auto data = std::make_shared<RuneEventFragmentToolTipComponent::RuneEventFragmentToolTipData>();
  data->ItemInfo = itemInfo;
  SetToolTipData(data);
}
