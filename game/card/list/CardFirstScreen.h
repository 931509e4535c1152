/*
 * Declares the hub's screen: six entry buttons, a background, and figures that each pair a picture
 * with the asset to load into it.
 */
#pragma once
#include "game/card/fwd.h"
#include "game/framework/window/ScreenBase.h"

class BackgroundImageLoader;

class CardFirstScreen : public ScreenBase {
public:
  // Who stands on a button.
  struct Figure {
    engine::Ref<ImageLoader> Picture;
    std::string AssetName;
    FIELDS(Picture, AssetName)
  };

  engine::Ref<FirstScreenButton> CardListButton, DeckButton, CardExchangeButton, RuneExchangeButton, CardAlbumButton,
      RuneCraftButton;

  void OnInitialization() override;
  void OnShow() override;

private:
  void Bind(const engine::Ref<FirstScreenButton>& entry, const char* transitionCode);

  engine::Ref<BackgroundImageLoader> _background;
  // OnInitialization loads each of these once; an empty list simply shows no figures.
  std::vector<Figure> _figures;
  FIELDS_ON(ScreenBase, CardListButton, DeckButton, CardExchangeButton, RuneExchangeButton, CardAlbumButton,
            RuneCraftButton, _background, _figures)
};
