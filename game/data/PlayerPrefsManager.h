/*
 * Offers typed access to values kept in the device's preferences: a getter and setter for each
 * known value, and GetBool, SetBool, GetObject and SetObject for keys chosen by the caller.
 * Objects travel as JSON through the private text methods. Named and free keys share one store, so
 * a free key that equals a named one reaches the same value.
 */
#pragma once
#include "engine/files/Json.h"
#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/net/fwd.h"

// The values that stay on the device.
class PlayerPrefsManager : public CorvaneSingletonBehaviour<PlayerPrefsManager> {
public:
  void OnCreate() override;

  // This pair and most below are defined by PREFERENCE lines in the source file. A new value needs
  // its declarations here and a line there with the same name.
  std::string MyUserId() const;
  void SetMyUserId(const std::string& value);
  std::string PlatformUserId() const;
  void SetPlatformUserId(const std::string& value);
  // The installation's id, the only credential of the login; made at first use.
  std::string UuId() const;
  bool StartFromTitle() const;
  void SetStartFromTitle(bool value);
  bool UseMock() const;
  void SetUseMock(bool value);
  bool IsLocalMasterCsv() const;
  void SetIsLocalMasterCsv(bool value);
  bool IsDirectStartBattle() const;
  void SetIsDirectStartBattle(bool value);
  bool IsCrypto() const;
  void SetIsCrypto(bool value);
  bool IsSabbathBattle() const;
  void SetIsSabbathBattle(bool value);
  bool IsEpisodeDebug() const;
  void SetIsEpisodeDebug(bool value);
  bool DeckParameterView() const;
  void SetDeckParameterView(bool value);
  // A number under its own key, apart from the text in MyUserId.
  int DebugMyUserId() const;
  void SetDebugMyUserId(int value);
  int DebugDeckNumber() const;
  void SetDebugDeckNumber(int value);
  int DebugQuestKind() const;
  void SetDebugQuestKind(int value);
  std::string DebugStageId() const;
  void SetDebugStageId(const std::string& value);
  // The sort orders of lists, as places in their choices.
  int SortCardList() const;
  void SetSortCardList(int value);
  int SortDeckUnit() const;
  void SetSortDeckUnit(int value);
  int SortCardExchange() const;
  void SetSortCardExchange(int value);
  int SortRuneExchange() const;
  void SetSortRuneExchange(int value);
  int SortRuneList() const;
  void SetSortRuneList(int value);
  int SortCardCatalog() const;
  void SetSortCardCatalog(int value);
  // Saved at once.
  std::string IpEndPoint() const;
  void SetIpEndPoint(const std::string& value);
  std::string AgreedVersionOfTermsOfService() const;
  void SetAgreedVersionOfTermsOfService(const std::string& value);
  // SettingController lays this, energy saving and effect quality over each fetched answer, and
  // writes all three back when settings are saved.
  int GraphicQuality() const;
  void SetGraphicQuality(int value);
  bool EnergySaving() const;
  void SetEnergySaving(bool value);
  int EffectQuality() const;
  void SetEffectQuality(int value);
  // What the sound service last applied.
  float LocalBgmVolume() const;
  void SetLocalBgmVolume(float value);
  float LocalSeVolume() const;
  void SetLocalSeVolume(float value);
  float LocalVoiceVolume() const;
  void SetLocalVoiceVolume(float value);
  bool IsMuteLocalBgm() const;
  void SetIsMuteLocalBgm(bool value);
  bool IsMuteLocalSe() const;
  void SetIsMuteLocalSe(bool value);
  bool IsMuteLocalVoice() const;
  void SetIsMuteLocalVoice(bool value);
  bool FirstAssetsDownloadHalf() const;
  void SetFirstAssetsDownloadHalf(bool value);
  bool FirstAssetsDownloadComplete() const;
  void SetFirstAssetsDownloadComplete(bool value);

  bool GetBool(const std::string& key) const;
  void SetBool(const std::string& key, bool value);
  // As JSON.
  template <class T>
  T GetObject(const std::string& key) const {
    // A missing key gives a default object, for example an empty vector, since empty text is not
    // valid JSON. Damaged text is not caught here: the ParseError reaches the caller.
    std::string text = GetText(key);
    return text.empty() ? T{} : engine::Json::Read<T>(text);
  }
  template <class T>
  void SetObject(const std::string& key, const T& object) {
    SetText(key, engine::Json::Write(object));
  }
  // Loaded at the first call and kept in _corvaneSetting.
  engine::Ref<::CorvaneSetting> CorvaneSetting() const;

private:
  std::string GetText(const std::string& key) const;
  void SetText(const std::string& key, const std::string& text);

  // Mutable because the const getter fills it.
  mutable engine::Ref<::CorvaneSetting> _corvaneSetting;
  FIELDS_ON(SingletonBehaviour)
};
