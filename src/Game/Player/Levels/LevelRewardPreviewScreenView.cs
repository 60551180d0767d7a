namespace Pallmere.Game.Player;

/// <summary>The player's figure, name and level, and what the next level brings.</summary>
public sealed class LevelRewardPreviewScreenView : GameUiView
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public Label XpLevelText = null!;
    [UiRef] public Label PlayerNameText = null!;
    [UiRef] public LevelRewardView LevelRewardView = null!;
    [UiRef] public PlayerVisualizationView PlayerVisualization = null!;

    /// <summary>Stands in place of the rewards at the last level.</summary>
    [UiRef] public SceneObject LastLevelText = null!;

    protected override void OnOpeningView()
    {
        var (levels, look) = (InfoService.Player.LevelXp, InfoService.Player.Customization);
        XpLevelText.Text = $"{levels.Level}";
        PlayerNameText.Text = !string.IsNullOrEmpty(look.CharacterName) ? look.CharacterName
            : Loca.GetText(look.IsFemale ? "DefaultPlayerName.f" : "DefaultPlayerName.m");
        LastLevelText.ActiveSelf = levels.Level >= InfoService.Stage.LevelData.GetMaxLevel(Key.PlayerCharacter);
        LevelRewardView.SceneObject.ActiveSelf = !LastLevelText.ActiveSelf;
        if (!LastLevelText.ActiveSelf)
            LevelRewardView.UpdateForLevel(levels.Level + 1);
        PlayerVisualization.OpenView(look.Customization);
    }
}
