/*
 * Gives the meaning of the player's quality choices as lists of rows, keyed by effect quality,
 * graphic quality and the energy saving flag. A caller passes a kind to a getter and reads the
 * values from the row it gets back.
 */
#pragma once
#include "engine/files/Resources.h"

// Counts from 1, so a row whose kind was left at {} holds 0 and matches none of the named kinds.
// Settings keep the plain number: medium is 2, low is 3.
enum class EffectQualityKind { High = 1, Medium, Low };
ENUM_NAMES(EffectQualityKind, High, Medium, Low)
enum class GraphicQualityKind { High = 1, Medium, Low };
ENUM_NAMES(GraphicQualityKind, High, Medium, Low)
enum class AntialiasKind { X1 = 1, X2 = 2, X4 = 4, X8 = 8 };
// The value is the factor in the name and not a running index: X8 is 8, not 4.
ENUM_NAMES(AntialiasKind, X1, X2, X4, X8)

// What the quality settings mean for the drawing.
class GameQualityTable : public engine::DataAsset {
public:
  struct EffectQualitySetting {
    EffectQualityKind QualityKind{};
    float PuppetViewerQuality = 0;  // factor on the pixels of characters in the user interface
    AntialiasKind Antialias{};
    bool UseMKGlow = false;
    bool UseSwingBone = false;
    bool UseAdventParticle = false;
    bool UseSpotLight = false;
    FIELDS(QualityKind, PuppetViewerQuality, Antialias, UseMKGlow, UseSwingBone, UseAdventParticle, UseSpotLight)
  };
  struct GraphicQualitySetting {
    GraphicQualityKind QualityKind{};
    float ResolutionRatio = 0;  // of the window's own
    FIELDS(QualityKind, ResolutionRatio)
  };
  struct EnergySavingSetting {
    bool IsEnergySaving = false;
    int FrameRate = 0;
    FIELDS(IsEnergySaving, FrameRate)
  };

  // Null for a kind without a row.
  const EffectQualitySetting* GetEffectQualitySetting(EffectQualityKind kind) const;
  const GraphicQualitySetting* GetGraphicQualitySetting(GraphicQualityKind kind) const;
  const EnergySavingSetting* GetEnergySavingSetting(bool isEnergySaving) const;

private:
  std::vector<EffectQualitySetting> _effectQualitySettings;
  std::vector<GraphicQualitySetting> _graphicQualitySettings;
  std::vector<EnergySavingSetting> _energySavingSettings;
  FIELDS(_effectQualitySettings, _graphicQualitySettings, _energySavingSettings)
};
