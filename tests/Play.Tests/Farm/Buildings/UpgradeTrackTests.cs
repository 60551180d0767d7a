/*
 * Plays a lantern tree through two upgrades and checks the bubble above it, then the track of
 * slots. Player.Play is handed the iterator UpgradeTwice, whose yielded steps carry the run from
 * building to the last click. The lanterns must be given before the upgrade screen is opened,
 * since the two upgrades use them.
 */
using Pallmere.Design;
using static Pallmere.Game.Farm.UpgradeableLimitedProductionBuildingUpgradeSlotView.UpgradeFlow;
using static Pallmere.Game.Ui.GameWorldOverlayService;
using GroupView = Pallmere.Game.Farm.UpgradeableLimitedProductionBuildingUpgradeSlotGroupView;
using TrackScreen = Pallmere.Game.Farm.UpgradeableLimitedProductionBuildingScreen;
using UpgradeScreen = Pallmere.Game.Farm.UpgradeableLimitedProductionBuildingUpgradeScreen;

namespace Pallmere.Play.Tests;

public sealed class UpgradeTrackTests
{
    [Fact]
    public void The_lantern_tree_is_upgraded_twice_and_shows_its_track() =>
        Player.Play(UpgradeTwice, new PlaySetup { AfterQuest = "MendWindmill", Level = 14 });

    private static IEnumerator UpgradeTwice(Player player)
    {
        // The tree is built just when the setup has left none, so that Single below finds one;
        // none or two would throw.
        if (player.EntitiesOf(NewKeys.LanternTree) is [])
        {
            player.Give(NewKeys.LanternTree, 1);
            yield return player.Build(NewKeys.LanternTree);
        }

        var tree = player.EntitiesOf(NewKeys.LanternTree).Single();
        yield return player.LookAt(player.ObjectOf(tree).Transform.Position);
        foreach (var lanterns in new[] { 1, 2 })
        {
            // One lantern is added per pass, so the bubble is looked up anew and must read 1x,
            // then 2x.
            player.Give(NewKeys.TreeLantern, 1);
            yield return player.Wait(1);
            var bubble = player.BubbleOf(tree, GameWorldOverlayType.UpgradeableLimitedProductionBuildingUpgrade)!;
            Assert.Equal($"{lanterns}x", ((UpgradeableBuildingOverlayItemView)bubble).UpgradeAmount.Text);
        }

        yield return player.Open<UpgradeScreen>(tree);
        yield return player.Picture("upgrade");
        yield return player.Click<UpgradeScreen>("UpgradeButton");
        yield return player.Wait(0.5f);
        yield return player.Click<UpgradeScreen>("UpgradeButton");
        yield return player.UntilOpen<TrackScreen>();
        yield return player.Wait(1.5f);
        yield return player.Picture("upgrade-track");

        var groups = player.Screen<TrackScreen>().UpgradePanelView.UpgradeSlotGroupContainer.SpawnedItems.Cast<GroupView>().ToList();
        Assert.Equal([9, 0, 0], groups.Select(group => group.Slots.Count()));
        // Two upgrades mark slots 1 and 2 as just upgraded, which moves the next step to slot 3.
        Assert.Equal([Reached, JustUpgraded, JustUpgraded, BecameNext, Later], groups[0].Slots.Take(5).Select(slot => slot.Flow));

        yield return player.Click(groups[0].CollapseButton);
        yield return player.Wait(1);
        yield return player.Click(groups[1].ExpandButton);
        // Slots is counted afresh here, so the same group objects now give 0 and 10.
        Assert.Equal([0, 10, 0], groups.Select(group => group.Slots.Count()));
    }
}
