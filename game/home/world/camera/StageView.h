#pragma once

// Puts the virtual camera where a camera of the stage stands and keeps that one's width in view. The plain camera is
// switched off.
void TakeStageView(engine::Component& owner, const engine::Ref<engine::VirtualCamera>& camera, engine::Camera& view);
