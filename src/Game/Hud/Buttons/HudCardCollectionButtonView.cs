namespace Pallmere.Game.Hud;

/// <summary>Opens the collection of finds. It appears when the finds are unlocked, and has a badge while a set is complete.</summary>
public class HudCardCollectionButtonView : StateChartGameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public SceneObject RootButton = null!;
    [UiRef] public BadgeView RewardAvailableBadge = null!;

    /// <summary>The feature that unlocks the button, or None if it is always visible.</summary>
    public Key FeatureUnlock;

    protected virtual bool HasReward => InfoService.Player.Collections.GetCompletedCollections(TimeService.GetDateTimeNow()).Count > 0;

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
        // The message is handled a moment later, because it is published before the last find is stored.
        visible.EventDelayed<ZoneCollectionCompleteEvent>().Target(visible);
    }

    private void ShowButton()
    {
        RootButton.ActiveSelf = true;
        RewardAvailableBadge.Show(HasReward);
    }

    private bool IsFeatureUnlocked() => FeatureUnlock == Key.None || InfoService.Player.Unlocks.IsTypeUnlocked(FeatureUnlock);
}
