namespace Pallmere.Game.World;

/// <summary>
/// Shows the name of the selected obstacle and the goods for clearing it, as long as the obstacle is visible in the window.
/// </summary>
public sealed class CollectableInfoPanelView : GameUiView, IAfterCameraUpdate
{
    // The height of the price above an obstacle, and the distance of the panel from both, in canvas units.
    private const float PriceHeight = 180;
    private const float Margin = 24;

    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;

    [UiRef] public LocalizedMeshText Label = null!;
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public LocalizedMeshText Resource = null!;
    [UiRef] public Graphic PanelImage = null!;
    [UiRef] public SceneObject PercentageBoostImage = null!;
    [UiRef] public Label PercentageText = null!;

    public Color PanelColorStandard = Color.White;
    public Color PanelColorBoost = Color.White;

    private EntityId _entity;

    public override void SetInitialData(IUiData? data)
    {
        _entity = ((EntityViewData)data!).EntityId;
        var type = InfoService.Stage.ZoneType.Get(_entity);
        if (ResourceOf(_entity, type) is not { } resource)
        {
            CloseView();
            return;
        }

        Label.Key = UiLoca.LocaName(type);
        Icon.ZoneType = resource;
        Resource.SceneObject.ActiveSelf = resource != Key.None;
        if (resource != Key.None)
            Resource.Key = UiLoca.LocaName(resource);
        UpdateBoostUi(_entity);
    }

    public void AfterCameraUpdate()
    {
        if (GameWorldReferenceService.GameCamera is not { } camera
            || !GameWorldReferenceService.TryGetWorldReference(_entity, out var obstacle))
        {
            return;
        }

        var seen = ScreenSpaceUtil.GetVirtualCameraSpaceBoundsOfWorldObject(obstacle.SceneObject, camera.Camera, Canvas);
        var window = ScreenSpaceUtil.GetVirtualCameraSpaceRect(Canvas);
        PanelImage.SceneObject.ActiveSelf = window.Overlaps(seen);
        StepAside(seen with { Height = seen.Height + PriceHeight }, window.Width);
    }

    /// <summary>
    /// Moves the panel aside if it would cover the obstacle or its price in the middle of the window. It always stays inside the window.
    /// </summary>
    private void StepAside(Rect covered, float windowWidth)
    {
        var panel = PanelImage.Rectangle;
        var size = panel.Size;
        var foot = panel.LocalPosition.Y + panel.Rect.Y;
        var isInTheWay = new Rect(-size.X / 2, foot, size.X, size.Y).Grow(Margin).Overlaps(covered);
        var aside = covered.Center.X < 0 ? covered.Max.X + Margin + size.X / 2 : covered.Min.X - Margin - size.X / 2;
        var room = Math.Max(0, (windowWidth - size.X) / 2 - Margin);
        panel.AnchoredPosition = panel.AnchoredPosition with { X = isInTheWay ? Math.Clamp(aside, -room, room) : 0 };
    }

    /// <summary>Returns null for a step that shows no panel.</summary>
    private Key? ResourceOf(EntityId entity, Key type)
    {
        if (InfoService.GameDesign.CollectableLoot.TryGet(type) is { Loot: [var first, ..] })
            return first.Resource;
        if (ZoneKeyLookUp.GetArchetype(type) != ZoneArchetype.EnergyConstructionType)
            return Key.None;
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
