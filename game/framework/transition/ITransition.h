#pragma once
#include "engine/files/Resources.h"
#include "game/framework/transition/TransitionManager.h"

// How a named transition looks.
class ITransitionSetting : public engine::DataAsset {
public:
  virtual const std::string& Name() const = 0;
  virtual TransitionManager::TransitionKind Kind() const = 0;
  virtual engine::Color Color() const = 0;
};

// An effect that covers the screen by degrees.
class ITransition {
public:
  virtual ~ITransition() = default;
  virtual bool Initialized() const = 0;
  virtual void Initialization() = 0;
  virtual void SetVisible(bool isVisible) = 0;
  // 0 uncovered, 1 covered.
  virtual void UpdateRange(float range) = 0;
  // Ignores settings of other kinds.
  virtual void Setup(const ITransitionSetting& setting) = 0;
  virtual void SetColor(engine::Color color) = 0;
  virtual std::vector<engine::Ref<ITransitionSetting>> SettingList() const = 0;
};
