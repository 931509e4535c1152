#pragma once
#include <map>
#include <memory>

#include "game/audio/fwd.h"
#include "game/core/fwd.h"
#include "game/data/fwd.h"
#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/net/fwd.h"
#include "game/puppet/assets/fwd.h"

struct BattleMotionGroupMaster;
struct CardBattleMotionMaster;
struct CardGachaIdleMotionMaster;
struct CharacterBattleMotionMaster;
struct CharacterOutgameMotionMaster;
struct HomeCharacterMaster;
struct MonsterBattleMotionMaster;
struct SkillDirectionMaster;
class PvPStartLookAtMaster;
class SkillDirectionStore;

// The tables of the server: fetched after the login, read as the client needs them.
class MasterManager : public CorvaneSingletonBehaviour<MasterManager> {
public:
  template <class T>
  using List = std::shared_ptr<CorvaneMasterList<T>>;
  using Rows = List<SkillDirectionMaster>;

  struct DirectionMaster {
    Rows UserCommandSkillDirection;
    Rows UserPassiveSkillDirection;
    Rows UserArousalSkillDirection;
    Rows MonsterCommandSkillDirection;
    Rows MonsterPassiveSkillDirection;
  };
  struct MotionMaster {
    List<CharacterBattleMotionMaster> CharacterBattle;
    List<CharacterOutgameMotionMaster> CharacterOutgame;
    List<CardGachaIdleMotionMaster> CardGachaIdle;
    List<MonsterBattleMotionMaster> MonsterBattle;
    List<CardBattleMotionMaster> CardBattle;
    List<BattleMotionGroupMaster> BattleGroup;
  };

  // All of these are null until their tables have been read.
  std::shared_ptr<CorvaneMasterTable<NgWordMaster>> NgWord;
  std::shared_ptr<SkillDirectionStore> SkillDirection;
  std::shared_ptr<MotionFactory> Motion;
  std::map<std::string, List<ClientGuideMaster>> GuideDict;
  List<HomeCharacterMaster> HomeCharacter;
  std::map<std::string, std::string> VoiceGroupDict;        // by unified name
  std::map<std::string, std::string> ZombieVoiceGroupDict;  // the same of the zombie forms

  MasterManager();
  ~MasterManager() override;
  void OnInitialization() override;
  void OnClose() override;

  engine::Ref<SoundMaster> Sound();
  engine::Ref<::FacialPuppetLocator> FacialPuppetLocator() const { return _facialPuppetLocator; }
  engine::Ref<::PvPStartLookAtMaster> PvPStartLookAtMaster() const { return _pvPStartLookAtMaster; }
  bool IsLocal() const;
  bool IsLocalMasterCsv() const { return false; }

  // One table; an empty one when it cannot be read.
  engine::Stream<List<ClientGuideMaster>> GetGuideMaster(const std::string& assetName);
  // "" with an error line for an unknown name.
  const std::string& GetBattleVoiceGroupId(const std::string& unifiedName) const;
  const std::string& GetBattleZombieVoiceGroupId(const std::string& unifiedName) const;
  // That of the season, else that of all seasons, else absent.
  engine::Rec<HomeCharacterMaster> GetHomeCharacter(const std::string& unifiedName,
                                                    const std::string& homeSeason) const;
  // Nothing when the tables are there already.
  void LoadMotionCsv(bool isLocal);
  void LoadSkillDirectionCsv(bool isLocal);
  void Clear();

private:
  using Fill = std::function<void(const engine::Ref<engine::TextAsset>&)>;

  void TakeTables(const std::vector<engine::Rec<CorvaneServer::MasterRawDataResponse>>& tables);
  void LoadNgWordCsv(bool isLocal);
  void LoadTextCsv(bool isLocal);
  void LoadHomeCharacterCsv(bool isLocal);
  void BuildMotions();
  // Fills a table from the server's text or from a built-in one. Ready only when all that were begun have ended well.
  template <class T>
  void LoadTable(std::shared_ptr<T>& table, const std::string& name, bool isLocal);
  void Load(const std::string& name, const std::string& localPath, bool isLocal, const Fill& fill,
            const std::function<void()>& failed = {});
  void LoadMaster(const std::string& name, const Fill& fill, const std::function<void()>& failed);
  bool TryFill(const std::string& name, const std::string& text, const Fill& fill);
  void EndLoad();

  // Reads a family of tables from the built-in resources in place of the server.
  bool _isLocalNgWordCsv = false;
  bool _isLocalUserSkillDirectionCsv = false;
  bool _isLocalTextCsv = false;
  bool _isLocalMotionCsv = false;
  bool _isLocalGuideCsv = false;
  engine::Ref<::FacialPuppetLocator> _facialPuppetLocator;
  engine::Ref<::PvPStartLookAtMaster> _pvPStartLookAtMaster;
  std::unique_ptr<MasterApi> _masterApi;
  engine::Ref<SoundMaster> _sound;
  std::unique_ptr<DirectionMaster> _directionMaster;
  std::unique_ptr<MotionMaster> _motionMaster;
  int _loadedCsvCount = 0;  // loads on their way
  std::vector<engine::Rec<CorvaneServer::MasterRawDataResponse>> _csvCacheList;
  FIELDS_ON(SingletonBehaviour, _isLocalNgWordCsv, _isLocalUserSkillDirectionCsv, _isLocalTextCsv, _isLocalMotionCsv,
            _isLocalGuideCsv, _facialPuppetLocator, _pvPStartLookAtMaster)
};
