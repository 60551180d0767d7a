/*
 * Fills itself when it opens, from the level, look and name that InfoService holds for the player.
 * LevelRewardView and LastLevelText are never active together, and the reward list is only updated
 * while it is visible.
 */
namespace Pallmere.Game.Player;

/// <summary>Shows the player's figure, name and level, and the rewards of the next level.</summary>
public sealed class LevelRewardPreviewScreenView : GameUiView
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public Label XpLevelText = null!;
    [UiRef] public Label PlayerNameText = null!;
    [UiRef] public LevelRewardView LevelRewardView = null!;
    [UiRef] public PlayerVisualizationView PlayerVisualization = null!;

    /// <summary>Replaces the rewards at the last level.</summary>
    [UiRef] public SceneObject LastLevelText = null!;

    protected override void OnOpeningView()
    {
        var levels = InfoService.Player.LevelXp;
        var look = InfoService.Player.Customization;
        XpLevelText.Text = $"{levels.Level}";
        // A null or empty name gives way to a localized default, whose key depends on the look.
        PlayerNameText.Text = !string.IsNullOrEmpty(look.CharacterName) ? look.CharacterName
            : Loca.GetText(look.IsFemale ? "DefaultPlayerName.f" : "DefaultPlayerName.m");
        // With a maximum level of 30, level 29 shows the rewards of level 30, and level 30 shows
        // the text instead, so rewards for level 31 are never requested.
        LastLevelText.ActiveSelf = levels.Level >= InfoService.Stage.LevelData.GetMaxLevel(Key.PlayerCharacter);
        LevelRewardView.SceneObject.ActiveSelf = !LastLevelText.ActiveSelf;
        if (!LastLevelText.ActiveSelf)
            LevelRewardView.UpdateForLevel(levels.Level + 1);
        PlayerVisualization.OpenView(look.Customization);
    }
}
