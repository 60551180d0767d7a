/*
 * Shows the number of one milestone and lets the bar set the alignment and shift of its text.
 */
using System.Globalization;

namespace Pallmere.Game.Ui;

/// <summary>The number below a milestone.</summary>
public sealed class MilestoneProgressbarLabel : Component
{
    public string LabelFormat = "{0}";
    [UiRef] public Label Label = null!;
    [UiRef(Optional = true)] public TooltipSource? Tooltip;

    public void UpdateView(int progress)
    {
        // The bar hides its labels when it clears the layout, so showing a value must switch the
        // label on again.
        SceneObject.ActiveSelf = true;
        Label.Text = string.Format(CultureInfo.InvariantCulture, LabelFormat, progress);
    }

    public void SetTextAlignment(Alignment alignment) => Label.Horizontal = alignment;

    public void SetHorizontalOffset(int horizontalOffset) =>
        Label.Rectangle.AnchoredPosition = Label.Rectangle.AnchoredPosition with { X = horizontalOffset };
}
