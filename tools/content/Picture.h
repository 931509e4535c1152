#pragma once
#include "engine/render/Png.h"

namespace content {

using engine::detail::Picture;
using engine::detail::ReadPng;
using engine::detail::SizeOfPng;
using engine::detail::WritePng;
using engine::detail::WriteQuickPng;

// Gives transparent pixels the colour of the visible ones beside them: smooth scaling mixes neighbours, and the black
// that lies under transparent pixels would show as a dark rim.
void SpreadColors(Picture& picture);

// Copies a picture to (x, y) of a larger one and repeats its edge `padding` pixels further on each side.
void Place(const Picture& picture, Picture& page, int x, int y, int padding);

}  // namespace content
