namespace Pallmere.Game.Hud;

/// <summary>A button that comes when its type is unlocked.</summary>
public class HudCardCollectionButtonView : StateChartGameUiView
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public SceneObject RootButton = null!;

    /// <summary>None for a button that is always there.</summary>
    public ZoneTypeNames.Key FeatureUnlock;

    protected override void SetupGameUiStateChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("UnlockedChoice");
        var locked = editor.State("Locked");
        var visible = editor.State("Visible");

        editor.Initial().Transition().Target(choice);
        choice.Transition().NotCondition(IsFeatureUnlocked).Target(locked);
        choice.Transition().Target(visible);
        locked.Entry(() => RootButton.ActiveSelf = false);
        locked.Event<ZoneFeatureUnlockedEvent>().Target(choice);
        visible.Entry(ShowButton);
    }

    protected virtual void ShowButton() => RootButton.ActiveSelf = true;

    private bool IsFeatureUnlocked() => FeatureUnlock == ZoneTypeNames.Key.None || InfoService.Player.Unlocks.IsTypeUnlocked(FeatureUnlock);
}
