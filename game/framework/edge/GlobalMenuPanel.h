/*
 * Pairs the buttons of the drawer with the text of their destinations. OnInitialization turns each
 * pair into a subscription. SetButtonData can then follow whenever new data comes, changing only
 * whether some buttons can be tapped.
 */
#pragma once
#include "game/framework/edge/GlobalPanelBase.h"
#include "game/framework/window/TransitionCode.h"
#include "game/net/records/fwd.h"

// The destinations of the global menu.
class GlobalMenuPanel : public GlobalPanelBase {
public:
  // A button that leads somewhere.
  struct GlobalMenuButtonHolder {
    engine::Ref<SimpleButton> Button;
    // Hides the type of the same name in here, hence the leading :: where the type is meant.
    std::string TransitionCode;

    engine::Stream<::TransitionCode> OnClickAsObservable() const;
    // The server closes places.
    void SetData(const engine::Rec<CorvaneServer::CommonButtonResponse>& data);
    FIELDS(Button, TransitionCode)
  };
  // A new entry also needs a place in FIELDS and in the loop of OnInitialization, or taps on it do
  // nothing.
  struct MenuButtons {
    GlobalMenuButtonHolder Home;
    GlobalMenuButtonHolder Sabbath;
    GlobalMenuButtonHolder Quest;
    GlobalMenuButtonHolder Dress;
    GlobalMenuButtonHolder Story;
    GlobalMenuButtonHolder Character;
    GlobalMenuButtonHolder Room;
    GlobalMenuButtonHolder Gacha;
    GlobalMenuButtonHolder Shop;
    GlobalMenuButtonHolder Team;
    GlobalMenuButtonHolder Other;
    FIELDS(Home, Sabbath, Quest, Dress, Story, Character, Room, Gacha, Shop, Team, Other)
  };

  void OnInitialization() override;
  void SetButtonData(const engine::Rec<CorvaneServer::HomeButtonsResponse>& data);

protected:
  void OnSlidOut() override;

private:
  MenuButtons _buttons;
  FIELDS_ON(GlobalPanelBase, _buttons)
};
