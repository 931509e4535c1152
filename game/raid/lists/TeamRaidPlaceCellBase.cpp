/*
 * Fills a ranking row and hooks up its tap. A derived cell calls SetLine from its SetData and only
 * then adjusts the icon or button, which SetLine initializes.
 */
#include "game/raid/lists/TeamRaidPlaceCellBase.h"

#include "engine/text/TextGraphic.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

void TeamRaidPlaceCellBase::SetLine(const Line& line, engine::Action onTap) {
  SetRank(line.Rank);
  _icon->Initialization();
  _icon->SetAnimation(false).Load(line.IconAssetName);
  _nameText->SetText(line.Name);
  _totalDamageText->SetText(std::to_string(line.Damage));
  _caret->SetActive(line.IsOwn);
  _button->Initialization();
  _button->Show();
  _tap.Subscribe(_button->OnEnabledClickAsObservable(), *this, std::move(onTap));
}

void TeamRaidPlaceCellBase::SetRank(int rank) {
  // With 3 icons, rank 2 lights the second and hides the number; rank 4, or 0, lights none and
  // shows the number.
  for (int place = 1; const auto& icon : _rankIcons) icon->SetActive(place++ == rank);
  _rankText->SceneObject()->SetActive(rank < 1 || rank > std::ssize(_rankIcons));
  _rankText->SetText(std::to_string(rank));
}

bool TeamRaidPlaceCellBase::IsOwnUser(const std::string& userId) { return userId == Common::PlayerPrefs().MyUserId(); }
