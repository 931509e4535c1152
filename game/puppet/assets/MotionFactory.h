#pragma once
#include "engine/object/OrderedMap.h"
#include "game/battle/direction/BattleMotionGroup.h"
#include "game/data/MasterManager.h"
#include "game/puppet/assets/CardGachaIdleMotionGroup.h"
#include "game/puppet/assets/OutgameMotionGroup.h"

// The motions of characters, monsters and cards, from the tables. Who wants to change a group takes a copy.
class MotionFactory {
public:
  using Names = std::vector<std::string>;

  // For tables of one's own. The game's motions are those of MasterManager::Motion.
  static MotionFactory& Instance();

  void Parse(const MasterManager::MotionMaster& master);

  // These three are absent for an unknown key. A battle group is found by unified name or by costume.
  engine::Rec<BattleMotionGroup> GetBattleMotion(const std::string& key) const;
  engine::Rec<OutgameMotionGroup> GetOutgameMotion(const std::string& unifiedName) const;
  engine::Rec<CardGachaIdleMotionGroup> GetGachaMotion(const std::string& cardId) const;

  // What is to be downloaded ahead, each name once.
  Names GetBattleMotionList() const;
  Names GetIdleMotionList() const;  // of battles
  // Without the fall and the landing of the gacha.
  Names GetOutgameMotionList() const;
  Names GetGachaMotionList() const;
  Names GetHomeMotionList() const;

private:
  template <class T>
  using Groups = engine::OrderedMap<std::string, engine::Rec<T>>;

  void ParseOutgame(const MasterManager::MotionMaster& master);
  void ParseBattle(const MasterManager::MotionMaster& master);

  Groups<BattleMotionGroup> _cacheBattleMotion;
  Groups<OutgameMotionGroup> _cacheOutgameMotion;
  Groups<CardGachaIdleMotionGroup> _cacheCardGachaIdleMotion;
};
