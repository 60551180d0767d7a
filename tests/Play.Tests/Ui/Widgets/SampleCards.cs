/*
 * Supplies three sample screens and a way to play a script with them. Play registers the templates
 * and starts the player; the script then calls Open, which looks the view up by its type name and
 * waits until it is on the screen. Ids in the templates correspond to the UiRef fields of the
 * views, and the views fill their widgets with fixed content that the tests count on. SampleBarn
 * gathers bars, lists and carousels, SampleCorners puts items in four corners around a window, and
 * SampleTooltip is what those items show.
 */
namespace Pallmere.Play.Tests;

/// <summary>Screens with the shipped widgets, for the tests of these widgets.</summary>
internal static class SampleCards
{
    /// <summary>
    /// An id with two names serves two fields, as with Seed and Carried, and a name with [] adds to
    /// an array, so the ranking list and the column after it become the two Pages. Their order has
    /// to follow the order of the tabs, because a tab shows the page at its own position.
    /// </summary>
    private const string Barn = """
        <Screen view="SampleBarn" layer="PopUp">
          <Use template="Page" titleId="Title">
            <Split grow="1" gap="48">
              <Column id="Counters" grow="1" gap="32">
                <Use template="ProgressBar" id="Bar" icon="experience" />
                <Use template="MilestoneBar" id="Milestones" />
                <Row gap="32" spread="center"><Use template="Timer" id="Timer" /><Use template="EndTimer" id="EndTimer" /></Row>
                <Use template="TypeTabs" id="Crops" />
                <Row gap="96" spread="center">
                  <Box size="176"><Use template="Item" id="Seed Carried" component="DraggableView" anchor="fill" /></Box>
                  <Icon id="Basket" size="176" style="slot.rare" icon="basket" />
                  <Dropdown id="Amounts" width="260" />
                </Row>
              </Column>
              <Column grow="1" gap="24">
                <Use template="TabBar" id="Tabs">
                  <Use template="Tab" title="ui.buildMenu.tabFarm" />
                  <Use template="Tab" title="ui.buildMenu.tabAnimals" badgeId="News" />
                </Use>
                <List id="Pages[] Ranking" style="well" pad="24 24 36 24" gap="12">
                  <Template id="RankingRow"><Use template="IconLine" style="row" pad="24 16" /></Template>
                </List>
                <Column id="Pages[]" grow="1" gap="24">
                  <Use template="Carousel" id="Shelf" scrollId="Goods" height="260" />
                  <Use template="Dots" id="Dots" />
                  <Scroll id="Strip" as="ScrollRectExtended" sideways="true" gap="24" grow="0" height="220" component="UiPooledItemsHandler">
                    <Template id="Prefab"><Use template="Item" width="420" /></Template>
                  </Scroll>
                </Column>
              </Column>
            </Split>
          </Use>
        </Screen>
        """;

    private const string Corners = """
        <Screen view="SampleCorners" layer="PopUp">
          <Use template="Item" id="Items[]" tooltip="SampleTooltip" anchor="top-left" />
          <Use template="Item" id="Items[]" tooltip="SampleTooltip" anchor="top-right" />
          <Use template="Item" id="Items[]" tooltip="SampleTooltip" anchor="bottom-left" />
          <Use template="Item" id="Items[]" tooltip="SampleTooltip" anchor="bottom-right" />
          <Use template="Window" title="ui.buildMenu.tabFarm">
            <Button id="Pay" style="honey" width="440" icon="diamond" />
            <Use template="Help" id="Help" text="ui.missingScreen" />
          </Use>
        </Screen>
        """;

    private const string Tooltip = """
        <Screen view="SampleTooltip" layer="Tooltip" motion="Fade">
          <Use template="TooltipFrame" id="Panel">
            <Use template="IconLine" id="Line" />
            <Label id="Text" style="small" wrap="true" />
          </Use>
        </Screen>
        """;

    /// <summary>
    /// Static, so the registrations run once for the tests of one process. It is set after they
    /// succeed; if one of them throws, it stays false and the next call registers again.
    /// </summary>
    private static bool _areKnown;

    public static void Play(Func<Player, IEnumerator> script)
    {
        if (!_areKnown)
        {
            ComponentTypes.Add(typeof(SampleBarn).Assembly);
            UiTemplates.Add(nameof(SampleBarn), "SampleBarn.xml", () => Barn);
            UiTemplates.Add(nameof(SampleCorners), "SampleCorners.xml", () => Corners);
            UiTemplates.Add(nameof(SampleTooltip), "SampleTooltip.xml", () => Tooltip);
        }

        _areKnown = true;
        Player.Play(script);
    }

    public static IEnumerator Open<TView>(Player player) where TView : UiPresenter
    {
        player.Services.UiServiceWrapper.CloseAllUiOnLayer(LayerType.HudXpCurrency);
        // The type name doubles as the view name, so a new sample needs the same name for its
        // class, in its template and in its registration.
        player.Services.UiServiceWrapper.OpenUi(UiViewTypes.Get(typeof(TView).Name));
        yield return player.UntilOpen<TView>();
        yield return player.Wait(0.5f);
    }
}

public sealed class SampleBarn : GameUiView
{
    /// <summary>
    /// Order and length both matter: the first good is the seed, the third is the locked crop, and
    /// the count sets the number of carousel stops. SampleCorners takes one good per item from the
    /// front, so at least four are needed.
    /// </summary>
    public static readonly Key[] Harvest =
    [
        Key.Wheat, Key.Corn, Key.Pumpkin, Key.WoodLogs,
        Key.Peas, Key.Tomatoes, Key.Eggs, Key.Milk,
    ];

    [UiRef] public Label Title = null!;
    [UiRef] public Rectangle Counters = null!;
    [UiRef] public ProgressBarSizeDeltaView Bar = null!;
    [UiRef] public MilestoneProgressBar Milestones = null!;
    [UiRef] public CountdownView Timer = null!;
    [UiRef] public TimerWithColor EndTimer = null!;
    [UiRef] public ToggleGroupView Crops = null!;
    [UiRef] public ImageWithNumber Seed = null!;
    [UiRef] public DraggableView Carried = null!;
    [UiRef] public DragTargetView Basket = null!;
    [UiRef] public Dropdown Amounts = null!;
    [UiRef] public TabBarView Tabs = null!;
    [UiRef] public BadgeView News = null!;
    [UiRef] public SceneObject[] Pages = [];
    [UiRef] public DynamicCulledListLayouter Ranking = null!;
    [UiRef] public Template RankingRow = null!;
    [UiRef] public ScrollRectSnap Shelf = null!;
    [UiRef] public ScrollView Goods = null!;
    [UiRef] public CarouselDotsView Dots = null!;
    [UiRef] public ScrollRectExtended Strip = null!;

    protected override void OnOpeningView()
    {
        Title.Text = "Barn";
        Tabs.Pages = Pages;
        Carried.OptionalParent = SceneObject;
        News.SetCount(3);
        Seed.Set(Harvest[0], 12);
        Amounts.SetOptions(Enumerable.Range(1, 20).Select(amount => $"{amount}"));
        Crops.UpdateView([new(Harvest[0]), new(Harvest[1]), new(Harvest[2], UnlockState.Locked)], null);
        // A thousand ranks stand behind the list, but few rows exist in the scene at a time.
        // ShowRank therefore has to set the icon, name and number from the rank alone, without
        // relying on what a row held before.
        new ListRows<TextIconPanel, int>(Ranking, RankingRow, ShowRank).Show(Enumerable.Range(0, 1000));
        Strip.Get<UiPooledItemsHandler>()!.Show(Harvest, (ImageWithNumber item, Key good) => item.Set(good, 1, "x"));
        foreach (var good in Harvest)
            UiTemplates.Find("Item")!.Template.Instantiate(Goods.Content.SceneObject).Get<ImageWithNumber>()!.Set(good, 1250);
        // There is one stop for each good that can stand first in the visible part. With three
        // goods visible, 8 - 3 + 1 gives 6 dots.
        Dots.InitCarousel(Harvest.Length - Shelf.VisibleItems + 1, 0);
        Shelf.OnScroll = Dots.ActivatePage;
    }

    /// <summary>
    /// The goods repeat every eight ranks. Rank 9 gives Corn, Farm 10 and 8937 (9000 - 63), and the
    /// last rank, 999, still gives a positive 2007.
    /// </summary>
    private static void ShowRank(TextIconPanel row, int rank) =>
        (row.Icon.ZoneType, row.MainNameTextMesh.Text, row.NumberValue.Text) = (Harvest[rank % Harvest.Length], $"Farm {rank + 1}", $"{9000 - rank * 7}");
}

public sealed class SampleCorners : GameUiView
{
    [UiRef] public ImageWithNumberAndTooltip[] Items = [];
    [UiRef] public Button Pay = null!;
    [UiRef] public HelpPanelComponent Help = null!;

    protected override void OnOpeningView()
    {
        Help.Init();
        foreach (var (index, item) in Items.Index())
            item.Set(SampleBarn.Harvest[index], 5);
    }
}

public sealed class SampleTooltip : TooltipView
{
    [UiRef] public TextIconPanel Line = null!;
    [UiRef] public Label Text = null!;

    /// <summary>
    /// The data has to be a TooltipData, or the cast throws. Icon and title both come from its
    /// good, while the long sentence is fixed and makes the label wrap.
    /// </summary>
    public override void SetInitialData(IUiData? data)
    {
        var good = ((TooltipData)data!).ZoneType;
        Line.Icon.ZoneType = good;
        Line.MainNameTextMesh.Text = $"{good}";
        Text.Text = "Grows in twenty minutes on any field. Bakers and hens can't get enough of it.";
        base.SetInitialData(data);
    }
}
