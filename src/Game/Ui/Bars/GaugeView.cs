/*
 * Stores a share and places the needle by interpolating between the markers, using either their
 * positions or their angles, depending on the type. Code that writes the fields directly must call
 * UpdateIndicatorPosition before the needle follows.
 */
namespace Pallmere.Game.Ui;

/// <summary>Moves a needle between two markers, which stand for 0 and 1.</summary>
[Spare]
public sealed class GaugeView : Component
{
    [UiRef] public Rectangle IndicatorObjectTransform = null!;
    [UiRef] public Rectangle MaxPositionMarker = null!;
    [UiRef] public Rectangle MinPositionMarker = null!;
    public float Percentage;
    public GaugeType Type;

    public enum GaugeType
    {
        Moving = 0,
        Rotating = 1,
    }

    public void SetPercentage(float newValue)
    {
        Percentage = Math.Clamp(newValue, 0, 1);
        UpdateIndicatorPosition();
    }

    public void UpdateIndicatorPosition()
    {
        // The angles are mixed as plain numbers, so markers at 350 and 10 give 180 at a share of
        // 0.5.
        if (Type == GaugeType.Moving)
            IndicatorObjectTransform.Position = Vector3.Lerp(MinPositionMarker.Position, MaxPositionMarker.Position, Percentage);
        else if (Type == GaugeType.Rotating)
            IndicatorObjectTransform.EulerAngles = Vector3.Lerp(MinPositionMarker.EulerAngles, MaxPositionMarker.EulerAngles, Percentage);
        else
            PallmereCoreLogger.Error($"Unknown GaugeType {Type}", this);
    }
}
