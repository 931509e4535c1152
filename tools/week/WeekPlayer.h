#pragma once
#include <functional>
#include <set>

#include "server/core/player/Stamina.h"
#include "server/quest/QuestRows.h"
#include "tools/week/Evening.h"
#include "tools/week/LocalServer.h"
#include "tools/week/Wardrobe.h"

// Somebody who begins with nothing, buys nothing with yen, and plays an hour each evening by the calls that the client
// sends. She fights on auto, reads everything, takes what is due and follows whatever is new.
class WeekPlayer {
public:
  struct FightPaths {
    const char *Data, *Execute, *Retire;
  };

  explicit WeekPlayer(int luck);

  Evening PlayEvening();
  // As she is before the next evening.
  void SaveWorld(const std::string& folder) const { _server.SaveWorld(folder); }

private:
  void PlayTutorial();
  // Each says whether it did something that took time.
  bool ReadEpisode();
  bool EnterNewPlace();
  bool FollowStory();
  bool FightForFree();
  bool ClimbFurther();
  bool Train();

  void TakeWhatIsDue();
  void DrawDresses();
  void DrawFromBoxes();
  void GoShopping();
  void JoinTeam();

  std::vector<const server::QuestStageRow*> OpenStages(bool isCleared,
                                                       const std::function<bool(server::QuestKind)>& ofKind);
  const server::QuestStageRow* BestTraining();
  int LevelOfEnemies(const server::QuestStageRow& stage);
  bool HasHope(const std::string& place);
  bool HasStamina(server::StaminaKind kind, int amount);
  bool CanPay(const server::QuestStageRow& stage);
  bool Fight(const server::QuestStageRow& stage);
  bool FightInArena();
  // Plays on auto to the end. Returns whether it is won.
  bool PlayBattle(const FightPaths& paths, const std::string& place);
  void Enter(const std::string& place);
  void Spend(double seconds);

  LocalServer _server;
  Wardrobe _wardrobe{_server};
  Evening _evening;
  engine::DateTime _end;
  std::set<std::string> _entered, _won;
  int _bestLevel = 0;                         // of the enemies that she has beaten
  std::set<std::string> _refused;             // tonight
  std::map<std::string, int> _powerAtDefeat;  // by place
  std::set<std::string> _triedTonight;
  int _lastPower = 0, _lastKinds = 0;
};
