using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Pallmere.Game.Ui.GameWorldOverlayService;

namespace Pallmere.Play.Tests;

public class LandmarkTests
{
    private static readonly EntityId Windmill = DesignIds.Of("Home/Windmill");

    [Fact]
    public void The_windmill_is_unlocked_and_built_up_step_by_step_until_its_bubble_leads_to_its_stage()
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "Workbench", Level = 12 });

        static IEnumerator Script(Player player)
        {
            var buildings = player.Services.ZoneInfoService.Stage.VisualProgressionBuildingInfo;
            yield return player.LookAt(player.ObjectOf(Windmill).Transform.Position);
            yield return player.Wait(0.5f);
            Assert.True(BubbleOf(player).KeyIcon.ActiveSelf);
            yield return player.Picture("landmark-key");
            yield return player.Click(BubbleOf(player).Button);
            yield return player.Wait(1.2f);
            yield return player.Picture("landmark-unlock");
            var coins = player.AmountOf(SoftCurrency);
            yield return Pay(player, BubbleOf(player).UnlockView.UnlockButton, picture: "landmark-paying");
            Assert.Equal((1u, coins - 15), (buildings.GetLevel(PGB_Feedmill), player.AmountOf(SoftCurrency)));
            Assert.False(BubbleOf(player).UpgradeView.SubmitButton.Interactable);

            for (var step = 0; step < 8; step++)
            {
                foreach (var cost in buildings.GetNextStepCost(PGB_Feedmill))
                    player.Give(cost.ZoneType, cost.Value);

                if (step == 3)
                    yield return player.Picture("landmark-step");

                yield return Pay(player, BubbleOf(player).UpgradeView.SubmitButton);
            }

            // The story, which hands out the fittings, would have opened it.
            player.OpenStage(buildings.GetExplorationStage(PGB_Feedmill));
            yield return player.Picture("landmark-stage");
            yield return player.Click(BubbleOf(player).StageView.StageEnterButton);
            yield return player.Until(() => player.IsInMainHud && player.CurrentStage == buildings.GetExplorationStage(PGB_Feedmill));
        }
    }

    private static VisualProgressionBubbleView BubbleOf(Player player) =>
        (VisualProgressionBubbleView)player.BubbleOf(Windmill, GameWorldOverlayType.VisualProgressionBuildingBubble)!;

    private static IEnumerator Pay(Player player, Button button, string? picture = null)
    {
        yield return player.Click(button);
        yield return player.Wait(1.2f);
        if (picture != null)
            yield return player.Picture(picture);

        yield return player.Wait(2.5f);
        while (!player.IsInMainHud)
        {
            yield return player.Escape();
            yield return player.Wait(1);
        }

        yield return player.Wait(0.5f);
    }
}
