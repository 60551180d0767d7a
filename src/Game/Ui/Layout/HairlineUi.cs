/*
 * Sets one side of its rectangle to LineWidth divided by the canvas's scale factor, so that
 * scaling by the canvas gives back LineWidth pixels. This happens only in OnEnabled, so a later
 * change of Mode, LineWidth or the scale shows once the component is enabled again.
 */
namespace Pallmere.Game.Ui;

/// <summary>Keeps a line at a fixed number of pixels, however small the window is.</summary>
[Spare]
public sealed class HairlineUi : Component
{
    public HairlineMode Mode;
    public int LineWidth = 1;

    public enum HairlineMode
    {
        Horizontal = 0,
        Vertical = 1,
    }

    protected override void OnEnabled()
    {
        if (SceneObject.GetInParents<UiCanvas>() is not { } canvas)
        {
            PallmereCoreLogger.Error("UI Hairline needs to have a canvas parent", this);
            return;
        }

        var line = (Rectangle)Transform;
        // With a LineWidth of 1 and a scale factor of 0.5 this is 2 units, which the canvas scales
        // back to 1 pixel.
        var thickness = LineWidth / canvas.ScaleFactor;
        if (Mode == HairlineMode.Horizontal)
        {
            line.SizeDelta = line.SizeDelta with { Y = thickness };
            Get<LayoutItem>()?.Height = thickness;
        }
        else
        {
            line.SizeDelta = line.SizeDelta with { X = thickness };
            Get<LayoutItem>()?.Width = thickness;
        }
    }
}
