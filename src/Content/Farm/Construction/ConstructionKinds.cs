namespace Pallmere.Content.World;

public static partial class ObjectKinds
{
    /// <summary>
    /// An object that the player can place. It is first a preview without an entity, then a building site if it has construction steps, and
    /// then finished.
    /// </summary>
    /// <param name="finished">The behaviour of the finished object. It loads its own view, as <see cref="Standing"/> does.</param>
    /// <param name="siteScreen">The screen for the steps, if it isn't the usual one.</param>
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

    /// <summary>
    /// Runs the behaviour when the object is unlocked. Until then, a click only tells the player which level or quest is missing.
    /// </summary>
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

    /// <summary>A building site with a bubble that shows the materials for its next step.</summary>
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
