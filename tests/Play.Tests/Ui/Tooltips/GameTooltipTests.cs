using static Modules.GameEnums.ZoneTypeNames.Key;
using Key = Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class GameTooltipTests
{
    [Fact]
    public void Tooltips_tell_what_the_game_knows()
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "Hens" });

        static IEnumerator Script(Player player)
        {
            var (mill, site) = (player.EntitiesOf(FeedMill)[0], player.EntitiesOf(Sawmill)[0]);
            var wheat = player.AmountOf(Wheat);
            var boosts = new Dictionary<Key, BoostData>
            {
                [Bakery] = new() { SkillBoostData = new() { [SoftCurrency] = 2 } },
                [Dairy] = new() { SkillBoostData = new() { [SoftCurrency] = 0 } },
            };
            (string View, Key Type, EntityId Entity, object? Extra, string[] Shown, string[] Hidden)[] cases =
            [
                ("GenericInfoTooltip", Wheat, default, new MilestoneTooltipViewData(2, 5), ["Wheat", "2/5"], []),
                ("GenericInfoTooltip", Wheat, default, new OverrideTextTooltipViewData("level", null!, "7"), ["Level 7"], ["Wheat", "2/5"]),
                ("GenericTextTooltip", Wheat, default, new TranslationKey("free"), ["Free"], []),
                ("PreLocalizedTooltip", Wheat, default, new TooltipPreLocalizedTextData { HeadlineText = "Rosa" }, ["Rosa"], []),
                ("GuidanceTooltip", Eggs, default, new OverrideTextTooltipViewData(null!, "free"), ["Free", "Show me"], ["Eggs"]),
                ("MilestoneTooltip", Wheat, default, new MilestoneTooltipViewData(3, null, [.. Enumerable.Range(1001, 9).Select(Coins)]),
                    ["Milestone", "1001", "1008"], ["3/", "1009"]),
                ("RecipeTooltip", ChickenFeed, mill, null, [$"{wheat} / 2", $"Made at: {UiLoca.NameOf(FeedMill)}"], []),
                ("LockedRecipeTooltip", Cheese, default, null, ["Unlocks at level 11"], []),
                ("MapProductionTooltip", FeedMill, mill, null, [Loca.GetText("ui.tooltip.idle")], []),
                ("AutoProductionTooltip", AP_WaterWell, default, null, ["40"], []),
                ("LimitedProductionTooltip", LP_PlumTree, default, null, [UiLoca.NameOf(LP_PlumTree), "12"], []),
                ("BoostedTooltip", SoftCurrency, default,
                    new BoostedTooltipViewData("ui.orderBoard.baseSkillValue", 10, SoftCurrency, boosts),
                    ["Base reward", "10", "Bakery Skill :", "+2"], ["Dairy Skill :"]),
                ("GuidanceConstructionTooltip", Sawmill, site, null, ["1/2", $"{player.AmountOf(WoodLogs)} / 4"], ["Go!"]),
                ("EnergyTooltip", Energy, default, null, ["Energy"], ["Energy pass"]),
                ("CostumeTooltip", OutfitSummer2022, default, new MilestoneTooltipViewData(2, 5), ["2/5"], []),
                ("TileEventMissionObjectiveTooltip", Wheat, default,
                    new TileEventMissionObjectiveTooltipView.AdditionalTooltipData(25, Clay),
                    ["Clay", "25%"], []),
            ];
            foreach (var (view, type, entity, extra, shown, hidden) in cases)
            {
                yield return Open(player, view, type, entity, extra);
                var texts = Player.TextsOf(player.Screen<TooltipView>());
                Assert.True(shown.All(texts.Contains) && !hidden.Any(texts.Contains), $"{view} shows: {string.Join(" | ", texts)}");
                yield return player.Picture("tooltip-" + view);
                player.Publish(new HideTooltipAction());
                yield return player.UntilClosed<TooltipView>();
            }
        }

        static ZoneIntData Coins(int amount) => new(SoftCurrency, amount);
    }

    [Fact]
    public void Selling_proposes_half_and_stops_at_the_stock()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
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
                var source = new TooltipSource();
                setUp(source);
                Assert.Equal((view, type), (source.TooltipView?.Name, source.ZoneTypeSource));
            }

            yield break;
        }
    }

    private static IEnumerator Open(Player player, string view, Key type, EntityId entity = default, object? extra = null)
    {
        var target = player.Screen<TextUserFeedbackView>().BottomAnchor;
        player.Publish(
            new ShowTooltipAction(UiViewTypes.Get(view), new(entity, type, target, Persistent: true, ToolTipAdditionalData: extra)));
        yield return player.UntilOpen<TooltipView>();
        yield return player.Wait(0.3f);
    }
}
