#pragma once
#include <array>

#include "game/framework/component/SimplePanel.h"
#include "game/gacha/fwd.h"

// The draw buttons of a machine. They are fetched anew whenever the player's jewels change.
class GachaExecuteButtonPanel : public SimplePanel {
public:
  // One button, for any panel; Prefab/gacha/draw_button has its parts. A layout may leave out badge and ribbon.
  struct ButtonHolder {
    enum class GachaButtonState { Default, NotEnoughConsumeItem, NotEnoughJewel };

    engine::Ref<SimpleButton> Button;
    engine::Ref<engine::TextGraphic> DrawCountText, DrawCountAppealText, AmountText;
    engine::Ref<ImageLoader> Icon;
    engine::Ref<engine::SceneObject> BadgeObject, BannerObject, AppealTextContainer, TextContainer;
    engine::Ref<engine::TextGraphic> BadgeText, BannerText;
    // What a tap is to do. The plain clicks of a button come also while it looks disabled.
    GachaButtonState ExecuteButtonState = GachaButtonState::NotEnoughConsumeItem;

    void Initialization() const;
    void SetData(const CorvaneServer::GachaButtonResponse& data);
    FIELDS(Button, DrawCountText, DrawCountAppealText, AmountText, Icon, BadgeObject, BannerObject, AppealTextContainer,
           TextContainer, BadgeText, BannerText)
  };

  void OnInitialization() override;

  // The first three.
  void SetData(const std::vector<GachaButtonRecord>& buttonList);

private:
  std::array<ButtonHolder*, 3> Holders() { return {&_executeButton1, &_executeButton2, &_executeButton3}; }
  void SubScribeButtons();
  void Execute(size_t index);

  ButtonHolder _executeButton1, _executeButton2, _executeButton3;
  std::array<GachaButtonRecord, 3> _buttonData;
  FIELDS_ON(SimplePanel, _executeButton1, _executeButton2, _executeButton3)
};
