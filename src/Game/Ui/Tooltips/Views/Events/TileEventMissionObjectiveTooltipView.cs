/*
 * Unpacks the chance and the objective from the additional data and writes them to the two texts.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows the chance that a mission's item lies under a tile.</summary>
public sealed class TileEventMissionObjectiveTooltipView : GameTooltipView
{
    [UiRef] public Label ChanceText = null!;
    [UiRef] public LocalizedMeshText ObjectiveName = null!;

    protected override void Fill()
    {
        // The cast unboxes a struct, so null or another type throws.
        var (chance, objective) = (AdditionalTooltipData)Extra!;
        ChanceText.Text = $"{chance}%";
        ObjectiveName.Key = UiLoca.LocaName(objective);
    }

    public readonly record struct AdditionalTooltipData(int ObjectiveSpawnChanceInPercent, Key ObjectiveZoneType) : IUiData;
}
