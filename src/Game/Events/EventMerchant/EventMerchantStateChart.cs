/*
 * Picks one of three child charts for the stall: locked until the seasonal events feature is
 * unlocked, then active or inactive, depending on whether a trader event is running. Setup has to
 * fetch the stall's view first, because entering each of these states uses it. A state change of
 * either trader event repeats the choice between active and inactive.
 */
namespace Pallmere.Game.Events;

/// <summary>Opens the stall while one of the trader's two events is running.</summary>
public sealed class EventMerchantStateChart : BaseStateChart
{
    private static readonly Key[] EventTypes = [Key.EventMerchantCategoryOfferEvent, Key.EventMerchantSpotlightOfferEvent];

    [Install] public ITimeProvider TimeService = null!;

    private EventMerchantView _eventMerchantView = null!;

    public required BaseStateChart ActiveStateChart { get; init; }

    public required BaseStateChart InactiveStateChart { get; init; }

    public required BaseStateChart LockedStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var unlockedChoice = editor.Choice("IsUnlockedChoice");
        var activeChoice = editor.Choice("IsActiveChoice");
        var locked = Showing("Locked", LockedStateChart);
        var active = Showing("IsActive", ActiveStateChart);
        var inactive = Showing("InActive", InactiveStateChart);

        init.Transition().Target(editor.Step("Ready", unlockedChoice, Setup));
        unlockedChoice.Transition()
            .Condition(() => InfoService.Player.Unlocks.IsFeatureUnlocked(Key.SeasonalEventsFeature))
            .Target(activeChoice);
        unlockedChoice.Transition().ElseCondition().Target(locked);
        // Unlocking goes straight to activeChoice, and no transition leads back to locked.
        locked.On<ZoneFeatureUnlockedEvent>(unlocked => unlocked.ZoneType == Key.SeasonalEventsFeature).Target(activeChoice);
        activeChoice.Transition().Condition(IsEventMerchantActive).Target(active);
        activeChoice.Transition().ElseCondition().Target(inactive);
        // When one event ends while the other still runs, the choice leads back here and the
        // active state is entered anew.
        active.On<EventStateChanged>(IsEventMerchantEvent).Target(activeChoice);
        inactive.On<EventStateChanged>(IsEventMerchantEvent).Target(activeChoice);

        IStateChartStateEditor Showing(string name, BaseStateChart child)
        {
            var state = editor.State(name).NestWithResult(child, success, fail);
            // The view is switched on for the active child, while the locked and inactive ones
            // switch it off.
            state.Entry(() => _eventMerchantView.SetActive(child == ActiveStateChart));
            return state;
        }
    }

    private static bool IsEventMerchantEvent(EventStateChanged changed) => EventTypes.Contains(changed.EventType);

    private void Setup() => _eventMerchantView = WorldObject.LoadedView!.Get<EventMerchantView>()!;

    /// <summary>
    /// One running event is enough, joined or not, whereas EventMerchantHudView needs both to be
    /// running.
    /// </summary>
    private bool IsEventMerchantActive() =>
        Array.Exists(EventTypes, type => InfoService.Player.Events.TryGetRunningEvent(type, TimeService.GetDateTimeNow(), out _));
}
