/*
 * Hands the lines of an episode to the scroller, which keeps and measures them, whether or not the
 * popup is open. Showing and hiding the popup also switches the skeleton events off and on.
 */
#include "game/story/play/EpisodeLogPopup.h"

#include "game/core/StringExtensions.h"
#include "game/episode/spine/SpineManager.h"
#include "game/story/play/EpisodeLogPopupScroller.h"

REGISTER(EpisodeLogPopup);

void EpisodeLogPopup::OnInitialization() { _logScroller->Initialization(); }

void EpisodeLogPopup::OnShow() {
  DisableSkeletonEvents(true);
  _logScroller->Show();
}

void EpisodeLogPopup::OnHide() {
  DisableSkeletonEvents(false);
  _logScroller->Hide();
}

void EpisodeLogPopup::DisableSkeletonEvents(bool isDisabled) {
  // Without a SpineManager in the scene there is nothing to switch.
  if (auto skeletons = engine::FindFirst<Corvane::EpisodeEngine::SpineManager>()) skeletons->DisableEvent = isDisabled;
}

void EpisodeLogPopup::AddMessageLog(const std::string& text, const std::string& speakerName,
                                    const std::vector<Corvane::EpisodeEngine::SoundFile>& voiceFiles) {
  // The scroller breaks rows at "\n" and would measure "\r" as a sign: "a\r\nb" goes in as "a\nb",
  // two lines.
  _logScroller->SetData(
      {.SpeakerName = speakerName, .Message = StringExtensions::Replace(text, "\r", ""), .VoiceFiles = voiceFiles});
}

void EpisodeLogPopup::AddDirectionLog(const std::string& text) {
  _logScroller->SetData({.Message = StringExtensions::Replace(text, "\r", ""), .IsDirection = true});
}

void EpisodeLogPopup::DirectionEnd() { _logScroller->DirectionEnd(); }
