// Covers a picture in a colour, as much as that one is solid.
uniform vec4 _TintColor;

vec4 Effect(vec4 colour) {
    return vec4(mix(colour.rgb, _TintColor.rgb * colour.a, _TintColor.a), colour.a);
}
