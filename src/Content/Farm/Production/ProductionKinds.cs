namespace Pallmere.Content.World;

public static partial class ObjectKinds
{
    /// <summary>A click collects what is finished, or else opens the production screen.</summary>
    public static BaseStateChart Workshop(WorldObjectComponent subject) =>
        Built(subject, Standing(OnceUnlocked(new AvailableProductionChoiceStateChart
        {
            OverlayPosition = TopOf(subject),
            FinishedProductionsStateChart = Clicked(new CollectProductionsActionStateChart()),
            NoFinishedProductionsStateChart = Clicked(
                new OpenScreenStateChart { ScreenType = HudViews.WorldObjects.ProductionScreenViewType }),
        })));

    /// <summary>Works by itself. Its timer's panel also takes the fuel.</summary>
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

    /// <summary>Gives a number of harvests. After the last, its panel turns it into a decoration.</summary>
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
