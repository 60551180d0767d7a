namespace Pallmere.Game.Ui;

/// <summary>A reward. A building tells what it produces; a piece of a building shows the building, with itself in the corner.</summary>
public sealed class RewardImageWithTooltip : ImageWithNumber
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IPallmereTooltipService TooltipService = null!;

    [UiRef(Own = true)] public TooltipSource TooltipSource = null!;
    [UiRef(Optional = true)] public SceneObject? ProductionBubble;
    [UiRef(Optional = true)] public ZoneTypeImage? ProductionBubbleImage;
    [UiRef(Optional = true)] public ZoneTypeImage? FragmentIcon;

    /// <summary>Stands in the bubble for several goods.</summary>
    public Key MultiProductionIconType;

    /// <summary>Tells of the building in place of a part that upgrades it.</summary>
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
