namespace Pallmere.Shared.Utils;

/// <summary>Creates tweens that start from the value at the moment when they are played.</summary>
[Spare]
public static class TweenUtils
{
    public static Tween TweenGlobalShaderValue(ShaderProperty property, float value, float duration) =>
        Tween.Value(() => ShaderGlobals.Values.GetFloat(property), value, duration, step => ShaderGlobals.Values.Set(property, step));

    /// <summary>Creates a tween for a shader value, which may be a colour.</summary>
    public static Tween TweenGlobalShaderValue(ShaderProperty property, Vector4 value, float duration) => Tween.Value(
        () => (Color)ShaderGlobals.Values.Get(property), value, duration, step => ShaderGlobals.Values.Set(property, (Vector4)step));
}
