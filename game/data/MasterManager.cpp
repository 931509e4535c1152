/*
 * Fetches the server's tables once the login is ready and parses them into typed lists for the
 * client. TakeTables keeps the raw texts in _csvCacheList and starts the loads; Load picks the
 * built-in text or the server's, TryFill parses it, and EndLoad lowers _loadedCsvCount. When the
 * count is back at zero the manager reports ready, which is what the building of SkillDirection
 * and Motion waits for. Guides are loaded on request through the same path and the same counter.
 */
#include "game/data/MasterManager.h"

#include "engine/stream/Sources.h"
#include "game/audio/SoundMaster.h"
#include "game/battle/direction/BattleMotionGroupMaster.h"
#include "game/battle/direction/CardBattleMotionMaster.h"
#include "game/battle/direction/CharacterBattleMotionMaster.h"
#include "game/battle/direction/MonsterBattleMotionMaster.h"
#include "game/battle/direction/SkillDirectionStore.h"
#include "game/boot/LoginManager.h"
#include "game/core/ClientTextMaster.h"
#include "game/core/CorvaneMasterList.h"
#include "game/core/CorvaneMasterTable.h"
#include "game/core/TextManager.h"
#include "game/core/define/Path.h"
#include "game/data/DataManager.h"
#include "game/data/MasterApi.h"
#include "game/data/NgWordMaster.h"
#include "game/framework/Common.h"
#include "game/framework/component/TemplateUtility.h"
#include "game/framework/guide/ClientGuideMaster.h"
#include "game/home/CharacterOutgameMotionMaster.h"
#include "game/home/HomeCharacterMaster.h"
#include "game/net/CorvaneSetting.h"
#include "game/net/records/Login.h"
#include "game/net/records/Response.h"
#include "game/puppet/assets/CardGachaIdleMotionMaster.h"
#include "game/puppet/assets/MotionFactory.h"

REGISTER(MasterManager);

namespace Path = Define::Path;

namespace {

constexpr const char* CsvExtension = ".csv";
constexpr const char* SoundMasterPath = "ScriptableObject/SoundMaster";
constexpr const char* AnySeason = "always";
// Each name serves both as the file name under Path::TextCsv and as the key in TextManager.
// OnClose releases by this same list, so a name added here is loaded and released alike.
constexpr const char* ClientTextCsvNames[] = {"battle", "card",       "deck", "episode", "error",
                                              "gift",   "my_profile", "shop", "team"};

// Removes the extension wherever it occurs: "Guide/home.csv" becomes "Guide/home", the form in
// which LoadMaster compares names.
std::string WithoutExtension(std::string name) {
  for (size_t place; (place = name.find(CsvExtension)) != name.npos;) name.erase(place, std::strlen(CsvExtension));
  return name;
}

const std::string& FindGroup(const std::map<std::string, std::string>& groups, const std::string& unifiedName,
                             const char* kind) {
  // Static, because the function returns a reference that must outlive the call.
  static const std::string none;
  auto found = groups.find(unifiedName);
  if (found != groups.end()) return found->second;
  LogUtility::LogError(unifiedName + kind + "が存在しない");
  return none;
}

}  // namespace

MasterManager::MasterManager() : _masterApi(std::make_unique<MasterApi>()) {}
MasterManager::~MasterManager() = default;

void MasterManager::OnInitialization() {
  Common::Login().IsReadyAsObservable().Subscribe(*this, [this] {
    _masterApi->GetRawAll().Subscribe(*this, [this](const auto& all) { TakeTables(all->RawDataList); });
  });
}

// The first table of a name counts, and the next login brings new ones.
void MasterManager::OnClose() {
  for (const char* name : ClientTextCsvNames) TextManager::Release(name);
}

// The cache must be filled and its names trimmed before the first load begins, since LoadMaster
// searches it by the name without extension.
void MasterManager::TakeTables(const std::vector<engine::Rec<CorvaneServer::MasterRawDataResponse>>& tables) {
  _csvCacheList = tables;
  for (auto& table : _csvCacheList) table.Edit().File = WithoutExtension(table->File);
  LoadNgWordCsv(_isLocalNgWordCsv);
  LoadSkillDirectionCsv(_isLocalUserSkillDirectionCsv);
  LoadMotionCsv(_isLocalMotionCsv);
  LoadTextCsv(_isLocalTextCsv);
  LoadHomeCharacterCsv(IsLocal());
}

void MasterManager::LoadNgWordCsv(bool isLocal) {
  if (!NgWord) LoadTable(NgWord, "ng_word_list", isLocal);
}

void MasterManager::LoadSkillDirectionCsv(bool isLocal) {
  // Keeps a second call from loading the tables again and from subscribing twice to readiness.
  if (_directionMaster) return;
  _directionMaster = std::make_unique<DirectionMaster>();
  const std::string user = Path::BattleUserCsv, monster = Path::BattleMonsterCsv;
  LoadTable(_directionMaster->UserCommandSkillDirection, user + "command_skill_direction", isLocal);
  LoadTable(_directionMaster->UserPassiveSkillDirection, user + "passive_skill_direction", isLocal);
  LoadTable(_directionMaster->UserArousalSkillDirection, user + "arousal_skill_direction", isLocal);
  LoadTable(_directionMaster->MonsterCommandSkillDirection, monster + "command_skill_direction", isLocal);
  LoadTable(_directionMaster->MonsterPassiveSkillDirection, monster + "passive_skill_direction", isLocal);
  // The store is set up from all five tables together, so it has to wait until their loads have
  // ended.
  IsReadyAsObservable().Subscribe(*this, [this] {
    SkillDirection = std::make_shared<SkillDirectionStore>();
    SkillDirection->Setup(*_directionMaster);
  });
}

void MasterManager::LoadMotionCsv(bool isLocal) {
  if (_motionMaster) return;
  _motionMaster = std::make_unique<MotionMaster>();
  LoadTable(_motionMaster->CharacterBattle, std::string(Path::BattleUserCsv) + "motion", isLocal);
  LoadTable(_motionMaster->MonsterBattle, std::string(Path::BattleMonsterCsv) + "motion", isLocal);
  LoadTable(_motionMaster->BattleGroup, std::string(Path::BattleCsv) + "motion_group", isLocal);
  LoadTable(_motionMaster->CharacterOutgame, std::string(Path::CharacterCsv) + "outgame_motion", isLocal);
  LoadTable(_motionMaster->CardGachaIdle, std::string(Path::CardCsv) + "card_gacha_idle_motion", isLocal);
  LoadTable(_motionMaster->CardBattle, std::string(Path::BattleUserCsv) + "card_battle_motion", isLocal);
  IsReadyAsObservable().Subscribe(*this, [this] { BuildMotions(); });
}

// Runs once the motion tables are filled. emplace keeps the first entry for a name, and characters
// come before monsters, so a monster with a character's unified name does not replace its voice
// group. Only characters get a zombie entry.
void MasterManager::BuildMotions() {
  Motion = std::make_shared<MotionFactory>();
  Motion->Parse(*_motionMaster);
  for (auto& row : _motionMaster->CharacterBattle->GetList()) {
    VoiceGroupDict.emplace(row->UnifiedName, row->BattleVoiceGroupId);
    ZombieVoiceGroupDict.emplace(row->UnifiedName, row->ZombieBattleVoiceGroupId);
  }
  for (auto& row : _motionMaster->MonsterBattle->GetList()) {
    VoiceGroupDict.emplace(row->UnifiedName, row->BattleVoiceGroupId);
  }
}

void MasterManager::LoadTextCsv(bool isLocal) {
  for (const char* name : ClientTextCsvNames) {
    auto table = std::make_shared<CorvaneMasterTable<ClientTextMaster>>();
    std::string path = std::string(Path::TextCsv) + name;
    // The table reaches TextManager only after it has been parsed, so one that cannot be read is
    // not registered. The captured name is a pointer to a literal and stays valid however late the
    // text comes.
    Load(path, Path::Csv + path, isLocal, [=](const engine::Ref<engine::TextAsset>& text) {
      table->Load(text);
      TextManager::AddTextMaster(name, table);
    });
  }
}

void MasterManager::LoadHomeCharacterCsv(bool isLocal) {
  if (!HomeCharacter) LoadTable(HomeCharacter, std::string(Path::HomeCsv) + "home_character", isLocal);
}

template <class T>
void MasterManager::LoadTable(std::shared_ptr<T>& table, const std::string& name, bool isLocal) {
  // The pointer is set at once, before the text has come, so a table that is not null can still be
  // empty. The callers' null checks thereby also stop a second load while the first is on its way.
  table = std::make_shared<T>();
  // Holds its own share of the table, so the text still has a place to go if the member is reset
  // meanwhile.
  auto fill = [table](const engine::Ref<engine::TextAsset>& text) { table->Load(text); };
  Load(name, Path::Csv + name, isLocal, fill);
}

// Counts the load and sends it to the built-in text at localPath or to the server's under name. A
// load that fails does not lower the count by itself: without a failed callback that does so, the
// manager will not become ready.
void MasterManager::Load(const std::string& name, const std::string& localPath, bool isLocal, const Fill& fill,
                         const std::function<void()>& failed) {
  _loadedCsvCount++;
  // Calling an empty std::function throws, and the default for failed is empty; the later steps
  // can call this one unchecked.
  auto fail = [failed] {
    if (failed) failed();
  };
  if (!isLocal) return LoadMaster(name, fill, fail);
  TemplateUtility::LoadAsyncAsset<engine::TextAsset>(localPath).Subscribe(
      *this,
      [=, this](const engine::Ref<engine::TextAsset>& text) {
        TryFill(localPath, text->Text(), fill) ? EndLoad() : fail();
      },
      [fail](std::exception_ptr error) {
        LogUtility::LogError(engine::ErrorText(error));
        fail();
      });
}

void MasterManager::LoadMaster(const std::string& name, const Fill& fill, const std::function<void()>& failed) {
  auto take = [=, this](const std::string& text) {
    if (!TryFill(name, text, fill)) return failed();
    // Cached tables are parsed at once, inside the call that began them. Without the wait, the
    // first would take the count from 1 to 0 and report ready before the next table had even been
    // started.
    engine::NextFrame().Subscribe(*this, [this] { EndLoad(); });
  };
  for (auto& table : _csvCacheList) {
    if (table->File == name) return take(table->Contents);
  }
  // A table that did not come with the others is asked for singly. Its text goes through the same
  // take, so it is parsed and counted alike.
  LogUtility::LogWarning("not found cached master : " + name, "Master");
  _masterApi->GetRaw(name)
      .OnAnswer(*this, [take](const auto& table) { take(table->RawData->Contents); })
      .OnFailed(*this, failed);
}

// Turns an exception from the parser into false, so that one broken table does not stop the loads
// after it. The loader's entry is dropped in both cases.
bool MasterManager::TryFill(const std::string& name, const std::string& text, const Fill& fill) {
  engine::Ref<engine::TextAsset> asset = new engine::TextAsset(text);
  asset->SetName(name);
  bool isFilled = true;
  try {
    fill(asset);
  } catch (const std::exception& error) {
    LogUtility::LogError("the table " + name + " cannot be read: " + error.what());
    isFilled = false;
  }
  // The next login may bring another text under this name.
  CorvaneCsvLoader::UnLoad(name);
  return isFilled;
}

void MasterManager::EndLoad() {
  _loadedCsvCount--;
  // With three loads running, the first to end leaves 2 and the manager stays not ready; only the
  // last one brings the count below 1.
  SetIsReady(_loadedCsvCount < 1);
}

engine::Ref<SoundMaster> MasterManager::Sound() {
  if (!_sound) _sound = engine::Resources::Load<SoundMaster>(SoundMasterPath);
  return _sound;
}

bool MasterManager::IsLocal() const { return Common::Data().CorvaneSetting()->IsLocalCsv(); }

engine::Stream<MasterManager::List<ClientGuideMaster>> MasterManager::GetGuideMaster(const std::string& assetName) {
  // For a known guide the result is set before the caller can subscribe, so the subject has to
  // keep it until then.
  engine::ResultSubject<List<ClientGuideMaster>> result;
  if (auto known = GuideDict.find(assetName); known != GuideDict.end()) {
    result.Set(known->second);
    return result;
  }
  auto guide = std::make_shared<CorvaneMasterList<ClientGuideMaster>>();
  auto fill = [=, this](const engine::Ref<engine::TextAsset>& text) mutable {
    guide->Load(text);
    // Comes after the parsing: if Load throws, the guide is not remembered and giveUp answers
    // instead.
    GuideDict[assetName] = guide;
    result.Set(guide);
  };
  // Takes what follows the last '-': "a-b" gives "b". Without a '-', rfind gives npos, and adding
  // 1 wraps it to 0, so the whole name is used.
  std::string localPath = Path::GuideCsv + assetName.substr(assetName.rfind('-') + 1);
  // The next request tries again; readiness does not wait for it.
  auto giveUp = [=, this]() mutable {
    // Makes up for the count that Load raised, which a failed load would otherwise leave standing.
    EndLoad();
    result.Set(guide);
  };
  Load(assetName, localPath, _isLocalGuideCsv, fill, giveUp);
  return result;
}

const std::string& MasterManager::GetBattleVoiceGroupId(const std::string& unifiedName) const {
  return FindGroup(VoiceGroupDict, unifiedName, "");
}
const std::string& MasterManager::GetBattleZombieVoiceGroupId(const std::string& unifiedName) const {
  return FindGroup(ZombieVoiceGroupDict, unifiedName, "(ゾンビ)");
}

// Call it only after the home characters have been loaded, as the list is used without a null
// check. If "iroha" has no row for "summer", her row for "always" is returned.
engine::Rec<HomeCharacterMaster> MasterManager::GetHomeCharacter(const std::string& unifiedName,
                                                                 const std::string& homeSeason) const {
  auto find = [&](const std::string& season) {
    return HomeCharacter->Find(
        [&](const HomeCharacterMaster& row) { return row.HomeSeasonId == season && row.UnifiedName == unifiedName; });
  };
  auto ofSeason = find(homeSeason);
  return ofSeason.Has() ? ofSeason : find(AnySeason);
}

// The sound and the guides are loaded again at their next request, and the word list with the next
// tables, because its load is skipped only while NgWord is set.
void MasterManager::Clear() {
  _sound = {};
  NgWord.reset();
  GuideDict.clear();
  VoiceGroupDict.clear();
  ZombieVoiceGroupDict.clear();
}
