using static Pallmere.Shared.Ui.ViewTypes.UiViewTypes;

namespace Pallmere.Content.World;

public static partial class ObjectKinds
{
    // Low enough to leave the clicks to what has grown on it.
    private const float FactoryFloor = 0.3f;

    /// <summary>Takes an order, shows the timer while it grows, and passes clicks on to what has grown.</summary>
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

    /// <summary>Lost things are handed in here: a full set of them hangs over it until it is.</summary>
    public static BaseStateChart LendingBarn(WorldObjectComponent subject) => Standing(OnceUnlocked(new CollectionBuildingStateChart
    {
        OverlayPosition = TopOf(subject),
        AtLeastOneCollectionComplete = Opens(nameof(CollectionsView)),
        NoCollectionComplete = OpensStorage(subject),
    }));

    /// <summary>Its model grows with its level. After its last harvest, its panel turns it into a decoration.</summary>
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

    /// <summary>The panel of the running timer. The next step runs once the timer is skipped.</summary>
    public static BaseStateChart SkipTimer(SoundEffects sounds, BaseStateChart next) => new SkipTimerStateChart
    {
        SkipTimerViewType = Get("SkipTimerRootView"),
        SkipFeedBack = InTurn(Effect(VisualEffects.Sparkle, 0.3f), Sound(sounds.TimerSkipped), next),
    };

    /// <summary>At the building's own tab.</summary>
    private static BaseStateChart OpensStorage(WorldObjectComponent subject) => Clicked(new OpenServiceBuildingStateChart
    {
        Building = subject.SceneObject.Add(new ServiceBuildingComponent
        {
            WorldObject = subject,
            ServiceBuildingWindow = HudViews.Stage.StorageScreenViewType,
            WindowDataProvider = subject.SceneObject.Add(new StorageServiceBuildingViewDataProvider { WorldObjectComponent = subject }),
        }),
    });

    /// <summary>Four levels share a look.</summary>
    private static AssetVariation LookOfLevel(int level) => Enum.Parse<AssetVariation>($"Level{Math.Min(level / 4, 4)}");
}
