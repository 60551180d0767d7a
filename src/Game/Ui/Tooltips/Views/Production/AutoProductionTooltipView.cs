/*
 * Shows the building's header and below it the good it produces, with the time and lifetime limit
 * from the design data.
 */
namespace Pallmere.Game.Ui;

/// <summary>Describes a building that produces by itself.</summary>
public sealed class AutoProductionTooltipView : HeadedTooltipView
{
    [UiRef] public ProductionFacts Facts = null!;

    protected override void Fill()
    {
        base.Fill();
        var good = Stage.AutoProduction.GetProducedGood(ZoneType);
        var design = InfoService.GameDesign;
        // The recipe is found by good and building together, so the good has to be known first.
        Facts.Show([good], design.Recipes.Get(good.ZoneType, ZoneType).ProductionTime,
            $"{design.AutoProductionConfig.Get(ZoneType).LifeTimeProductionLimit}");
    }
}
