namespace Pallmere.Content.World;

public static partial class ObjectKinds
{
    /// <summary>A workshop. A click collects finished goods, or opens the production screen if there are none.</summary>
    public static BaseStateChart Workshop(WorldObjectComponent subject) =>
        Built(subject, Standing(OnceUnlocked(new AvailableProductionChoiceStateChart
        {
            OverlayPosition = TopOf(subject),
            FinishedProductionsStateChart = Clicked(new CollectProductionsActionStateChart()),
            NoFinishedProductionsStateChart = Clicked(
                new OpenScreenStateChart { ScreenType = HudViews.WorldObjects.ProductionScreenViewType }),
        })));

    /// <summary>A workshop that produces by itself. The panel of its timer also accepts the fuel.</summary>
    public static ObjectKind AutoProducer(SoundEffects sounds) => subject => Built(subject, Standing(new AutoProductionBuildingStateChart
    {
        OverlayPosition = TopOf(subject),
        ChildState = new AvailableProductionChoiceStateChart
        {
            OverlayPosition = TopOf(subject),
            FinishedProductionsStateChart = Clicked(new CollectProductionsActionStateChart()),
            NoFinishedProductionsStateChart = new AutoProductionBuildingRefuelableChoiceStateChart
            {
                Refuelable = Selected(SkipTimer(sounds, new EmptyStateChart { BlockForever = false })),
                NotRefuelable = new BlockClickStateChart(),
            },
        },
    }));

    /// <summary>
    /// A building with a limited number of harvests. After the last one, its panel lets the player turn it into a decoration.
    /// </summary>
    public static BaseStateChart LimitedProducer(WorldObjectComponent subject) => Built(subject, Standing(new UpgradableStateChart
    {
        Upgradable = new LimitedProductionBuildingStateChart
        {
            OverlayPosition = TopOf(subject),
            FinishedProductionsStateChart =
                Clicked(InTurn(new CollectLimitedProductionBuildingActionStateChart(), Effect(VisualEffects.Leaves, TopOf(subject).Y / 2))),
            NoFinishedProductionsStateChart = Clicked(SidePanel(nameof(LimitedProductionInfoPanelView))),
        },
    }));
}
