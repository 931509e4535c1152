#pragma once

// Puts the virtual camera where a camera of the stage stands, and widens it in a window that is narrower than the
// layouts, so that it shows as much to both sides as they expect. The plain camera is switched off.
void TakeStageView(engine::Component& owner, const engine::Ref<engine::VirtualCamera>& camera, engine::Camera& view);
