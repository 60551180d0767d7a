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
            yield return player.Open<SkipTimerRootView>(well);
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
            Assert.Equal((40, 0), (player.AmountOf(Water), player.AmountOf(Plank)));
        }
    }

    [Fact]
    public void The_plum_tree_gives_its_twelve_harvests_and_becomes_a_decoration()
    {
        Player.Play(Script, Grown);

        static IEnumerator Script(Player player)
        {
            player.Give(LP_PlumTree_Fragments, 6);
            yield return player.Build(LP_PlumTree);
            var tree = player.EntitiesOf(LP_PlumTree)[0];
            for (var harvest = 0; harvest < 12; harvest++)
            {
                yield return player.Skip(TimeSpan.FromMinutes(31));
                yield return player.Until(() => player.BubbleOf(tree, GameWorldOverlayType.FinishedProductions) != null, seconds: 3);
                yield return player.Click(tree);
            }

            Assert.Equal(36, player.AmountOf(NewKeys.Plums));
            var energy = player.AmountOf(Energy);
            player.Services.UiServiceWrapper.OpenUi(UiViewTypes.Get(nameof(ConvertBuildingInfoPanelView)), new EntityViewData(tree));
            yield return player.UntilOpen<ConvertBuildingInfoPanelView>();
            Assert.StartsWith(UiLoca.NameOf(LP_PlumTree), player.Screen<ConvertBuildingInfoPanelView>().Headline.Text);
            yield return player.Escape();

            yield return player.Click(tree);
            yield return player.Wait(0.5f);
            yield return player.Picture("plum-tree-spent");
            yield return player.Click<LimitedProductionInfoPanelView>(nameof(LimitedProductionInfoPanelView.ConvertToDecorationButton));
            yield return player.Wait(1);
            Assert.Equal(energy + 30, player.AmountOf(Energy));
            var shown = player.Services.GameWorldReferenceService;
            Assert.Empty(shown.GetAllWorldReferencesOfType(LP_PlumTree));
            Assert.Single(shown.GetAllWorldReferencesOfType(NewKeys.Deco_PlumTree));
        }
    }
}
