#pragma once

namespace engine::detail {

// For shaders: a number in 0…1 for each pixel, spread so evenly that those below any bound make a smooth veil.
inline constexpr char PixelGrain[] = "fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715))))";

}  // namespace engine::detail
