namespace Pallmere.Game.Hud;

/// <summary>Shows the player's level and experience. When the level has risen, it opens the screen that celebrates it.</summary>
public sealed class HudProfileView : GameUiView
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public DropTargetProgressImage Progress = null!;
    [UiRef] public Label LevelText = null!;
    [UiRef(Optional = true)] public Label? XpText;

    private int _visibleLevel = -1;
    private int _visibleMaxXp = -1;
    private int _targetXp;

    private IZoneCharacterLevelXpDataProvider LevelXp => InfoService.Player.LevelXp;

    protected override void OnLoaded()
    {
        Progress.BeforeValueChange = CheckLevel;
        Progress.NormalizeFn = Show;
    }

    protected override void OnOpeningView()
    {
        if (_visibleLevel == -1)
            TakeLevel();
        Progress.Init<ZoneCharacterLevelXpInfoEvent>(
            ZoneTypeNames.Group.None, Key.CharacterXp, () => _targetXp, () => _visibleMaxXp);
        LevelText.Text = $"{_visibleLevel}";
    }

    private void TakeLevel()
    {
        _visibleLevel = LevelXp.Level;
        _targetXp = LevelXp.Xp;
        _visibleMaxXp = LevelXp.XpToNextLevel;
    }

    private void CheckLevel()
    {
        _targetXp = LevelXp.Xp;
        if (LevelXp.Level == _visibleLevel)
            return;
        TakeLevel();
        MessageHub.PublishDeferred(new CharacterLevelUpOpenEvent(_visibleLevel));
    }

    private float Show(int xp)
    {
        // At a new level, the experience starts again at 0. Without this limit, the bar would run backwards.
        xp = Math.Min(xp, _targetXp);
        LevelText.Text = $"{_visibleLevel}";
        XpText?.Text = $"{xp}/{_visibleMaxXp}";
        return Math.Clamp((float)xp / _visibleMaxXp, 0, 1);
    }
}
