/*
 * Declares a popup for a list of items; both setters return the popup itself, so content, header
 * and showing can be chained, and the OK button closes it.
 */
#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/widgets/item/ClientMouko.h"

// Lists the things that the player has just received: Common::PopUp().Mouko(items, header).Show().
class ResultMoukoListPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;

  ResultMoukoListPopup& SetData(const std::vector<ClientMouko>& itemList);
  ResultMoukoListPopup& SetHeader(const std::string& text);

private:
  engine::Ref<ClientMoukoListPanel> _resultMoukoListPanel;
  engine::Ref<engine::TextGraphic> _headerText;
  engine::Ref<SimpleButton> _okButton;
  FIELDS_ON(PopUp, _resultMoukoListPanel, _headerText, _okButton)
};
