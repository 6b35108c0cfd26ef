// A slanting band of light. Its place goes from 0, before the picture, to 1, beyond it.
uniform float _ShineLocation;
uniform float _ShineWidth;
uniform float _Power;

vec4 Effect(vec4 colour) {
    float middle = mix(-_ShineWidth, 1.0 + _ShineWidth, _ShineLocation);
    float away = abs((Place.x * 3.0 + Place.y) / 4.0 - middle);
    float light = _Power * (1.0 - smoothstep(0.0, _ShineWidth, away));
    return vec4(min(colour.rgb + light * colour.a, colour.a), colour.a);
}
