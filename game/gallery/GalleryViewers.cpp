/*
 * Fills a row of viewers with consecutive characters and passes commands on to them. OnStart
 * prepares and shows each viewer before the first Load, which runs again when the starting
 * character or the quality changes.
 */
#include "game/gallery/GalleryViewers.h"

#include "game/framework/Common.h"
#include "game/gallery/CharacterGallery.h"
#include "game/puppet/assets/PuppetViewerManager.h"

REGISTER(GalleryViewers);

void GalleryViewers::OnStart() {
  for (const Entry& entry : _viewers) {
    entry.Viewer->SetCameraPosition(_manualPosition).Initialization();
    entry.Viewer->Show();
  }
  Load();
}

void GalleryViewers::OnRemove() {
  if (engine::App::IsQuitting()) return;
  Common::PuppetViewer().UnloadPuppetViewerWorld();
  // The quality is set outside this page and would outlast it, so it goes back to High, whatever
  // was chosen here.
  CharacterGallery::SetQuality(EffectQualityKind::High);
}

void GalleryViewers::Load() {
  auto characters = engine::EnumValues<CorvaneServer::CharacterKind>();
  GalleryPage::Place who{.Member = _first};
  for (const Entry& entry : _viewers) {
    // Wraps round at the end of the list: with 10 characters, 3 viewers and _first at 8, they show
    // 8, 9 and 0.
    who.Member %= static_cast<int>(characters.size());
    entry.Viewer->Clear();
    entry.Viewer->LoadPuppet({.Character = characters[who.Member],
                              .CostumeId = who.Personal(entry.Costume),
                              .View = entry.View,
                              .Arousal = entry.Arousal});
    who.Member++;
  }
}

void GalleryViewers::NextCharacters() {
  _first += static_cast<int>(_viewers.size());
  Load();
}

void GalleryViewers::Speak(const std::string& cue) { _viewers.front().Viewer->SpeakPuppet(cue, cue); }

// Flips the flag and passes on its new value, for the first viewer only.
void GalleryViewers::SwitchLight() { _viewers.front().Viewer->SetPuppetEnabled(_isLit = !_isLit); }

void GalleryViewers::SetQuality(const std::string& kind) {
  CharacterGallery::SetQuality(*engine::ParseEnum<EffectQualityKind>(kind));
  Load();
}
