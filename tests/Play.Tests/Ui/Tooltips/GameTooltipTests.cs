/*
 * Opens tooltips in a running game and checks which texts they show, what they let the player do
 * and when they vanish. The text checks and the sale go through the local Open, which publishes a
 * show action and waits for the view, while the reward check needs no screen and looks at what the
 * tooltip service wrote into a source. The table of cases hides one tooltip and waits for its end
 * before it shows the next. The scripts are iterators, and their yields give the game time to
 * react between steps.
 */
using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class GameTooltipTests
{
    [Fact]
    public void A_tooltip_about_the_hud_goes_when_a_window_opens_by_itself()
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "MendWindmill" });

        static IEnumerator Script(Player player)
        {
            yield return player.Travel(EntityIdConstants.StageC1S1);
            yield return player.Settle();
            yield return player.UntilOpen<HudExplorationQuestsView>();
            player.Screen<HudExplorationQuestsView>().Buttons.Single().Value.ShowGoal();
            yield return player.UntilOpen<QuestInfoTooltipView>();
            yield return player.Wait(0.5f);
            // The level comes from the script and not from a click, so the window is one the
            // player did not ask for, and the tooltip has to close without being dismissed.
            player.GiveLevel();
            yield return player.UntilOpen<LevelUpScreenView>();
            yield return player.UntilClosed<QuestInfoTooltipView>();
        }
    }

    [Fact]
    public void Tooltips_tell_what_the_game_knows()
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "Hens", Level = 3 });

        static IEnumerator Script(Player player)
        {
            // Bakery adds 2 and has to be listed in the BoostedTooltip, while Dairy adds 0 and has
            // to be left out. In the table below, Shown texts must be present and Hidden ones
            // absent. The nine milestone rewards run from 1001 to 1009, and the ninth must be
            // missing. The drop weights 2 and 1 make shares of 2/3 and 1/3, expected as 66% and
            // 33%, so the fraction is cut off and not rounded.
            var boosts = new Dictionary<Key, BoostData>
            {
                [Bakery] = new() { SkillBoostData = new() { [SoftCurrency] = 2 } },
                [Dairy] = new() { SkillBoostData = new() { [SoftCurrency] = 0 } },
            };
            (string View, Key Type, object? Extra, string[] Shown, string[] Hidden)[] cases =
            [
                ("GenericInfoTooltip", Wheat, new MilestoneTooltipViewData(2, 5), ["Wheat", "2/5"], []),
                ("GenericInfoTooltip", Wheat, new OverrideTextTooltipViewData("level", null!, "7"), ["Level 7"], ["Wheat", "2/5"]),
                ("GenericTextTooltip", Wheat, new TranslationKey("free"), ["Free"], []),
                ("PreLocalizedTooltip", Wheat, new TooltipPreLocalizedTextData { HeadlineText = "Rosa" }, ["Rosa"], []),
                ("GuidanceTooltip", Eggs, new OverrideTextTooltipViewData(null!, "free"), ["Free", "Show me"], ["Eggs"]),
                ("GuidanceTooltip", Glue, null, [Loca.GetText("ui.tasks.notYet")], [Loca.GetText("Glue.description")]),
                ("MilestoneTooltip", Wheat, new MilestoneTooltipViewData(3, null, [.. Enumerable.Range(1001, 9).Select(Coins)]),
                    ["Milestone", "1001", "1008"], ["3/", "1009"]),
                ("LockedRecipeTooltip", Cheese, null, ["Unlocks at level 11"], []),
                ("GenericHintTooltip", Wheat, new GenericHeaderTooltipViewData { HintLocaKey = "free" }, ["Wheat", "Free"], []),
                ("GenericRewardTooltip", Wheat, new MilestoneTooltipViewData(Rewards: [Coins(7), Coins(8)]), ["7", "8"], []),
                ("LockedGiftTooltip", NewKeys.Cake, null, [Loca.GetText("ui.tooltip.lockedGiftTooltip")], []),
                ("GiftableTreasureTooltip", NewKeys.GiftBox, null, [UiLoca.NameOf(NewKeys.GiftBox)], []),
                ("BuildableTreasureTooltip", NewKeys.SunkenChest, null, [UiLoca.NameOf(NewKeys.SunkenChest), "250"], []),
                ("AutoProductionTooltip", AP_WaterWell, null, ["40"], []),
                ("LimitedProductionTooltip", LP_PlumTree, null, [UiLoca.NameOf(LP_PlumTree), "12"], []),
                ("BoostedTooltip", SoftCurrency,
                    new BoostedTooltipViewData("ui.orderBoard.baseSkillValue", 10, SoftCurrency, boosts),
                    ["Base reward", "10", "Bakery Skill:", "+2"], ["Dairy Skill:"]),
                ("EnergyTooltip", Energy, null, ["Energy"], ["Energy pass"]),
                ("CostumeTooltip", OutfitSummer2022, new MilestoneTooltipViewData(2, 5), ["2/5"], []),
                ("TileEventMissionObjectiveTooltip", Wheat,
                    new TileEventMissionObjectiveTooltipView.AdditionalTooltipData(25, Clay),
                    ["Clay", "25%"], []),
                ("RewardDropChanceTooltip", Wheat,
                    new List<ZoneWeightedReward> { new() { Value = Coins(40), Weight = 2 }, new() { Value = new(Clay, 3), Weight = 1 } },
                    ["66%", "33%"], []),
            ];
            foreach (var (view, type, extra, shown, hidden) in cases)
            {
                yield return Open(player, view, type, extra);
                var texts = Player.TextsOf(player.Screen<TooltipView>());
                // The view's texts are separate strings and Contains matches a whole one, so a 7
                // is not found inside 17. The message lists what was shown, because the bare
                // condition would not say which view or text failed.
                Assert.True(shown.All(texts.Contains) && !hidden.Any(texts.Contains), $"{view} shows: {string.Join(" | ", texts)}");
                // Open waits for a TooltipView of whatever kind, so a leftover from this case
                // would satisfy the wait of the next one and have its texts checked instead.
                player.Publish(new HideTooltipAction());
                yield return player.UntilClosed<TooltipView>();
            }

            yield return AskForPlanks(player);
        }

        static ZoneIntData Coins(int amount) => new(SoftCurrency, amount);
    }

    [Fact]
    public void Selling_proposes_half_and_stops_at_the_stock()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            // Half of three is proposed as two, hence twice the price at first. One click on plus
            // reaches the stock of three, and the button has to turn itself off there.
            player.Give(Plank, 3);
            var price = player.Services.ZoneInfoService.GameDesign.MarketPriceConfig.Get(Plank).SellPrice;
            yield return Open(player, "StorageSellTooltip", Plank);
            var tooltip = player.Screen<StorageSellTooltipView>();
            Assert.Equal($"{2 * price}", tooltip.OverallPriceText.Text);
            yield return player.Picture("tooltip-sell");
            yield return player.Click(tooltip.PlusButton);
            Assert.False(tooltip.PlusButton.Interactable);
            yield return player.Click(tooltip.SellButton);
            yield return player.UntilClosed<StorageSellTooltipView>();
            // The sum matches only if the session starts with no SoftCurrency, so a change to the
            // starting stock breaks this line.
            Assert.Equal((0, 3 * price), (player.AmountOf(Plank), player.AmountOf(SoftCurrency)));
        }
    }

    [Fact]
    public void Each_reward_gets_the_tooltip_of_its_kind()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var tooltips = player.Services.PallmereTooltipService;
            // The fragment that the plum tree requires. Passed alone, it makes the source point at
            // LP_PlumTree; passed as a list of one, it makes the source keep the fragment's own
            // type. The view is the same in both cases.
            var piece = player.Services.ZoneInfoService.Player.FragmentInfo.GetRequiredFragmentsForBuilding(LP_PlumTree).ZoneType;
            (Action<TooltipSource> SetUp, string? View, Key Type)[] cases =
            [
                (source => tooltips.SetupTooltipSourceForReward(Wheat, source), "GenericInfoTooltip", None),
                (source => tooltips.SetupTooltipSourceForReward(AP_WaterWell, source), "AutoProductionTooltip", None),
                (source => tooltips.SetupTooltipSourceForReward(piece, source), "LimitedProductionTooltip", LP_PlumTree),
                (source => tooltips.SetupTooltipSourceForReward([new(piece, 1)], source), "LimitedProductionTooltip", piece),
                (source => tooltips.SetupTooltipSourceForReward([new(Eggs, 1), new(Wheat, 1)], source), "GenericRewardTooltip", Eggs),
                (source => tooltips.SetupTooltipMilestone([new(Deco_ScareCrowA1, 1)], source, default), "GenericInfoTooltip", None),
                (source => tooltips.SetupTooltipMilestone([new(Wheat, 1)], source, default), "MilestoneTooltip", None),
                (source => tooltips.SetupTooltipGuidance(Wheat, source), "GuidanceTooltip", Wheat),
                (source => tooltips.SetupBoostTooltipSource(
                    source, UiViewTypes.Get("DummyScreen"), Dairy, null, ZoneArchetype.ProcessSpeedBoost, ""),
                    "ScreenTransitionTooltip", Dairy),
                (source => tooltips.SetupBoostTooltipSource(source, null, Dairy, null, ZoneArchetype.Decoration, ""), null, None),
            ];
            foreach (var (setUp, view, type) in cases)
            {
                // A fresh source per case keeps the view and type of one setup from passing for
                // the result of the next. The last case, a Decoration boost without a target
                // screen, must end with no view and the type None.
                var source = new TooltipSource();
                setUp(source);
                Assert.Equal((view, type), (source.TooltipView?.Name, source.ZoneTypeSource));
            }

            // Nothing above yields, and without a yield in its body this method would not compile
            // as an iterator.
            yield break;
        }
    }

    /// <summary>Asks for planks. The sawmill that produces them is still a ruin, and far away.</summary>
    private static IEnumerator AskForPlanks(Player player)
    {
        yield return player.Travel(EntityIdConstants.StageC1S1);
        yield return player.Settle();
        // No view is named here, unlike in Open: the guidance service has to find out by itself
        // that planks call for the construction tooltip.
        player.Services.DeepLinkGuidanceService.GuideMeTo(Plank, player.Screen<TextUserFeedbackView>().BottomAnchor);
        yield return player.UntilOpen<GuidanceConstructionTooltipView>();
        var tooltip = player.Screen<GuidanceConstructionTooltipView>();
        // Superset lets the tooltip show further texts. The log count is read from the player, so
        // the check does not depend on how many logs the session starts with.
        Assert.Superset(new HashSet<string> { "1/2", $"{player.AmountOf(WoodLogs)} / 4" }, Player.TextsOf(tooltip).ToHashSet());
        yield return player.Click(tooltip.EnterStageButton);
        yield return player.Until(() => player.IsInActiveZone && player.CurrentStage == EntityIdConstants.HomeStage);
    }

    /// <summary>
    /// Publishes the request and returns with the tooltip still open, so the caller has to hide it
    /// or act on it. The data in extra belongs to the particular view and stays null where the type
    /// alone is enough.
    /// </summary>
    private static IEnumerator Open(Player player, string view, Key type, object? extra = null)
    {
        var target = player.Screen<TextUserFeedbackView>().BottomAnchor;
        player.Publish(
            new ShowTooltipAction(UiViewTypes.Get(view), new(default, type, target, Persistent: true, ToolTipAdditionalData: extra)));
        yield return player.UntilOpen<TooltipView>();
        yield return player.Wait(0.3f);
    }
}
