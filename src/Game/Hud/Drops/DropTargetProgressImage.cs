namespace Pallmere.Game.Hud;

/// <summary>Shows the amount with a "Bar" element or a filled image.</summary>
public sealed class DropTargetProgressImage : DropTargetProgress
{
    [UiRef] public Graphic Bar = null!;

    private BarFill? _fill;

    protected override void SetBar(float normalizedValue) => (_fill ??= BarFill.Of(Bar)).Share = normalizedValue;
}
