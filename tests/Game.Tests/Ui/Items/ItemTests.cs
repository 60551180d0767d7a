/*
 * Checks how rewards and costs are shown, with game data that is made up in the constructor. Each
 * Answers.Of call builds an object for an interface from member names and functions, and these
 * objects reach the widgets through the InfoService and the static archetype cache. A test then
 * makes a widget from its template, gives it a reward or price and reads its pictures and texts.
 */
namespace Pallmere.Game.Tests;

public sealed class ItemTests : WidgetStage
{
    private const Key Tree = Key.LP_PlumTree;
    private const Key Apples = Key.Apples;
    private const Key None = Key.None;

    /// <summary>
    /// Read at each call for the tree's rewards, so a test can set it after the constructor has
    /// run.
    /// </summary>
    private int _kindsOfFruit;

    public ItemTests()
    {
        var archetypes = new Dictionary<object, ZoneArchetype>
        {
            [Tree] = ZoneArchetype.LimitedProductionBuildingType, [Key.AP_WaterWell] = ZoneArchetype.AutoProduction,
            [Key.LP_PlumTree_Fragments] = ZoneArchetype.FragmentType,
        };
        // The second argument is the out parameter of TryGetValue: the function stores the
        // archetype there and returns whether it is set.
        ZoneKeyLookUp.ArchetypeCache = Answers.Of<IGenericLookUpCache<Key, ZoneArchetype>>(
            ("TryGetValue", args => (args[1] = archetypes.GetValueOrDefault(args[0]!)) != null));
        // The player owns 12 of everything. IsBuildingUpgradePart is false for each key, because
        // the None it stores is boxed and so not null.
        var items = Answers.Of<IZoneItemDataProvider>(("GetAmount", _ => 12), ("IsBuildingUpgradePart", args => (args[1] = None) == null));
        // Each entry is one apple, so two "kinds" are simply two entries, enough to make the
        // widget show the gift instead of a fruit.
        var trees = Answers.Of<IZoneLimitedProductionBuildingInfo>(
            ("GetSummarizedRewardsToLevel", _ => Enumerable.Repeat(new ZoneIntData(Apples, 1), _kindsOfFruit).ToList()));
        var wells = Answers.Of<IZoneAutoProductionDataProvider>(("GetProducedGood", _ => new ZoneIntData(Key.Water, 1)));
        var fragments = Answers.Of<IZoneListReadAccess<ZoneFragmentConfig, Key>>(("Get", _ => new ZoneFragmentConfig { Building = Tree }));
        Services.Add(new InfoService
        {
            Player = Answers.Of<IZonePlayerInfo>(("Items", _ => items)),
            Stage = Answers.Of<IZoneStageDataProvider>(("LimitedProductionBuildings", _ => trees), ("AutoProduction", _ => wells)),
            GameDesign = Answers.Of<IZoneGameDesign>(("Fragments", _ => fragments)),
        });
    }

    /// <summary>
    /// A tree with one product shows it in the bubble, with several a gift, with none no bubble. A
    /// fragment shows the tree it belongs to and puts itself in the corner, without a bubble even
    /// though the tree bears fruit.
    /// </summary>
    [Theory]
    [InlineData(Apples, 0, Apples, None, None)]
    [InlineData(Tree, 0, Tree, None, None)]
    [InlineData(Tree, 1, Tree, Apples, None)]
    [InlineData(Tree, 2, Tree, Key.Gift, None)]
    [InlineData(Key.AP_WaterWell, 0, Key.AP_WaterWell, Key.Water, None)]
    [InlineData(Key.LP_PlumTree_Fragments, 1, Tree, None, Key.LP_PlumTree_Fragments)]
    public void A_reward_shows_what_it_produces_or_what_it_is_a_piece_of(
        Key reward, int kindsOfFruit, Key picture, Key bubble, Key corner)
    {
        _kindsOfFruit = kindsOfFruit;
        var row = Make<RewardRowView>("<Use template='RewardRow' />");
        row.Show([new ZoneIntData(reward, 12345)], "x");
        var item = row.SceneObject.GetInChildren<RewardImageWithTooltip>()!;
        Assert.Equal((picture, bubble, corner), (Seen(item.Image), Seen(item.ProductionBubbleImage!), Seen(item.FragmentIcon!)));
        // The tooltip stays with the reward itself, also where the picture shows the tree.
        Assert.Equal(("x12 345", reward), (item.NumberText.Text, item.TooltipSource.ZoneTypeSource));

        // A hidden image may still hold a key, so only an active one counts as seen.
        static Key Seen(ZoneTypeImage image) => image.SceneObject.IsActive ? image.ZoneType : None;
    }

    /// <summary>
    /// With 12 in stock, a price of 12 can just be paid and 13 cannot. The click reports the price
    /// in both cases, so the receiver has to deal with a cost that is too high.
    /// </summary>
    [Theory]
    [InlineData(13, false)]
    [InlineData(12, true)]
    public void A_cost_shows_whether_it_can_be_paid_and_keeps_its_colour_under_the_mouse(int price, bool isAffordable)
    {
        var button = Make<CostButtonWidget>("<Use template='CostButton' />");
        var paid = new List<ZoneIntData>();
        button.SetInitialData(new ZoneIntData(Apples, price), paid.Add);
        // The click also leaves the mouse on the button, so the colour is read while it is
        // hovered.
        Click(500, 250);
        Assert.Equal(($"12/{price}", isAffordable), (button.ItemPriceText.Text, button.ItemPriceText.Color == Color.White));
        Assert.Equal([new ZoneIntData(Apples, price)], paid);
    }
}
