namespace Pallmere.Game.World;

/// <summary>Names the chosen obstacle and what clearing it brings.</summary>
public sealed class CollectableInfoPanelView : GameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public LocalizedMeshText Label = null!;
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public LocalizedMeshText Resource = null!;
    [UiRef] public Graphic PanelImage = null!;
    [UiRef] public SceneObject PercentageBoostImage = null!;
    [UiRef] public Label PercentageText = null!;

    public Color PanelColorStandard = Color.White;
    public Color PanelColorBoost = Color.White;

    public override void SetInitialData(IUiData? data)
    {
        var entity = ((EntityViewData)data!).EntityId;
        var type = InfoService.Stage.ZoneType.Get(entity);
        if (ResourceOf(entity, type) is not { } resource)
        {
            CloseView();
            return;
        }

        Label.Key = UiLoca.LocaName(type);
        Icon.ZoneType = resource;
        Resource.SceneObject.ActiveSelf = resource != ZoneTypeNames.Key.None;
        if (resource != ZoneTypeNames.Key.None)
            Resource.Key = UiLoca.LocaName(resource);
        UpdateBoostUi(entity);
    }

    /// <summary>Null for a step that wants no panel.</summary>
    private ZoneTypeNames.Key? ResourceOf(EntityId entity, ZoneTypeNames.Key type)
    {
        if (InfoService.GameDesign.CollectableLoot.TryGet(type) is { Loot: [var first, ..] })
            return first.Resource;
        if (ZoneKeyLookUp.GetArchetype(type) != ZoneArchetype.EnergyConstructionType)
            return ZoneTypeNames.Key.None;
        var step = InfoService.Stage.Construction.GetCurrentConstructionStepConfig(entity, out _);
        return step.ShowResourceInfoPanel ? step.Reward.ZoneType : null;
    }

    private void UpdateBoostUi(EntityId entityId)
    {
        var boost = InfoService.Player.LootBrellow.GetTotalLootFor(entityId)
            .Select(loot => InfoService.Stage.Boost.GetStageResourceLootBoost(loot.ZoneType, TimeService.GetDateTimeNow()))
            .Append(0).Max();
        PanelImage.Color = boost > 0 ? PanelColorBoost : PanelColorStandard;
        PercentageBoostImage.ActiveSelf = boost > 0;
        PercentageText.Text = $"+{boost}%";
    }
}
