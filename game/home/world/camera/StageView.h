#pragma once

// Puts the virtual camera where a camera of the stage stands. The plain camera is switched off.
void TakeStageView(const engine::Ref<engine::VirtualCamera>& camera, engine::Camera& view);
// From now on those who stand at home, and the board beside them, fill what a tall window's panels leave free.
void KeepCompanyInView(engine::Component& owner, const engine::Ref<engine::VirtualCamera>& camera);
