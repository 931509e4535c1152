#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/widgets/fwd.h"

// The categories of arena ranks to search in; none is all. It opens with those of the last search.
class UserFilterPopup : public PopUp {
public:
  engine::Ref<SimpleButton> OkButton;
  engine::Ref<ToggleButton> BiginnerButton, NormalButton, BronzeButton, SilverButton, GoldButton;

  void OnInitialization() override;
  void OnShow() override;

private:
  struct SabbthRankHolder {
    engine::Ref<ToggleButton> Button;
    std::string SabbathRankCategoryId;
    bool WasSearched = false;
  };

  void Search();

  std::vector<SabbthRankHolder> _sabbathRankToggleHolderList;
  FIELDS_ON(PopUp, OkButton, BiginnerButton, NormalButton, BronzeButton, SilverButton, GoldButton)
};
