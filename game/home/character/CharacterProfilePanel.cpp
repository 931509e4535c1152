/*
 * Shows the profile of the chosen character. Both the chosen kind and the arrival of the profile
 * list lead to Refresh, which looks the profile up in CharacterData and hands it to SetData. So it
 * does not matter which of them comes first.
 */
#include "game/home/character/CharacterProfilePanel.h"

#include "engine/text/TextGraphic.h"
#include "engine/ui/Image.h"
#include "game/card/parts/OptionalParts.h"
#include "game/framework/window/WindowBase.h"
#include "game/home/character/CharacterController.h"
#include "game/home/character/CharacterData.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(CharacterProfilePanel);

void CharacterProfilePanel::OnInitialization() {
  InitializationUis({_schoolIcon, _characterImage});
  _characterData = RootWindow->GetData<CharacterData>();
  _characterData->CurrentCharacterKind.Subscribe(*this, [this] { Refresh(); });
  _characterData->CharacterProfileList.Changes().Subscribe(*this, [this] { Refresh(); });
  // Asked for only after both subscriptions stand, so the answer cannot slip past them. It also
  // makes the controller ready, for which the window waits.
  RootWindow->GetController<CharacterController>()->GetProfileList();
}

void CharacterProfilePanel::Refresh() {
  if (auto profile = _characterData->CurrentProfile(); profile.Has()) SetData(*profile);
}

void CharacterProfilePanel::SetData(const CorvaneServer::CharacterProfileResponse& profile) {
  // The native size is applied in the load's callback, because it depends on the picture that was
  // loaded.
  _schoolIcon->SetAnimation(false).Load(profile.AffiliationAssetName,
                                        {*this, [this] { _schoolIcon->Image()->UseNativeSize(); }});
  _nameText->SetText(profile.Name);
  _nameEnglishText->SetText(profile.RomanName);
  // Affiliation "A" and year "2" give "A 2年".
  _schoolText->SetText(profile.AffiliationName + " " + profile.AffiliationYear + "年");
  _cvText->SetText("cv. " + profile.Cv);
  OptionalParts::SetText(_birthday, profile.Birthday);
  OptionalParts::SetText(_bloodType, profile.BloodType);
  OptionalParts::SetText(_constellation, profile.Constellation);
  OptionalParts::SetText(_height, profile.Height);
  OptionalParts::SetText(_weight, profile.Weight);
  OptionalParts::SetText(_threeSize, profile.ThreeSize);
  OptionalParts::SetText(_hobby, profile.Hobby);
  OptionalParts::SetText(_like, profile.Favorite);
  OptionalParts::SetText(_dislike, profile.Unfavorite);
  // The kind is the index itself: with 13 entries kind 12 loads the last, while kind 13 is out of
  // range and keeps the former picture.
  auto index = static_cast<size_t>(profile.CharacterKind);
  if (index < _characterImageList.size()) _characterImage->SetAnimation(false).Load(_characterImageList[index]);
}
