/*
 * Carries a tooltip's headline and description parameters and its optional hint key.
 */
namespace Pallmere.Game.Ui;

public sealed class GenericHeaderTooltipViewData
{
    public string? HeadlineParameter { get; set; }

    public string? DescriptionParameter { get; set; }

    public string? HintLocaKey { get; set; }
}
