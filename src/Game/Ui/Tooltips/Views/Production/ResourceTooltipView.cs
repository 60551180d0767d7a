namespace Pallmere.Game.Ui;

/// <summary>Shows a good that needs no ingredients, and how many are stored.</summary>
public sealed class ResourceTooltipView : HeadedTooltipView
{
    [UiRef] public ZoneTypeImage ResourceLocationIcon = null!;
    [UiRef] public Label StorageAmount = null!;

    protected override void Fill()
    {
        var good = InfoService.GameDesign.Recipes.Get(ZoneType, Stage.ZoneType.Get(TooltipData.ReferenceId)).ProducedGood;
        ShowHeader(UiLoca.LocaName(good), UiLoca.LocaDescription(good));
        ResourceLocationIcon.ZoneType = good;
        StorageAmount.Text = $"{Player.Items.GetAmount(good, Now)}";
    }
}
