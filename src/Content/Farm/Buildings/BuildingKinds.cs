using static Pallmere.Shared.Ui.ViewTypes.UiViewTypes;

namespace Pallmere.Content.World;

public static partial class ObjectKinds
{
    // The height at which a factory can be clicked. It is low, so that clicks reach the things that have grown on it.
    private const float FactoryFloor = 0.3f;

    /// <summary>A factory that accepts an order, shows the timer while it works, and lets clicks reach the finished product.</summary>
    public static ObjectKind Factory(SoundEffects sounds) => subject => Built(subject, Standing(OnceUnlocked(new ResourceFactoryStateChoice
    {
        IsEmptyStateChart = Clicked(new OpenScreenStateChart { ScreenType = Get("ResourceFactoryScreenView") }),
        IsProducingStateChart = Selected(SkipTimer(sounds, new EmptyStateChart { BlockForever = false })),
        IsFinishedStateChart = Clicked(new SelectResourceFactoryItemStateChart(), Box(subject.FootprintSize, FactoryFloor)),
    })));

    public static BaseStateChart Converter(WorldObjectComponent subject) => Built(subject, Standing(new ConversionBuildingStateChart
    {
        OverlayPosition = TopOf(subject),
        ChildState = OnceUnlocked(Clicked(new OpenScreenStateChart { ScreenType = HudViews.WorldObjects.ConversionScreenViewType })),
    }));

    public static BaseStateChart OrderBoard(WorldObjectComponent subject) => Standing(new OrderboardBuildingStateChart
    {
        OverlayPosition = TopOf(subject),
        ChildState = OnceUnlocked(Clicked(new OpenScreenStateChart { ScreenType = Get("TaskboardView") })),
    });

    public static BaseStateChart Store(WorldObjectComponent subject) => Standing(OnceUnlocked(OpensStorage(subject)));

    /// <summary>The building in which the player hands in lost things. A complete set is shown above it until it is handed in.</summary>
    public static BaseStateChart LendingBarn(WorldObjectComponent subject) => Standing(OnceUnlocked(new CollectionBuildingStateChart
    {
        OverlayPosition = TopOf(subject),
        AtLeastOneCollectionComplete = Opens(nameof(CollectionsView)),
        NoCollectionComplete = OpensStorage(subject),
    }));

    /// <summary>
    /// A producer whose model changes with its level. After its last harvest, its panel lets the player turn it into a decoration.
    /// </summary>
    public static BaseStateChart UpgradeableProducer(WorldObjectComponent subject) => Built(subject, new LoadLevelViewStateChart
    {
        AssetVariations =
            [.. Enumerable.Range(0, subject.InfoService.Stage.UpgradeLevelData.GetMaxLevel(subject.ZoneType) + 1).Select(LookOfLevel)],
        LoadedStateChart = OnCells(OnceUnlocked(new UpgradableStateChart
        {
            Upgradable = new UpgradeableLimitedProductionBuildingStateChart
            {
                OverlayPosition = TopOf(subject),
                FinishedProductionsStateChart = Clicked(new CollectActionStateChart()),
                CanUpgradeBuildingStateChart =
                    Clicked(new OpenScreenStateChart { ScreenType = Get("UpgradeableLimitedProductionBuildingUpgradeScreen") }),
                NoFinishedProductionsStateChart = new HasProductionsLeftChoice
                {
                    HasProductionsLeftStateChart =
                        Clicked(new OpenScreenStateChart { ScreenType = Get("UpgradeableLimitedProductionBuildingScreen") }),
                    NoProductionsLeftStateChart = Clicked(SidePanel(nameof(ConvertBuildingInfoPanelView))),
                },
            },
        })),
    });

    /// <summary>Shows the panel of the current timer. The next node runs when the timer has been skipped.</summary>
    public static BaseStateChart SkipTimer(SoundEffects sounds, BaseStateChart next) => new SkipTimerStateChart
    {
        SkipTimerViewType = Get("SkipTimerRootView"),
        SkipFeedBack = InTurn(Effect(VisualEffects.Sparkle, 0.3f), Sound(sounds.TimerSkipped), next),
    };

    /// <summary>Opens the storage with the tab of this building.</summary>
    private static BaseStateChart OpensStorage(WorldObjectComponent subject) => Clicked(new OpenServiceBuildingStateChart
    {
        Building = subject.SceneObject.Add(new ServiceBuildingComponent
        {
            WorldObject = subject,
            ServiceBuildingWindow = HudViews.Stage.StorageScreenViewType,
            WindowDataProvider = subject.SceneObject.Add(new StorageServiceBuildingViewDataProvider { WorldObjectComponent = subject }),
        }),
    });

    /// <summary>Returns the look of a level. Four levels in a row look the same.</summary>
    private static AssetVariation LookOfLevel(int level) => Enum.Parse<AssetVariation>($"Level{Math.Min(level / 4, 4)}");
}
