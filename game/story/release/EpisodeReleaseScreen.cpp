/*
 * Shows the first notice of the queue while its clip plays, then signals the end. The texts are
 * filled once, in initialization, so the notice must still be in the queue by then. Bonds and
 * dresses share the same four texts and differ in the label of the level.
 */
#include "game/story/release/EpisodeReleaseScreen.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/stream/Sources.h"
#include "engine/text/TextGraphic.h"
#include "game/framework/Common.h"
#include "game/story/release/EpisodeReleaseManager.h"

REGISTER(EpisodeReleaseScreen);

void EpisodeReleaseScreen::OnInitialization() {
  // The pointer holds only for this statement, so SetContent must not keep it. Without a notice it
  // is null, both casts fail and the texts stay.
  SetContent(Common::EpisodeRelease().GetFirstContent().get());
  SetIsReady(true);
}

void EpisodeReleaseScreen::OnShow() {
  _animation->Play();
  // The end depends on the clip's length alone, not on a signal from the player.
  engine::Timer(_animation->DefaultClip()->Length()).Subscribe(*this, [this] { SetIsFinished(true); });
}

void EpisodeReleaseScreen::SetContent(const IEpisodeReleaseContent* content) {
  using enum CorvaneServer::EpisodeReleaseKind;
  auto* dress = dynamic_cast<const EpisodeReleaseDressContent*>(content);
  auto* bond = dynamic_cast<const EpisodeReleaseKizunaContent*>(content);
  if (dress && dress->EpisodeReleaseKind == Card) {
    SetTexts(dress->DressName, dress->EpisodeTitle, "ドレスLV", dress->Level);
  } else if (bond && bond->EpisodeReleaseKind == Kizuna) {
    SetTexts(bond->CharacterName, bond->EpisodeTitle, "キズナLV", bond->KizunaLevel);
  }
}

void EpisodeReleaseScreen::SetTexts(const std::string& name, const std::string& episodeTitle, const char* levelName,
                                    int level) {
  _textName->SetText(name);
  _textEpisodeTitle->SetText(episodeTitle);
  _textLvInfo->SetText(levelName);
  _textLv->SetText(std::to_string(level));
}

engine::Stream<bool> EpisodeReleaseScreen::IsFinishedAsObservable() const {
  return _isFinishedSubject.Where([](bool isFinished) { return isFinished; }).First();
}
