namespace Pallmere.Game.Ui;

/// <summary>Shows the player's figure with clothes that can be won.</summary>
public sealed class CostumePreviewTooltipView : GenericHeaderTooltipView
{
    [UiRef] public PlayerVisualizationView PlayerVisualization = null!;

    protected override void Fill()
    {
        base.Fill();
        PlayerVisualization.OpenView(Player.Customization.GetAlteredCustomization(Player.Customization.Customization, ZoneType), ZoneType);
    }
}
