#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/home/fwd.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

class ChatData;
class SabbathWeeklyCompensationEffect;

// The menu that lies over the world of home.
class HomeScreen : public ScreenBase {
public:
  // Places in the two columns that fold out.
  enum class MagcalGirlButtonKind { Story, Character, Room };
  enum class GachaAndShopButtonKind { Gacha, Shop };

  struct HomeButtonHolder {
    engine::Ref<HomeButton> Sabbath, Quest, Card, Gift, Mission, Information;
    engine::Ref<HomeMultiButton> MagicalGirl, GachaAndShop;
    engine::Ref<HomeButton> Help, Other, Team, Chat;
    engine::Ref<HomeCharacterSelectionButton> CharacterSelection;
    engine::Ref<HomeSpecialShopButton> SpecialShop;
    FIELDS(Sabbath, Quest, Card, Gift, Mission, Information, MagicalGirl, GachaAndShop, Help, Other, Team, Chat,
           CharacterSelection, SpecialShop)
  };

  engine::Ref<SimpleButton> MenuButton;
  engine::Ref<ToggleButton> SoundButton;  // selected while all is muted

  void OnInitialization() override;
  void OnShow() override;
  void OnClose() override;
  void Refresh() override;

  engine::Ref<CommonMessageScreen> MessageScreen() const { return _messageScreen; }
  engine::Ref<HomeCharacterSelectPanel> CharacterSelectPanel() const { return _characterSelectPanel; }
  engine::Ref<HomeChatPanel> ChatPanel() const { return _chatPanel; }

  void HideUis() { SetUisActive(false); }
  void ShowUis() { SetUisActive(true); }
  // Header and strip. Not before the arrival is over, since they lead away.
  void ShowEdge();
  bool HasSabbathWeekly() const;
  // Speaks when the player has seen the arena's weekly reward.
  engine::Stream<> PlaySabbathWeekly();

private:
  HomeButton& Entry(MagcalGirlButtonKind kind) const;
  HomeButton& Entry(GachaAndShopButtonKind kind) const;
  Parts MenuEntries() const;
  void SetUisActive(bool isActive);
  void LockButton();
  void ExplainLocks();
  void ConnectDestinations();
  void ConnectOverlays();
  void ConnectOffers();
  void ConnectChat();
  void SetButtons(const CorvaneServer::HomeButtonsResponse& buttons);
  void SetChatButton(int unreadCount);
  // The stream speaks when the player has done something there that may change a badge.
  void OpenOverHome(const engine::Ref<WindowBase>& window, const engine::Stream<>& changes);
  void SwitchMute();

  engine::Ref<CommonMessageScreen> _messageScreen;
  engine::Ref<HomeCharacterSelectPanel> _characterSelectPanel;
  engine::Ref<HomeChatPanel> _chatPanel;
  std::vector<engine::Ref<engine::SceneObject>> _screenUis;
  HomeButtonHolder _homeButtons;
  engine::Ref<SabbathWeeklyCompensationEffect> _sabbathWeeklyCompensationEffect;  // a template
  std::string _title;
  bool _waitSoundSetting = false;
  engine::Ref<HomeWindow> _homeWindow;
  engine::Ref<HomeData> _homeData;
  engine::Ref<ChatData> _chatData;
  engine::SubscriptionSlot _overlay;
  FIELDS_ON(ScreenBase, MenuButton, SoundButton, _messageScreen, _characterSelectPanel, _chatPanel, _screenUis,
            _homeButtons, _sabbathWeeklyCompensationEffect, _title)
};
