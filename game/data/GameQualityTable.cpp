/*
 * Looks up a row of the quality tables by its key; the getters share one linear search and return
 * pointers into the table's own vectors.
 */
#include "game/data/GameQualityTable.h"

REGISTER(GameQualityTable);

namespace {

// The first matching row wins. The pointer stays valid only while the vector is left unchanged.
template <class Row, class Field>
const Row* Find(const std::vector<Row>& rows, Field Row::*field, Field value) {
  for (const Row& row : rows) {
    if (row.*field == value) return &row;
  }
  return nullptr;
}

}  // namespace

const GameQualityTable::EffectQualitySetting* GameQualityTable::GetEffectQualitySetting(EffectQualityKind kind) const {
  return Find(_effectQualitySettings, &EffectQualitySetting::QualityKind, kind);
}

const GameQualityTable::GraphicQualitySetting* GameQualityTable::GetGraphicQualitySetting(
    GraphicQualityKind kind) const {
  return Find(_graphicQualitySettings, &GraphicQualitySetting::QualityKind, kind);
}

const GameQualityTable::EnergySavingSetting* GameQualityTable::GetEnergySavingSetting(bool isEnergySaving) const {
  return Find(_energySavingSettings, &EnergySavingSetting::IsEnergySaving, isEnergySaving);
}
