using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Pallmere.Game.Ui.GameWorldOverlayService;

namespace Pallmere.Play.Tests;

public class ProducerTests
{
    private static readonly PlaySetup Grown =
        new() { AfterQuest = "OpenWindmill", Level = 14, NewGame = game => game.Player.SoftCurrency = 5000 };

    [Fact]
    public void The_well_fills_by_itself_until_it_needs_a_plank()
    {
        Player.Play(Script, Grown);

        static IEnumerator Script(Player player)
        {
            yield return player.Build(AP_WaterWell);
            yield return player.Restart(away: TimeSpan.FromHours(1));
            var well = player.EntitiesOf(AP_WaterWell)[0];
            yield return player.LookAt(player.ObjectOf(well).Transform.Position);
            var machinery = player.ObjectOf(well).LoadedView!.GetInChildren<Machinery>()!;
            Assert.False(machinery.IsWorking);
            Assert.NotNull(player.BubbleOf(well, GameWorldOverlayType.FinishedProductions));
            yield return player.Picture("well-full");

            yield return player.Click(well);
            yield return player.Until(() => machinery.IsWorking, seconds: 1);
            Assert.Equal(3, player.AmountOf(Water));
            Assert.Null(player.BubbleOf(well, GameWorldOverlayType.FinishedProductions));

            while (player.AmountOf(Water) < 40)
            {
                yield return player.Skip(TimeSpan.FromHours(1));
                yield return player.Until(() => player.BubbleOf(well, GameWorldOverlayType.FinishedProductions) != null, seconds: 3);
                yield return player.Click(well);
            }

            yield return player.Wait(2);
            Assert.Equal(Plank, Asking()!.Sign.ItemImage.ZoneType);
            yield return player.Picture("well-asks");
            yield return player.Click(Asking()!.Content!.SceneObject);
            yield return player.UntilOpen<SkipTimerRootView>();
            var panel = player.Screen<SkipTimerRootView>().View;
            Assert.Equal((false, true), (machinery.IsWorking, panel.RefuelHint.IsRunning));
            yield return player.Picture("well-dry");
            yield return player.Escape();
            player.Give(Plank, 1);
            yield return player.Wait(0.5f);
            yield return player.Open<SkipTimerRootView>(well);
            yield return player.Picture("well-mend");
            yield return player.Click(panel.RefuelButton.CostButton);
            yield return player.Until(() => machinery.IsWorking, seconds: 2);
            Assert.Equal((40, 0, null), (player.AmountOf(Water), player.AmountOf(Plank), Asking()));

            FuelBubbleView? Asking() => (FuelBubbleView?)player.BubbleOf(well, GameWorldOverlayType.FuelNeeded);
        }
    }

    [Fact]
    public void A_harvest_under_lock_says_what_it_waits_for()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            yield return player.Uncover(Design.DesignIds.Of("Home/LanternTree"));
            yield return player.Skip(TimeSpan.FromHours(9));
            var notices = player.Listen<ShowNotificationTextEvent>();
            yield return player.Click(player.EntitiesOf(NewKeys.LanternTree).Single());
            yield return player.Wait(0.5f);
            yield return player.Picture("lantern-tree-locked");
            Assert.Contains("12", Assert.Single(notices).Text);
        }
    }

    [Theory]
    [InlineData("PlumTree", 31, 30)]
    [InlineData("LanternTree", 8 * 60 + 1, 50)]
    public void A_tree_gives_its_last_harvest_and_becomes_a_decoration(string name, int minutes, int parting)
    {
        Player.Play(Script, Grown);

        IEnumerator Script(Player player)
        {
            var (type, ornament) = name == "PlumTree" ? (LP_PlumTree, NewKeys.Deco_PlumTree) : (NewKeys.LanternTree, NewKeys.Deco_LanternTree);
            if (player.EntitiesOf(type) is [])
            {
                player.Give(LP_PlumTree_Fragments, 6);
                yield return player.Build(type);
            }

            var tree = player.EntitiesOf(type)[0];
            var harvests = player.Services.ZoneInfoService.Stage.LimitedProductionBuildings;
            yield return player.LookAt(player.ObjectOf(tree).Transform.Position);
            for (var left = harvests.GetRemainingHarvestCycles(tree) - 1; left >= 0; left--)
            {
                yield return player.Skip(TimeSpan.FromMinutes(minutes));
                yield return player.Until(
                    () => player.BubbleOf(tree, GameWorldOverlayType.FinishedProductions) != null, seconds: 3, $"a harvest with {left} after it");
                yield return player.Click(tree);
                Assert.Equal(left, harvests.GetRemainingHarvestCycles(tree));
            }

            // Lanterns in the storage don't make a tree without harvests productive again.
            player.Give(NewKeys.TreeLantern, 5);
            yield return player.Wait(0.5f);
            yield return player.Click(tree);
            yield return player.Wait(0.5f);
            yield return player.Picture($"{name}-spent");
            var panel = player.Part<ConvertBuildingInfoPanelView>();
            Assert.StartsWith(UiLoca.NameOf(type), panel.Headline.Text);
            var energy = player.AmountOf(Energy);
            yield return player.Click(panel.ConvertToDecorationButton);
            yield return player.Wait(1);
            Assert.Equal(energy + parting, player.AmountOf(Energy));
            var shown = player.Services.GameWorldReferenceService;
            Assert.Empty(shown.GetAllWorldReferencesOfType(type));
            Assert.Single(shown.GetAllWorldReferencesOfType(ornament));
        }
    }
}
