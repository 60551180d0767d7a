/*
 * Writes the two strings of its data into two labels.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows two lines that a character calls out.</summary>
public sealed class DialogCalloutOverlayView : FeedbackOverlayView
{
    [UiRef] public Label HeadingText = null!;
    [UiRef] public Label BottomText = null!;

    protected override void Show(IUiData? uiData)
    {
        // With other data or null, both labels keep their texts, and the base class still plays
        // the animation.
        if (uiData is DialogCalloutData callout)
            (HeadingText.Text, BottomText.Text) = callout;
    }

    public readonly record struct DialogCalloutData(string Heading, string BottomLine) : IUiData;
}
