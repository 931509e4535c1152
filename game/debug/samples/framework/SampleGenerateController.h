#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/framework/component/Hold.h"

// Makes many cubes, one a frame, behind the loading screen. They close with it.
class SampleGenerateController : public ControllerBase {
public:
  engine::Ref<Component3DBase> CubeOrigin;

  void Initialization() override;
  void OnShow() override;
  void OnHide() override;
  void OnClose() override { _loading.Release(); }
  void Add();

private:
  void AddCube();

  Hold _loading;
  FIELDS_ON(ControllerBase, CubeOrigin)
};
