namespace Pallmere.Content.World;

public static partial class ObjectKinds
{
    /// <summary>A chest that the farmer opens for free.</summary>
    public static ObjectKind Chest(SoundEffects sounds) => subject => Standing(OnceUnlocked(Clicked(Work(
        subject, Interactions.Of(HumanActivity.Pick), new CollectActionStateChart(),
        feedback: InTurn(new ClearedFeedbackStateChart(), Effect(VisualEffects.Sparkle, 0.6f), Sound(sounds.ChestOpens))))));

    /// <summary>A gift that opens when it is clicked. The server determines its contents.</summary>
    public static ObjectKind Gift(SoundEffects sounds) => subject => Standing(Clicked(InTurn(
        Effect(VisualEffects.Sparkle, 0.6f),
        new RequestCollectTreasureStateChart
        {
            OverlayPosition = TopOf(subject),
            SuccessState = InTurn(new ClearedFeedbackStateChart(), Sound(sounds.ChestOpens)),
            FailedState = Sound(sounds.Refuse),
        })));

    /// <summary>A treasure that is opened with keys on a screen and stays open afterwards.</summary>
    public static ObjectKind LockedTreasure(SoundEffects sounds) => subject => Standing(new LockableTreasureStatesChoice
    {
        IsLockedStateChart = Clicked(new OpenScreenStateChart { ScreenType = UiViewTypes.Get("LockableTreasureScreenView") }),
        IsOpeningStateChart = InTurn(Effect(VisualEffects.Sparkle, 0.6f), Sound(sounds.ChestOpens), new ShowOverlayWithChildStateChart
        {
            OverlayType = GameWorldOverlayService.GameWorldOverlayType.WaitingSpinner,
            OverlayPosition = TopOf(subject),
            WhileOverlayShown = new BlockClickStateChart(),
        }),
        IsUnlockedStateChart = InTurn(new OpenLidStateChart { Degrees = TreasureModels.OpenAngle }, new BlockClickStateChart()),
    });

    /// <summary>A treasure that is lifted in steps. It gives its reward when it is clicked, and stays open afterwards.</summary>
    public static ObjectKind BuildableTreasure(SoundEffects sounds) => subject => Built(subject, Standing(new OneTimeRewardChoiceStateChart
    {
        OverlayPosition = TopOf(subject),
        NotCollectedStateChart = Clicked(InTurn(new CollectActionStateChart(), Effect(VisualEffects.Sparkle, 1), Sound(sounds.ChestOpens))),
        CollectedStateChart = InTurn(new OpenLidStateChart { Degrees = TreasureModels.OpenAngle }, new BlockClickStateChart()),
    }), HudViews.WorldObjects.BuildableTreasureConstructionScreenViewType);

    /// <summary>
    /// A treasure that looks like a decoration with a mark over it. A click releases its gifts, and the real decoration replaces it.
    /// </summary>
    public static ObjectKind Impostor(SoundEffects sounds) => _ => new LoadImpostorViewStateChart
    {
        LoadedStateChart = OnCells(new ImpostorTreasureChoiceStateChart
        {
            CollectableState = new ShowOverlayWithChildStateChart
            {
                OverlayType = GameWorldOverlayService.GameWorldOverlayType.ChestIndicator,
                OverlayPosition = new Vector3(0, 1.5f, 0),
                WhileOverlayShown = Clicked(InTurn(new CollectActionStateChart(), Sound(sounds.ChestOpens), new EmptyStateChart())),
            },
            CollectedState = new EmptyStateChart(),
        }),
    };

    public static BaseStateChart RiftMission(WorldObjectComponent subject) =>
        Standing(Clicked(new StartRiftMissionStateChart { ScreenType = UiViewTypes.Get(nameof(QuestDetailsView)) }));
}
