#pragma once
#include "game/card/fwd.h"
#include "game/framework/popup/PopUp.h"
#include "game/team/profile/fwd.h"

class CardThumbnailPanel;

// The player's cards, to choose the one whose character stands in the profile. It closes when the profile has changed.
class FavoriteCardSettingPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;

  // Before each opening, which begins with the favourite.
  FavoriteCardSettingPopup& SetData();

private:
  void SetSubscribe();
  void UpdateCardDetail(const CardRecord& card);
  void ShowSelectedCard();
  void ClickSetFavoriteButton();

  engine::Ref<CardThumbnailPanel> _cardThumbnailPanel;
  engine::Ref<CardDetailParameterPanel> _cardParameterPanel;
  engine::Ref<SkillDetailPanel> _skillDetailPanel;
  engine::Ref<ImageLoader> _art;
  engine::Ref<SimpleButton> _setFavoriteButton;
  engine::Ref<MyProfileData> _data;
  int _favoriteUserCardId = 0;
  FIELDS_ON(PopUp, _cardThumbnailPanel, _cardParameterPanel, _skillDetailPanel, _art, _setFavoriteButton)
};
