using static Pallmere.Game.Hud.UiHudStateEvents;

namespace Pallmere.Play.Tests;

/// <summary>Tests what the rows in the HUD's tables do, with rows of its own.</summary>
public sealed class WireTests
{
    private const string Ledger = "TestLedger", Page = "TestPage", Note = "TestNote", Barn = "TestBarn", Shy = "TestShy";
    private const string Panel = "TestPanel", Prize = "TestPrize";

    private static readonly string[] Cards = [Ledger, Page, Note, Barn, Shy, Panel, Prize];

    static WireTests()
    {
        ComponentTypes.Add(typeof(TestCard).Assembly);
        foreach (var name in Cards)
        {
            UiTemplates.Add(name, name + ".xml", () => $"""
                <Screen view="TestCard" layer="PopUp">
                  <Use template="Window" title="ok">
                    <Input id="Field" width="fill" />
                    <Button component="CloseViewButton" text="ok" back="{(name is Panel or Prize ? "true" : "false")}" />
                  </Use>
                </Screen>
                """);
        }
    }

    [Fact]
    public void Sub_screens_return_with_their_data_and_other_screens_take_the_place_of_all()
    {
        Play(Script, hud =>
        {
            hud.Screen(Ledger).WithSubScreens(Page);
            hud.Screen(Note).AsSubScreen();
            hud.Screen(Barn).WithCurrencies(coins: true);
        });

        static IEnumerator Script(Player player)
        {
            var entry = new EntityViewData(new EntityId(7));
            yield return player.Ask(Ledger, entry);
            yield return player.Ask(Page);
            yield return player.Ask(Note);
            AssertCards(player, Note);
            yield return player.Escape();
            AssertCards(player, Page);
            player.Publish(new CloseCurrentScreenCommand());
            yield return player.Wait(0.4f);
            AssertCards(player, Ledger);
            Assert.Equal(entry, player.Screen<TestCard>().Data);

            yield return player.Ask(Page);
            yield return player.Ask(Barn);
            Assert.True(player.IsOpen<HudHorizontalCurrenciesView>());
            yield return player.Escape();
            Assert.True(player.IsInMainHud);
            Assert.False(player.IsOpen<HudHorizontalCurrenciesView>());

            yield return player.Ask(Ledger);
            yield return player.Ask(Page);
            player.Publish(new ReturnToMainHudScreenCommand());
            yield return player.UntilMainHud();
            AssertCards(player);
        }
    }

    [Fact]
    public void Every_row_without_a_template_opens_a_placeholder_that_its_cross_closes()
    {
        Play(Script, hud => hud.Screen("NeverDrawn"));

        static IEnumerator Script(Player player)
        {
            foreach (var row in player.Services.HudWires.Screens.Where(static row => !row.View.HasTemplate))
            {
                yield return player.Ask(row.View.Name);
                Assert.Equal(row.View.Name, player.Screen<DummyScreen>().HeadlineText.Text);
                yield return player.Click(player.Screen<DummyScreen>().SceneObject.GetInChildren<Button>()!);
                yield return player.UntilMainHud();
            }
        }
    }

    [Fact]
    public void Every_view_that_a_template_opens_is_routed()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var charts = player.Services.HudWires.Charts;
            var partly = UiTemplates.All.Select(static template => UiViewTypes.Get(template.Name))
                .Where(view => charts.Exists(chart => chart.Routes(view)) && !charts.TrueForAll(chart => chart.Routes(view)))
                .Select(view => $"{view.Name} has no way on {charts.Find(chart => !chart.Routes(view))!.GetType().Name}");
            Assert.Equal("", string.Join('\n', partly));
            var named = UiTemplates.All.SelectMany(static template => template.Root.DescendantsAndSelf())
                .Select(static element => element.Attribute("opens")?.Value).OfType<string>().Where(static name => name[0] != '{');
            Assert.DoesNotContain(named.Select(UiViewTypes.Get), view => !charts.Exists(chart => chart.Routes(view)));
            yield break;
        }
    }

    [Fact]
    public void A_closed_gate_refuses_and_a_screen_that_closes_while_it_opens_leaves_no_gap()
    {
        var isAllowed = false;
        Play(Script, hud => hud.Screen(Shy).When(() => isAllowed));

        IEnumerator Script(Player player)
        {
            var opened = 0;
            var notices = 0;
            player.Services.MessageHub.Subscribe<UiOpeningEvent>(_ => opened++, this);
            player.Services.MessageHub.Subscribe<ShowNotificationTextEvent>(_ => notices++, this);
            yield return player.Ask(Shy);
            yield return player.Ask("CashShopView");
            Assert.Equal((0, 1), (opened, notices));

            // The second time the screen has already been loaded, so it opens during the chart's step.
            isAllowed = true;
            for (var i = 1; i <= 2; i++)
            {
                yield return player.Ask(Shy, new TestCard.CloseAtOnce());
                Assert.Equal((i, true), (opened, player.IsInMainHud));
            }
        }
    }

    [Fact]
    public void What_is_due_comes_in_its_order_and_once_even_if_it_stays_due()
    {
        var isDue = false;
        var done = 0;
        Play(Script, hud =>
        {
            hud.Choice(HudTurn.CompletedCollection, () => isDue, Note);
            hud.Choice(HudTurn.Reminder, () => isDue, () => done++);
            hud.Choice(HudTurn.Offer, () => isDue, "NeverDrawn");
            hud.Choice(HudTurn.EventEnd, () => isDue, Ledger, () => new EntityViewData(new EntityId(3)));
            hud.ChooseAgainOn<Knock>();
        });

        IEnumerator Script(Player player)
        {
            isDue = true;
            player.Publish(new Knock());
            yield return player.Wait(0.4f);
            AssertCards(player, Ledger);
            Assert.Equal(new EntityViewData(new EntityId(3)), player.Screen<TestCard>().Data);
            yield return player.Escape();
            AssertCards(player, Note);
            yield return player.Escape();
            Assert.Equal((1, true), (done, player.IsInMainHud));

            // On the way to another stage, only the end of the event is shown.
            player.OpenStage(EntityIdConstants.StageC1S1);
            player.Publish(new ZoneState.RequestStageSwitchAction(EntityIdConstants.StageC1S1));
            yield return player.UntilOpen(Ledger);
            yield return player.Escape();
            Assert.Equal((1, true), (done, player.IsInMainHud));
        }
    }

    [Fact]
    public void A_mode_starts_from_the_hud_or_its_screen_and_ends_by_itself_or_on_escape()
    {
        var mode = new TestMode();
        var knocks = 0;
        Play(Script, hud =>
        {
            hud.Screen(Barn);
            hud.Screen(Note);
            hud.Mode("Test", mode).KeepsTopHud().On<Knock>(_ => knocks++, from: Barn);
        });

        IEnumerator Script(Player player)
        {
            player.Publish(new Knock());
            yield return player.Wait(0.4f);
            Assert.True(mode.IsRunning);
            Assert.Equal(["HudProfileView", "PlayerControlsHudView"],
                player.OpenViews.Intersect(["HudProfileView", "HudBuildButton", "PlayerControlsHudView"]));
            yield return player.Escape();
            Assert.Equal((false, true), (mode.IsRunning, player.IsInMainHud));

            yield return player.Ask(Note);
            player.Publish(new Knock());
            Assert.False(mode.IsRunning);
            yield return player.Ask(Barn);
            player.Publish(new Knock());
            Assert.Equal((true, 2), (mode.IsRunning, knocks));
            player.Publish(new TestMode.Done());
            yield return player.UntilMainHud();
            AssertCards(player);
        }
    }

    [Fact]
    public void Escape_takes_one_step_for_one_press()
    {
        Play(Script, hud =>
        {
            hud.Screen(Ledger);
            hud.Overlay(Panel);
        });

        static IEnumerator Script(Player player)
        {
            var popups = player.Services.SystemPopupService;
            yield return player.Ask(Ledger);
            yield return player.Click<TestCard>("Field");
            yield return player.Wait(0.1f);
            yield return player.Escape();
            Assert.False(TextInput.IsActive);
            AssertCards(player, Ledger);

            yield return player.Ask(Panel);
            popups.OpenAccountAlreadyConnectedPopup(null);
            yield return player.Wait(0.4f);
            yield return player.Picture("header-popup");
            yield return player.Escape();
            Assert.False(player.IsOpen<GenericPopupView>());
            AssertCards(player, Panel, Ledger);

            // This popup must be answered, even during a lesson that allows no other input.
            var isAnswered = false;
            popups.OpenNoConnectivityDialog(() => isAnswered = true);
            yield return player.Wait(0.4f);
            yield return player.Escape();
            player.Services.InputRestrictionService.WhitelistObjects(new() { UiInteraction = AllowedPlayerInput.Nothing });
            yield return player.Click<GenericPopupView>("GreenButton");
            yield return player.Wait(0.4f);
            yield return player.Escape();
            Assert.True(isAnswered);
            AssertCards(player, Panel, Ledger);

            player.Services.InputRestrictionService.AllowAll();
            yield return player.Escape();
            AssertCards(player, Ledger);
            yield return player.Escape();
            Assert.True(player.IsInMainHud);
        }
    }

    [Fact]
    public void Rewards_open_over_a_screen_one_after_the_other()
    {
        Play(Script, hud => hud.Screen(Ledger).WithRewardScreen(Prize));

        static IEnumerator Script(Player player)
        {
            var queue = player.Services.MainHudService;
            yield return player.Ask(Ledger);
            foreach (var title in new[] { "first", "second" })
                player.Publish(new OpenRewardScreenCommand([], title));
            foreach (var title in new[] { "first", "second" })
            {
                yield return player.Wait(0.4f);
                AssertCards(player, Prize, Ledger);
                Assert.Equal(title, queue.PopNextReward().TitleText);
                yield return player.Escape();
            }

            AssertCards(player, Ledger);
        }
    }

    [Fact]
    public void What_is_asked_for_during_a_reward_opens_after_it()
    {
        Play(Script, hud => hud.Screen(Ledger));

        static IEnumerator Script(Player player)
        {
            player.Publish(new OpenRewardScreenCommand([new ZoneIntData(Key.SoftCurrency, 5)], RewardAlreadyApplied: true));
            yield return player.UntilOpen<RewardScreenView>();
            yield return player.Ask(Ledger, new EntityViewData(new EntityId(3)));
            AssertCards(player);
            yield return player.ClaimRewards();
            yield return player.UntilOpen<TestCard>();
            Assert.Equal(new EntityViewData(new EntityId(3)), player.Screen<TestCard>().Data);
            yield return player.Escape();
            Assert.True(player.IsInMainHud);
        }
    }

    [Fact]
    public void A_screen_without_a_row_is_an_error_that_names_the_missing_line()
    {
        Assert.SkipUnless(ApplicationHelper.IsDevelopmentBuild, "Only a development build takes it for an error.");
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            player.Expect($"content.Hud.Screen(\"{Shy}\")");
            yield return player.Ask(Shy);
        }
    }

    private static void Play(Func<Player, IEnumerator> script, Action<HudWires> rows) =>
        Player.Play(script, new PlaySetup { Configure = services => rows(services.HudWires) });

    private static void AssertCards(Player player, params string[] frontToBack) =>
        Assert.Equal(frontToBack, player.OpenViews.Intersect(Cards));

    private readonly record struct Knock : IMessage;

    private sealed class TestMode : GameState
    {
        public bool IsRunning { get; private set; }

        public override void SetupStateChart(IStateChartEditor editor)
        {
            var running = editor.State("Running");
            editor.Initial().Transition().Target(running);
            running.Entry(() => IsRunning = true);
            running.Exit(() => IsRunning = false);
            running.Event<Done>().Target(editor.Final());
        }

        public readonly record struct Done : IMessage;
    }
}

public sealed class TestCard : GameUiView
{
    [UiRef] public InputField Field = null!;

    public IUiData? Data { get; private set; }

    public override void SetInitialData(IUiData? data)
    {
        Data = data;
        if (data is CloseAtOnce)
            CloseView();
    }

    public sealed record CloseAtOnce : IUiData;
}
