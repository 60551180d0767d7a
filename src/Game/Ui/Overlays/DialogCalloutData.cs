namespace Pallmere.Game.Ui;

public sealed partial class DialogCalloutOverlayView
{
    public sealed record DialogCalloutData(string Heading, string BottomLine) : IUiData;
}
