/*
 * Keeps the looks of floating texts as rows of a loadable asset, chosen by a log text's kind.
 */
#pragma once
#include "engine/files/Resources.h"
#include "game/net/records/Battle.h"

// How the floating texts look.
class BattleHudFontSetting : public engine::DataAsset {
public:
  struct HudFontSetting {
    std::string Name;
    CorvaneServer::BattleEffectLogTextKind Kind{};
    int SortingOrder = 0;
    engine::Color ColorTop, ColorBottom;
    float Size = 0;
    engine::Color OutlineColor;
    float OutlineWidth = 0;
    FIELDS(Name, Kind, SortingOrder, ColorTop, ColorBottom, Size, OutlineColor, OutlineWidth)
  };

  std::vector<HudFontSetting> Settings;

  // The first row serves all that have none.
  const HudFontSetting& Find(CorvaneServer::BattleEffectLogTextKind kind) const;
  // Matched by the row's Name, Drop, and not by its kind; without such a row the first one serves
  // here too.
  const HudFontSetting& ForDrops() const;
  FIELDS(Settings)
};
