namespace Pallmere.Game.Ui;

/// <summary>
/// Describes a building with a limited number of harvests, at the level that the player has won, or else at its last one.
/// </summary>
public sealed class LimitedProductionTooltipView : GameTooltipView
{
    [UiRef] public Label Headline = null!;
    [UiRef] public Label Description = null!;
    [UiRef] public ProductionFacts Facts = null!;

    /// <summary>The key of the description that is used when the data contain none.</summary>
    public string DefaultDescription = "";

    protected override void Fill()
    {
        var waiting = Player.RewardOverview;
        var buildings = Stage.LimitedProductionBuildings;
        var level = waiting.GetAmount(ZoneType) < 1 ? buildings.GetMaxLevel(ZoneType) : waiting.GetHighestLevelOfReward(ZoneType);
        var texts = Extra as OverrideTextTooltipViewData? ?? default;
        Headline.Text = string.IsNullOrEmpty(texts.HeadlineKey)
            ? ProductionFacts.NameWithLevel(Stage, ZoneType, level)
            : Loca.GetText(texts.HeadlineKey, texts.HeadlineParameter);
        Description.Text = string.IsNullOrEmpty(texts.DescriptionKey)
            ? Loca.GetText(DefaultDescription)
            : Loca.GetText(texts.DescriptionKey, texts.DescriptionParameter);
        Facts.ShowLimited(buildings, ZoneType, level);
    }
}
