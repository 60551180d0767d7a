/*
 * Plain arithmetic on points, offsets and angles, without state. The overloads that take two
 * points subtract them and pass the offset on to the two-argument forms, and Direction goes
 * through both Normalize overloads in the same way. The conversions to int go through double or
 * MathF and then cast.
 */
namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>
/// Two-dimensional computations in single precision. The order of operations must not change, so that a seed gives the same stage on every
/// machine.
/// </summary>
public static class VectorMath
{
    public const float PI = 3.1415927f;
    public const float Deg2Rad = 0.017453292f;

    /// <summary>
    /// Compared with a length, not a squared length. At or below it, Normalize gives (0, 0) instead
    /// of dividing by almost zero.
    /// </summary>
    private const float ShortestDirection = 0.00001f;

    public static float Distance(float x1, float y1, float x2, float y2) => Distance(x2 - x1, y2 - y1);

    public static float Distance(float offsetX, float offsetY) => MathF.Sqrt(DistanceSquared(offsetX, offsetY));

    /// <summary>
    /// Saves the square root where only an order matters, but limits must then be squared too: a
    /// radius of 5 is compared as 25.
    /// </summary>
    public static float DistanceSquared(float x1, float y1, float x2, float y2) => DistanceSquared(x2 - x1, y2 - y1);

    public static float DistanceSquared(float offsetX, float offsetY) => offsetX * offsetX + offsetY * offsetY;

    /// <summary>
    /// Points from the first position to the second: from (1, 1) to (4, 5) the offset is (3, 4),
    /// its length 5 and the result (0.6, 0.8).
    /// </summary>
    public static void Direction(float fromX, float fromY, float toX, float toY, out float dirX, out float dirY) =>
        Normalize(toX - fromX, toY - fromY, out dirX, out dirY);

    public static void Normalize(float offsetX, float offsetY, out float dirX, out float dirY) =>
        Normalize(offsetX, offsetY, Distance(offsetX, offsetY), out dirX, out dirY);

    /// <summary>Returns the direction, or (0, 0) if the offset is too short to have one.</summary>
    public static void Normalize(float offsetX, float offsetY, float length, out float dirX, out float dirY) =>
        (dirX, dirY) = length > ShortestDirection ? (offsetX / length, offsetY / length) : (0f, 0f);

    /// <summary>
    /// Amounts outside 0 to 1 stop at the start or the target, while LerpUnclamped runs past them.
    /// </summary>
    public static float Lerp(float value, float targetValue, float lerpAmount) =>
        LerpUnclamped(value, targetValue, Clamp(lerpAmount, 0f, 1f));

    public static float LerpUnclamped(float value, float targetValue, float lerpAmount) =>
        (targetValue - value) * lerpAmount + value;

    public static float Clamp(float value, float minValue, float maxValue) =>
        value < minValue ? minValue : value > maxValue ? maxValue : value;

    public static int CeilToInt(float value) => (int)MathF.Ceiling(value);

    /// <summary>
    /// Rounds towards negative infinity, unlike a bare cast: -1.5 becomes -2, not -1.
    /// </summary>
    public static int FloorToInt(float value) => (int)MathF.Floor(value);

    /// <summary>Rounds to the nearest integer. Halves are rounded to the even one.</summary>
    public static int RoundToInt(float value) => (int)Math.Round((double)value);

    /// <summary>
    /// Rotates from the x axis towards the y axis: (1, 0) by 90 degrees gives about (0, 1).
    /// </summary>
    public static void Rotate(float xOffset, float yOffset, float degrees, out float resultX, out float resultY)
    {
        var radians = degrees * Deg2Rad;
        var cos = (float)Math.Cos(radians);
        var sin = (float)Math.Sin(radians);
        resultX = cos * xOffset - sin * yOffset;
        resultY = sin * xOffset + cos * yOffset;
    }

    /// <summary>
    /// Positive if the second vector lies on the side of the first towards which Rotate turns, and
    /// 0 if they are parallel.
    /// </summary>
    public static float Cross(float x1, float y1, float x2, float y2) => x1 * y2 - y1 * x2;

    public static float Dot(float x1, float y1, float x2, float y2) => x1 * x2 + y1 * y2;
}
