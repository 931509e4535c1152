/*
 * Adds to any command base the script parameters of an effect with an id and a box, and turns the
 * box into two corner points.
 */
#pragma once
#include "game/episode/commands/EpisodeCommand.h"

namespace Corvane::EpisodeEngine {

// A command about an effect that appears anywhere within a box.
template <class Base>
struct Scattered : Base {
  StringParameter Src = this->Required("Src", "再生するエフェクト");
  StringParameter Id = this->Optional("Id", "識別するためのID", "srcで指定した文字列");
  FloatParameter MinX = this->Optional("MinX", "x座標の最小値"), MaxX = this->Optional("MaxX", "x座標の最大値");
  FloatParameter MinY = this->Optional("MinY", "y座標の最小値"), MaxY = this->Optional("MaxY", "y座標の最大値");
  FloatParameter MinZ = this->Optional("MinZ", "z座標の最小値"), MaxZ = this->Optional("MaxZ", "z座標の最大値");
  FloatParameter Delay = this->Optional("Delay", "再生前の遅延時間");  // without effect

  engine::Vec3 Min() const { return {MinX.GetValue(), MinY.GetValue(), MinZ.GetValue()}; }
  // A missing maximum falls back to the minimum of its axis: with MinX 3 and no MaxX, x is 3 in
  // both corners.
  engine::Vec3 Max() const { return {MaxX.GetValue(Min().x), MaxY.GetValue(Min().y), MaxZ.GetValue(Min().z)}; }
};

}  // namespace Corvane::EpisodeEngine
