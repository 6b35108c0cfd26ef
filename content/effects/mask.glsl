// Covers everything but a hole, which has the shape of the picture. Places and sizes are pixels.
uniform float _MaskCenterX, _MaskCenterY;
uniform float _MaskPivotX, _MaskPivotY;
uniform float _MaskSizeX, _MaskSizeY;
uniform float _MaskScaleX, _MaskScaleY;
uniform float _MaskSliceX, _MaskSliceY;
uniform float _MaskOpacity;
uniform float _MaskAdditive;
uniform float _FlipXY;

// Both ends keep their size, only what lies between them is stretched.
float Sliced(float place, float size, float scale, float slice) {
    float end = size * abs(scale);
    float at = place * end;
    if (at < slice) {
        return at / size;
    }
    if (at > end - slice) {
        return 1.0 - (end - at) / size;
    }
    return mix(slice / size, 1.0 - slice / size, (at - slice) / max(end - 2.0 * slice, 0.001));
}

vec4 Effect(vec4 colour) {
    vec2 scaled = vec2(_MaskSizeX * _MaskScaleX, _MaskSizeY * _MaskScaleY);
    vec2 place = (gl_FragCoord.xy - vec2(_MaskCenterX, _MaskCenterY)) / scaled;
    place = (_FlipXY > 0.5 ? place.yx : place) + vec2(_MaskPivotX, _MaskPivotY);
    float hole = 0.0;
    if (place == clamp(place, 0.0, 1.0)) {
        hole = Picture(vec2(Sliced(place.x, _MaskSizeX, _MaskScaleX, _MaskSliceX),
                            Sliced(place.y, _MaskSizeY, _MaskScaleY, _MaskSliceY))).a;
    }
    return Tint * _MaskOpacity * clamp(1.0 - hole + _MaskAdditive, 0.0, 1.0);
}
