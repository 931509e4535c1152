#pragma once
#include "engine/fwd.h"
#include "engine/object/Component.h"
#include "engine/stream/Routine.h"
#include "engine/text/TextGraphic.h"
#include "game/audio/fwd.h"
#include "game/widgets/fwd.h"

// Tries the sound service. The layout's buttons call its methods.
class SampleSoundManager : public engine::Component {
public:
  void OnStart() override;

  // With the cues of the sheet that the dropdown lists
  void LoadCueSheet();
  void RemoveCueSheet();
  void PlayChosenSe();
  void PlayChosenBgm();
  void StopBgm();
  void FadeOutBgm();
  // With sheets that are there from the start
  void PlayMessageVoice();
  void PlaySpineVoice();
  void OnPlaySeButton();
  void OnPlayBgmButton();
  void OnStopAll();
  void OnFadeIn();
  void OnFadOut();
  void OnSelectBgm1();
  void OnSelectBgm2();
  // By the name of any sound
  void PreDownload(const std::string& name);
  void Play(const std::string& name);

private:
  engine::Routine ListCues();
  void SetCues(const std::vector<std::string>& cues);
  // Empty without a sheet.
  std::string ChosenCue() const;
  void KeepBgm(const std::string& cue);
  static void PlayVoice(const std::string& cue, const std::string& category);

  engine::Ref<CorvaneDropdown> _cueListDropdown;
  engine::Ref<engine::TextGraphic> _cueCaption;
  engine::Ref<engine::Slider> _category2Slider;
  engine::Ref<ISoundPlayer> _bgmPlayer, _voicePlayer;
  engine::Run _listing;
  FIELDS(_cueListDropdown, _cueCaption, _category2Slider, METHOD(LoadCueSheet), METHOD(RemoveCueSheet),
         METHOD(PlayChosenSe), METHOD(PlayChosenBgm), METHOD(StopBgm), METHOD(FadeOutBgm), METHOD(PlayMessageVoice),
         METHOD(PlaySpineVoice), METHOD(OnPlaySeButton), METHOD(OnPlayBgmButton), METHOD(OnStopAll), METHOD(OnFadeIn),
         METHOD(OnFadOut), METHOD(OnSelectBgm1), METHOD(OnSelectBgm2), METHOD(PreDownload), METHOD(Play))
};
