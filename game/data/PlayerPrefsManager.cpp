/*
 * Reads and writes device preferences through typed helpers, from which the PREFERENCE macro
 * builds a getter and a setter for each named value. The type of the fallback selects the matching
 * Read, and the type of the value selects Write. A few values are handled by hand: the
 * installation id is created when missing, and the end point falls back to a setting asset that is
 * loaded once. These two are also followed by an explicit save.
 */
#include "game/data/PlayerPrefsManager.h"

#include "engine/files/Hex.h"
#include "engine/files/Prefs.h"
#include "engine/math/Random.h"
#include "game/core/define/Path.h"
#include "game/core/define/PlayerPrefs.h"
#include "game/net/CorvaneSetting.h"

REGISTER(PlayerPrefsManager);

namespace {

namespace Keys = Define::PlayerPrefs;
namespace Quality = Define::QualitySetting;

// The fallback decides which overload runs, so the volumes need 1.0f: a plain 1 would go to
// GetInt.
std::string Read(const char* key, const char* fallback) { return engine::Prefs::GetText(key, fallback); }
int Read(const char* key, int fallback) { return engine::Prefs::GetInt(key, fallback); }
float Read(const char* key, float fallback) { return engine::Prefs::GetFloat(key, fallback); }
// Truth values are stored as integers, and a stored 2 reads as false. The fallback turns into 1 or
// 0 on the way in.
bool Read(const char* key, bool fallback) { return engine::Prefs::GetInt(key, fallback) == 1; }

void Write(const char* key, const std::string& value) { engine::Prefs::SetText(key, value); }
// Also takes bool, which promotes to int before it would convert to float: true is stored as 1.
void Write(const char* key, int value) { engine::Prefs::SetInt(key, value); }
void Write(const char* key, float value) { engine::Prefs::SetFloat(key, value); }

// Who guesses it has the account, so it does not come from the game's own chance.
std::string NewId() { return engine::ToHex(engine::Random::SecureBytes(16)); }

// Strings are passed by const reference and other types by value, which must match the setters
// declared in the header.
template <class T>
using In = std::conditional_t<std::is_same_v<T, std::string>, const std::string&, T>;

}  // namespace

// The two accessors of a value. The fallback counts while nothing is stored.
#define PREFERENCE(Type, Name, Key, Fallback)                           \
  Type PlayerPrefsManager::Name() const { return Read(Key, Fallback); } \
  void PlayerPrefsManager::Set##Name(In<Type> value) { Write(Key, value); }

// Becomes MyUserId(), which gives "1" while nothing is stored, and SetMyUserId(). Name and key may
// differ, as with IsEpisodeDebug, which is kept under Keys::IsTutorial. Changing a key would
// orphan the values already on devices.
PREFERENCE(std::string, MyUserId, Keys::MyUserId, "1")
PREFERENCE(std::string, PlatformUserId, Keys::PlatformUserId, "")
PREFERENCE(bool, StartFromTitle, Keys::StartFromTitle, false)
PREFERENCE(bool, UseMock, Keys::UseMock, false)
PREFERENCE(bool, IsLocalMasterCsv, Keys::IsLocalMasterCsv, false)
PREFERENCE(bool, IsDirectStartBattle, Keys::IsDirectStartBattle, false)
PREFERENCE(bool, IsCrypto, Keys::IsCrypto, false)
PREFERENCE(bool, IsSabbathBattle, Keys::IsSabbathBattle, false)
PREFERENCE(bool, IsEpisodeDebug, Keys::IsTutorial, false)
PREFERENCE(bool, DeckParameterView, Keys::DeckParameterView, false)
PREFERENCE(int, DebugMyUserId, Keys::DebugUserId, 1)
PREFERENCE(int, DebugDeckNumber, Keys::DebugDeckNumber, 1)
PREFERENCE(int, DebugQuestKind, Keys::DebugQuestKind, 101)
PREFERENCE(std::string, DebugStageId, Keys::DebugStageId, "1_1_2")
PREFERENCE(int, SortCardList, Keys::Sort::CardList, 0)
PREFERENCE(int, SortDeckUnit, Keys::Sort::DeckUnit, 0)
PREFERENCE(int, SortCardExchange, Keys::Sort::CardExchange, 0)
PREFERENCE(int, SortRuneExchange, Keys::Sort::RuneExchange, 0)
PREFERENCE(int, SortRuneList, Keys::Sort::RuneList, 0)
PREFERENCE(int, SortCardCatalog, Keys::Sort::CardCatalog, 0)
PREFERENCE(std::string, AgreedVersionOfTermsOfService, Keys::AgreedVersionOfTermsOfService, "")
PREFERENCE(int, GraphicQuality, Keys::GameQualitySetting::GraphicQuality, Quality::DefaultGraphicQualityKind)
PREFERENCE(bool, EnergySaving, Keys::GameQualitySetting::EnergySaving, Quality::DefaultEnergySaving)
PREFERENCE(int, EffectQuality, Keys::GameQualitySetting::EffectQuality, Quality::DefaultEffectQualityKind)
PREFERENCE(float, LocalBgmVolume, Keys::LocalSoundSetting::BgmVolume, 1.0f)
PREFERENCE(float, LocalSeVolume, Keys::LocalSoundSetting::SeVolume, 1.0f)
PREFERENCE(float, LocalVoiceVolume, Keys::LocalSoundSetting::VoiceVolume, 1.0f)
PREFERENCE(bool, IsMuteLocalBgm, Keys::LocalSoundSetting::IsMuteBgm, false)
PREFERENCE(bool, IsMuteLocalSe, Keys::LocalSoundSetting::IsMuteSe, false)
PREFERENCE(bool, IsMuteLocalVoice, Keys::LocalSoundSetting::IsMuteVoice, false)
PREFERENCE(bool, FirstAssetsDownloadHalf, "FirstAssetsDownloadHalf", false)
PREFERENCE(bool, FirstAssetsDownloadComplete, "FirstAssetsDownloadComplete", false)

#undef PREFERENCE

void PlayerPrefsManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  Initialization();
}

std::string PlayerPrefsManager::UuId() const {
  std::string id = engine::Prefs::GetText(Keys::Uuid);
  // An empty text counts as no id. Otherwise the stored id is returned unchanged, so later calls
  // agree with the first.
  if (!id.empty()) return id;
  id = NewId();
  engine::Prefs::SetText(Keys::Uuid, id);
  engine::Prefs::Save();  // without it the account is lost
  return id;
}

std::string PlayerPrefsManager::IpEndPoint() const {
  // Asks whether the key exists, not whether its text is filled, so even a stored empty text wins
  // over the asset.
  return engine::Prefs::Has(Keys::IpEndPointKey) ? engine::Prefs::GetText(Keys::IpEndPointKey)
                                                 : CorvaneSetting()->IpEndPoint();
}

void PlayerPrefsManager::SetIpEndPoint(const std::string& value) {
  engine::Prefs::SetText(Keys::IpEndPointKey, value);
  engine::Prefs::Save();
}

// Follows the same rule as the named truth values, so it can read what their setters wrote.
bool PlayerPrefsManager::GetBool(const std::string& key) const { return engine::Prefs::GetInt(key) == 1; }
void PlayerPrefsManager::SetBool(const std::string& key, bool value) { engine::Prefs::SetInt(key, value); }
std::string PlayerPrefsManager::GetText(const std::string& key) const { return engine::Prefs::GetText(key); }
void PlayerPrefsManager::SetText(const std::string& key, const std::string& text) { engine::Prefs::SetText(key, text); }

engine::Ref<CorvaneSetting> PlayerPrefsManager::CorvaneSetting() const {
  if (!_corvaneSetting) {
    // The leading colons are needed because this method has the name of the class and hides it.
    _corvaneSetting = engine::Resources::Load<::CorvaneSetting>(Define::Path::CorvaneSettingPath);
  }
  return _corvaneSetting;
}
