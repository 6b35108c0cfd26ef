// An old photograph: _SepiaIntensity 0 leaves the picture as it is, 1 leaves only the shade that the three
// parts tell.
uniform float _SepiaIntensity;
uniform float _SepiaR;
uniform float _SepiaG;
uniform float _SepiaB;

vec4 Effect(vec4 colour) {
    float grey = dot(colour.rgb, vec3(0.299, 0.587, 0.114));
    vec3 old = min(grey * vec3(_SepiaR, _SepiaG, _SepiaB), colour.a);
    return vec4(mix(colour.rgb, old, _SepiaIntensity), colour.a);
}
