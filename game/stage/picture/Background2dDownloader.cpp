/*
 * Chooses the background asset for a kind of window; the variant without an argument looks up the
 * present window each time it is called.
 */
#include "game/stage/picture/Background2dDownloader.h"

#include "game/framework/window/WindowManager.h"

std::string Background2dDownloader::GetBackgroundAssetName(Define::Window::WindowKind windowKind) {
  using enum Define::Window::WindowKind;
  const std::string prefix = "ui--outgame_background--";
  switch (windowKind) {
    case Home:
    case Card:
    case CardCatalog:
    case CardExchange:
    case Deck:
      return prefix + "dress";
    case QuestSelect:
      return prefix + "quest";
    case Character:
      return prefix + "character";
    case EpisodeSelect:
      return prefix + "story";
    case Team:
      return prefix + "team";
    // Also takes values without a case of their own, such as kind 40, so there is a name for every
    // kind.
    default:
      return prefix + "shop";
  }
}

std::string Background2dDownloader::GetBackgroundAssetName() {
  return GetBackgroundAssetName(Common::Window().CurrentWindowKind());
}
