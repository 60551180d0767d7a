/*
 * Shows how many boards and missions the player completed. A count of zero hides its label, and a
 * separate text appears when both are zero: 0 boards and 2 missions leave only the missions label.
 */
namespace Pallmere.Game.Events;

public sealed class TileEventEndSummary : Component
{
    [UiRef] public PlayerVisualizationView PlayerVisualizationView = null!;
    [UiRef] public SceneObject NoAchievementsText = null!;
    [UiRef] public Label CompletedMapsText = null!;
    [UiRef] public Label CompletedMissionsText = null!;

    public void Show(int boards, int missions)
    {
        NoAchievementsText.ActiveSelf = boards == 0 && missions == 0;
        ShowCount(CompletedMapsText, "TileEventUI.End.boards", boards);
        ShowCount(CompletedMissionsText, "TileEventUI.End.missions", missions);
    }

    private static void ShowCount(Label label, string key, int count)
    {
        label.SceneObject.ActiveSelf = count > 0;
        label.Text = Loca.GetPluralText(key, count, count);
    }
}
