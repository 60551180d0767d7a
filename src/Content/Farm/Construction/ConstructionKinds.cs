namespace Pallmere.Content.World;

public static partial class ObjectKinds
{
    /// <summary>What can be placed: first a preview without an entity, then a site if it has steps, then the finished thing.</summary>
    /// <param name="finished">Loads its own view, as <see cref="Standing"/> does.</param>
    /// <param name="siteScreen">In place of the usual screen of the steps.</param>
    public static BaseStateChart Built(WorldObjectComponent subject, BaseStateChart finished, UiViewType? siteScreen = null) =>
        new ConstructionStageChoiceStateChart
        {
            PreviewStateChart = new LoadViewStateChart
            {
                LoadedStateChart = new MoveModeColliderStateChart { CreatedColliderStateChart = new EmptyStateChart() },
            },
            UnderConstructionStateChart = subject.InfoService.Stage.Construction.HasConstructionSteps(subject.ZoneType)
                ? BuildingSite(subject, siteScreen ?? HudViews.WorldObjects.BuildingConstructionScreenViewType)
                : new EmptyStateChart(),
            ConstructionCompleteStateChart = finished,
            UpgradeVisualEffectDefinition = VisualEffects.Raising,
            UpgradeEffectScale = subject.FootprintSize.Length() / 4,
        };

    /// <summary>While its level or its quest is still to come, the object only says so.</summary>
    public static BaseStateChart OnceUnlocked(BaseStateChart behaviour) => new UnlockedChoiceStateChart
    {
        IsUnlockedStateChart = behaviour,
        IsLockedStateChart = Clicked(new ShowLockedReasonStateChart
        {
            BlockedPopupViewType = HudViews.Stage.BlockedPopupViewType,
            BlockedPopupAdvancedViewType = HudViews.Stage.AdvancedBlockedPopupViewType,
            LockedByUnknownQuestText = "ui.world.lockedForNow",
            DiscardDuplicates = true,
        }),
    };

    /// <summary>What its next step needs hangs over it.</summary>
    private static LoadConstructionStageViewStateChart BuildingSite(WorldObjectComponent subject, UiViewType screen) => new()
    {
        LoadedStateChart = OnCells(OnceUnlocked(new ShowOverlayWithChildStateChart
        {
            OverlayType = GameWorldOverlayService.GameWorldOverlayType.ConstructionStep,
            OverlayPosition = TopOf(subject),
            Data = new SiteWithScreen(),
            WhileOverlayShown = Clicked(new OpenConstructionScreenStateChart { ScreenType = screen }),
        })),
    };
}
