namespace Pallmere.Game.Ui;

/// <summary>
/// Shows a reward. A building also shows what it produces. A fragment shows its building, with the fragment in the corner.
/// </summary>
public sealed class RewardImageWithTooltip : ImageWithNumber
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IPallmereTooltipService TooltipService = null!;

    [UiRef(Own = true)] public TooltipSource TooltipSource = null!;
    [UiRef(Optional = true)] public SceneObject? ProductionBubble;
    [UiRef(Optional = true)] public ZoneTypeImage? ProductionBubbleImage;
    [UiRef(Optional = true)] public ZoneTypeImage? FragmentIcon;

    /// <summary>The type whose icon stands in the bubble for several goods.</summary>
    public Key MultiProductionIconType;

    /// <summary>The tooltip for a part that upgrades a building. It describes the building instead.</summary>
    public UiViewType? UpgradePartTooltip;

    public override void SetZoneType(Key zoneType)
    {
        TooltipSource.ToolTipAdditionalData = null;
        TooltipSource.ZoneTypeSource = zoneType;
        TooltipService.SetupTooltipSourceForReward(zoneType, TooltipSource);
        if (ProductionBubble != null)
        {
            ProductionBubbleHelper.UpdateProductionBubble(
                InfoService, ProductionBubble, ProductionBubbleImage!, zoneType, MultiProductionIconType, level: 1);
        }

        var building = BuildingOfPiece(zoneType);
        if (UpgradePartTooltip != null && InfoService.Player.Items.IsBuildingUpgradePart(zoneType, out var upgraded))
        {
            TooltipSource.TooltipView = UpgradePartTooltip;
            TooltipSource.ZoneTypeSource = upgraded;
        }

        var picture = building ?? zoneType;
        Image.SetZoneTypeAndCategory(picture, UiHelperUtils.GetIconCategoryForType(picture));
        if (building != null)
            FragmentIcon?.SetZoneTypeAndCategory(zoneType, AssetCategory.Icon);
        FragmentIcon?.SceneObject.ActiveSelf = building != null;
    }

    private Key? BuildingOfPiece(Key piece) => ZoneKeyLookUp.GetArchetype(piece) switch
    {
        ZoneArchetype.LimitedProductionBuildingType or ZoneArchetype.AutoProduction => null,
        ZoneArchetype.FragmentType => InfoService.GameDesign.Fragments.Get(piece).Building,
        _ => InfoService.Player.Items.IsBuildingUpgradePart(piece, out var building) ? building : null,
    };
}
