/*
 * A form for choosing a server, a test user and a way to start. The fields and toggles write
 * straight to the stored preferences, and the later steps read them from there, not from the
 * widgets. Each choice of server goes through ChangeIpEndPoint, which keeps the address, the
 * chosen button and the shown text in step. Login must succeed before the button to the next scene
 * works; GoToNextScene then opens a stage or changes the scene.
 */
#include "game/debug/title/DebugTitleScreen.h"

#include "engine/math/Numbers.h"
#include "engine/render/Screen.h"
#include "engine/text/TextGraphic.h"
#include "engine/ui/DebugButton.h"
#include "engine/ui/InputField.h"
#include "game/boot/LoginManager.h"
#include "game/core/define/Api.h"
#include "game/data/DataManager.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/debug/MockSuffix.h"
#include "game/framework/Common.h"
#include "game/framework/component/CanvasBase.h"
#include "game/framework/transition/FirstTransition.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/UiManager.h"
#include "game/net/CorvaneSetting.h"
#include "game/net/ServerSwitch.h"
#include "game/net/records/Quests.h"
#include "game/quest/QuestSelectApi.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(DebugTitleScreen);

namespace {

// Two named servers, then sb01 to sb32, then the local one: 35 entries. The local entry must stay
// last, since InitializeText picks it with back().
std::vector<DebugTitleScreen::ConnectionInfo> ListConnections() {
  constexpr Define::ConfiguredText SbServerDomain{"SbServerDomain"};
  constexpr const char* NetworkProtocol = "https://";
  constexpr int sandboxes = 32;
  std::vector<DebugTitleScreen::ConnectionInfo> table{{"sbm"}, {"stg"}};
  // The zero is added below ten, so 7 gives "sb07" and 12 gives "sb12".
  for (int i = 1; i <= sandboxes; i++) table.push_back({(i < 10 ? "sb0" : "sb") + std::to_string(i)});
  for (auto& entry : table) entry.EndPoint = NetworkProtocol + entry.Name + "." + std::string(SbServerDomain);
  std::string local = Define::Api::IpEndPoint::Local;
  // A configured local address wins; without one, the address in the connection setting is used.
  table.push_back({"local", local.empty() ? Common::PlayerPrefs().CorvaneSetting()->IpEndPoint() : local});
  return table;
}

}  // namespace

void DebugTitleScreen::OnInitialization() {
  // The table comes first: InitializeText searches it and takes its last entry, which an empty
  // table does not have.
  _connectionInfoTable = ListConnections();
  InitializeText();
  Common::Ui().FirstTransition().Disable();
  InitializationUis({_gotoSceneButton, _loginButton});
  ShowUis({_gotoSceneButton, _loginButton});
  // Stays locked until TakeLogin has accepted an answer.
  _gotoSceneButton->SetInteractable(false);
  _gotoSceneButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { engine::Start(*this, GoToNextScene()); });
  _loginButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Login(); });
  SubscribeInputs();
  SubscribeToggles();
  SubscribeBattleToggles();
}

void DebugTitleScreen::InitializeText() {
  PlayerPrefsManager& preferences = Common::PlayerPrefs();
  _userIdInput->SetText(std::to_string(preferences.DebugMyUserId()));
  _deckIdInput->SetText(std::to_string(preferences.DebugDeckNumber()));
  _questKindInput->SetText(std::to_string(preferences.DebugQuestKind()));
  _stageIdInput->SetText(preferences.DebugStageId());
  _cryptoText->SetText(preferences.CorvaneSetting()->GetCryptoListText());
  ShowSessionId();
  // The game's own server takes another port in each run.
  std::string stored = WithMockSuffix(preferences.IpEndPoint(), false);
  // A stored address on this machine is replaced by the table's local entry, whatever its port.
  // Any other is kept, even if the table does not list it.
  ChangeIpEndPoint(stored.starts_with("http://127.0.0.1:") ? _connectionInfoTable.back().EndPoint : stored);
}

void DebugTitleScreen::SubscribeInputs() {
  // Written when the edit ends, not at each key. A text that is no number is stored as user 1, but
  // as 0 for the deck and the quest kind below; the field itself is not corrected.
  _userIdInput->OnEndEdit().Subscribe(*this, [](const std::string& text) {
    Common::PlayerPrefs().SetDebugMyUserId(engine::ParseInt(text).value_or(1));
  });
  _deckIdInput->OnEndEdit().Subscribe(*this, [](const std::string& text) {
    Common::PlayerPrefs().SetDebugDeckNumber(engine::ParseInt(text).value_or(0));
  });
  _questKindInput->OnEndEdit().Subscribe(*this, [](const std::string& text) {
    Common::PlayerPrefs().SetDebugQuestKind(engine::ParseInt(text).value_or(0));
  });
  _stageIdInput->OnEndEdit().Subscribe(*this,
                                       [](const std::string& text) { Common::PlayerPrefs().SetDebugStageId(text); });
}

void DebugTitleScreen::SubscribeToggles() {
  PlayerPrefsManager& preferences = Common::PlayerPrefs();
  // Follow reports the starting value too, so each opening of this screen sets IsAdult to false,
  // and the next line sets the start from the title to true. The toggles after them start from
  // what was stored.
  Follow(*_isAdultToggle, false, [](bool isOn) { Common::Data().IsAdult = isOn; });
  Follow(*_startFromTitle, true, [](bool isOn) { Common::PlayerPrefs().SetStartFromTitle(isOn); });
  // The preference is written before the address is applied again, because ChangeIpEndPoint reads
  // it to choose the suffix. _ipEndPoint has no suffix, so repeated switching does not pile
  // suffixes up.
  Follow(*_useMockToggle, preferences.UseMock(), [this](bool isOn) {
    Common::PlayerPrefs().SetUseMock(isOn);
    ChangeIpEndPoint(_ipEndPoint);
  });
  Follow(*_isLocalMasterCsvToggle, preferences.IsLocalMasterCsv(),
         [](bool isOn) { Common::PlayerPrefs().SetIsLocalMasterCsv(isOn); });
  Follow(*_isEpisodeDebug, preferences.IsEpisodeDebug(),
         [](bool isOn) { Common::PlayerPrefs().SetIsEpisodeDebug(isOn); });
}

void DebugTitleScreen::SubscribeBattleToggles() {
  // While this is on, the quest kind and the stage cannot be edited. Their stored values are left
  // alone.
  Follow(*_isSabbathBattle, Common::PlayerPrefs().IsSabbathBattle(), [this](bool isOn) {
    Common::PlayerPrefs().SetIsSabbathBattle(isOn);
    _questKindInput->SetInteractable(!isOn);
    _stageIdInput->SetInteractable(!isOn);
  });
  Follow(*_isDirectStartBattle, Common::PlayerPrefs().IsDirectStartBattle(), [this](bool isOn) {
    Common::PlayerPrefs().SetIsDirectStartBattle(isOn);
    _battlePanel->SetActive(isOn);
  });
}

// The subscription is made before the state is set, so that the starting value reaches take as
// well and dependent widgets, such as the battle panel, begin in the right state. Any state other
// than Selected counts as off.
void DebugTitleScreen::Follow(ToggleButton& toggle, bool isOn, std::function<void(bool)> take) {
  using enum ToggleButton::ToggleButtonState;
  toggle.Initialization();
  toggle.Show();
  toggle.OnStateChangedAsObservable().Subscribe(
      *this, [take](ToggleButton::ToggleButtonState state) { take(state == Selected); });
  toggle.SetState(isOn ? Selected : Default);
}

// Columns of four, in the lower half of the screen.
void DebugTitleScreen::OnUpdate() {
  constexpr int rows = 4;
  constexpr engine::Color chosenColor{1, 1, 0, 1};
  for (int i = 0; i < static_cast<int>(_connectionInfoTable.size()); i++) {
    const ConnectionInfo& entry = _connectionInfoTable[i];
    // Entry 5 falls in column 1, row 1: x is 40 + 110 = 150, and y is 60 below the middle of the
    // screen. The integer division picks the column and the remainder the row.
    engine::Rect place{static_cast<float>(40 + 110 * (i / rows)),
                       static_cast<float>(engine::Screen::Height() / 2 + 60 * (i % rows)), 100, 50};
    // An index of -1 matches no entry, so an address from outside the table leaves every button in
    // its plain colour.
    bool isPressed = i == _selectConnectionIndex ? engine::DebugButton(place, entry.Name, entry.Enabled, chosenColor)
                                                 : engine::DebugButton(place, entry.Name, entry.Enabled);
    if (isPressed) ChangeIpEndPoint(entry.EndPoint);
  }
}

// The one place where the server changes. The plain address is kept for comparing with the table,
// while the switch and the text get it with the suffix that the mock setting calls for.
void DebugTitleScreen::ChangeIpEndPoint(const std::string& endPoint) {
  _ipEndPoint = endPoint;
  // If two entries share an address, the first is marked, whichever was pressed.
  auto entry = std::ranges::find(_connectionInfoTable, endPoint, &ConnectionInfo::EndPoint);
  bool isKnown = entry != _connectionInfoTable.end();
  _selectConnectionIndex = isKnown ? static_cast<int>(entry - _connectionInfoTable.begin()) : -1;
  // An unlisted address leaves the former name standing, and Login looks up the encryption setting
  // by that name.
  if (isKnown) _connectionName = entry->Name;
  std::string current = WithMockSuffix(endPoint, Common::PlayerPrefs().UseMock());
  ServerSwitch().SetIpEndPoint(current);
  _ipEndPointResultText->SetText("現在の接続先:" + current);
}

// Enough to tell two sessions apart, too little to take one over.
void DebugTitleScreen::ShowSessionId() {
  constexpr size_t shown = 4;
  const std::string& id = Common::Data().SessionId;
  // Of "abcdef12" it shows "…ef12". An id of four characters or fewer gives a dash, as does none
  // at all, so a whole id is never shown.
  _sessionIdText->SetText(id.size() > shown ? "…" + id.substr(id.size() - shown) : "-");
}

void DebugTitleScreen::Login() {
  // Set before the request goes out, since it depends on the server chosen last.
  Common::Data().DisableApiCrypto = !Common::PlayerPrefs().CorvaneSetting()->IsCrypto(_connectionName);
  // The user comes from the preferences, so what counts is the last finished edit. An error, or a
  // result with no response, closes the root canvas.
  _debugApi.Login(Common::PlayerPrefs().DebugMyUserId())
      .Subscribe(
          *this,
          [this](const auto& result) { result.Response.Has() ? TakeLogin(*result.Response) : RootCanvas->Close(); },
          [this](std::exception_ptr) { RootCanvas->Close(); });
}

void DebugTitleScreen::TakeLogin(const DebugLoginResponse& response) {
  // A refusal comes in the envelope, which has none of these members.
  if (response.userId.empty()) {
    Common::Server().ShowServerError();
    return RootCanvas->Close();
  }
  // The ids and the transition code are stored before the button is unlocked, so the next scene
  // cannot start without them.
  Common::PlayerPrefs().SetMyUserId(response.userId);
  Common::PlayerPrefs().SetPlatformUserId(response.userId);  // her name for the store
  Common::Data().StartTransitionCode = response.startTransitionCode;
  ShowSessionId();
  _gotoSceneButton->SetInteractable(true);
  Common::Login().LoginCompleted();
}

// The canvas stays until the stage is open, so that a refused one can be corrected.
engine::Routine DebugTitleScreen::GoToNextScene() {
  // With a direct battle the routine waits for the stage before it closes anything. Without one it
  // goes on at once.
  PlayerPrefsManager& preferences = Common::PlayerPrefs();
  if (preferences.IsDirectStartBattle()) {
    // Lives to the end of this block, so the button stays locked during the wait and a second
    // press cannot open the stage twice. Leaving the block by an exception unlocks it too.
    Hold lock = Hold::Button(_gotoSceneButton);
    co_await QuestSelectApi().InitializeStage(
        {.DeckNumber = preferences.DebugDeckNumber(),
         .QuestKind = static_cast<CorvaneServer::QuestKind>(preferences.DebugQuestKind()),
         .StageId = preferences.DebugStageId()});
  }
  RootCanvas->Close();
  // A direct battle goes to the boot scene even when the start from the title is on; the title is
  // reached only with that on and the direct battle off.
  if (preferences.StartFromTitle() && !preferences.IsDirectStartBattle()) {
    engine::SwitchScene(Define::Scene::Title);
  } else {
    Common::SceneTransition().LoadSceneDirect(Define::Scene::Boot);
  }
}
