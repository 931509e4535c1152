/*
 * Slides a face and its background in and out, one after the other. PlayCutin and PlayCutout pass
 * both parts to Play, which waits and then runs a tween that moves and scales the part. The later
 * part sets _currentPlayStatus and tells PlayFinished at its end. PlayCutin needs CutoutFinish and
 * PlayCutout needs CutinFinish, so a call that comes before the other has ended is ignored.
 */
#include "game/battle/hud/select/BattleCharacterFacePanel.h"

#include "engine/math/Numbers.h"
#include "engine/text/TextGraphic.h"
#include "engine/ui/Image.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/battle/hud/HudTween.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(BattleCharacterFacePanel);

namespace {

// The whole figure of the card with that icon; "" for any other icon.
std::string FigureOfCard(const std::string& icon) {
  constexpr std::string_view icons = "ui--mouko--card_101--";
  // "ui--mouko--card_101--7" becomes "ui--card--cutout--7".
  return icon.starts_with(icons) ? "ui--card--cutout--" + icon.substr(icons.size()) : "";
}

}  // namespace

void BattleCharacterFacePanel::OnInitialization() {
  _bg.Rectangle = _bgRectTransform;
  _face.Rectangle = _faceRectTransform;
  // Places both parts, so it needs the rectangles set above.
  OnHide();
}

void BattleCharacterFacePanel::OnHide() {
  // Lets the next PlayCutin through even when a movement was broken off; PlayFinished stays
  // silent.
  _currentPlayStatus = PlayStatus::CutoutFinish;
  for (Part* part : {&_bg, &_face}) {
    part->Disposable.Dispose();
    Place(*part, _startPosition, _startScale);
    part->Rectangle->SceneObject()->SetActive(false);
  }
}

void BattleCharacterFacePanel::OnClose() {
  _bg.Disposable.Dispose();
  _face.Disposable.Dispose();
  PlayFinished.Dispose();
}

BattleCharacterFacePanel& BattleCharacterFacePanel::PlayCutin(Define::Puppet::CharacterKind characterKind,
                                                              const std::string& cardIcon) {
  auto face = std::ranges::find(_characterFaceList, characterKind, &CharacterFace::CharacterKind);
  // The status changes only at the end, so a second call during the cut-in starts it over. A
  // character without an entry shows nothing.
  if (face == _characterFaceList.end() || _currentPlayStatus != PlayStatus::CutoutFinish) return *this;
  // While the new picture loads, the last one must not be seen.
  _image->SetSpriteDefault();
  std::string figure = FigureOfCard(cardIcon);
  _image->Load(figure.empty() ? face->AssetName : figure);
  _bgImage->SetColor(face->Color);
  _nameText->SetText(face->Name);
  Play(_bg, /*isShow=*/true, /*isLater=*/false);
  Play(_face, /*isShow=*/true, /*isLater=*/true);
  return *this;
}

BattleCharacterFacePanel& BattleCharacterFacePanel::PlayCutout() {
  if (_currentPlayStatus != PlayStatus::CutinFinish) return *this;
  Play(_face, /*isShow=*/false, /*isLater=*/false);
  Play(_bg, /*isShow=*/false, /*isLater=*/true);
  return *this;
}

void BattleCharacterFacePanel::Play(Part& part, bool isShow, bool isLater) {
  // On the way out a part starts from where it stands.
  engine::Vec2 from = isShow ? _startPosition : part.Rectangle->AnchoredPosition();
  engine::Vec2 to = isShow ? _endPosition : _startPosition;
  auto move = [=, this, &part](float share) {
    Place(part, Lerp(from, to, share), engine::Lerp(_startScale, _endScale, isShow ? share : 1 - share));
  };
  auto finish = [=, this, &part] {
    part.Rectangle->SceneObject()->SetActive(isShow);
    // The earlier part ends while the other still moves, so it leaves the status alone.
    if (!isLater) return;
    _currentPlayStatus = isShow ? PlayStatus::CutinFinish : PlayStatus::CutoutFinish;
    PlayFinished.Next(_currentPlayStatus);
  };
  HudTween tween{isShow ? _inDuration : _outDuration, isShow ? _inEasingKind : _outEasingKind, HudTween::Clock::Frames};
  // The part takes its first place before it is activated, so that it doesn't appear at its old
  // one.
  move(0);
  part.Rectangle->SceneObject()->SetActive(true);
  part.Disposable.Dispose();
  // Disposable holds the wait first and the tween after it, so one Dispose stops whichever is
  // pending.
  part.Disposable = BattleUtility::DelayAction(
      isLater ? _delay : 0, [=, this, &part] { part.Disposable = tween.Play(*this, move, finish); }, *this, false);
}

void BattleCharacterFacePanel::Place(const Part& part, engine::Vec2 position, float scale) {
  part.Rectangle->SetAnchoredPosition(position);
  part.Rectangle->SetLocalScale({scale, scale, 1});
}
