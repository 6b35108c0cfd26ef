// Takes the colour out of a picture: with _Sat 1 it stays as it is, with 0 it is grey.
uniform float _Sat;

vec4 Effect(vec4 colour) {
    float grey = dot(colour.rgb, vec3(0.299, 0.587, 0.114));
    return vec4(mix(vec3(grey), colour.rgb, _Sat), colour.a);
}
