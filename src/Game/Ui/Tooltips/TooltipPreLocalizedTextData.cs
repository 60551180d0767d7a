namespace Pallmere.Game.Ui;

/// <summary>Texts that are already in the player's language.</summary>
public sealed class TooltipPreLocalizedTextData
{
    public string HeadlineText { get; set; } = "";

    public string DescriptionText { get; set; } = "";
}
