// Eats holes into a picture until nothing is left of it with _DissolveLava 1. Their rims glow in _ColorLava.
uniform vec4 _ColorLava;
uniform float _DissolveLava;

float Hash(vec2 cell) {
    return fract(sin(dot(cell, vec2(127.1, 311.7))) * 43758.5453);
}

float Noise(vec2 place) {
    vec2 cell = floor(place);
    vec2 part = smoothstep(0.0, 1.0, fract(place));
    float low = mix(Hash(cell), Hash(cell + vec2(1, 0)), part.x);
    float high = mix(Hash(cell + vec2(0, 1)), Hash(cell + vec2(1, 1)), part.x);
    return mix(low, high, part.y);
}

vec4 Effect(vec4 colour) {
    const float Rim = 0.12;
    float left = Noise(Place * 8.0) * 0.7 + Noise(Place * 19.0) * 0.3 - _DissolveLava * (1.0 + Rim) + Rim;
    float glow = (1.0 - smoothstep(0.0, Rim, left - Rim)) * step(0.001, _DissolveLava);
    vec3 burning = mix(colour.rgb, _ColorLava.rgb * colour.a, glow);
    return vec4(burning, colour.a) * smoothstep(0.0, 0.04, left);
}
