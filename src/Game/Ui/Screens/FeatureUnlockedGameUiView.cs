/*
 * Shows or hides Root with a chart of two states, locked and unlocked. The chart starts whenever
 * the screen opens, and a choice picks the state by IsFeatureUnlocked. While locked, the screen
 * listens to the hub, and an unlock event leads back to that choice. Subclasses fill a chart
 * nested in the unlocked state through SetupUnlockedState.
 */
namespace Pallmere.Game.Ui;

using Modules.ZoneSimulation.Events;

/// <summary>Shows its content as soon as the player has unlocked a feature.</summary>
public class FeatureUnlockedGameUiView : StateChartGameUiView
{
    [Install] public IInfoService InfoService = null!;

    /// <summary>The feature, or None if the content is always visible.</summary>
    public Key FeatureUnlock;

    [UiRef] public SceneObject Root = null!;

    private readonly IStateChartEvent _featureUnlocked = StateChartFactory.CreateEvent("FeatureUnlocked");

    protected sealed override void SetupGameUiStateChart(IStateChartEditor editor)
    {
        var initial = editor.Initial();
        var choice = editor.Choice("UnlockedChoice");
        var locked = editor.State("Locked");
        var unlocked = editor.State("Unlocked");

        initial.Transition().Target(choice);
        // The two conditions are exact opposites, so the choice has one way out in either case.
        choice.Transition().Condition(() => !IsFeatureUnlocked()).Target(locked);
        choice.Transition().Condition(IsFeatureUnlocked).Target(unlocked);

        locked.Entry(() => Root.ActiveSelf = false);
        locked.Entry(() => MessageHub.Subscribe<ZoneFeatureUnlockedEvent>(OnFeatureUnlocked, this));
        locked.Exit(() => MessageHub.Unsubscribe<ZoneFeatureUnlockedEvent>(OnFeatureUnlocked, this));
        // OnFeatureUnlocked doesn't look at the event's content, so the choice checks again. If
        // FeatureUnlock is still locked, the chart enters Locked anew and subscribes again.
        locked.Event(_featureUnlocked).Target(choice);

        unlocked.Entry(() => Root.ActiveSelf = true);
        SetupUnlockedState(unlocked.Nest());
    }

    /// <summary>Adds what the content does while it is visible.</summary>
    protected virtual void SetupUnlockedState(IStateChartEditor editor) { }

    private bool IsFeatureUnlocked() => FeatureUnlock == Key.None || InfoService.Player.Unlocks.IsFeatureUnlocked(FeatureUnlock);

    private void OnFeatureUnlocked(ZoneFeatureUnlockedEvent unlocked) => Statemachine.Trigger(_featureUnlocked);
}
