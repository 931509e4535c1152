#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/home/fwd.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/fwd.h"

class ClientFacialPuppet;

// The characters at home: sets them up, lets them glance around and talk. Ready when the first ones stand, hidden.
class HomePuppetController : public ControllerBase {
public:
  // Seconds before the first talk, and after each.
  static constexpr float InitializeGetActionTime = 3, IntervalGetActionTime = 9;
  using LineUp = std::vector<engine::Rec<CorvaneServer::HomeSceneCharacterResponse>>;

  void OnInitialization() override;
  void OnClose() override { _callApiDisposable.Clear(); }

  void GetInitializationSpeakAction() { GetAction(InitializeGetActionTime); }
  void ShowPuppets();
  void HidePuppets();
  // The callback comes when the server has taken them and they stand.
  void SetCharacterBySelectPanel(const LineUp& characters, engine::Callback callback);

private:
  using Character = std::shared_ptr<ClientFacialPuppet>;
  // Seconds
  struct Glance {
    float Turn, Return, Hold;
  };

  void SetUpScene(const CorvaneServer::HomeSceneResponse& scene);
  // In place of those who stand or are being made.
  void SetUpPuppets(LineUp characters, engine::Callback allStand);
  engine::Routine SetUpPuppet(engine::Rec<CorvaneServer::HomeSceneCharacterResponse> character, int lineUpNumber);
  void Pose(ClientFacialPuppet& puppet, const std::string& seasonId);
  Character Find(CorvaneServer::CharacterKind kind) const;
  bool HasBirthday(const ClientFacialPuppet& puppet) const;
  static void LookAt(const ClientFacialPuppet& puppet, const engine::Ref<engine::Transform>& target, Glance glance);
  engine::Routine GlanceAround();

  void GetAction(float waitTime);
  void PopHomeActionSequence();
  void PlaySpeakAction(const CorvaneServer::HomeSceneActionResponse& sequence);
  void TurnToListener(const ClientFacialPuppet& speaker);
  void ExecuteNextSpeakAction();
  void EndLine();

  engine::Ref<HomeWindow> _homeWindow;
  engine::Ref<HomeData> _homeData;
  engine::Ref<HomeBackgroundController> _backgroundController;
  engine::Ref<CommonMessageScreen> _messageScreen;
  int _lineUpNumber = 0;     // counts up: who is made for an earlier one is not wanted any more
  int _loadPuppetCount = 0;  // still being made
  engine::Callback _allStand;
  std::vector<Character> _puppetList;
  std::vector<engine::Ref<engine::Transform>> _talkingTargetTransforms;
  engine::SubscriptionSlot _callApiDisposable, _pause;
  CorvaneServer::CharacterKind _firstTalkedCharacterKind{};  // who spoke the line before
  std::vector<CorvaneServer::CharacterKind> _birthdayCharacterKindList;
  FIELDS_ON(ControllerBase)
};
