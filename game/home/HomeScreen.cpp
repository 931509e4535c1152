/*
 * Wires the home menu once, at initialisation, and from then on lets streams drive it. Clicks lead
 * to another window, to a window or popup laid over home, or to the chat panel. Button records
 * from the shared data fill the entries and decide whether the two offers are seen, while the chat
 * data alone governs the chat entry. Windows laid over home report changes, upon which the API
 * controller is asked for the button information again. The window and its data must be fetched
 * before the wiring starts, since the locks are read from them.
 */
#include "game/home/HomeScreen.h"

#include "engine/files/DateTime.h"
#include "game/arena/weekly/SabbathWeeklyCompensationEffect.h"
#include "game/audio/SoundManager.h"
#include "game/core/define/Basics.h"
#include "game/core/define/Chat.h"
#include "game/core/define/Sound.h"
#include "game/core/define/Transition.h"
#include "game/data/DataManager.h"
#include "game/data/HomeMenuPopup.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/guide/CommonMessageScreen.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/WindowManager.h"
#include "game/home/HomeApiController.h"
#include "game/home/HomeData.h"
#include "game/home/HomePopupScreen.h"
#include "game/home/HomeWindow.h"
#include "game/home/menu/HomeButton.h"
#include "game/home/menu/HomeCharacterSelectPanel.h"
#include "game/home/menu/HomeChatPanel.h"
#include "game/home/menu/HomeMultiButton.h"
#include "game/home/menu/HomeSpecialShopButton.h"
#include "game/home/selection/CharacterSelectionController.h"
#include "game/home/selection/HomeCharacterSelectionButton.h"
#include "game/net/records/Arena.h"
#include "game/net/records/Common.h"
#include "game/net/records/Home.h"
#include "game/services/gift/GiftWindow.h"
#include "game/services/mission/MissionWindow.h"
#include "game/services/news/InformationWindow.h"
#include "game/shop/JewelPanel.h"
#include "game/team/chat/ChatData.h"
#include "game/team/chat/ChatWindow.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(HomeScreen);

namespace {

// Each offer has an object of its own around it, which goes with it.
void SetOffered(ComponentUiBase& offer, bool isOffered) {
  offer.SetVisible(isOffered);
  offer.SetParentVisible(isOffered);
}

// Nothing unread gives no badge text, 99 gives "99", and 100 or more gives "99+".
std::string UnreadBadgeText(int count) {
  constexpr int most = 99;
  if (count < 1) return "";
  return count > most ? std::to_string(most) + "+" : std::to_string(count);
}

}  // namespace

void HomeScreen::OnInitialization() {
  _homeWindow = engine::As<HomeWindow>(RootWindow);
  // LockButton reads this data further down, so it has to be set before that call.
  _homeData = _homeWindow->HomeData();
  SetParentAndRootAndInitializationUis(*this, MenuEntries());
  SetParentAndRootAndInitializationUis(*this, {_characterSelectPanel, _chatPanel, _messageScreen,
                                               _homeButtons.CharacterSelection, _homeButtons.SpecialShop});
  _characterSelectPanel->Hide();
  LockButton();
  ExplainLocks();
  ConnectDestinations();
  ConnectOverlays();
  ConnectOffers();
  ConnectChat();
  SoundButton->OnClickAsObservable().Subscribe(*this, [this] { SwitchMute(); });
  Common::Sound().OnApplyMuteAsObservable().Subscribe(*this, [this] { Refresh(); });
  // SetButtons dereferences the record, so an empty value is passed over and the entries keep what
  // they show.
  Common::Data().HomeButtons.Subscribe(*this, [this](const auto& buttons) {
    if (buttons.Has()) SetButtons(*buttons);
  });
}

void HomeScreen::OnShow() {
  ComponentUiBase::ShowUis(MenuEntries());
  _characterSelectPanel->Show();
  Refresh();
  Common::MainCanvas().Edge()->Refresh();
  // During the arrival the back key is off and the edge stays hidden. When home is shown again
  // with the key on, header and strip follow one frame after the menu.
  engine::NextFrame().Subscribe(*this, [this] {
    if (_homeWindow->EnableBackKey) ShowEdge();
  });
}

void HomeScreen::OnClose() { _chatPanel->ReturnChatScreen(); }

void HomeScreen::ShowEdge() {
  EdgeWindow& edge = *Common::MainCanvas().Edge();
  edge.CommonHeaderScreen()->SetIsHome();
  edge.SetHeaderDefault().SetTitle(_title).SetMenu(true).Show();
  edge.CommonHeaderScreen()->JewelPanel->SetVisiblePlusButton(true);
}

void HomeScreen::Refresh() {
  using State = ToggleButton::ToggleButtonState;
  SoundButton->SetState(Common::Sound().IsMute() ? State::Selected : State::Default);
}

void HomeScreen::SwitchMute() {
  using State = ToggleButton::ToggleButtonState;
  // The exchange sets the flag and returns its old value, so the first click switches the sound
  // and further clicks do nothing to it until the timer clears the flag. Those clicks still reach
  // the last line, because the toggle flips on them too: with the sound muted it is set to Default
  // here and its own flip brings it back to Selected.
  if (!std::exchange(_waitSoundSetting, true)) {
    Common::Sound().SetIsMute(!Common::Sound().IsMute());
    engine::Timer(Define::SoundButtonTime).Subscribe(*this, [this] { _waitSoundSetting = false; });
  }
  // The other way round: the toggle flips itself after its handlers.
  SoundButton->SetState(Common::Sound().IsMute() ? State::Default : State::Selected);
}

// The enum value is the index into the column's list, so Story, Character and Room must stand at
// 0, 1 and 2 in the layout. A column that is too short makes at() throw.
HomeButton& HomeScreen::Entry(MagcalGirlButtonKind kind) const {
  return *_homeButtons.MagicalGirl->HomeButtons.at(static_cast<size_t>(kind));
}

// Works by position as well: Gacha is 0 and Shop is 1.
HomeButton& HomeScreen::Entry(GachaAndShopButtonKind kind) const {
  return *_homeButtons.GachaAndShop->HomeButtons.at(static_cast<size_t>(kind));
}

// Serves both the initialisation and each OnShow, which shows everything listed here. The two
// offers are not in it, because SetOffered decides whether they are seen.
ComponentUiBase::Parts HomeScreen::MenuEntries() const {
  const HomeButtonHolder& all = _homeButtons;
  return {MenuButton,      SoundButton,     all.Sabbath,      all.Quest, all.Card,  all.Gift, all.Mission,
          all.Information, all.MagicalGirl, all.GachaAndShop, all.Help,  all.Other, all.Team, all.Chat};
}

// Goes by the object list of the layout, not by MenuEntries, so a control added to one of them is
// not thereby in the other.
void HomeScreen::SetUisActive(bool isActive) {
  for (auto& object : _screenUis) object->SetActive(isActive);
}

// Applies the status that the data holds at initialisation, and is not run again by this screen.
// Card and Other go by the Root switch of their group. Sabbath, Team, Help, Chat, Character and
// Room have no switch here.
void HomeScreen::LockButton() {
  const ProgressStatus& status = *_homeData->ProgressStatus;
  const std::pair<HomeButton&, bool> switches[] = {{*_homeButtons.Quest, status.Quest},
                                                   {Entry(GachaAndShopButtonKind::Gacha), status.Gacha},
                                                   {Entry(GachaAndShopButtonKind::Shop), status.Shop},
                                                   {Entry(MagcalGirlButtonKind::Story), status.Episode},
                                                   {*_homeButtons.Gift, status.Gift},
                                                   {*_homeButtons.Mission, status.Mission},
                                                   {*_homeButtons.Information, status.Information},
                                                   {*_homeButtons.Card, status.Card.Root},
                                                   {*_homeButtons.Other, status.Other.Root}};
  for (auto& [entry, isOn] : switches) entry.Button()->SetInteractable(isOn);
}

// Team and missions say nothing.
void HomeScreen::ExplainLocks() {
  const HomeButtonHolder& all = _homeButtons;
  std::vector<engine::Ref<HomeButton>> entries{all.Sabbath,     all.Quest, all.Card, all.Other,
                                               all.Information, all.Gift,  all.Help, all.Chat};
  // The columns themselves are not explained, but the entries inside them are, so their lists are
  // appended one by one.
  for (auto& column : {all.MagicalGirl, all.GachaAndShop}) {
    entries.insert(entries.end(), column->HomeButtons.begin(), column->HomeButtons.end());
  }
  for (auto& entry : entries) {
    // The text is looked up at the click, so the player reads what the entry carries by then. An
    // entry without a text stays silent.
    entry->Button()->OnDisabledClickAsObservable().Subscribe(*this, [entry] {
      if (!entry->DisableInfoText.empty()) Common::PopUp().Info(entry->DisableInfoText).Show();
    });
  }
}

void HomeScreen::ConnectDestinations() {
  namespace Root = Define::TransitionCode::Root;
  // One row ties an entry to the window it leads to. Rows that leave out the last value keep the
  // chat panel as it is, which goes for the entries in the columns and for Help.
  struct Destination {
    HomeButton& Entry;
    const char* Code;
    bool ClosesChat = false;
  };
  const Destination destinations[] = {{*_homeButtons.Sabbath, Root::Sabbath, true},
                                      {*_homeButtons.Quest, Root::Quest, true},
                                      {*_homeButtons.Card, Root::CardFirst, true},
                                      {*_homeButtons.Team, Root::Team, true},
                                      {*_homeButtons.Other, Root::Other, true},
                                      {Entry(MagcalGirlButtonKind::Story), Root::Episode},
                                      {Entry(MagcalGirlButtonKind::Character), Root::Character},
                                      {Entry(MagcalGirlButtonKind::Room), Root::Room},
                                      {Entry(GachaAndShopButtonKind::Gacha), Root::Gacha},
                                      {Entry(GachaAndShopButtonKind::Shop), Root::Shop},
                                      {*_homeButtons.Help, Root::Help}};
  for (const Destination& destination : destinations) {
    // The row is captured by value because the table is gone when this method returns. Its
    // reference still points to the button itself, not into the table.
    destination.Entry.Button()->OnEnabledClickAsObservable().Subscribe(*this, [this, destination] {
      if (destination.ClosesChat) _chatPanel->Hide();
      Common::Window().Transit(TransitionCode(destination.Code));
    });
  }
}

// Each of the three windows tells of changes through a different stream: news when it is closed,
// missions when it is closed after something was received, and gifts on receiving. OpenOverHome
// treats them alike.
void HomeScreen::ConnectOverlays() {
  _homeButtons.Information->Button()->OnEnabledClickAsObservable().Subscribe(*this, [this] {
    engine::Ref<InformationWindow> news = Common::MainCanvas().InformationWindow();
    OpenOverHome(news, news->OnClosedAsObservable());
  });
  _homeButtons.Mission->Button()->OnEnabledClickAsObservable().Subscribe(*this, [this] {
    engine::Ref<MissionWindow> missions = Common::MainCanvas().MissionWindow();
    // The number that comes with the event is dropped here, since OpenOverHome takes a stream
    // without a value.
    OpenOverHome(missions, missions->OnClosedAfterReceivedAsObservable().Select([](int) {}));
  });
  _homeButtons.Gift->Button()->OnEnabledClickAsObservable().Subscribe(*this, [this] {
    engine::Ref<GiftWindow> gifts = Common::MainCanvas().GiftWindow();
    OpenOverHome(gifts, gifts->OnReceivedAsObservable());
  });
  // The popup screen is looked up at the click, so wiring this button does not need it to exist
  // yet.
  MenuButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { Common::PopUp().Custom(_homeWindow->HomePopupScreen()->HomeMenuPopup).Show(); });
}

void HomeScreen::OpenOverHome(const engine::Ref<WindowBase>& window, const engine::Stream<>& changes) {
  Common::Window().Add(window);
  // There is one slot for all overlays, so a new subscription takes the place of the former.
  // Without it, opening the gifts three times would leave three subscriptions, and one received
  // gift would ask the server three times.
  _overlay.Subscribe(changes, *this, [this] {
    // While windows are changing no request is made.
    if (!Common::Window().IsChanging()) _homeWindow->HomeApiController()->GetInformationForButtons();
  });
}

// Both offers start hidden and appear only when SetButtons finds something to offer.
void HomeScreen::ConnectOffers() {
  SetOffered(*_homeButtons.CharacterSelection, false);
  SetOffered(*_homeButtons.SpecialShop, false);
  _homeButtons.CharacterSelection->Body()->Button()->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { _homeWindow->CharacterSelectionController()->OnClickCharacterSelectionButton(); });
  // The button hands over the destination itself, so no code is fixed here as it is for the other
  // entries.
  _homeButtons.SpecialShop->OnEnabledClickAsObservable().Subscribe(
      *this, [](const TransitionCode& code) { Common::Window().Transit(code); });
  // The offer vanishes when its time is up, without waiting for new button data.
  _homeButtons.SpecialShop->TimeUpAsObservable().Subscribe(*this,
                                                           [this] { SetOffered(*_homeButtons.SpecialShop, false); });
}

// Spreads one answer over the entries. Each record is dereferenced unchecked, so a caller must
// pass an answer that has them all. Help, Chat and Character get nothing from it.
void HomeScreen::SetButtons(const CorvaneServer::HomeButtonsResponse& buttons) {
  _homeButtons.Sabbath->SetData(*buttons.Sabbath);
  _homeButtons.Quest->SetData(*buttons.Quest);
  _homeButtons.Card->SetData(*buttons.Card);
  Entry(MagcalGirlButtonKind::Story).SetData(*buttons.Story);
  Entry(MagcalGirlButtonKind::Room).SetData(*buttons.Room);
  // The column takes the records of its entries in addition to the entries themselves. Character
  // has no record and is missing from the list.
  _homeButtons.MagicalGirl->SetData({buttons.Story, buttons.Room});
  Entry(GachaAndShopButtonKind::Gacha).SetData(*buttons.Gacha);
  Entry(GachaAndShopButtonKind::Shop).SetData(*buttons.Shop);
  _homeButtons.GachaAndShop->SetData({buttons.Gacha, buttons.Shop});
  _homeButtons.Team->SetData(*buttons.Team);
  _homeButtons.Mission->SetData(*buttons.Mission);
  _homeButtons.Information->SetData(*buttons.Information);
  _homeButtons.Gift->SetData(*buttons.Gift);
  _homeButtons.Other->SetData(*buttons.Other);

  // An empty icon name means that there is no campaign. The button is then hidden and keeps its
  // old data; otherwise it is filled before it is made visible.
  bool hasCampaign = !buttons.Event->IconAssetName.empty();
  if (hasCampaign) _homeButtons.CharacterSelection->SetData(*buttons.Event);
  SetOffered(*_homeButtons.CharacterSelection, hasCampaign);

  std::optional<engine::DateTime> end = engine::DateTime::Parse(buttons.SpecialShop->EndDateTime);
  // The offer needs both an icon and an end that can be parsed. This also guards the next line,
  // which dereferences the end.
  bool hasOffer = !buttons.SpecialShop->IconAssetName.empty() && end;
  if (hasOffer) _homeButtons.SpecialShop->SetData(*buttons.SpecialShop, *end);
  SetOffered(*_homeButtons.SpecialShop, hasOffer);
}

void HomeScreen::ConnectChat() {
  _homeButtons.Chat->Button()->OnEnabledClickAsObservable().Subscribe(*this, [this] { _chatPanel->Show(); });
  engine::Ref<ChatWindow> window = Common::MainCanvas().ChatWindow();
  // Without a chat window the entry still opens the panel, but nothing updates its badge or its
  // lock.
  if (!window) return;
  _chatData = window->ChatData();
  _chatData->IsTeamMember.Subscribe(*this, [this](bool isMember) {
    // On joining a team the badge takes the count known at that moment, because counts that came
    // before were ignored.
    if (isMember) return SetChatButton(_chatData->UnreadCount.Value());
    // A player who has left the team must not keep the panel open, so it closes before the entry
    // is locked.
    if (_chatPanel->IsOpen()) _chatPanel->Hide();
    _homeButtons.Chat->SetData(
        {.StateKind = CorvaneServer::CommonButtonStateKind::Locked, .DisableInfoText = Define::Chat::DisablePopupText});
  });
  _chatData->UnreadCount.Subscribe(*this, [this](int count) {
    // SetChatButton also enables the entry, so a count that arrives for a player without a team
    // must not get through.
    if (_chatData->IsTeamMember.Value()) SetChatButton(count);
  });
  _chatData->IsOpeningChatPanel.Subscribe(*this, [this](bool isOpen) {
    // Opening the panel clears the badge at once. The count itself is not touched, and its next
    // change sets the badge anew.
    if (isOpen) SetChatButton(0);
  });
}

// Writes the enabled state together with the badge, so calling it unlocks the entry whatever the
// count is.
void HomeScreen::SetChatButton(int unreadCount) {
  _homeButtons.Chat->SetData(
      {.StateKind = CorvaneServer::CommonButtonStateKind::Enabled, .BadgeText = UnreadBadgeText(unreadCount)});
}

// The reward record must have arrived, since it is dereferenced unchecked; only its list may be
// empty.
bool HomeScreen::HasSabbathWeekly() const { return !_homeData->SabbathWeeklyReward.Value()->RewardList.empty(); }

engine::Stream<> HomeScreen::PlaySabbathWeekly() {
  // Every call makes a fresh copy of the template under this screen. The copy gets its data before
  // it is shown and played, and the returned stream is that of the copy.
  auto show = AddCorvaneBehaviour(_sabbathWeeklyCompensationEffect, Transform());
  show->SetData(_homeData->SabbathWeeklyReward.Value());
  show->Show();
  show->PlaySabbathWeeklyCompensationEffect(0);
  Common::Sound().PlaySe(Define::Se::Animation::WeeklyPvpResult);
  return show->OnFinishedAsObservable();
}
