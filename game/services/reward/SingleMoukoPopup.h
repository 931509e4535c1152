/*
 * Declares the popup for a single item. Both setters return the popup for chaining and may come in
 * either order; SetData leaves the header alone, so the caller sets it.
 */
#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/net/records/fwd.h"

// Announces one thing that the player has just received: Common::PopUp().SingleMouko(item).SetHeader(text).Show().
class SingleMoukoPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;

  SingleMoukoPopup& SetData(const engine::Rec<CorvaneServer::CommonItemResponse>& item);
  SingleMoukoPopup& SetHeader(const std::string& text);

private:
  engine::Ref<engine::TextGraphic> _headerText;
  engine::Ref<ClientMoukoCell> _clientMoukoCell;
  engine::Ref<SimpleButton> _okButton;
  engine::Ref<engine::TextGraphic> _nameText;  // may be missing
  FIELDS_ON(PopUp, _headerText, _clientMoukoCell, _okButton, _nameText)
};
