namespace Pallmere.Shared.Utils;

/// <summary>A setting that differs each time it is used.</summary>
public struct RangedFloat(float minValue, float maxValue)
{
    public float MinValue = minValue;
    public float MaxValue = maxValue;

    /// <summary>Both ends are possible. For looks and sounds only: it never touches the zone's generator.</summary>
    public readonly float GetRandomValue() => Luck.Dice.Range(MinValue, MaxValue);

    public readonly bool IsValueInRange(float value) => MinValue <= value && value <= MaxValue;

    /// <summary>0 within the range.</summary>
    public readonly float GetDistanceToRange(float value) => Math.Max(0, Math.Max(MinValue - value, value - MaxValue));
}
