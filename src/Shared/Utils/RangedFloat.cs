namespace Pallmere.Shared.Utils;

/// <summary>A setting whose value is random each time it is used.</summary>
public struct RangedFloat(float minValue, float maxValue)
{
    public float MinValue = minValue;
    public float MaxValue = maxValue;

    /// <summary>
    /// Draws a value; both ends are possible. It is for looks and sounds only, because it doesn't use the zone's generator.
    /// </summary>
    public readonly float GetRandomValue() => Luck.Dice.Range(MinValue, MaxValue);

    public readonly bool IsValueInRange(float value) => MinValue <= value && value <= MaxValue;

    /// <summary>The distance from the value to the range, which is 0 inside it.</summary>
    public readonly float GetDistanceToRange(float value) => Math.Max(0, Math.Max(MinValue - value, value - MaxValue));
}
