#pragma once
#include "engine/stream/Routine.h"
#include "game/debug/title/DebugApi.h"
#include "game/framework/window/ScreenBase.h"
#include "game/widgets/fwd.h"

// Chooses a server, logs in as a test user, and goes on to the title, the boot or straight into a battle.
class DebugTitleScreen : public ScreenBase {
public:
  struct ConnectionInfo {
    std::string Name;
    std::string EndPoint;
    bool Enabled = true;
  };

  void OnInitialization() override;
  void OnUpdate() override;

private:
  void InitializeText();
  void SubscribeInputs();
  void SubscribeToggles();
  void SubscribeBattleToggles();
  // Sets the toggle, and tells its state now and after each change.
  void Follow(ToggleButton& toggle, bool isOn, std::function<void(bool)> take);
  void ChangeIpEndPoint(const std::string& endPoint);
  void ShowSessionId();
  void Login();
  void TakeLogin(const DebugLoginResponse& response);
  engine::Routine GoToNextScene();

  engine::Ref<ToggleButton> _isAdultToggle, _useMockToggle, _isLocalMasterCsvToggle, _isDirectStartBattle,
      _isSabbathBattle, _isEpisodeDebug, _startFromTitle;
  engine::Ref<SimpleButton> _gotoSceneButton, _loginButton;
  engine::Ref<engine::InputField> _userIdInput, _deckIdInput, _questKindInput, _stageIdInput;
  engine::Ref<engine::TextGraphic> _ipEndPointResultText, _sessionIdText, _cryptoText;
  engine::Ref<engine::SceneObject> _battlePanel;
  std::vector<ConnectionInfo> _connectionInfoTable;
  std::string _ipEndPoint;  // without the mock's suffix
  std::string _connectionName;
  int _selectConnectionIndex = -1;
  DebugApi _debugApi;
  FIELDS_ON(ScreenBase, _isAdultToggle, _useMockToggle, _isLocalMasterCsvToggle, _isDirectStartBattle, _isSabbathBattle,
            _isEpisodeDebug, _startFromTitle, _gotoSceneButton, _loginButton, _userIdInput, _deckIdInput,
            _questKindInput, _stageIdInput, _ipEndPointResultText, _sessionIdText, _cryptoText, _battlePanel)
};
