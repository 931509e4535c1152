/*
 * Hands the page's commands to the facial clients that stand on it. Expressions, clips and speech
 * go straight through. Lasting effects are kept by name in one set for the whole page, which
 * Switch turns over and ResetFace works off.
 */
#include "game/gallery/GalleryFace.h"

#include "game/puppet/assets/ClientFacialPuppet.h"
#include "game/puppet/model/expression/FacialExpressionsController.h"
#include "game/puppet/model/face/FacialSet.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"

REGISTER(GalleryFace);

void GalleryFace::OnCreate() {
  // A new filling brings new puppets, on which none of the remembered effects has been set.
  Page().WhenFilled().Subscribe(*this, [this] { _effects.clear(); });
}

void GalleryFace::Express(const std::string& expression) {
  for (auto& client : Page().Clients()) client->ChangeFacialExpression(expression);
}

void GalleryFace::PlayFace(const std::string& clip) {
  for (auto& client : Page().Clients()) client->PlayFacialMotion(clip);
}

void GalleryFace::Speak(const std::string& cue) {
  for (auto& client : Page().Clients()) client->Speak(cue, cue);
}

void GalleryFace::Comic(const std::string& index) {
  for (auto& client : Page().Clients()) client->Puppet->Comic(engine::ParseInt(index).value_or(0));
}

void GalleryFace::Switch(const std::string& effect) {
  // The insertion succeeds just when the name was absent: a first "blush" turns it on, a second
  // finds it there, erases it and turns it off.
  bool isOn = _effects.insert(effect).second;
  if (!isOn) _effects.erase(effect);
  for (auto& client : Page().Clients()) Set(*client, effect, isOn);
}

void GalleryFace::ResetFace() {
  for (auto& client : Page().Clients()) {
    for (const std::string& effect : _effects) Set(*client, effect, false);
    client->PlayFacialMotion("");
    client->Puppet->Realistic();
    client->ChangeFacialExpression("default");
  }
  // Only after the loop, since every client needs the whole list.
  _effects.clear();
}

void GalleryFace::Set(ClientFacialPuppet& client, const std::string& effect, bool isOn) {
  constexpr float palingTime = 0.4f;
  engine::Ref<FacialSet> face = client.Puppet->GetFacialSet();
  // Without a facial set even "fight" is dropped, though that one goes to the client.
  if (!face) return;
  FacialExpressionsController& eyes = *face->FacialExpressionsController();
  if (effect == "blush") face->Blush(isOn);
  if (effect == "pale") face->Paleness(isOn, palingTime);
  if (effect == "tears") face->Tears(isOn);
  if (effect == "lifeless") isOn ? eyes.LifelessEyes() : eyes.StopLifelessEyes();
  if (effect == "fight") client.Fight(isOn);
  if (effect == "tremble") {
    isOn ? eyes.HighlightQuake() : eyes.StopHighlightQuake();
    isOn ? eyes.IrisQuake() : eyes.StopIrisQuake();
  }
}
