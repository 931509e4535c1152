/*
 * Fills the part of a row that describes a user, for the row classes derived from it. ShowUser
 * writes the texts and icons, then SetNpcUi adapts them to a player or a computer opponent, and
 * the icon's click is bound last.
 */
#include "game/arena/parts/SabbathUserCellView.h"

#include "engine/layout/Look.h"
#include "engine/text/TextGraphic.h"
#include "game/core/define/DisplayName.h"
#include "game/core/define/Sabbath.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Arena.h"
#include "game/net/records/Profiles.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

engine::Color SabbathUserCellView::NameColor(CorvaneServer::SabbathUserKind kind, engine::Color npcColor) {
  if (kind != CorvaneServer::SabbathUserKind::Npc) return engine::Color::White();
  // All four channels at zero mean that no colour was set. The shared NPC colour is used then, or
  // white if its code yields none.
  if (npcColor != engine::Color{0, 0, 0, 0}) return npcColor;
  return engine::FindColor(Define::Sabbath::Color::NpcTextColorCode).value_or(engine::Color::White());
}

void SabbathUserCellView::ShowUser(const engine::Rec<CorvaneServer::UserProfileResponse>& user,
                                   CorvaneServer::SabbathUserKind kind) {
  _userIcon->SetAnimation(false).Load(user->UserIconAssetName);
  _rankIcon->Load(user->SabbathRank->SabbathRankAssetName);
  _lvText->SetText(std::to_string(user->UserLv));
  _nameText->SetText(user->UserName);
  _akaText->SetText(Define::DisplayAka(user));
  _scoreText->SetText(std::to_string(user->SabbathRank->Score));
  // Must follow the epithet's SetText, because SetNpcUi reads that text back to decide whether its
  // container shows.
  SetNpcUi(kind);

  _userIconButton->Initialization();
  _userIconButton->Show();
  // The slot holds one handler, so a refilled row opens the profile of its new user. Taps on a
  // computer opponent do nothing.
  _clickUserIconDisposable.Subscribe(_userIconButton->OnEnabledClickAsObservable(), *this, [=] {
    if (kind == CorvaneServer::SabbathUserKind::User) Common::PopUp().UserProfile(user->UserId);
  });
}

void SabbathUserCellView::SetNpcUi(CorvaneServer::SabbathUserKind kind) {
  bool isPlayer = kind == CorvaneServer::SabbathUserKind::User;
  _nameText->SetColor(NameColor(kind, _npcNameTextColor));
  _scoreText->SceneObject()->SetActive(isPlayer);
  _akaContainer->SetActive(isPlayer && !_akaText->Text().empty());
}
