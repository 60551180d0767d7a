/*
 * Offers stateless curves from 0 at t = 0 to 1 at t = 1, where the quad, cubic and back Out curves
 * are their In curves turned around as 1 - f(1 - t).
 */
namespace Pallmere.Engine.Tweens;

public static class Eases
{
    // How far the "back" eases swing beyond the goal: a tenth of the way.
    private const float Overshoot = 1.70158f;

    public static float Linear(float t) => t;

    public static float InSine(float t) => 1 - MathF.Cos(t * MathF.PI / 2);

    public static float OutSine(float t) => MathF.Sin(t * MathF.PI / 2);

    public static float InOutSine(float t) => (1 - MathF.Cos(t * MathF.PI)) / 2;

    public static float InQuad(float t) => t * t;

    public static float OutQuad(float t) => 1 - InQuad(1 - t);

    public static float InOutQuad(float t) => Both(InQuad, t);

    public static float InCubic(float t) => t * t * t;

    public static float OutCubic(float t) => 1 - InCubic(1 - t);

    public static float InOutCubic(float t) => Both(InCubic, t);

    public static float InBack(float t) => t * t * ((Overshoot + 1) * t - Overshoot);

    public static float OutBack(float t) => 1 - InBack(1 - t);

    /// <summary>
    /// The ends are returned as they are, because the formula would give about 1.0005 at t = 1.
    /// </summary>
    public static float OutElastic(float t) =>
        t is 0 or 1 ? t : 1 + MathF.Pow(2, -10 * t) * MathF.Sin((t * 10 - 0.75f) * MathF.Tau / 3);

    /// <summary>
    /// Neighbouring hops meet at 1: at t = 4/11 the first gives 7.5625 * 16 / 121 = 1, the second
    /// 0.25 + 0.75.
    /// </summary>
    public static float OutBounce(float t) => t switch
    {
        < 4 / 11f => Hop(t, 0, 0),
        < 8 / 11f => Hop(t, 6 / 11f, 0.75f),
        < 10 / 11f => Hop(t, 9 / 11f, 0.9375f),
        _ => Hop(t, 10.5f / 11, 0.984375f),
    };

    /// <summary>
    /// The second half mirrors the first: with InQuad, 0.75 gives 1 - 0.25 / 2 = 0.875.
    /// </summary>
    private static float Both(Ease half, float t) => t < 0.5f ? half(t * 2) / 2 : 1 - half(2 - t * 2) / 2;

    private static float Hop(float t, float middle, float height) => 7.5625f * (t - middle) * (t - middle) + height;
}
