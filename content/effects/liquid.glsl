// Shows a picture up to a level, as liquid in a glass: nothing of it with _Filled 0, all with 1.
uniform float _Filled;

vec4 Effect(vec4 colour) {
    const float Edge = 0.008;
    return colour * (1.0 - smoothstep(_Filled - Edge, _Filled, Place.y));
}
